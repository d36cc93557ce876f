/*
 * Lets the user look through generated results, then accept one, discard them or ask for more. It
 * holds no state: the parent supplies the pictures, the selected index and the loading flag, and
 * hears of every press through a callback. While loading, discarding, accepting and generating
 * more are disabled, but the thumbnails can still be selected.
 */
import { View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { ThumbnailStrip } from "@/components/pictures/ThumbnailStrip";
import { Text } from "@/components/text/Text";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * Shared by the thumbnails and the "Generate More" tile, so that the tile lines up as one more
 * picture in the strip.
 */
const tile = { width: 80, height: 80 };

type ResultChoiceProps = {
  results: string[];
  /**
   * Position in `results`, counted from 0. The parent has to move it when `onLookAt` reports
   * another one, or the highlight stays where it is.
   */
  selectedIndex: number;
  loading: boolean;
  onLookAt: (index: number) => void;
  onDiscard: () => void;
  /**
   * Gets no index: the result accepted is the one that the parent holds as selected.
   */
  onAccept: () => void;
  onGenerateMore: () => void;
};

export function ResultChoice({
  results,
  selectedIndex,
  loading,
  onLookAt,
  onDiscard,
  onAccept,
  onGenerateMore,
}: ResultChoiceProps) {
  // A fragment, so the title row and the strip become direct children of the parent's layout.
  return (
    <>
      <View style={styles.choice}>
        <IconButton
          icon="x"
          label="Discard results"
          color={colors.gray500}
          disabled={loading}
          onPress={onDiscard}
        />
        <Text style={[styles.title, loading && styles.dimmed]}>Select</Text>
        <IconButton icon="check" label="Accept result" iconSize={26} disabled={loading} onPress={onAccept} />
      </View>
      <ThumbnailStrip
        pictures={results}
        noun="Result"
        selectedIndex={selectedIndex}
        onSelect={onLookAt}
        size={tile}
        highlight={colors.primary}
        contentStyle={styles.strip}
      >
        <Press
          accessibilityLabel={loading ? "Generating" : "Generate More"}
          disabled={loading}
          onPress={onGenerateMore}
          style={styles.more}
        >
          {loading ? (
            <AnimationView source={Animations.ChipLoading} style={styles.animation} />
          ) : (
            <Text style={styles.moreLabel}>Generate More</Text>
          )}
        </Press>
      </ThumbnailStrip>
    </>
  );
}

/**
 * `dimmed` fades the title while the buttons beside it are disabled. `more` spreads `tile`, so a
 * new tile size reaches it too, but the 56 by 56 animation inside has to be adjusted by hand.
 */
const styles = createStyles((theme) => ({
  choice: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    padding: theme.spacing.sm,
  }),
  title: text({ ...theme.textVariants.base, fontFamily: theme.fontFamily.semibold }),
  dimmed: text({ opacity: 0.3 }),
  strip: view({ paddingHorizontal: theme.spacing.lg, paddingBottom: theme.spacing.lg }),
  more: view({
    ...tile,
    alignItems: "center",
    justifyContent: "center",
    padding: theme.spacing.sm,
    borderRadius: 10,
    backgroundColor: theme.colors.backgroundSecondary,
  }),
  moreLabel: text({ ...theme.textVariants.xs, fontFamily: theme.fontFamily.medium, textAlign: "center" }),
  animation: view({ width: 56, height: 56 }),
}));
