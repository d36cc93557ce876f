// A photo's kind of space, the areas of it that are to stay as they are, and the style to begin with.
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { MaskBrusher } from "@/components/marking/brush/MaskBrusher";
import { MaskingIntroModal } from "@/components/marking/brush/MaskingIntroModal";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { IconButton } from "@/components/buttons/IconButton";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { Row } from "@/components/layout/Row";
import { StyleSuggestionModal } from "@/components/overlays/modals/StyleSuggestionModal";
import { WizardHeader } from "@/components/headers/WizardHeader";
import { shouldShowMaskingIntro } from "@/core/device/flags";
import { goBack } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { askToDiscard, useLeaveQuestion } from "@/core/useLeaveQuestion";
import { mobileAppStrings } from "@/core/strings";
import { useAppSelector } from "@/store/hooks";
import { selectImageUploadLoading } from "@/store/workspace/progressSelectors";
import {
  selectIsStepsRenovateWithMask,
  selectSpaceTypeForSteps,
  selectStepsRenovationType,
} from "@/store/workspace/stepSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { ContinueButton, FormHeading, ModeHeading } from "./formParts";
import type { FormProps } from "./formProps";
import { PhotoBlock } from "./PhotoBlock";
import { SpaceTypeSelect } from "./SpaceTypeSelect";
import { useStyleSuggestions } from "./useStyleSuggestions";

/**
 * Used only on the drawing surface; the plain form takes its heading from ModeHeading instead.
 */
const { drawMaskTitle, drawMaskDescription } = mobileAppStrings.projectWizard;

/** The screen has arrived before the photo library covers it. */
const PICKER_DELAY = 200;

const askToLeave = (leave: () => void) =>
  askToDiscard("Discard this shading?", "What you have shaded will be lost.", leave);

/**
 * Creation passes through up to three stages held here: an optional mask, the style suggestions,
 * and then onCreate. The mask stays in this component until onCreate receives it, so unmounting
 * the form loses it.
 */
export function PhotoForm({ photo, askForImage, onCreate }: FormProps) {
  const mode = useAppSelector(selectStepsRenovationType);
  // These modes consist of their mask: they stay on the drawing surface, and its button leads on.
  const isMaskMode = useAppSelector(selectIsStepsRenovateWithMask);
  const spaceType = useAppSelector(selectSpaceTypeForSteps);
  const isUploading = useAppSelector(selectImageUploadLoading);
  // The regenerate function is taken out because the rest is spread onto the modal as props, where
  // it goes by the name onRegenerate.
  const { regenerateStyleSuggestions, ...suggestions } = useStyleSuggestions(photo?.uri, mode);
  // True only while the user shades from the plain form. A mask mode shows the same surface with
  // this still false, which is why it keeps the header with the x.
  const [isShading, setIsShading] = useState(false);
  const [isIntroShown, setIsIntroShown] = useState(false);
  const [areSuggestionsShown, setAreSuggestionsShown] = useState(false);
  // Bare base64 without a data URL prefix; the prefix is added when the mask goes back to the
  // brush for further work. Undefined means that nothing is shaded.
  const [userMask, setUserMask] = useState<string>();

  // The flag follows the stored mask, so a form without one, or with its mask removed, passes
  // false.
  const leaveFreely = useLeaveQuestion(Boolean(userMask), askToLeave);

  // Ends shading without touching userMask, so a mask stored earlier survives.
  useDismissKey(isShading, () => setIsShading(false));

  // As an effect event it reads the photo and the callback of the latest render when the timer
  // fires. A photo that arrives within the delay therefore keeps the picker closed, and the effect
  // below can run on mount alone.
  const askForMissingImage = useEffectEvent(() => !photo && askForImage());
  useEffect(() => {
    const timer = setTimeout(() => askForMissingImage(), PICKER_DELAY);
    // Leaving before the delay is over must not open the picker on another screen.
    return () => clearTimeout(timer);
  }, []);

  // Called again as answers come in. With a space type and a photo but no arguments, it opens the
  // suggestions. A style, say "Japandi", goes straight to onCreate, and so does isConfirmed
  // without a style, which then creates with customStyle undefined.
  function createProjectFromSteps(customStyle?: string, isConfirmed = false) {
    if (!spaceType || !photo) showDialog({ title: "Please select a space type before proceeding" });
    else if (!isConfirmed && !customStyle) setAreSuggestionsShown(true);
    else leaveFreely(() => onCreate({ base64UserMask: userMask, sketchType: "combined" }, customStyle));
  }

  // Closing comes first because the call below may open the modal again: an answer with neither a
  // style nor a confirmation sets the flag back to true in the same batch, and the modal stays.
  function onStyleSuggestionSelect(style: string | undefined, isConfirmed: boolean) {
    setAreSuggestionsShown(false);
    createProjectFromSteps(style, isConfirmed);
  }

  // The surface opens before the wait, so looking up whether the intro is due does not hold up the
  // drawing.
  async function onBrushPress() {
    setIsShading(true);
    if (await shouldShowMaskingIntro()) setIsIntroShown(true);
  }

  function onMaskDrawn(mask: string, isComplete: boolean, isRemoved: boolean) {
    // Neither finished nor removed means there is nothing to take over. Returning here keeps the
    // surface open and the earlier mask as it was.
    if (!isComplete && !isRemoved) {
      showDialog({ title: `Please ${photo ? "shade the image" : "draw a sketch"} before proceeding` });
      return;
    }
    setIsShading(false);
    // A removal also gets this far, with isComplete false, and clears the stored mask.
    setUserMask(isComplete ? mask : undefined);
    // This call still sees the userMask of the current render. That does no harm, since without a
    // style it stops at the dialog or the suggestions; the later choice runs from a newer render
    // that has the new mask.
    if (isMaskMode) createProjectFromSteps();
  }

  // Two choices make the layout. The header depends on isShading alone, while the surface shows
  // for shading or a mask mode. In virtual staging onBrushPress is undefined, and PhotoBlock then
  // leaves out its shading row.
  return (
    <>
      {isShading ? (
        <Row style={styles.shadingBar}>
          <WizardHeader header="" backButtonText="Back" onBackPress={() => setIsShading(false)} />
          <IconButton
            icon="help-circle-outline"
            label="Help"
            accessibilityHint="Double tap to learn what shading does"
            onPress={() => setIsIntroShown(true)}
            style={styles.help}
          />
        </Row>
      ) : (
        <HeaderRow backIcon="x" onBack={goBack} />
      )}
      {isShading || isMaskMode ? (
        <View style={styles.shading}>
          {photo && <FormHeading title={drawMaskTitle} subtitle={drawMaskDescription} />}
          {isMaskMode && (
            <View style={styles.select}>
              <SpaceTypeSelect />
            </View>
          )}
          <MaskBrusher
            isRedraw
            imageId={photo?.uri}
            existingMaskId={isShading && userMask ? `data:image/png;base64,${userMask}` : undefined}
            sketchType={photo ? "combined" : "only_draw"}
            loading={isUploading}
            onComplete={onMaskDrawn}
          />
        </View>
      ) : (
        <>
          <ModeHeading />
          <PhotoBlock
            photo={photo}
            askForImage={askForImage}
            hasMask={Boolean(userMask)}
            onBrushPress={mode === "virtualStaging" ? undefined : () => void onBrushPress()}
          />
          <ContinueButton onPress={() => createProjectFromSteps()} />
        </>
      )}
      <MaskingIntroModal showMaskIntroModal={isIntroShown} setShowMaskIntroModal={setIsIntroShown} />
      <StyleSuggestionModal
        {...suggestions}
        visible={areSuggestionsShown}
        setVisible={setAreSuggestionsShown}
        skipLabel="Use Predefined Styles"
        onRegenerate={() => void regenerateStyleSuggestions()}
        onStyleSelect={onStyleSuggestionSelect}
      />
    </>
  );
}

/**
 * The help button is positioned absolutely, so it takes no room in the bar and the header beside
 * it keeps the full width.
 */
const styles = createStyles((theme) => ({
  shadingBar: view({ height: 56 }),
  help: view({ position: "absolute", right: theme.spacing.sm }),
  shading: view({ flex: 1, paddingBottom: theme.spacing.lg }),
  select: view({ paddingHorizontal: theme.spacing.lg, paddingBottom: theme.spacing.lg }),
}));
