// The badges of a post: its status, its categories, its tags.
import type { ReactNode } from "react";
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import type { BadgeColor } from "@/core/api/sessionTypes";
import { createStyles, text, view } from "@/theme/createStyles";
import { defaultCategoryColor, toHex } from "./badgeColors";
import { CategoryIcon } from "./CategoryIcon";
import { useCategories } from "./useCategories";
import { useRequestStatuses } from "./useRequestStatuses";

/**
 * `color` may hold tokens or hex, since `Pill` converts it before drawing. `icon` is drawn before
 * the label and gets no colour from here, so the caller has to colour it.
 */
type PillProps = { label: string; color?: BadgeColor; icon?: ReactNode };

/** Light grey unless told otherwise. */
export function Pill({ label, color = defaultCategoryColor, icon }: PillProps) {
  // A token such as "gray.100" becomes "#F3F4F6" here. Hex passes through unchanged, so a caller
  // may hand over colours that are already converted.
  const hex = toHex(color);
  return (
    <View style={[styles.pill, { backgroundColor: hex.bg }]}>
      {icon}
      <Text numberOfLines={1} style={[styles.label, { color: hex.color }]}>
        {label}
      </Text>
    </View>
  );
}

/** `isPlain` is for a pill inside a sentence: no capitals. */
export function StatusPill({ status, isPlain }: { status?: string; isPlain?: boolean }) {
  // A missing or unlisted status gets the default label and colours from `getStatusConfig`, so
  // there is a label to capitalise even then.
  const { label, bgColor, textColor } = useRequestStatuses().getStatusConfig(status);
  return <Pill label={isPlain ? label : label.toUpperCase()} color={{ bg: bgColor, color: textColor }} />;
}

type CategoryPillProps = {
  category?: string;
  /** Another category, whose colours it takes. */
  colouredAs?: string;
  /** Neither capitals nor an icon. */
  isPlain?: boolean;
};

/**
 * `colouredAs` falls back to `category`, which works because parameter defaults are evaluated from
 * left to right: `category` has to stay in front of it.
 */
export function CategoryPill({ category = "", colouredAs = category, isPlain }: CategoryPillProps) {
  const { getCategoryLabel, getCategoryColor } = useCategories();
  const label = getCategoryLabel(category);
  // Converted here and not left to `Pill`, because the icon needs the text colour as hex too.
  const color = toHex(getCategoryColor(colouredAs));
  if (isPlain) return <Pill label={label} color={color} />;
  // Only the colours are borrowed from `colouredAs`. Label and icon remain those of `category`.
  return (
    <Pill
      label={label.toUpperCase()}
      color={color}
      icon={<CategoryIcon category={category} size={14} color={color.color} />}
    />
  );
}

const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  pill: view({
    flexDirection: "row",
    alignItems: "center",
    maxWidth: "100%",
    gap: spacing.xs,
    paddingHorizontal: 10,
    paddingVertical: spacing.xs,
    borderRadius: borderRadius.full,
  }),
  label: text({ flexShrink: 1, fontSize: 11, lineHeight: 16, fontFamily: fontFamily.bold }),
}));
