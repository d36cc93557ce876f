// The strip of a transform's results. The chosen one shows on the canvas; confirming makes it the picture to go on from.
import { useRef } from "react";
import { ScrollView, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { TransformResult } from "@/core/api/panelToolsApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectPanelTransformLoading,
  selectPanelTransformResults,
  selectPanelTransformSelectedResultIndex,
  selectPanelTransformSelectedResultUrl,
} from "@/store/workspace/transformSelectors";
import {
  pushTransformDrawingHistory,
  setSelectedTranformationOption,
  setTranformResultSelectedIndex,
  setTransformPropsId,
  setTransformResults,
} from "@/store/workspace/workspaceActions";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

/**
 * The numbers serve as React keys. They may repeat the keys of the results, since the two lists
 * are separate arrays among the strip's children and keys need only differ within one array.
 */
const PLACEHOLDERS = [0, 1, 2];

/**
 * Results, choice and loading state all live in the store, so this component holds nothing but a
 * handle on the scroll view. Asking for more results is left to the owner through
 * onRegeneratePress.
 */
export function TransformResultsList({ onRegeneratePress }: { onRegeneratePress: () => void }) {
  const dispatch = useAppDispatch();
  const results = useAppSelector(selectPanelTransformResults);
  // Undefined after a discard, which matches no index and so leaves every tile unmarked.
  const selectedIndex = useAppSelector(selectPanelTransformSelectedResultIndex);
  // Without it there is nothing to confirm, and the check button stays disabled.
  const selectedUri = useAppSelector(selectPanelTransformSelectedResultUrl);
  const isLoading = useAppSelector(selectPanelTransformLoading);
  const strip = useRef<ScrollView>(null);

  // Empties the strip and drops the choice, but leaves the prop and the option as they are, unlike
  // a confirmation.
  function onClose() {
    dispatch(setTransformResults([]));
    dispatch(setTranformResultSelectedIndex(undefined));
  }

  // The uri comes in as an argument, so emptying the results first can't lose it. The prop and the
  // option are cleared too, and the picture then goes into the drawing history.
  function onConfirmSelection(uri: string) {
    dispatch(setTransformResults([]));
    dispatch(setTransformPropsId(undefined));
    dispatch(setSelectedTranformationOption(undefined));
    dispatch(pushTransformDrawingHistory({ type: "image", uri }));
  }

  // The animation is asked for first, so that it is in place when the press changes the strip.
  function onMore() {
    animateNextLayout();
    onRegeneratePress();
  }

  // The strip holds the results plus three spinners while loading, or plus one button otherwise:
  // with 3 results that is 6 tiles or 4. Each change of its width scrolls it to the end, where the
  // newest tiles are. Both header buttons are disabled while loading, so the results can't be
  // discarded or confirmed halfway through a run.
  return (
    <View style={styles.list}>
      <Row justify="space-between" style={styles.header}>
        <IconButton icon="x" label="Discard results" iconSize={26} disabled={isLoading} onPress={onClose} />
        <Text role="heading" aria-level={2} style={styles.title}>
          Choose a result
        </Text>
        <IconButton
          icon="check"
          label="Use this result"
          iconSize={26}
          disabled={isLoading || !selectedUri}
          onPress={() => selectedUri && onConfirmSelection(selectedUri)}
        />
      </Row>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={() => strip.current?.scrollToEnd()}
        contentContainerStyle={styles.strip}
      >
        {results.map((item, index) => (
          <TransformListItem
            key={index}
            item={item}
            label={`Result ${index + 1}`}
            isSelected={index === selectedIndex}
            onPress={() => dispatch(setTranformResultSelectedIndex(index))}
          />
        ))}
        {isLoading ? (
          PLACEHOLDERS.map((place) => <TransformListItem key={place} loading label="Generating a result" />)
        ) : (
          <Press accessibilityLabel="More results" onPress={onMore} style={[styles.tile, styles.grey]}>
            <Icon name="plus" size={32} />
          </Press>
        )}
      </ScrollView>
    </View>
  );
}

type TransformListItemProps = {
  /**
   * Read out by screen readers, as a tile has no text of its own.
   */
  label: string;
  /**
   * Left out for a placeholder, which returns before it is read.
   */
  item?: TransformResult;
  /** A placeholder for a result that is on its way. */
  loading?: boolean;
  isSelected?: boolean;
  onPress?: () => void;
};

function TransformListItem({ label, item, loading, isSelected, onPress }: TransformListItemProps) {
  // A placeholder is a plain view, so it can't be pressed or chosen. It has the size of a result,
  // which keeps the tiles of the strip even.
  if (loading) {
    return (
      <View accessible role="progressbar" aria-label={label} style={[styles.tile, styles.grey]}>
        <AnimationView source={Animations.SmallSpinner} style={styles.spinner} />
      </View>
    );
  }
  // The border is 3 wide on each result and merely transparent until chosen. Selecting changes its
  // colour alone, so the picture neither shrinks nor moves.
  return (
    <Press
      accessibilityLabel={label}
      aria-selected={isSelected}
      onPress={onPress}
      style={[styles.tile, styles.result, isSelected && styles.selected]}
    >
      <Picture source={item?.uri} transition={120} style={styles.picture} />
    </Press>
  );
}

/**
 * The border takes 3 from each side of a tile, which leaves 80 - 2 * 3 = 74 for the picture. Its
 * corner radius is smaller by the same 3, so that its curve runs parallel to the tile's.
 */
const styles = createStyles(({ spacing, textVariants, fontFamily, borderRadius, colors }) => ({
  list: view({ gap: spacing.sm }),
  header: view({ paddingHorizontal: spacing.sm }),
  title: text({ ...textVariants.base, fontFamily: fontFamily.semibold }),
  strip: view({ gap: spacing.sm, paddingHorizontal: spacing.base }),
  tile: view({
    width: 80,
    height: 80,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.lg,
  }),
  grey: view({ backgroundColor: colors.gray[100] }),
  result: view({ borderWidth: 3, borderColor: "transparent" }),
  selected: view({ borderColor: uiKitTheme.colors.coolGray[700] }),
  picture: image({ width: "100%", height: "100%", borderRadius: borderRadius.lg - 3 }),
  spinner: view({ width: 36, height: 36 }),
}));
