// Asks which of two pictures a prompt is meant for.
import { type Ref, useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Icon } from "@/components/icons/Icon";
import { Sheet } from "@/components/overlays/sheets/Sheet";
import { type SheetHandle, useSheetHandle } from "@/components/overlays/sheets/useSheetHandle";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { withoutMentions } from "@/core/utils/mentions";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { FADE_MS } from "@/components/pictures/FadingPicture";

/**
 * There is no prop for visibility: the owner opens the sheet through the ref. The answer comes
 * back through onConfirm, and onDismiss reports the closing whether or not a picture was
 * confirmed.
 */
type LowConfidenceBottomSheetProps = {
  bottomSheetRef: Ref<SheetHandle>;
  /** Image ids. One that is empty is not offered. */
  imageOption1?: string;
  imageOption2?: string;
  /**
   * Shown in quotation marks with its mentions taken out; the prompt itself is not changed.
   */
  prompt: string;
  /**
   * Called with the chosen id before the sheet begins to close, and not called at all when the
   * user closes it without confirming.
   */
  onConfirm: (imageId: string) => void;
  /** Called whenever the sheet has closed. */
  onDismiss: () => void;
};

/**
 * Keeps the choice to itself until the user presses Continue, so picking and changing one's mind
 * has no effect outside the sheet.
 */
export function LowConfidenceBottomSheet({
  bottomSheetRef,
  imageOption1,
  imageOption2,
  prompt,
  onConfirm,
  onDismiss,
}: LowConfidenceBottomSheetProps) {
  const { visible, dismiss } = useSheetHandle(bottomSheetRef);
  // Undefined means that nothing is chosen, which disables Continue and leaves both pictures
  // unfaded. Pressing the chosen picture again returns to this state.
  const [chosen, setChosen] = useState<string>();
  // The set removes a repeated id and flatMap removes an empty or absent one, since an empty array
  // adds nothing when flattened. So "a" and "a" give one option, and an absent first with "b"
  // gives "b" alone, which is then labelled "First image". No id appears twice, so each can serve
  // as a key.
  const options = [...new Set([imageOption1, imageOption2])].flatMap((imageId) => imageId || []);

  return (
    <Sheet
      label="Which image?"
      visible={visible}
      onClose={dismiss}
      onClosed={() => {
        // Cleared after the sheet has closed and not when dismissal starts, so the ring and the
        // fading do not change while it is still in sight. The next opening then starts without a
        // choice.
        setChosen(undefined);
        onDismiss();
      }}
      snapPoints={["75%"]}
      closesBeside={false}
      contentStyle={styles.content}
    >
      <Text style={styles.question}>Please select the image you want to apply changes</Text>
      <Text style={styles.prompt}>{`"${withoutMentions(prompt)}"`}</Text>
      <View role="radiogroup" style={styles.row}>
        {options.map((imageId, index) => (
          <Candidate
            key={imageId}
            imageId={imageId}
            label={index === 0 ? "First image" : "Second image"}
            isChosen={imageId === chosen}
            isFaded={chosen !== undefined && imageId !== chosen}
            onPress={() => setChosen(imageId === chosen ? undefined : imageId)}
          />
        ))}
        {options.length === 1 && <View style={styles.candidate} />}
      </View>
      <Button
        label="Continue"
        disabled={!chosen}
        onPress={() => {
          // The caller has the answer before dismissal starts, and therefore before onDismiss
          // runs. In the opposite order, an owner that tidies up in onDismiss could lose what
          // onConfirm needs.
          if (chosen) onConfirm(chosen);
          dismiss();
        }}
      />
      <Text style={styles.note}>
        You can always change the image you want to edit from the top left of the screen by clicking the
        dropdown
      </Text>
    </Sheet>
  );
}

type CandidateProps = {
  imageId: string;
  label: string;
  isChosen: boolean;
  /**
   * Not simply the opposite of isChosen: before any choice, both pictures are neither chosen nor
   * faded.
   */
  isFaded: boolean;
  onPress: () => void;
};

/**
 * Draws one picture as a radio button and holds no state; the sheet works out how it looks from
 * the single chosen id.
 */
function Candidate({ imageId, label, isChosen, isFaded, onPress }: CandidateProps) {
  return (
    <Press
      accessibilityRole="radio"
      accessibilityLabel={label}
      accessibilityState={{ checked: isChosen }}
      onPress={onPress}
      style={[styles.candidate, isChosen && styles.chosen, isFaded && styles.faded]}
    >
      <Picture source={imageId} contentFit="cover" transition={FADE_MS} style={styles.picture} />
      {isChosen && (
        <View style={styles.badge}>
          <Icon name="check" size={16} color="white" />
        </View>
      )}
    </Press>
  );
}

/**
 * Candidates share the row equally. When only one is offered, an empty view with the same style
 * takes the other half, so the picture does not stretch across the sheet. The ratio of 0.75 makes
 * a candidate 150 wide 200 high. The ring round a chosen one is a shadow, which takes up no space,
 * so choosing does not shift the layout.
 */
const styles = createStyles((theme) => ({
  content: view({ gap: theme.spacing.lg }),
  question: text({
    fontSize: 15,
    fontFamily: theme.fontFamily.medium,
    color: theme.colors.gray[500],
    textAlign: "center",
  }),
  prompt: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.semibold, textAlign: "center" }),
  row: view({ flexDirection: "row", gap: theme.spacing.base }),
  candidate: view({ flex: 1, aspectRatio: 0.75, borderRadius: theme.borderRadius.xl }),
  chosen: view({ boxShadow: "0px 0px 0px 3px #5552FF, 0px 4px 16px 2px rgba(85, 82, 255, 0.4)" }),
  faded: view({ opacity: 0.4 }),
  picture: image({ width: "100%", height: "100%", borderRadius: theme.borderRadius.xl }),
  badge: view({
    position: "absolute",
    top: theme.spacing.sm,
    right: theme.spacing.sm,
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.secondary,
  }),
  note: text({ fontSize: 12, lineHeight: 17, color: theme.colors.gray[500], textAlign: "center" }),
}));
