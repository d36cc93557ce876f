// The two choices that the guided first renovation opens with: an example photo, then a style for it.
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { OnboardingSample } from "@/core/api/sessionTypes";
import { runHaptic } from "@/core/device/haptics";
import { useAppSelector } from "@/store/hooks";
import { selectOnboardingImages } from "@/store/session/sessionSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";

/**
 * Until the store has samples, `samples?.map` gives nothing and the grid stays empty without an
 * error. A press hands over the whole sample rather than its id, because `useGuidedRenovation`
 * also reads its `type` and `styles`.
 */
export function SampleGrid({ onChoose }: { onChoose: (sample: OnboardingSample) => void }) {
  const samples = useAppSelector(selectOnboardingImages);
  return (
    <View style={styles.grid}>
      {samples?.map((sample, index) => (
        <Press
          key={sample.id}
          accessibilityLabel={`Example photo ${index + 1}`}
          onPress={() => onChoose(sample)}
          style={styles.cell}
        >
          <Picture source={sample.id} size="public" style={styles.sample} />
        </Press>
      ))}
    </View>
  );
}

/**
 * Serves both as the length of one entrance and as the step between two, so a button starts to
 * appear just as the one before it settles: the third (index 2) starts at 700 ms and ends at 1050
 * ms.
 */
const ENTRANCE_MS = 350;

/**
 * The names double as list keys, so they must be distinct. The check for the phase "entered" ties
 * the haptic to the end of a button's entrance, which gives one tap after another as the list
 * builds up.
 */
export function StyleButtons({ names, onChoose }: { names: string[]; onChoose: (name: string) => void }) {
  return (
    <View style={styles.list}>
      {names.map((name, index) => (
        <AnimatedPresence
          key={name}
          visible
          initial={{ opacity: 0, translateY: 20 }}
          animate={{ transition: { duration: ENTRANCE_MS, delay: index * ENTRANCE_MS } }}
          onTransitionComplete={(phase) => phase === "entered" && runHaptic("medium")}
        >
          <Press onPress={() => onChoose(name)} style={styles.style}>
            <Text style={styles.styleName}>{name}</Text>
            <Icon name="chevron-right" size={18} />
          </Press>
        </AnimatedPresence>
      ))}
    </View>
  );
}

/**
 * The grid's padding of 10 and the cell's 5 put the photos 15 from the edge, in line with the
 * padding of `list`; two neighbouring cells leave a gap of 10.
 */
const styles = createStyles(({ spacing, colors, borderRadius, fontFamily, textVariants }) => ({
  grid: view({ flexDirection: "row", flexWrap: "wrap", paddingHorizontal: 10 }),
  cell: view({ width: "50%", padding: 5 }),
  sample: image({ width: "100%", aspectRatio: 1, borderRadius: borderRadius.xl }),
  list: view({ gap: spacing.base, paddingHorizontal: 15 }),
  style: view({
    flexDirection: "row",
    alignItems: "center",
    padding: spacing.lg,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.gray[100],
  }),
  styleName: text({ ...textVariants.base, flex: 1, fontFamily: fontFamily.medium }),
}));
