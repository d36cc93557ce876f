// Asks what was wrong with a result, or good about it. It stays open, with what was written, until that has arrived.
import { useEffect, useRef, useState } from "react";
import { KeyboardAvoidingView, ScrollView, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Button } from "@/components/buttons/Button";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { PopIn } from "@/components/motion/PopIn";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { TextField } from "@/components/fields/TextField";
import { useGetKeyboardVisibility } from "@/components/keyboard/useGetKeyboardVisibility";
import { useDraft } from "@/core/useDraft";
import { setFeedbackModalDisplay } from "@/store/bubble/bubbleActions";
import { selectFeedbackModalSettings } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { CheckBoxWithLabel } from "./CheckBoxWithLabel";
import { FEEDBACK_OPTIONS, FEEDBACK_OPTIONS_LIKE } from "./feedbackOptions";
import { sendDetailedFeedback } from "./sendDetailedFeedback";

/**
 * Both the starting value of a draft and what it is reset to. It is one shared object, so changes
 * must build new objects and arrays, as `toggle` does, and not write into it.
 */
const nothing = { reasons: [] as string[], notes: "" };

type BubbleRenovationFeedbackProps = {
  /** Called once the feedback has arrived. */
  onSubmit?: () => void;
};

/**
 * Ties the window to the store's display flag. Going back or pressing outside only hides it and
 * leaves the draft alone, whereas the form's Cancel button also throws the draft away.
 */
export function BubbleRenovationFeedback(props: BubbleRenovationFeedbackProps) {
  const dispatch = useAppDispatch();
  const { showFeedbackModal } = useAppSelector(selectFeedbackModalSettings);
  const close = () => dispatch(setFeedbackModalDisplay(false));
  return (
    <OverlayWindow
      visible={showFeedbackModal}
      onRequestClose={close}
      onPressOutside={close}
      outsideLabel="Dismiss feedback"
    >
      <FeedbackForm {...props} onCancel={close} />
    </OverlayWindow>
  );
}

/**
 * Collects ticks and notes in a draft and sends them with `sendDetailedFeedback`. The settings are
 * used in two ways: `loading` is read live to lock the fields while sending, but type and asset
 * are kept as they were when the form first rendered.
 */
function FeedbackForm({ onSubmit, onCancel }: BubbleRenovationFeedbackProps & { onCancel: () => void }) {
  const dispatch = useAppDispatch();
  const settings = useAppSelector(selectFeedbackModalSettings);
  // The settings are emptied when the feedback has arrived, while the form still fades.
  const [{ type, asset }] = useState(settings);
  // The key joins the feeling and the picture, so a like and a dislike of one image are separate
  // drafts, and so are the likes of two images.
  const { draft, setDraft } = useDraft(`${type} of ${asset}`, nothing);
  const { reasons, notes } = draft;
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const scroll = useScrollToNotes();

  // Takes a ticked reason out and adds an unticked one at the end, so the reasons are in the order
  // of ticking. With A and B ticked, pressing A leaves B, and pressing it again gives B, A. The
  // updater form works on the latest draft, and the notes pass through untouched.
  const toggle = (reason: string) =>
    setDraft(({ reasons: ticked, ...others }) => ({
      ...others,
      reasons: ticked.includes(reason) ? ticked.filter((one) => one !== reason) : [...ticked, reason],
    }));
  const submit = async () => {
    // The thunk has already told the user about the failure. Returning here keeps ticks and notes
    // for another attempt.
    if (!(await dispatch(sendDetailedFeedback(reasons, notes)))) return;
    // Cleared only after arrival, and before the caller hears of it, so the same feedback is not
    // offered again for this picture.
    setDraft(nothing);
    onSubmit?.();
  };

  // The Cancel button's way out. It closes the window at any time but does not stop a request that
  // is under way.
  const discard = () => {
    // What is on its way is needed again if that fails.
    if (!settings.loading) setDraft(nothing);
    onCancel();
  };

  // Whatever is not "like" gets the question and the list for complaints.
  const isLike = type === "like";
  // The card may take up to 92 percent of the window's height, 736 of 800 for instance. The
  // buttons stand outside the scroll view, so they stay in sight however long the list is, and
  // their bottom padding adds 16 to the safe area: an inset of 34 gives 50.
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.bottom}>
      <PopIn
        role="dialog"
        aria-label="Your feedback is appreciated"
        from={{ translateY: 40 }}
        style={[styles.card, { maxHeight: height * 0.92 }]}
      >
        <ScrollView
          ref={scroll}
          keyboardShouldPersistTaps="handled"
          style={styles.scroll}
          contentContainerStyle={styles.content}
        >
          <Text role="heading" aria-level={2} style={styles.title}>
            Your feedback is appreciated
          </Text>
          <Picture source={asset} accessibilityLabel="The rated image" style={styles.picture} />
          <Text style={styles.note}>
            Generated content and extra information will be included with your feedback.
          </Text>
          <View style={styles.divider} />
          <Text style={styles.question}>
            {isLike ? "What worked well? Select all that apply" : "What went wrong? Select all that apply."}
          </Text>
          <View>
            {(isLike ? FEEDBACK_OPTIONS_LIKE : FEEDBACK_OPTIONS).map((reason) => (
              <CheckBoxWithLabel
                key={reason}
                label={reason}
                checked={reasons.includes(reason)}
                disabled={settings.loading}
                onChange={() => toggle(reason)}
              />
            ))}
          </View>
          <TextField
            label="Notes"
            placeholder="Optional notes"
            multiline
            readOnly={settings.loading}
            value={notes}
            onChangeText={(words) => setDraft((now) => ({ ...now, notes: words }))}
            style={styles.notes}
          />
        </ScrollView>
        <View style={[styles.actions, { paddingBottom: bottom + 16 }]}>
          <Button label="Cancel" variant="plain" onPress={discard} />
          <Button
            label="Submit feedback"
            variant="dark"
            loading={settings.loading}
            onPress={() => void submit()}
          />
        </View>
      </PopIn>
    </KeyboardAvoidingView>
  );
}

/** The notes stand last, where the keyboard comes up. */
function useScrollToNotes() {
  // Handed to the scroll view by the form. It is null until that has mounted and after it is gone,
  // which is why the scrolling below checks for it.
  const scroll = useRef<ScrollView>(null);
  const isKeyboardShown = useGetKeyboardVisibility();
  // Runs when the keyboard appears or disappears, and scrolls only when it appears. Someone typing
  // notes then sees the field, which is the last thing in the scroll view.
  useEffect(() => {
    if (!isKeyboardShown) return;
    // With no delay given, the timer merely lets the current work finish first, so the scrolling
    // does not run in the middle of the update that reported the keyboard.
    const timer = setTimeout(() => scroll.current?.scrollToEnd({ animated: true }));
    // Drops a scroll that has not happened yet if the keyboard hides again or the form goes away.
    return () => clearTimeout(timer);
  }, [isKeyboardShown]);
  return scroll;
}

/**
 * `bottom` fills the window to push the card down, and its "box-none" lets presses beside the card
 * through to what lies behind, while the card still takes its own. `scroll` may shrink but not
 * grow: a short form makes a low card, and a long one scrolls inside the height limit and does not
 * push the buttons out.
 */
const styles = createStyles((theme) => ({
  bottom: view({ flex: 1, justifyContent: "flex-end", pointerEvents: "box-none" }),
  card: view({
    flexShrink: 1,
    width: "100%",
    maxWidth: 560,
    alignSelf: "center",
    overflow: "hidden",
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: theme.colors.surface,
  }),
  scroll: view({ flexGrow: 0, flexShrink: 1 }),
  content: view({ padding: theme.spacing.xl2, paddingBottom: theme.spacing.lg, gap: theme.spacing.base }),
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.semibold }),
  picture: image({ width: 50, height: 50, borderRadius: theme.borderRadius.base }),
  note: text({ fontSize: 13, lineHeight: 18, color: theme.colors.textSecondary }),
  divider: view({ height: 1, backgroundColor: theme.colors.gray[200] }),
  question: text({ fontSize: 15, lineHeight: 20, fontFamily: theme.fontFamily.semibold }),
  notes: text({ minHeight: 88, fontSize: 16, lineHeight: 22, textAlignVertical: "top" }),
  actions: view({
    flexDirection: "row",
    justifyContent: "flex-end",
    gap: theme.spacing.sm,
    paddingTop: theme.spacing.base,
    paddingHorizontal: theme.spacing.xl2,
    borderTopWidth: 1,
    borderTopColor: theme.colors.gray[100],
  }),
}));
