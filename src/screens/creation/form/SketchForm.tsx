// A sketch, drawn on blank paper or over the lines of a photo, and a few words on what it shows.
import { useRef, useState } from "react";
import { MaskBrusher } from "@/components/marking/brush/MaskBrusher";
import { FullImageScanningLoading } from "@/components/loaders/FullImageScanningLoading";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { IconButton } from "@/components/buttons/IconButton";
import { captionSketch } from "@/core/api/pictureReadingApi";
import { logger } from "@/core/logger";
import { goBack } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { askToDiscard, useLeaveQuestion } from "@/core/useLeaveQuestion";
import { getFullBase64 } from "@/core/utils/dataUrl";
import { ContinueButton, ModeHeading } from "./formParts";
import { aspectRatioOf, type FormProps } from "./formProps";
import { SketchDescription } from "./SketchDescription";
import { useSketchDetection } from "./useSketchDetection";

/**
 * Counted in characters after trimming: " sofa " counts as 4 and is refused, "a room" counts as 6
 * and passes.
 */
const SHORTEST_DESCRIPTION = 6;

const askToLeave = (leave: () => void) =>
  askToDiscard("Discard this sketch?", "Your drawing and your description will be lost.", leave);

/**
 * Two sketches can exist side by side: the lines detected in the photo, from the hook, and the
 * user's own strokes, from the brush. Either is enough to go on, and both are sent separately.
 */
export function SketchForm({ photo, askForImage, onCreate }: FormProps) {
  const { isDetecting, detectedSketch } = useSketchDetection(photo?.uri);
  const [imageCaption, setImageCaption] = useState("");
  const [isCaptionBusy, setIsCaptionBusy] = useState(false);
  // Outside the state: a stroke does not draw the form again.
  const drawnSketch = useRef("");
  // Tells the render what the ref cannot: whether there is a drawing at all. It changes with the
  // first stroke and when the drawing is emptied; strokes in between set the same value and cause
  // no new render.
  const [isDrawn, setIsDrawn] = useState(false);
  // Spaces alone do not count as a description worth asking about.
  const leaveFreely = useLeaveQuestion(isDrawn || Boolean(imageCaption.trim()), askToLeave);
  const sketchType = photo ? "combined" : "only_draw";

  async function runOnlyCaption() {
    // Without a photo or a stroke there is nothing to describe, so the press does nothing and the
    // busy state never begins.
    if (!photo && !drawnSketch.current) return;
    setIsCaptionBusy(true);
    // The catch turns a failure into undefined, so the lines below run either way and the field
    // cannot stay locked.
    const answer = await captionSketch(photo?.uri, drawnSketch.current).catch(
      (error) => void logger.error("Failed to describe the sketch:", error),
    );
    // A caption replaces whatever was typed. A failed or empty answer leaves the user's words in
    // place.
    if (answer?.imageCaption) setImageCaption(answer.imageCaption);
    setIsCaptionBusy(false);
  }

  // The sketch is checked before the words, so a form that lacks both asks for the drawing first
  // and shows one dialog at a time.
  function createProjectFromSteps() {
    if (!drawnSketch.current && !detectedSketch) {
      showDialog({ title: "Please draw a sketch before proceeding" });
    } else if (imageCaption.trim().length < SHORTEST_DESCRIPTION) {
      showDialog({ title: "Please describe your sketch before proceeding" });
    } else {
      // An empty drawing is sent as undefined, not as an empty string. The guidance goes out
      // untrimmed, as trimming serves only the length check. The const assertion keeps sketchType
      // to its two literals, which would otherwise widen to string.
      const args = {
        drawnSketchBase64: drawnSketch.current || undefined,
        detectedSketchBase64: detectedSketch,
        sketchType,
        guidance: imageCaption,
      } as const;
      leaveFreely(() => onCreate(args));
    }
  }

  // The brush gets the detected lines as a full data URL, and undefined until there are any. The
  // scanning overlay covers the form for as long as detection runs.
  return (
    <>
      <HeaderRow
        backIcon="x"
        onBack={goBack}
        right={
          <IconButton
            icon="images-outline"
            label="Choose a photo"
            accessibilityHint="Double tap to turn a photo into a sketch"
            onPress={askForImage}
          />
        }
      />
      <ModeHeading />
      <SketchDescription
        value={imageCaption}
        onChange={setImageCaption}
        isBusy={isCaptionBusy}
        onAsk={() => void runOnlyCaption()}
      />
      <MaskBrusher
        isSketch
        hideCompleteButton
        sketchType={sketchType}
        base64={detectedSketch && getFullBase64(detectedSketch)}
        onDrawMask={(drawing) => {
          // An empty string means that the drawing is gone; it resets the ref and the flag
          // together, which keeps the two in step.
          drawnSketch.current = drawing;
          setIsDrawn(Boolean(drawing));
        }}
      />
      <ContinueButton onPress={createProjectFromSteps} />
      <FullImageScanningLoading
        loading={isDetecting}
        imageUrl={photo?.uri}
        aspectRatio={aspectRatioOf(photo)}
        loadingLabel="Hold on, we're analyzing your image to detect the sketch"
        disableClose
      />
    </>
  );
}
