/*
 * Draws the controls for staging a room: two rows of chips and one button. The chosen room type
 * and style live here as ids, and they leave the panel only when the button hands both to
 * `onStage`. The parent owns the renders and the running job, and tells of them through
 * `hasRenders` and `loading`, which affect the button alone.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { ChoiceChips } from "@/components/fields/ChoiceChips";
import { LongPage } from "@/components/layout/LongPage";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { furnitureStyles, roomTypes } from "./stagingChoices";

type StagingControlsProps = {
  hasRenders: boolean;
  loading: boolean;
  /**
   * Both arguments are ids such as "living" and "modern", not the names shown on the chips.
   */
  onStage: (roomType: string, style: string) => void;
};

export function StagingControls({ hasRenders, loading, onStage }: StagingControlsProps) {
  // Both first values are ids from the lists in stagingChoices, so the button has a valid pair
  // before any tap. If either id is renamed there, it must change here too, or no chip starts out
  // selected.
  const [roomType, setRoomType] = useState("living");
  const [style, setStyle] = useState("modern");
  // Added to a fixed 12 points of padding, so the button stays clear of the system's bar: an inset
  // of 34 gives 46.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.panel, { paddingBottom: bottom + 12 }]}>
      {/* On a low screen the choices scroll, and the picture keeps its room. */}
      <LongPage contentContainerStyle={styles.choices}>
        <Caption
          title="Room Type"
          note="You can select different room types and furnitures will be applied to the room."
        />
        <ChoiceChips label="Room Type" choices={roomTypes} selectedId={roomType} onSelect={setRoomType} />
        <Caption title="Furniture Style" note="Selected style will be applied to the room and furnitures." />
        <ChoiceChips
          label="Furniture Style"
          choices={furnitureStyles}
          selectedId={style}
          onSelect={setStyle}
        />
        <Text style={[styles.note, styles.time]}>ⓘ Rendering will take approximately 20 seconds</Text>
      </LongPage>
      <MobileGeneralButton
        label={hasRenders ? "Stage Again" : "Virtually Stage"}
        loading={loading}
        onPress={() => onStage(roomType, style)}
        style={styles.inset}
      />
    </View>
  );
}

/**
 * Screen readers get the title as a level 2 heading, so they can jump between the two groups of
 * chips.
 */
const Caption = ({ title, note }: { title: string; note: string }) => (
  <View style={[styles.inset, styles.caption]}>
    <Text role="heading" aria-level={2} style={styles.title}>
      {title}
    </Text>
    <Text style={styles.note}>{note}</Text>
  </View>
);

/**
 * `flexShrink` lets the panel give up height on a low screen, and then the choices scroll. The
 * button is outside the scrolling part, so it stays in view.
 */
const styles = createStyles((theme) => ({
  choices: view({ gap: theme.spacing.sm }),
  panel: view({
    flexShrink: 1,
    gap: theme.spacing.sm,
    paddingTop: theme.spacing.base,
    borderTopLeftRadius: theme.borderRadius.xxl,
    borderTopRightRadius: theme.borderRadius.xxl,
    backgroundColor: theme.colors.background,
  }),
  inset: view({ marginHorizontal: theme.spacing.lg }),
  caption: view({ marginTop: theme.spacing.xs }),
  title: text({ fontSize: 15, lineHeight: 20, fontFamily: theme.fontFamily.semibold }),
  note: text({ ...theme.textVariants.xs, color: theme.colors.textSecondary }),
  time: text({ textAlign: "center" }),
}));
