// Four empty dots, which fill with the tone that a picked colour gives.
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { showFailure } from "@/core/overlays";
import { deriveTone } from "@/core/utils/deriveTone";
import { saveColorTone } from "@/store/bubble/saveColorTone";
import { useAppDispatch } from "@/store/hooks";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { springy } from "../motion";

/**
 * The name becomes the key and the spoken label; the channels become a full colour, "rgba(168, 74,
 * 58, 1)" for Brick. That string is also what `base` holds, and the picked swatch is found by
 * comparing it, so no two entries may share their channels.
 */
const swatches = Object.entries({
  Brick: "168, 74, 58",
  Clay: "200, 124, 88",
  Sand: "218, 194, 154",
  Mustard: "207, 165, 60",
  Olive: "133, 138, 84",
  Sage: "160, 182, 146",
  Forest: "58, 104, 76",
  Teal: "60, 134, 134",
  Sky: "146, 184, 212",
  Navy: "48, 68, 112",
  Lavender: "166, 150, 200",
  Plum: "112, 64, 102",
  Rose: "220, 158, 168",
  Slate: "112, 122, 134",
}).map(([name, channels]) => ({ name, color: `rgba(${channels}, 1)` }));

/**
 * Black at hex 30, which is 48 of 255 or about 19% opacity. These stand in the dots until a colour
 * is picked and cannot be saved, since "Save" is disabled without a base.
 */
const emptyTone = Array.from({ length: 4 }, () => "#00000030");

export function NewTone({ onSaved }: { onSaved: () => void }) {
  const dispatch = useAppDispatch();
  const [base, setBase] = useState<string>();
  const [isSaving, setSaving] = useState(false);
  // Derived at each render and not stored, so the dots on show and the colours that are saved
  // cannot drift apart.
  const tone = base ? deriveTone(base) : emptyTone;

  // A thunk's dispatch resolves even when the thunk was rejected, so the outcome is tested with
  // `match` and not caught. The loading state ends before `onSaved`, as that makes the host take
  // this form away. After a failure the base is still set, and "Save" can be pressed again.
  async function save() {
    setSaving(true);
    const outcome = await dispatch(saveColorTone({ colors: tone }));
    setSaving(false);
    if (saveColorTone.fulfilled.match(outcome)) onSaved();
    else showFailure("Tone Not Saved");
  }

  // The dots are keyed by place because colours can repeat, as all four empty ones do.
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <AnimatedPresence
        visible
        initial={{ opacity: 0, translateY: 12 }}
        animate={springy()}
        style={styles.area}
      >
        <View style={styles.dots}>
          {tone.map((backgroundColor, place) => (
            <View key={place} style={[styles.dot, { backgroundColor }]} />
          ))}
        </View>
        <View style={styles.choice}>
          <Text style={styles.title}>Pick a color</Text>
          <Row wrap gap={6}>
            {swatches.map(({ name, color }) => (
              <Press
                key={name}
                accessibilityLabel={name}
                aria-selected={color === base}
                onPress={() => setBase(color)}
                style={[styles.dot, { backgroundColor: color }, color === base && styles.picked]}
              />
            ))}
          </Row>
          <Button
            label="Save"
            size="sm"
            variant="soft"
            disabled={!base}
            loading={isSaving}
            onPress={() => void save()}
          />
        </View>
      </AnimatedPresence>
    </ScrollView>
  );
}

/**
 * The measures depend on each other: seven swatches with their gaps fill the 232 of `choice`
 * exactly (7 × 28 + 6 × 6), so the fourteen stand in two even rows. The four dots need 130 of the
 * 180 in height. The mark of a picked swatch is a border inside its 28 and a shadow outside,
 * neither of which moves its neighbours.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  area: view({
    height: 180,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.xl2,
  }),
  dots: view({ gap: 6 }),
  dot: view({ width: 28, height: 28, borderRadius: borderRadius.full }),
  picked: view({ borderWidth: 2, borderColor: "white", boxShadow: `0px 0px 0px 2px ${colors.primary}` }),
  choice: view({ width: 232, gap: spacing.sm }),
  title: text({ fontSize: 14, lineHeight: 18, fontFamily: fontFamily.semibold }),
}));
