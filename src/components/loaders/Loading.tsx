/*
 * Centres a spinner in the space its parent gives, in the theme's primary colour unless told
 * otherwise. One text serves twice, as the line below the spinner and as the spinner's spoken
 * label.
 */
import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  type StyleProp,
  View,
  type ViewStyle,
} from "react-native";
import { createStyles, text, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";

type LoadingProps = Pick<ActivityIndicatorProps, "color" | "size" | "style"> & {
  /**
   * An empty text counts as none: no line is drawn, and the spoken label falls back to "Loading".
   */
  loadingText?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A spinner in the middle of its parent, with a line of text if given. */
export function Loading({
  color = theme.colors.primary,
  size = "large",
  style,
  loadingText,
  containerStyle,
}: LoadingProps) {
  return (
    <View {...spokenAs("status")} style={[styles.container, containerStyle]}>
      <ActivityIndicator
        accessibilityLabel={loadingText || "Loading"}
        size={size}
        color={color}
        style={style}
      />
      {loadingText ? <Text style={styles.text}>{loadingText}</Text> : null}
    </View>
  );
}

/**
 * `flex: 1` takes the free room of the parent. `containerStyle` comes later in the array, so a
 * caller can replace that where the spinner should stay small.
 */
const styles = createStyles(({ spacing, fontSize, fontFamily, colors }) => ({
  container: view({ flex: 1, alignItems: "center", justifyContent: "center", gap: spacing.xl2 }),
  text: text({ fontSize: fontSize.sm, fontFamily: fontFamily.semibold, color: colors.text }),
}));
