/*
 * Draws a horizontally scrolling row of chips: one for all materials, then one for each catalogue
 * that the options query yields. The component keeps no choice of its own. The parent passes
 * `chosen` down and gets the pressed catalogue back through `onChoose`.
 */
import { useQuery } from "@tanstack/react-query";
import { ScrollView } from "react-native-gesture-handler";
import { Skeleton } from "@/components/loaders/Skeleton";
import { titleCaseText } from "@/core/utils/text";
import { createStyles, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";
import type { MaterialCatalog } from "../libraryApi";
import { Pill } from "../Pill";
import { catalogOptionsQuery } from "../useMaterials";

/**
 * Key and label of the first chip. It is not handed to `onChoose`, which gets undefined for that
 * chip.
 */
export const ALL_MATERIALS = "ALL MATERIALS";

/**
 * The widths double as keys, so no two may be equal: 112 gives the key "112".
 */
const placeholders = [112, 126, 98, 118].map((width) => ({
  key: `${width}`,
  width,
  height: 36,
  borderRadius: 18,
}));

type CatalogChipsProps = {
  /** None for all materials. */
  chosen?: MaterialCatalog;
  onChoose: (catalog?: MaterialCatalog) => void;
};

export function CatalogChips({ chosen, onChoose }: CatalogChipsProps) {
  // While `options` is undefined, the list below holds just the chip for all materials.
  const { data: options, isLoading } = useQuery(catalogOptionsQuery);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      <Skeleton
        horizontal
        isLoading={isLoading}
        layout={placeholders}
        gap={8}
        baseColor={theme.colors.gray[100]}
      >
        {[undefined, ...(options ?? [])].map((catalog) => (
          <Pill
            key={catalog ?? ALL_MATERIALS}
            label={titleCaseText(catalog ?? ALL_MATERIALS)}
            accessibilityHint="Double tap to filter materials by category"
            isSelected={catalog === chosen}
            onPress={() => onChoose(catalog)}
          />
        ))}
      </Skeleton>
    </ScrollView>
  );
}

const styles = createStyles(({ spacing }) => ({
  row: view({ gap: spacing.sm, paddingHorizontal: spacing.lg }),
}));
