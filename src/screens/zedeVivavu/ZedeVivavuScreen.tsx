// Redesigns one marked area of the panel's picture from an instruction, step by step.
import type { RouteProp } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "@/components/buttons/IconButton";
import { Screen } from "@/components/layout/Screen";
import { useRestingWindow } from "@/components/layout/useRestingWindow";
import { SelectionTools } from "@/components/marking/selection/SelectionTools";
import { Picture } from "@/components/pictures/Picture";
import { useAnnouncedPicture } from "@/components/pictures/useAnnouncedPicture";
import { blurHash } from "@/core/constants";
import type { RouteParams } from "@/core/routes";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPanelBeforeImageUrl, selectPanelImageRatio } from "@/store/workspace/panelSelectors";
import { clearPanelState } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { frameSize } from "./frameSize";
import { canRedo, canUndo } from "./redesignSteps";
import { useAreaRedesign } from "./useAreaRedesign";
import { FOOTER_HEIGHT, ZedeVivavuFooter } from "./ZedeVivavuFooter";
import { HEADER_HEIGHT, ZedeVivavuHeader } from "./ZedeVivavuHeader";

/**
 * Taken off the picture's room even while the undo and redo bar is hidden; otherwise the picture
 * would change size whenever results arrive, and a new frame width drops the selection.
 */
const STEPS_HEIGHT = 44;

/**
 * One `redesign` object feeds the header, the picture, the selection tools, the step buttons and
 * the footer, so they agree on which picture is current.
 */
export function ZedeVivavuScreen({ route }: { route: RouteProp<RouteParams, "ZedeVivavuScreen"> }) {
  // The route may come without params; the header then behaves as it does outside a project.
  const from = route.params?.from;
  const dispatch = useAppDispatch();
  // Read live from the store, which is why the panel's state is cleared on the way out and not
  // earlier.
  const startingImage = useAppSelector((state) => selectPanelBeforeImageUrl(state));
  const ratio = useAppSelector(selectPanelImageRatio);
  const redesign = useAreaRedesign(startingImage, from);
  const { steps, loading, shownImage } = redesign;
  useAnnouncedPicture(shownImage);
  // False from the start of a request until its results are accepted or discarded. Undo and redo
  // are hidden for that time, so the accepted step cannot move under a waiting batch.
  const isMarking = !loading && steps.results.length === 0;

  // The footer lies over the screen, so that neither the keyboard nor the tips move the picture under its selection.
  const window = useRestingWindow();
  // `FOOTER_HEIGHT` leaves out the system's bar, so the bottom inset is subtracted separately. A
  // window of 800 with insets of 50 and 34 leaves 800 - 50 - 56 - 44 - 170 - 34 = 446 for the
  // picture.
  const insets = useSafeAreaInsets();
  const height = window.height - insets.top - HEADER_HEIGHT - STEPS_HEIGHT - FOOTER_HEIGHT - insets.bottom;
  // With a window 400 wide and that room of 446, a ratio of 2 gives 400 by 200. A ratio of 0.5
  // starts at 280 by 560, which is too high, and shrinks to 223 by 446.
  const frame = frameSize(ratio, { width: window.width, height });

  // A selection is in the points of the frame that it was made in.
  const clearSelection = useEffectEvent(redesign.clearSelection);
  // `clearSelection` is an effect event, so its new identity on each render does not run this; a
  // new width does. The same width is the `key` of `SelectionTools`, so the drawn outline and the
  // stored mask go together.
  useEffect(() => clearSelection(), [frame.width]);
  // The inner function is the cleanup, so the dispatch happens when the screen unmounts.
  useOnMount(() => () => void dispatch(clearPanelState()));

  // While loading, the tools keep their mode, so the outline can stay visible, but the frame takes
  // no touches. Once results wait for a choice the mode is undefined, and it returns when they are
  // accepted or discarded.
  return (
    <Screen edges={["top"]} style={styles.screen}>
      <ZedeVivavuHeader imageToDownload={shownImage} isFromRenovation={from === "renovation"} />
      <View onTouchStart={Keyboard.dismiss} style={[styles.centre, { height }]}>
        <View style={[frame, loading && styles.untouchable]}>
          <Picture
            source={shownImage}
            alt="Your room"
            placeholder={{ blurhash: blurHash }}
            transition={210}
            style={StyleSheet.absoluteFill}
          />
          <SelectionTools
            key={frame.width}
            imageDimensions={frame}
            selectionMode={isMarking || loading ? redesign.selectionMode : undefined}
            loading={loading}
            currentPathData={redesign.currentPathData}
            setCurrentBounds={redesign.setCurrentBounds}
            setCurrentPathData={redesign.setCurrentPathData}
            setCurrentMaskUri={redesign.setCurrentMaskUri}
          />
        </View>
      </View>
      {isMarking && (
        <View style={styles.steps}>
          <IconButton
            icon="undo"
            label="Undo"
            iconSize={24}
            disabled={!canUndo(steps)}
            onPress={redesign.undo}
          />
          <IconButton
            icon="redo"
            label="Redo"
            iconSize={24}
            disabled={!canRedo(steps)}
            onPress={redesign.redo}
          />
        </View>
      )}
      <ZedeVivavuFooter redesign={redesign} />
    </Screen>
  );
}

/**
 * `untouchable` also covers the children of the frame, so no stroke can alter the mask during its
 * request.
 */
const styles = createStyles((theme) => ({
  screen: view({ backgroundColor: theme.colors.background, overflow: "hidden" }),
  centre: view({ alignItems: "center", justifyContent: "center" }),
  untouchable: view({ pointerEvents: "none" }),
  steps: view({
    height: STEPS_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing.xs,
  }),
}));
