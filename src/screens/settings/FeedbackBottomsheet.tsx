// Asks what the user thinks of the app. It follows the session's flag, which every way of closing clears.
import { BottomSheetScrollView, type BottomSheetScrollViewMethods } from "@gorhom/bottom-sheet";
import { useRef } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { StarRating } from "@/components/fields/StarRating";
import { TextField } from "@/components/fields/TextField";
import { Icon } from "@/components/icons/Icon";
import { asDialog } from "@/components/overlays/asDialog";
import { BareSheet } from "@/components/overlays/sheets/BareSheet";
import { PressableBackdrop } from "@/components/overlays/sheets/Sheet";
import { Text } from "@/components/text/Text";
import { postRating } from "@/core/api/ratingApi";
import { useCloseWithScreen } from "@/core/navigation";
import { showFailure } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useDraft } from "@/core/useDraft";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectFeedbackBottomSheetVisible } from "@/store/session/sessionSelectors";
import { setFeedbackBottomSheetVisible } from "@/store/session/sessionSlice";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/**
 * The id is what the draft keeps and what is sent as selectedValues; the words are what the user
 * reads and what goes into the feedback text. The order here is the order on the screen. "other"
 * is also checked by name in the form, so renaming it means changing it there too.
 */
const feelings = Object.entries({
  great: "Great! I found the app helpful and easy to use.",
  okay: "Okay. The app was useful, but I encountered some issues.",
  needs_improvement: "Needs Improvement. The app lacked useful features or had usability problems.",
  other: "Other. I have additional feedback to share.",
});

/**
 * Both the starting draft and the one set after a successful send. It is shared, so it must not be
 * changed in place; change copies it instead. Zero stars means that no rating was given yet, and
 * keeps Submit disabled.
 */
const nothing = { stars: 0, ticked: [] as string[], other: "" };

/**
 * Kept outside the component so that the sheet gets the same array on every render.
 */
const snapPoints = ["78%"];
const title = "Share your Feedback on Plinthora";

/**
 * Holds no state of its own: the store's flag opens the sheet, and close only clears that flag.
 * Dragging is switched off and the handle removed, so closing is left to presses and to the
 * screen's own end.
 */
export function FeedbackBottomsheet() {
  const dispatch = useAppDispatch();
  const visible = useAppSelector(selectFeedbackBottomSheetVisible);
  const close = () => void dispatch(setFeedbackBottomSheetVisible(false));
  useCloseWithScreen(visible, close);
  return (
    <BareSheet
      {...{ visible, snapPoints }}
      onClose={close}
      enablePanDownToClose={false}
      enableContentPanningGesture={false}
      handleComponent={null}
      backdropComponent={PressableBackdrop}
    >
      <FeedbackForm isOpen={visible} onClose={close} />
    </BareSheet>
  );
}

/**
 * The answers live in a named draft and not in this component's state. Closing the sheet by itself
 * doesn't discard them; only giveUp does that.
 */
function FeedbackForm({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const { bottom } = useSafeAreaInsets();
  const { draft, setDraft, discard, isSending, sendOnce } = useDraft("feedback on the app", nothing);
  const { stars, ticked, other } = draft;
  // Merges into the latest draft, so two changes in quick succession don't undo each other. It
  // makes a new object each time, which is how submit can tell whether anything was changed after
  // sending.
  const change = (changes: Partial<typeof nothing>) => setDraft((now) => ({ ...now, ...changes }));
  const scroll = useRef<BottomSheetScrollViewMethods>(null);

  function submit() {
    // A second press while the sheet sinks.
    if (!isOpen) return;
    trackEvent("rating_modal_submit_clicked");
    // Filtering the full list puts the texts in screen order: with "other" ticked before "great",
    // the text for "great" still comes first. selectedValues keeps the order of the presses.
    const texts = feelings.filter(([id]) => ticked.includes(id)).map(([, words]) => words);
    const feedback = `Selected Feedback options: ${JSON.stringify(texts)}`;
    // The stars are sent twice, as words and as a number: four stars give "Stars: 4" and 4.
    const rating = { rating: `Stars: ${stars}`, starts: stars, feedback, selectedValues: ticked, other };
    // Both outcomes are handled inside, so a failed request leaves no unhandled rejection. Success
    // empties the draft only if it is still the object that was sent. Failure leaves it as it is,
    // so the same answers can be sent again.
    void sendOnce(() =>
      postRating(rating).then(
        // What was changed meanwhile, in the sheet opened anew, stays.
        () => setDraft((now) => (now === draft ? nothing : now)),
        () => showFailure("Feedback Not Sent"),
      ),
    );
    // Doesn't wait for the request: the sheet closes at once, and a failure is announced after it
    // has gone.
    onClose();
  }

  // Belongs to the close button. Unlike submit, it throws the draft away, so the form is empty
  // when next opened.
  function giveUp() {
    discard();
    onClose();
  }

  // The footer stands outside the scrolling part, so Submit stays in view however long the form
  // grows. Its padding adds 12 to the safe area: an inset of 34 gives 46. Submit is disabled
  // without stars or during a send, but dimmed only without stars.
  return (
    <View {...asDialog(title)} style={styles.fill}>
      <IconButton icon="close" label="Close" size={32} tone="soft" onPress={giveUp} style={styles.close} />
      <BottomSheetScrollView
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        // The field that "Other" brings stands last, and would open out of sight.
        onContentSizeChange={() => ticked.includes("other") && scroll.current?.scrollToEnd()}
        contentContainerStyle={styles.content}
      >
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.line}>
          We are constantly working to improve Plinthora. Please share your feedback with us.
        </Text>
        <Text style={styles.question}>- How would you rate Plinthora?</Text>
        <StarRating rating={stars} onChange={(next) => change({ stars: next })} />
        <Text style={styles.question}>- How do you feel when you use Plinthora? Select all that apply.</Text>
        <View role="group" aria-label="choose numbers">
          {feelings.map(([id, words]) => {
            // Decides the icon, the state told to screen readers and what a press does. With
            // "great" and "okay" ticked, pressing "great" leaves just "okay"; pressing it again
            // puts it at the end.
            const checked = ticked.includes(id);
            return (
              <Press
                key={id}
                role="checkbox"
                accessibilityState={{ checked }}
                activeScale={1}
                onPress={() =>
                  change({ ticked: checked ? ticked.filter((one) => one !== id) : [...ticked, id] })
                }
                style={styles.option}
              >
                <Icon
                  name={checked ? "checkbox" : "square-outline"}
                  color={checked ? Colors.secondary : Colors.gray[400]}
                />
                <Text style={styles.optionText}>{words}</Text>
              </Press>
            );
          })}
        </View>
        {ticked.includes("other") && (
          <TextField
            multiline
            placeholder="Please specify details"
            value={other}
            onChangeText={(words) => change({ other: words })}
          />
        )}
        <Text style={styles.note}>
          {
            "Participating is voluntary. Your responses will be kept confidential and subject to Plinthora's Privacy Policy."
          }
        </Text>
      </BottomSheetScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + 12 }]}>
        <Button
          label="Submit"
          disabled={stars === 0 || isSending}
          onPress={submit}
          style={stars === 0 && styles.dimmed}
        />
      </View>
    </View>
  );
}

/**
 * An option is at least 44 high, which leaves room for a finger on a single line, and it grows
 * when longer words wrap beside the icon.
 */
const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  fill: view({ flex: 1 }),
  close: view({ alignSelf: "flex-end", marginTop: 14, marginRight: spacing.lg }),
  content: view({ paddingHorizontal: spacing.xl, paddingBottom: spacing.base, gap: spacing.sm }),
  title: text({ ...textVariants.xl, fontFamily: fontFamily.semibold }),
  line: text({ ...textVariants.sm, color: colors.gray[600] }),
  question: text({ marginTop: spacing.base, fontSize: 15, lineHeight: 22, fontFamily: fontFamily.semibold }),
  option: view({ flexDirection: "row", alignItems: "center", gap: 10, minHeight: 44, paddingVertical: 6 }),
  optionText: text({ ...textVariants.sm, flex: 1 }),
  note: text({ ...textVariants.xs, marginTop: spacing.sm, color: colors.gray[500] }),
  footer: view({ paddingHorizontal: spacing.xl, paddingTop: spacing.sm }),
  dimmed: view({ opacity: 0.5 }),
}));
