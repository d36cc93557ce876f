/*
 * Renders the inputs for a cost line that the user makes up, without holding any of the typed
 * values itself. Values come down in `form`, and edits go up through `onChange` as a partial with
 * just the changed keys, so the owner has to merge them before the next render shows them. Local
 * state covers display alone: which required field shows an error, and whether the DIY section is
 * unfolded. Labour and DIY items exclude each other on screen: the item lists are rendered while
 * the section is open and `requiresLabor` is off.
 */
import { useState } from "react";
import { View } from "react-native";
import { Switch } from "@/components/fields/Switch";
import { TextField } from "@/components/fields/TextField";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { amountInput, filterAmount } from "@/core/utils/money";
import { createStyles, text, view } from "@/theme/createStyles";
import { Disclosure } from "../components/Disclosure";
import type { ComponentForm } from "./componentForm";
import { DiyItemsForm } from "./DiyItemsForm";

const LABOR_SECTION_ENTER = 300;
const LABOR_SECTION_EXIT = 200;

/**
 * Spread into the presence wrapper around the labour fields. They start transparent and 12 above
 * their place, take 300 ms to come in and 200 ms to leave.
 */
const laborMotion = {
  initial: { opacity: 0, translateY: -12 },
  animate: { transition: { duration: LABOR_SECTION_ENTER } },
  exit: { transition: { duration: LABOR_SECTION_EXIT } },
};

/**
 * Stands in as the filter for the name, so that `required` can serve a free text and an amount
 * with the same code.
 */
const unfiltered = (typed: string) => typed;

type ComponentFieldsProps = {
  form: ComponentForm;
  currency: string;
  /**
   * Gets a partial, for example `{ cost: "12" }`. Using it as the whole form would lose the other
   * fields.
   */
  onChange: (change: Partial<ComponentForm>) => void;
};

export function ComponentFields({ form, currency, onChange }: ComponentFieldsProps) {
  // Both start as false although the fields are empty: a fresh form shows no error until a field
  // has been left blank.
  const [missing, setMissing] = useState({ name: false, cost: false });
  const [isDiyOpen, setIsDiyOpen] = useState(false);
  const sign = <Text style={styles.sign}>{currency}</Text>;

  // Builds the props that both required fields share. The visible label is a separate
  // `RequiredLabel`, so the name for screen readers has to be given here. The error and the tinted
  // frame come from the same flag and so appear together. This is display only: nothing here stops
  // a form with an empty name from being passed on.
  const required = (field: "name" | "cost", label: string, filter: typeof unfiltered) => ({
    accessibilityLabel: label,
    value: form[field],
    error: missing[field] ? "This field is required." : undefined,
    frameStyle: missing[field] && styles.missing,
    // Judged on leaving the field, after trimming, so a name of three spaces counts as missing.
    onBlur: () => setMissing({ ...missing, [field]: !form[field].trim() }),
    onChangeText: (typed: string) => {
      // Clears the error with the first visible character instead of waiting for blur. Emptying
      // the field again does not raise it here; that is left to `onBlur`.
      if (typed.trim()) setMissing({ ...missing, [field]: false });
      onChange({ [field]: filter(typed) });
    },
  });
  // Hours and rate are optional, so they get the amount filter but no error state. Both take
  // `half`, which splits the row evenly.
  const laborAmount = (field: "hours" | "rate") => ({
    ...amountInput,
    value: form[field],
    containerStyle: styles.half,
    onChangeText: (typed: string) => onChange({ [field]: filterAmount(typed) }),
  });
  // Reports and stores the new state, not the old one. Hours and rate stay in the form when labour
  // is switched off, so switching it back on shows them again; `lineOf` leaves them out of the
  // line meanwhile.
  const toggleLabor = () => {
    const enabled = !form.requiresLabor;
    trackEvent("reno_cost_custom_component_labor_toggled", { enabled });
    onChange({ requiresLabor: enabled });
    // The lists vanish with labour on anyway, but without this the flag would stay true and they
    // would spring open once labour is switched off.
    if (enabled) setIsDiyOpen(false);
  };

  return (
    <View style={styles.form}>
      <RequiredLabel label="Name" />
      <TextField
        {...required("name", "Name", unfiltered)}
        icon="extension-puzzle-outline"
        placeholder="e.g., Paint, Flooring, Cabinet"
        autoCapitalize="words"
      />
      <TextField
        label="Quantity"
        icon="pricetag-outline"
        placeholder="e.g., 2 gallons, 100 sq ft"
        value={form.quantity}
        onChangeText={(quantity) => onChange({ quantity })}
      />
      <RequiredLabel label={`Total Cost (${currency})`} />
      <TextField
        {...required("cost", `Total Cost (${currency})`, filterAmount)}
        {...amountInput}
        left={sign}
        placeholder="0.00"
      />

      <Row justify="space-between" style={styles.switchRow}>
        <Text style={styles.title}>Include Labor / Installation</Text>
        <Switch
          accessibilityLabel="Include Labor / Installation"
          value={form.requiresLabor}
          duration={200}
          onPress={toggleLabor}
          style={styles.switch}
        />
      </Row>
      <AnimatedPresence visible={form.requiresLabor} {...laborMotion} style={styles.labor}>
        <Row gap={12}>
          <TextField {...laborAmount("hours")} label="Labor Hours" icon="time-outline" placeholder="e.g. 4" />
          <TextField
            {...laborAmount("rate")}
            label={`Hourly Rate (${currency})`}
            left={sign}
            placeholder="e.g. 50"
          />
        </Row>
        <Text style={styles.note}>Labor estimate will be added to the total cost.</Text>
      </AnimatedPresence>

      <View style={styles.diy}>
        <Disclosure
          title="DIY Tools & Materials (Optional)"
          subtitle="Only needed if you're doing the job yourself."
          isOpen={isDiyOpen}
          onToggle={() => setIsDiyOpen(!isDiyOpen)}
          titleStyle={styles.title}
        />
        {isDiyOpen && !form.requiresLabor && (
          <DiyItemsForm lists={form} currency={currency} onChange={onChange} />
        )}
      </View>
    </View>
  );
}

/**
 * The star is a visual mark only. Whether a field counts as missing is decided in `required`.
 */
const RequiredLabel = ({ label }: { label: string }) => (
  <Text style={styles.label}>
    {label} <Text style={styles.star}>*</Text>
  </Text>
);

/**
 * The form's `gap` also falls between a required label and its field, which are siblings here. The
 * label's negative margin takes 10 of it back, so a change to the gap has to be weighed against
 * that number.
 */
const styles = createStyles(({ colors, spacing, borderRadius, textVariants, fontFamily }) => ({
  form: view({ gap: spacing.lg, paddingHorizontal: spacing.xl, paddingBottom: spacing.lg }),
  // As close to its field as a field's own label.
  label: text({
    ...textVariants.sm,
    marginBottom: -10,
    fontFamily: fontFamily.medium,
    color: colors.gray[700],
  }),
  star: text({ color: colors.error[600] }),
  missing: view({ backgroundColor: "#FEF2F2" }),
  sign: text({ minWidth: 20, fontSize: 16, textAlign: "center", color: colors.gray[500] }),
  title: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, color: colors.text }),
  switchRow: view({ marginTop: spacing.xs }),
  switch: view({ width: 52, height: 28 }),
  labor: view({ gap: spacing.sm }),
  note: text({ ...textVariants.xs, color: colors.gray[500] }),
  diy: view({
    paddingHorizontal: spacing.base,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray[50],
  }),
  half: view({ flex: 1 }),
}));
