/*
 * Draws the top bar and guards the way out while the picture on show is not kept yet.
 * `isFromRenovation` picks one of two modes: the main button saves into the project and then
 * leaves, or it downloads to the device and stays. Downloads and saves share one runner and its
 * busy state, while the list of kept pictures decides whether leaving asks a question.
 */
import { useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { goBack, useOwnScreen } from "@/core/navigation";
import { showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { askToDiscardResult, useLeaveQuestion } from "@/core/useLeaveQuestion";
import { useOneAtATime } from "@/core/useOneAtATime";
import { ExtraOptions } from "@/flows/workspace/menu/ExtraOptions";
import { copyImage, downloadImage } from "@/flows/workspace/menu/useImageActions";
import { useAppDispatch } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";
import { askToSaveIntoProject, saveIntoProject } from "@/flows/workspace/savedImages/saveIntoProject";

/**
 * The screen subtracts this from the window's height to size the picture, so the bar has to keep
 * exactly this height.
 */
export const HEADER_HEIGHT = 56;

type ZedeVivavuHeaderProps = {
  /**
   * While it is undefined the main button is disabled, and download, copy and save do nothing.
   */
  imageToDownload: string | undefined;
  isFromRenovation: boolean;
};

export function ZedeVivavuHeader({ imageToDownload, isFromRenovation }: ZedeVivavuHeaderProps) {
  const screen = useOwnScreen();
  const dispatch = useAppDispatch();
  /** The picture that the tool was opened on, and those that the device has. */
  const [kept, setKept] = useState([imageToDownload]);
  const { isRunning: isSaving, run } = useOneAtATime();

  // The picture is fixed at the press: a result that comes on show during the save does not change
  // what is saved.
  const saving = async (save: (image: string) => Promise<void>) => {
    if (imageToDownload) await run(() => save(imageToDownload));
  };

  // Only a download that `downloadImage` confirms counts as kept. Outside a project, leaving with
  // that picture on show then asks nothing, while a newer result asks again.
  const download = () =>
    saving(async (image) => {
      // A project's picture is still missing there.
      if ((await downloadImage(image)) && !isFromRenovation) setKept((images) => [...images, image]);
    });

  // `leave` runs after a successful save only. On failure the user stays on the screen with the
  // picture and may try again.
  const saveThen = (leave: () => void) =>
    saving(async (image) => {
      // Sent ahead of the save, so it counts attempts, including those that fail.
      trackEvent("save_to_project");
      const isSaved = await dispatch(saveIntoProject(image, "spot_design"));
      if (!isSaved) showToast({ title: "An error occurred", preset: "error", duration: 1500 });
      else leave();
    });

  // The picture that the header first got is in `kept` from the start, so undoing all the way back
  // to it lifts the question.
  const leaveFreely = useLeaveQuestion(!kept.includes(imageToDownload), (leave) =>
    isFromRenovation ? askToSaveIntoProject(() => void saveThen(leave), leave) : askToDiscardResult(leave),
  );
  // Saving does not add the picture to `kept`, so the screen is closed through `leaveFreely` and
  // not directly.
  const saveToProject = () => saveThen(() => leaveFreely(screen.close));

  // A copy does not count as kept, so leaving still asks afterwards.
  const copy = async () => {
    if (imageToDownload) await copyImage(imageToDownload);
  };

  return (
    <View style={styles.header}>
      <IconButton
        icon={isFromRenovation ? "arrow-back" : "home-outline"}
        label="Back"
        tone="soft"
        onPress={goBack}
        style={styles.back}
      />
      <ExtraOptions
        ownPicture={{ reference: imageToDownload, isOfProject: isFromRenovation, toolUsed: "transform" }}
        imageActions={{ download, copy, saveToProject: isFromRenovation ? saveToProject : undefined }}
      />
      <Button
        label={isFromRenovation ? "Save to Project" : "Download"}
        iconRight={isFromRenovation ? "arrow-forward" : undefined}
        variant="yellow"
        size="sm"
        disabled={!imageToDownload}
        loading={isSaving}
        onPress={() => void (isFromRenovation ? saveToProject() : download())}
        style={styles.pill}
      />
    </View>
  );
}

/**
 * The automatic margin of `back` takes up the free width and pushes the menu and the main button
 * to the right edge.
 */
const styles = createStyles((theme) => ({
  header: view({
    height: HEADER_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.lg,
  }),
  back: view({ marginRight: "auto" }),
  pill: view({ borderRadius: theme.borderRadius.full }),
}));
