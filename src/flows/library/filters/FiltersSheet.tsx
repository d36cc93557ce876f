// The filters, in a sheet above whatever is open. Only "Apply" hands the choice over; every other way out drops it.
import { BottomSheetScrollView } from "@gorhom/bottom-sheet";
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { BareSheet } from "@/components/overlays/sheets/BareSheet";
import { CustomBackdrop } from "@/components/overlays/sheets/CustomBackdrop";
import { asDialog } from "@/components/overlays/asDialog";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text, view } from "@/theme/createStyles";
import { FilterPillsGrid } from "./FilterPillsGrid";
import {
  type AvailableFilters,
  countFilters,
  type FilterMode,
  type InspirationFilters,
  type PillGroup,
  pillGroupsOf,
} from "./inspirationFilters";

/**
 * Kept outside the component, so the same array goes to the sheet at each drawing. The sheet opens
 * at index 1, which is "100%"; index 0 would be the half-height stop.
 */
const snapPoints = ["50%", "100%"];

/**
 * `initialSelected` is read once, when the content is first drawn. `onApply` receives the whole
 * choice, not just what changed, and `onClose` follows it.
 */
type FiltersProps = {
  mode: FilterMode;
  available: AvailableFilters;
  initialSelected: InspirationFilters;
  onApply: (filters: InspirationFilters) => void;
  onClose: () => void;
};

/**
 * `isOpen` is split off for the sheet, and the rest goes to the content. `onClose` serves both:
 * the sheet calls it for its own ways of closing, the content for its cross and after applying.
 */
export function FiltersSheet({ isOpen, ...filters }: FiltersProps & { isOpen: boolean }) {
  return (
    <BareSheet
      visible={isOpen}
      onClose={filters.onClose}
      snapPoints={snapPoints}
      index={1}
      stackBehavior="push"
      handleComponent={null}
      backdropComponent={CustomBackdrop}
    >
      <Filters {...filters} />
    </BareSheet>
  );
}

/** Drawn anew at each opening, and so starts from `initialSelected` with every group folded. */
function Filters({ mode, available, initialSelected, onApply, onClose }: FiltersProps) {
  const { bottom } = useSafeAreaInsets();
  // A draft: taps change only this state, so the host's filters stay as they were until `apply`. A
  // later change of `initialSelected` does not reach a sheet that is already drawn.
  const [chosen, setChosen] = useState(initialSelected);
  // Counts values, not groups: two rooms and one material give 3, and the button reads "Apply
  // (3)".
  const count = countFilters(chosen);

  // Adds the value when the list lacks it and removes it otherwise. In a group with the default
  // `valueOf`, the label "Oak" is kept as "oak"; style groups keep their label unchanged.
  const toggle = ({ list, valueOf }: PillGroup, label: string) => {
    const value = valueOf(label);
    // Works from the state as it is when the update runs, so two quick taps both count. A list
    // whose last value is removed stays as an empty array, which adds nothing to the count.
    setChosen((before) => {
      const values = before[list] ?? [];
      return {
        ...before,
        [list]: values.includes(value) ? values.filter((one) => one !== value) : [...values, value],
      };
    });
  };

  const apply = () => {
    onApply(chosen);
    // Lists that were never touched are sent as empty arrays, so the event carries the same fields
    // whatever was chosen.
    trackEvent("inspo_filters_applied", {
      mode,
      selectedColorTags: chosen.colorTags ?? [],
      selectedStyleGroups: chosen.styleGroups ?? [],
      selectedCategories: chosen.categories ?? [],
      selectedSubcategories: chosen.subcategories ?? [],
      selectedTags: chosen.tags ?? [],
      selectedMaterials: chosen.materials ?? [],
    });
    onClose();
  };

  // A pill is selected when its label, passed through the group's `valueOf`, is in the list;
  // comparing the label itself would miss the lower-cased values.
  return (
    <View {...asDialog("Filters")} style={styles.fill}>
      <Row style={styles.header}>
        <View style={styles.fill}>
          <IconButton icon="close" label="Close filters" iconSize={24} onPress={onClose} />
        </View>
        <Text role="heading" aria-level={2} variant="lg" style={styles.title}>
          Filters
        </Text>
        <Row justify="flex-end" style={styles.fill}>
          <Button label={count > 0 ? `Apply (${count})` : "Apply"} variant="dark" size="sm" onPress={apply} />
        </Row>
      </Row>
      <BottomSheetScrollView contentContainerStyle={[styles.body, { paddingBottom: bottom + 24 }]}>
        {pillGroupsOf(mode, available).map((group) => (
          <FilterPillsGrid
            key={group.list}
            title={group.title}
            items={group.labels}
            selected={group.labels.filter((label) => chosen[group.list]?.includes(group.valueOf(label)))}
            onToggle={(label) => toggle(group, label)}
          />
        ))}
        {/* Beside the first title, so that the pills stay under the finger when it comes and goes. */}
        {count > 0 && (
          <Button
            label="Clear All"
            variant="plain"
            size="sm"
            onPress={() => setChosen({ colorTags: chosen.colorTags ?? [] })}
            style={styles.clear}
          />
        )}
      </BottomSheetScrollView>
    </View>
  );
}

/**
 * `fill` on both sides of the header gives the cross and the Apply button equal widths, which
 * keeps the title in the middle even when the count makes the button wider.
 */
const styles = createStyles(({ colors, spacing, fontFamily }) => ({
  fill: view({ flex: 1 }),
  header: view({
    padding: spacing.lg,
    paddingLeft: spacing.sm,
    borderBottomWidth: 1,
    borderColor: colors.gray[200],
  }),
  title: text({ fontFamily: fontFamily.semibold, paddingLeft: spacing.sm }),
  body: view({ gap: spacing.lg, padding: spacing.lg }),
  clear: view({ position: "absolute", top: 10, right: spacing.xs2 }),
}));
