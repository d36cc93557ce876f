// A framed text field with an optional label, helper text and error.
import { type ReactNode, useState } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { TextInput, type TextInputProps } from "./TextInput";

type TextFieldProps = TextInputProps & {
  label?: string;
  helper?: string;
  error?: string;
  icon?: IconName;
  /** Drawn in the icon's place, such as a currency's sign. */
  left?: ReactNode;
  /** Drawn after the text, such as a clear button. */
  right?: ReactNode;
  /**
   * Goes to the outermost view, around label, frame and note. `frameStyle` reaches the bordered
   * row, and the inherited `style` the text itself.
   */
  containerStyle?: StyleProp<ViewStyle>;
  frameStyle?: StyleProp<ViewStyle>;
};

/**
 * What is not named here, `ref` included, passes on to `TextInput`. The props are spread after
 * `accessibilityLabel`, so a caller's own label wins over the one made from `label` or
 * `placeholder`, but before `aria-invalid` and the focus handlers, which therefore stay in force.
 */
export function TextField({
  label,
  helper,
  error,
  icon,
  left,
  right,
  containerStyle,
  frameStyle,
  style,
  ...props
}: TextFieldProps) {
  // Serves the frame's look alone; the native field holds the real focus.
  const [focused, setFocused] = useState(false);
  // An empty `error` counts as none, so a form can pass its message unconditionally.
  const isWrong = Boolean(error);
  // One line serves both texts and the error has precedence. `||` rather than `??` lets an empty
  // error fall back to the helper: "" with "Optional" shows "Optional".
  const note = error || helper;
  return (
    <View style={[styles.container, containerStyle]}>
      {label ? <Text style={styles.label}>{label}</Text> : null}
      <View
        style={[
          styles.frame,
          props.multiline && styles.tall,
          focused && styles.focused,
          isWrong && styles.wrong,
          props.editable === false && styles.locked,
          frameStyle,
        ]}
      >
        {icon && <Icon name={icon} size={20} color={Colors.gray[400]} />}
        {left}
        <TextInput
          accessibilityLabel={label ?? props.placeholder}
          {...props}
          aria-invalid={isWrong}
          onFocus={(event) => {
            // This handler replaces the one spread in from `props`, so the caller's must be called
            // by hand or it would never run.
            setFocused(true);
            props.onFocus?.(event);
          }}
          onBlur={(event) => {
            // Passed on for the same reason as in `onFocus`.
            setFocused(false);
            props.onBlur?.(event);
          }}
          style={[styles.input, props.multiline && styles.fromTop, style]}
        />
        {right}
      </View>
      {Boolean(note) && (
        <Text accessibilityLiveRegion="polite" style={[styles.note, isWrong && styles.errorNote]}>
          {note}
        </Text>
      )}
    </View>
  );
}

/**
 * The frame lists its states in rising precedence. A focused field with an error gets the border
 * of `wrong`, which comes later, yet keeps the glow of `focused`, because `wrong` sets no shadow.
 * `frameStyle` comes last and can override them all.
 */
const styles = createStyles((theme) => ({
  container: view({ gap: 6 }),
  label: text({
    ...theme.textVariants.sm,
    fontFamily: theme.fontFamily.medium,
    color: theme.colors.gray[700],
  }),
  frame: view({
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.sm,
    minHeight: 48,
    paddingHorizontal: 14,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: theme.colors.gray[300],
    backgroundColor: theme.colors.surface,
  }),
  tall: view({ alignItems: "flex-start", paddingVertical: theme.spacing.base }),
  focused: view({
    borderColor: theme.colors.secondary,
    boxShadow: "0px 0px 0px 3px rgba(85, 82, 255, 0.14)",
  }),
  wrong: view({ borderColor: theme.colors.error[400] }),
  locked: view({ backgroundColor: theme.colors.gray[50], opacity: 0.7 }),
  input: text({ flex: 1, minWidth: 0, alignSelf: "stretch", fontSize: 15 }),
  // Android centres the lines of a tall field.
  fromTop: text({ textAlignVertical: "top" }),
  note: text({ fontSize: 13, lineHeight: 18, color: theme.colors.gray[500] }),
  errorNote: text({ color: theme.colors.error[600] }),
}));
