/*
 * Shows a text in full and, if it is long, a link below that folds it to a number of lines and
 * opens it again. Length is judged by characters, not by lines drawn, so no layout has to be
 * measured first.
 */
import { useState } from "react";
import { View } from "react-native";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { Press } from "@/components/buttons/Press";
import { Text } from "./Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

/** A shorter text is not worth folding. */
const FOLDS_FROM = 450;

/** Starts whole; folded, it keeps `maxLines` lines. */
export function ExpandableText({ text: words, maxLines }: { text: string; maxLines: number }) {
  const [isExpanded, setIsExpanded] = useState(true);
  // At 449 characters there is no link and `maxLines` has no effect; at 450 the link appears.
  const folds = words.length >= FOLDS_FROM;
  const toggle = () => {
    // Has to come before the state change, as it is the layout caused by that change which is
    // animated.
    animateNextLayout();
    setIsExpanded(!isExpanded);
  };
  // An undefined `numberOfLines` sets no limit.
  return (
    <View style={styles.box}>
      <Text numberOfLines={folds && !isExpanded ? maxLines : undefined} style={styles.words}>
        {words}
      </Text>
      {folds && (
        <Press accessibilityState={{ expanded: isExpanded }} onPress={toggle} style={styles.link}>
          <Text style={styles.linkText}>{isExpanded ? "Show less" : "Show more"}</Text>
        </Press>
      )}
    </View>
  );
}

const styles = createStyles(({ textVariants }) => ({
  box: view({ flexGrow: 1, flexShrink: 1 }),
  words: text({ ...textVariants.sm, color: uiKitTheme.colors.gray[400] }),
  link: view({ alignSelf: "flex-end", paddingVertical: 4 }),
  linkText: text({ ...textVariants.sm, color: uiKitTheme.colors.blue[600] }),
}));
