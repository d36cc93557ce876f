/*
 * Puts a small box over a render with like and dislike buttons, or with a single button for more
 * details once it is rated. A stored mark for the image is read on mount and can put the box in
 * the rated state from the start. A like takes the box away, while a dislike keeps it and opens
 * the way to the details form. That form is steered through the bubble settings in the store,
 * matched by image address.
 */
import { useEffect, useState } from "react";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import type { ProjectOutput } from "@/core/api/projectTypes";
import { deeplinkToAppStoreWriteReview } from "@/core/device/deeplinkToAppStoreWriteReview";
import { mark } from "@/core/device/deviceFlag";
import { imageUrl } from "@/core/utils/imageUrl";
import { BubbleRenovationFeedback } from "@/flows/rating/details/BubbleRenovationFeedback";
import { useThumbs } from "@/flows/workspace/renovation/useThumbs";
import { setFeedbackModalDisplay, setFeedbackSettings } from "@/store/bubble/bubbleActions";
import { selectFeedbackModalSettings } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectEnableAppStoreReview } from "@/store/session/remoteConfigSelectors";
import { createStyles, view } from "@/theme/createStyles";

const thumb = { size: 36, iconSize: 18, hitSlop: 0 };

/** Rates one render. It stores nothing: only a rating that was given on the canvas is remembered. */
export function ThumbsFeedback({ item }: { item: ProjectOutput }) {
  const dispatch = useAppDispatch();
  const imageId = item.asset.asset_id;
  const asset = imageUrl(imageId, "public");
  const [isRated, setIsRated] = useState(false);
  // Holds the image's id and not a plain flag, so the box comes back when the component is given
  // another image.
  const [hiddenFor, setHiddenFor] = useState<string>();
  const { onThumbsUpPress, onThumbsDownPress } = useThumbs(imageId);
  const leadsToStore = useAppSelector(selectEnableAppStoreReview);
  // Each page has its own box, and the settings in the store are shared. Comparing the address
  // lets the form appear only at the render it was opened for.
  const isAskedAbout = useAppSelector((state) => selectFeedbackModalSettings(state).asset === asset);

  useEffect(() => {
    // A missing mark leaves the state alone, and a failed read is ignored, so the two thumbs stay
    // on offer.
    const show = (isStored: boolean) => isStored && setIsRated(true);
    mark(`feedback_${imageId}`)
      .get()
      .then(show, () => undefined);
  }, [imageId]);

  const like = () => {
    onThumbsUpPress();
    setHiddenFor(imageId);
    if (leadsToStore) deeplinkToAppStoreWriteReview();
  };
  const dislike = () => {
    onThumbsDownPress();
    setIsRated(true);
  };
  const askMoreDetails = () => {
    // The settings go in before the display is switched on, so the form never opens with those of
    // another image.
    dispatch(setFeedbackSettings({ type: "askMoreDetails", asset }));
    dispatch(setFeedbackModalDisplay(true));
  };

  if (hiddenFor === imageId) return null;
  return (
    <Row style={styles.box}>
      {isRated ? (
        <IconButton {...thumb} icon="alert-circle-outline" label="More details" onPress={askMoreDetails} />
      ) : (
        <>
          <IconButton {...thumb} icon="thumbs-up-outline" label="Like" haptic={false} onPress={like} />
          <IconButton
            {...thumb}
            icon="thumbs-down-outline"
            label="Dislike"
            haptic={false}
            onPress={dislike}
          />
        </>
      )}
      {isAskedAbout && <BubbleRenovationFeedback onSubmit={() => setHiddenFor(imageId)} />}
    </Row>
  );
}

const styles = createStyles(({ borderRadius, shadows }) => ({
  box: view({
    position: "absolute",
    left: 12,
    bottom: 12,
    borderRadius: borderRadius.base,
    backgroundColor: "white",
    ...shadows.base,
  }),
}));
