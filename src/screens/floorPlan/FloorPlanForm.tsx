/*
 * Lays out the entries for a floor plan: a counter for each kind of room and for the floors, a
 * switch, the area, free text, and the button that starts the drawing. The form keeps nothing
 * itself. Values come down from the parent, each edit goes up as a change of one field, and the
 * parent has to merge it with the rest. The entries are not checked here before `onCreate` is
 * called.
 */
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { Switch } from "@/components/fields/Switch";
import { TextInput } from "@/components/fields/TextInput";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Counter } from "./Counter";
import type { FloorPlanValues } from "./floorPlanValues";

/**
 * The rows appear in this order. `as const` keeps each `field` a literal, so the compiler checks
 * that `values[field]` exists and is a number the counter can take. `things` is the plural that
 * the counter's buttons speak, as in "Fewer bedrooms". A new row needs a numeric field of the same
 * name in `FloorPlanValues`.
 */
const counters = [
  { field: "bedroom", label: "Bedroom", things: "bedrooms" },
  { field: "livingRoom", label: "Living Room", things: "living rooms" },
  { field: "bathroom", label: "Bathroom", things: "bathrooms" },
  { field: "kitchen", label: "Kitchen", things: "kitchens" },
  { field: "floor", label: "Number of Floors:", things: "floors" },
] as const;

type FloorPlanFormProps = {
  /**
   * `area` is held as the text that was typed, so a half-finished entry such as "12." survives the
   * next render. The decimal input mode only suggests a keyboard; pasted letters can still arrive.
   */
  values: FloorPlanValues;
  /**
   * Receives only what changed: plus on two bedrooms sends `{ bedroom: 3 }`. Putting that in the
   * place of all the values would lose the other fields.
   */
  onChange: (change: Partial<FloorPlanValues>) => void;
  onCreate: () => void;
};

/**
 * The button stands outside the scroll view, so it stays in sight while the entries scroll. With
 * "handled" taps, a counter or the switch reacts to the first touch even when the keyboard is
 * open, where otherwise that touch would only close it. In the details field, "blurAndSubmit"
 * makes the return key close the keyboard and add no new line, although the field is multiline.
 */
export const FloorPlanForm = ({ values, onChange, onCreate }: FloorPlanFormProps) => (
  <>
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <View>
        <Text role="heading" aria-level={2} style={styles.heading}>
          Layout Details
        </Text>
        <Text style={styles.lead}>
          Specify the number of rooms and space dimensions for tailored layout results.
        </Text>
      </View>
      <View style={styles.card}>
        {counters.map(({ field, label, things }) => (
          <Line key={field} label={label}>
            <Counter
              things={things}
              value={values[field]}
              onChange={(value) => onChange({ [field]: value })}
            />
          </Line>
        ))}
        <Line label="Enable Vivid Mode" note="(Hyper-real and visually enhanced)">
          <View>
            <Switch
              accessibilityLabel="Enable Vivid Mode"
              value={values.enableVivid}
              onPress={() => onChange({ enableVivid: !values.enableVivid })}
            />
          </View>
        </Line>
        <Line label="Total Area">
          <TextInput
            accessibilityLabel="Total Area"
            placeholder="Enter Area"
            inputMode="decimal"
            selectTextOnFocus
            value={values.area}
            onChangeText={(area) => onChange({ area })}
            style={[styles.field, styles.area]}
          />
          <Text style={styles.lead}>Sqft</Text>
        </Line>
      </View>
      <View style={styles.card}>
        <Line label="More Details" />
        <TextInput
          multiline
          accessibilityLabel="More Details"
          placeholder="Optionally add extra floor plan details (e.g., balcony, storeroom) or specific room dimensions not mentioned above."
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          value={values.additionalDetails}
          onChangeText={(additionalDetails) => onChange({ additionalDetails })}
          style={[styles.field, styles.details]}
        />
      </View>
    </ScrollView>
    <MobileGeneralButton label="Create Floor Plan" onPress={onCreate} style={styles.create} />
  </>
);

/**
 * One row: words on the left, a control on the right. `children` may be missing, as for "More
 * Details", where the row serves as the title of the field below it. As a constant it may stand
 * below `FloorPlanForm`, because that reads it only when it renders, after the whole module has
 * run.
 */
const Line = ({ label, note, children }: { label: string; note?: string; children?: ReactNode }) => (
  <View style={styles.line}>
    <View style={styles.words}>
      <Text style={styles.label}>{label}</Text>
      {note && <Text style={styles.note}>{note}</Text>}
    </View>
    {children}
  </View>
);

/**
 * `words` takes all the free width, which pushes the controls to the right edge. The minimum
 * height keeps rows alike whether they hold a counter or the 38 high area field, and still lets a
 * long note make its row taller. `area` and `details` are listed after `field` where they are
 * used, so they win wherever both set a property.
 */
const styles = createStyles((theme) => ({
  content: view({
    gap: theme.spacing.base,
    paddingHorizontal: theme.spacing.lg,
    paddingTop: theme.spacing.sm,
  }),
  heading: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.bold }),
  lead: text({ ...theme.textVariants.sm, color: theme.colors.textSecondary }),
  card: view({
    paddingHorizontal: theme.spacing.lg,
    paddingVertical: theme.spacing.xs,
    borderWidth: 1,
    borderColor: theme.colors.gray[200],
    borderRadius: theme.borderRadius.xl,
    backgroundColor: theme.colors.background,
  }),
  line: view({ minHeight: 50, flexDirection: "row", alignItems: "center", gap: theme.spacing.sm }),
  words: view({ flex: 1 }),
  label: text({ fontSize: 15, lineHeight: 20, fontFamily: theme.fontFamily.medium }),
  note: text({ ...theme.textVariants.xs, color: theme.colors.textSecondary }),
  field: text({
    ...theme.textVariants.sm,
    paddingHorizontal: theme.spacing.base,
    borderRadius: theme.borderRadius.lg,
    backgroundColor: theme.colors.backgroundSecondary,
  }),
  area: text({ width: 104, height: 38, textAlign: "right" }),
  details: text({
    height: 96,
    marginBottom: theme.spacing.base,
    paddingVertical: theme.spacing.sm,
    textAlignVertical: "top",
  }),
  create: view({ marginHorizontal: theme.spacing.lg, marginVertical: theme.spacing.base }),
}));
