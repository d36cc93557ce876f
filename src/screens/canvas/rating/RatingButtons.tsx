// Thumbs up and down in the picture's corner, for a result that was not rated on this device. The form that asks for
// details is drawn here too, so the host keeps this mounted while it is open.
import { Easing } from "react-native-reanimated";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { GlassButton } from "@/components/buttons/GlassButton";
import { GlassView } from "@/components/layout/GlassView";
import { Icon } from "@/components/icons/Icon";
import { DropdownMenu } from "@/components/overlays/menus/DropdownMenu";
import { runHaptic } from "@/core/device/haptics";
import { openLiveChat } from "@/core/services/support/openLiveChat";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { imageUrl } from "@/core/utils/imageUrl";
import { selectIsViewingOriginalImage } from "@/flows/workspace/renovation/renovationSelectors";
import { useThumbs } from "@/flows/workspace/renovation/useThumbs";
import { setFeedbackModalDisplay, setFeedbackSettings } from "@/store/bubble/bubbleActions";
import { selectFeedbackModalSettings } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import {
  selectWorkspaceCollectionId,
  selectWorkspaceProjectSpaceType,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";
import { setRenovationGridCurrentOutput } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { BubbleRenovationFeedback } from "@/flows/rating/details/BubbleRenovationFeedback";
import { useImageRating } from "./useImageRating";

/**
 * Joins three sources: useImageRating knows whether this device has rated the picture, useThumbs
 * passes the rating on, and the store tells what is on view. A like settles the picture at once. A
 * dislike goes through the menu, where each item shares the same reporting and differs in what
 * follows.
 */
export function RatingButtons() {
  const dispatch = useAppDispatch();
  // The project's id and space type are needed only in an event, so they are read at the press and
  // cause no renders.
  const { getState } = useAppStore();
  const imageId = useAppSelector(selectWorkspaceRenovationGridOutput);
  const isOriginal = useAppSelector(selectIsViewingOriginalImage);
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  // While the form is open the thumbs are hidden, whatever the rating says.
  const { showFeedbackModal } = useAppSelector(selectFeedbackModalSettings);
  // isRatable stays false until the stored rating has been read, so for a new picture the thumbs
  // come in a moment after it.
  const { isRatable, rememberLike, rememberDislike, rememberDetails } = useImageRating(imageId);
  const { onThumbsUpPress, sendRating } = useThumbs();

  // Builds the handler for a menu item: the call made during render only binds the event's name
  // and the next step, and the inner function runs on selection.
  const dislike = (event: string, next: (shownId: string) => void) => () => {
    // Without a shown output there is nothing to rate, so neither the report nor the next step
    // runs.
    if (!imageId) return;
    // Stores the dislike without settling the picture, so the thumbs stay and a further menu item
    // can be chosen. Such a second choice sends the dislike and its own event again. Once the
    // picture is opened anew, the stored mark keeps the thumbs away.
    rememberDislike();
    sendRating("dislike");
    trackEvent(event, {
      imageId,
      project_id: selectWorkspaceCollectionId(getState()),
      space_type: selectWorkspaceProjectSpaceType(getState()),
    });
    // Comes last because a next step may change what is on view: starting again clears the current
    // output. The id handed over is the one that was just rated.
    next(imageId);
  };
  // Runs only after the dislike has been recorded, so closing the form without an answer does not
  // lose the rating.
  const askForDetails = (shownId: string) => {
    runHaptic();
    // The settings go in before the form is displayed, so that it opens with the right type and
    // picture.
    dispatch(setFeedbackSettings({ type: "askMoreDetails", asset: imageUrl(shownId, "public") }));
    dispatch(setFeedbackModalDisplay(true));
  };

  // The form stands outside the animated corner because opening it hides the corner. Its submit
  // stores the detailed mark and settles the picture, so the thumbs do not return afterwards.
  return (
    <>
      <BubbleRenovationFeedback onSubmit={rememberDetails} />
      <AnimatedPresence
        visible={isRatable && !isOriginal && !isRendering && !showFeedbackModal}
        initial={{ opacity: 0.02, translateY: 12 }}
        animate={{ transition: { easing: Easing.out(Easing.quad) } }}
        exit={{ opacity: 0, translateY: 12, transition: { delay: 100, easing: Easing.out(Easing.quad) } }}
        style={styles.corner}
      >
        <GlassView direction="horizontal" style={styles.pair}>
          <GlassButton
            accessibilityLabel="Like this renovation"
            accessibilityHint="Double tap to like this renovation result"
            leadsOn
            onPress={() => {
              // The like is sent first; remembering it then makes isRatable false, which starts
              // the exit animation of the whole pair.
              onThumbsUpPress();
              rememberLike();
            }}
            style={styles.button}
          >
            <Icon name="thumbs-up-outline" size={20} />
          </GlassButton>
          <DropdownMenu.Root>
            <DropdownMenu.Trigger
              accessibilityLabel="Dislike this renovation"
              accessibilityHint="Double tap to say what went wrong"
              style={styles.round}
            >
              <GlassView style={styles.button}>
                <Icon name="thumbs-down-outline" size={20} />
              </GlassView>
            </DropdownMenu.Trigger>
            <DropdownMenu.Content>
              <DropdownMenu.Item
                key="tell_us_more"
                textValue="Tell us more"
                onSelect={dislike("thumbs_down_tell_us_more_selected", askForDetails)}
              />
              <DropdownMenu.Item
                key="support_olvo_help"
                textValue="I need help"
                onSelect={dislike("thumbs_down_help_selected", () => openLiveChat())}
              />
              <DropdownMenu.Item
                key="support_olvo_start_again"
                textValue="Start again from original image"
                onSelect={dislike("thumbs_down_try_again_selected", () =>
                  dispatch(setRenovationGridCurrentOutput(undefined)),
                )}
              />
            </DropdownMenu.Content>
          </DropdownMenu.Root>
        </GlassView>
      </AnimatedPresence>
    </>
  );
}

/**
 * The button style serves both the like button and the glass inside the menu's trigger, so the two
 * thumbs keep the same size. A change of its width or height has to stay even for the circle to
 * hold.
 */
const styles = createStyles((theme) => ({
  corner: view({
    position: "absolute",
    left: theme.spacing.xs,
    bottom: theme.spacing.xs,
    zIndex: 100,
    padding: theme.spacing.xs,
    borderRadius: theme.borderRadius.lg,
  }),
  pair: view({ gap: theme.spacing.sm, padding: theme.spacing.xs, borderRadius: theme.borderRadius.full }),
  round: view({ borderRadius: theme.borderRadius.full }),
  button: view({
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.full,
    boxShadow: "0px 0px 10px 0px rgba(0, 0, 0, 0.1)",
  }),
}));
