/*
 * Shows two thumbs on a picture until its URL is among the saved ones in the store. A thumb's
 * press and release go to `onHold`, so that the parent can keep the touch from the picture
 * beneath. The completed press writes the choice and the picture to the store, then opens the
 * form.
 */
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { setFeedbackModalDisplay, setFeedbackSettings } from "@/store/bubble/bubbleActions";
import { selectFeedbackModalSettings } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";

/**
 * `type` is stored with the rating and is also the React key.
 */
const thumbs = [
  { type: "like", label: "Like this renovation", icon: "thumbs-up-outline" },
  { type: "dislike", label: "Dislike this renovation", icon: "thumbs-down-outline" },
] as const;

/** Either thumb opens the form that asks for details. A picture that was rated has none. */
export function RatingBox({ imageURL, onHold }: { imageURL: string; onHold: (isHeld: boolean) => void }) {
  const dispatch = useAppDispatch();
  // The selector returns a boolean, so other changes to the feedback settings do not redraw the
  // box.
  const isRated = useAppSelector((state) =>
    selectFeedbackModalSettings(state).savedImages.includes(imageURL),
  );
  if (isRated) return null;

  function rate(type: string) {
    // The settings go first, so that the form finds this picture and choice when it opens.
    dispatch(setFeedbackSettings({ type, asset: imageURL }));
    dispatch(setFeedbackModalDisplay(true));
  }

  return (
    <Row style={styles.box}>
      {thumbs.map(({ type, label, icon }) => (
        <Press
          key={type}
          accessibilityLabel={label}
          onPressIn={() => onHold(true)}
          onPressOut={() => onHold(false)}
          onPress={() => rate(type)}
          style={styles.thumb}
        >
          <Icon name={icon} size={18} />
        </Press>
      ))}
    </Row>
  );
}

const styles = createStyles(() => ({
  box: view({
    position: "absolute",
    left: 12,
    bottom: 12,
    zIndex: 1,
    paddingHorizontal: 2,
    borderRadius: 10,
    backgroundColor: "white",
  }),
  thumb: view({ padding: 7.5 }),
}));
