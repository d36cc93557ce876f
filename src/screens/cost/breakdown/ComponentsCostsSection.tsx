// The editable part of the overview: the lines, the permits, and what they come to.
import { useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { CostEstimate, CostMaterialLine } from "@/core/api/costTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { formatTotal } from "@/core/utils/money";
import { createStyles, text, view } from "@/theme/createStyles";
import { AddComponentModal } from "../addComponent/AddComponentModal";
import { Disclosure } from "../components/Disclosure";
import { useEstimateDraft, useDraftState } from "../estimate/DraftContext";
import { addLine, RENOVATION_COST_FEATURE_FLAGS, totalOf } from "../estimate/estimateEdits";
import {
  actionOf,
  trackComponentsCostsToggle,
  trackMaterialsExpansion,
} from "../estimate/renovationCostAnalytics";
import type { LineProps } from "./LineDetails";
import { MaterialCostItem, PermitsFeesItem } from "./MaterialCostItem";

/**
 * Lines listed before the rest is asked for. The button that shows the others appears from the
 * fifth line on.
 */
const MAX_KEY_MATERIALS = 4;

/** By name, so that what a card holds open follows its line through a refresh; namesakes are counted. */
const keyOf = ({ name }: CostMaterialLine, index: number, lines: CostMaterialLine[]) =>
  `${lines.slice(0, index).filter((line) => line.name === name).length} ${name}`;

/** Which lines are listed. The total counts the others too. */
function useCostDataManagement(costData: CostEstimate | undefined) {
  const [showAllMaterials, setShowAllMaterials] = useState(false);
  // Without an estimate the list is empty and the total below is formatted from 0, so the section
  // can render before there is data.
  const materials = costData?.materials ?? [];
  // The slice starts at 0, so an index in the short list is also the index in the full one. Both
  // uses rely on that: `keyOf` counts namesakes before it in `materials`, and the item gets it as
  // the position of its line. Sorting or filtering here would break both. Two lines called Paint
  // get the keys "0 Paint" and "1 Paint".
  const displayMaterials = showAllMaterials ? materials : materials.slice(0, MAX_KEY_MATERIALS);
  const formattedTotalCost = formatTotal(costData ? totalOf(costData) : 0, costData?.currency);
  // `showAllMaterials` still holds the value from before the press throughout this function, so
  // the event is built from its opposite. With 7 lines, opening reports a `displayedCount` of 7
  // and closing reports 4.
  const handleToggleAllMaterials = () => {
    setShowAllMaterials(!showAllMaterials);
    trackMaterialsExpansion({
      action: actionOf(!showAllMaterials),
      materialCount: materials.length,
      displayedCount: showAllMaterials ? MAX_KEY_MATERIALS : materials.length,
    });
  };
  return { materials, displayMaterials, formattedTotalCost, showAllMaterials, handleToggleAllMaterials };
}

export function ComponentsCostsSection({ onScrollToView }: Pick<LineProps, "onScrollToView">) {
  const draft = useEstimateDraft();
  // List, permits and total are all derived from this one estimate, so they change together when
  // the draft does.
  const costData = useDraftState((state) => state.costData);
  const { materials, displayMaterials, formattedTotalCost, showAllMaterials, handleToggleAllMaterials } =
    useCostDataManagement(costData);
  // Folding the section unmounts the items, but this state and `showAllMaterials` live above them.
  // On unfolding, the list is therefore as long as it was before.
  const [isExpanded, setIsExpanded] = useState(true);
  const [isAdding, setIsAdding] = useState(false);

  // Looks at the full list, so a modified line that is not currently displayed counts too.
  const hasModifiedMaterials = materials.some(({ materialStatus }) => materialStatus === "modified");
  // Absent permits count as 0, and a 0 gets no row. The feature flag can hide the row whatever the
  // amount.
  const hasPermits = RENOVATION_COST_FEATURE_FLAGS.SHOW_LABOR_COSTS && (costData?.permits ?? 0) > 0;

  // As with the list, the event names the state after the press.
  const toggle = () => {
    setIsExpanded(!isExpanded);
    trackComponentsCostsToggle({ action: actionOf(!isExpanded) });
  };
  const startAdding = () => {
    trackEvent("reno_cost_add_component_opened");
    setIsAdding(true);
  };

  // React Native asks the deepest view first, so buttons and fields claim their presses before
  // this view can. What is left goes through grant, then either release, which cancels the open
  // price, or terminate, when scrolling takes over and the expectation is withdrawn. The draft is
  // told at touch-down already, because the price field also saves on blur. `keepsPresses` guards
  // the space inside an editor. The modal is a sibling of the view, not a child, so presses in it
  // do not bubble to these handlers.
  return (
    <>
      {/* A press that no control takes cancels the open price. One that turns into scrolling does not. */}
      <View
        onStartShouldSetResponder={() => true}
        onResponderGrant={() => draft.expectCancel(true)}
        onResponderTerminate={() => draft.expectCancel(false)}
        onResponderRelease={draft.cancelEditing}
      >
        <Disclosure size="section" title="Components & Costs" isOpen={isExpanded} onToggle={toggle} />
        {isExpanded && (
          <View style={styles.list}>
            <Text style={styles.hint}>Tap prices to edit</Text>
            {displayMaterials.map((material, index) => (
              <MaterialCostItem
                key={keyOf(material, index, materials)}
                {...{ material, index, onScrollToView, hasModifiedMaterials }}
              />
            ))}
            {hasPermits && <PermitsFeesItem />}
            <Button
              label="Add Component"
              icon="plus"
              variant="outline"
              onPress={startAdding}
              style={styles.add}
            />
            {materials.length > MAX_KEY_MATERIALS && (
              <Button
                label={showAllMaterials ? "Show Less" : "View Full Breakdown"}
                iconRight={showAllMaterials ? "chevron-up" : "chevron-down"}
                variant="plain"
                onPress={handleToggleAllMaterials}
                style={styles.toggle}
              />
            )}
            <Row wrap justify="space-between" style={styles.total}>
              <View>
                <Text style={styles.totalTitle}>Total Estimated Costs</Text>
                <Text style={styles.totalNote}>Including your price changes</Text>
              </View>
              <Text testID="estimate-total" aria-live="polite" style={styles.totalFigure}>
                {formattedTotalCost}
              </Text>
            </Row>
          </View>
        )}
      </View>
      <AddComponentModal
        visible={isAdding}
        currency={costData?.currency}
        onAdd={(line) => draft.update((estimate) => addLine(estimate, line))}
        onClose={() => setIsAdding(false)}
      />
    </>
  );
}

/**
 * `hint` uses a negative margin to win back part of the list's gap and sit closer to the title.
 * The row of the total may wrap, and `columnGap` keeps text and figure apart while they share a
 * line.
 */
const styles = createStyles(({ colors, spacing, borderRadius, textVariants, fontFamily }) => ({
  list: view({ gap: spacing.base }),
  hint: text({ fontSize: 13, lineHeight: 18, marginTop: -spacing.sm, color: colors.textSecondary }),
  add: view({ borderStyle: "dashed" }),
  toggle: view({ height: 36 }),
  total: view({
    columnGap: spacing.sm,
    padding: spacing.lg,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.backgroundSecondary,
  }),
  totalTitle: text({ fontSize: 15, lineHeight: 22, fontFamily: fontFamily.semibold }),
  totalNote: text({ ...textVariants.xs, fontStyle: "italic", color: colors.gray[600] }),
  totalFigure: text({ ...textVariants.xl, fontFamily: fontFamily.bold }),
}));
