// Asks for a line of the user's own. Every way out empties the form.
import { ScrollView } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import type { CostMaterialLine } from "@/core/api/costTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { DEFAULT_CURRENCY } from "@/core/utils/money";
import { showDiscardComponentAlert } from "@/flows/cost/costAlerts";
import { createStyles, view } from "@/theme/createStyles";
import { BottomPanel } from "../components/BottomPanel";
import { useDraftState, useEstimateDraft } from "../estimate/DraftContext";
import { ComponentFields } from "./ComponentFields";
import { emptyForm, holdsData, laborCostOf, lineOf } from "./componentForm";

/**
 * The modal doesn't store the finished line: onAdd hands it to the parent, which also decides
 * through `visible` when the panel is open.
 */
type AddComponentModalProps = {
  visible: boolean;
  onClose: () => void;
  onAdd: (line: CostMaterialLine) => void;
  currency?: string;
};

export function AddComponentModal({ visible, onClose, onAdd, currency }: AddComponentModalProps) {
  const draft = useEstimateDraft();
  // What is typed lives in the estimate's draft and not in this component, so it doesn't depend on
  // the modal staying mounted.
  const form = useDraftState(({ component }) => component);
  // A name and a cost are required, and spaces alone count for neither. The other fields may stay
  // empty.
  const isComplete = Boolean(form.name.trim() && form.cost.trim());

  // The line is made from the form before the form is emptied. It is then handed over, and closing
  // comes last.
  const handleAdd = () => {
    const line = lineOf(form);
    trackEvent("reno_cost_custom_component_added", {
      componentName: line.name,
      cost: line.cost,
      hasQuantity: form.quantity.trim() !== "",
      requiresLabor: line.requiresLabor,
      hasLaborCost: laborCostOf(form) > 0,
      toolsCount: line.laborTools?.length ?? 0,
      materialsCount: line.laborMaterials?.length ?? 0,
    });
    onAdd(line);
    draft.typeComponent(emptyForm);
    onClose();
  };

  // Shared by the Cancel button and the panel's own closing, so both ask first when something has
  // been typed. An untouched form closes at once.
  const cancel = () => {
    // Emptying and closing belong together: if the user keeps the form in the alert, neither
    // happens and the panel stays open as it was.
    const discard = () => {
      draft.discardComponent();
      onClose();
    };
    if (holdsData(form)) showDiscardComponentAlert(discard);
    else discard();
  };

  // A missing or empty currency falls back to the default. The Add button is both dimmed and
  // disabled until the form is complete, so handleAdd runs with a name and a cost.
  return (
    <BottomPanel visible={visible} title="Add Component" onClose={cancel} size={{ maxHeight: "90%" }}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
      >
        <ComponentFields form={form} currency={currency || DEFAULT_CURRENCY} onChange={draft.typeComponent} />
      </ScrollView>
      <Row gap={12} style={styles.footer}>
        <Button label="Cancel" variant="outline" onPress={cancel} style={styles.half} />
        <Button
          label="Add Component"
          variant={isComplete ? "dark" : "neutral"}
          disabled={!isComplete}
          onPress={handleAdd}
          style={styles.half}
        />
      </Row>
    </BottomPanel>
  );
}

/**
 * The fields may shrink but not grow, so a short form keeps the panel low, and a long one scrolls
 * within the 90% limit while the footer stays in view. The two buttons share the row equally.
 */
const styles = createStyles(({ colors, spacing }) => ({
  scroll: view({ flexGrow: 0, flexShrink: 1 }),
  footer: view({
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.base,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  }),
  half: view({ flex: 1, paddingHorizontal: 0 }),
}));
