/*
 * Draws one material as a `LibraryTile` and ties it to a tooltip. A press selects or deselects
 * through `onSelect`, while holding for 300 ms shows a bubble anchored to the wrapping view.
 * Pressing the bubble or the tile closes it, and so does a change of `id` or an unmount.
 */
import { useEffect, useEffectEvent } from "react";
import { Pressable, View } from "react-native";
import { Text } from "@/components/text/Text";
import { useTooltipContext } from "@/components/overlays/tooltips/tooltipConfig";
import { useTooltip } from "@/components/overlays/tooltips/useTooltip";
import { imageUrlLibrary } from "@/core/utils/imageUrl";
import { titleCaseText } from "@/core/utils/text";
import { createStyles, text, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";
import { LibraryTile } from "../grid/LibraryTile";
import type { MaterialItem } from "./materialItems";

type MaterialTileProps = MaterialItem & { isSelected: boolean; onSelect?: (id: string | undefined) => void };

/** Held, it tells its full name and its catalogue. */
export function MaterialTile({ id, name, group, isSelected, onSelect }: MaterialTileProps) {
  const { hideAll } = useTooltipContext();
  const { anchorRef, show, hide } = useTooltip({
    content: (
      <Pressable onPress={hideAll}>
        <Text variant="sm" style={styles.name}>
          {name}
        </Text>
        <Text variant="xs" style={styles.catalog}>{`Catalog: ${titleCaseText(group)}`}</Text>
      </Pressable>
    ),
    placement: "top",
    appearance: { maxWidth: 220 },
    anchorHighlight: { borderRadius: theme.borderRadius.xl },
    renderInModal: false,
    withBackdrop: true,
  });

  // The bubble goes with its material, also when the tile is recycled for another.
  const hideBubble = useEffectEvent(hide);
  // The cleanup runs when `id` changes and on unmount. As an effect event, `hideBubble` calls the
  // latest `hide` without being a dependency, so a new `hide` function does not close an open
  // bubble.
  useEffect(() => () => hideBubble(), [id]);

  // `collapsable={false}` keeps the wrapper as a real native view, which the tooltip's anchor
  // needs.
  return (
    <View ref={anchorRef} collapsable={false} style={styles.anchor}>
      <LibraryTile
        kind="material"
        name={name}
        picture={imageUrlLibrary(id, "original", "materials")}
        isSelected={isSelected}
        moreHint=". Long press to view full name and catalog."
        delayLongPress={300}
        onLongPress={show}
        onPress={() => {
          // The bubble closes on either kind of press, whether it selects or deselects.
          hide();
          onSelect?.(isSelected ? undefined : id);
        }}
      />
    </View>
  );
}

const styles = createStyles(({ colors, fontFamily }) => ({
  anchor: view({ flex: 1 }),
  name: text({ fontFamily: fontFamily.semibold, color: colors.background }),
  catalog: text({ color: colors.gray[300] }),
}));
