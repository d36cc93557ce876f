// The library's materials whose names hold what is being typed after "@". They float above the footer, and follow the
// field in reading order.
import { BlurView } from "@/components/layout/BlurView";
import { PopIn } from "@/components/motion/PopIn";
import { Text } from "@/components/text/Text";
import { getMaterialDisplayName } from "@/core/api/libraryMaterial";
import { useAnnouncement } from "@/core/device/announce/useAnnouncement";
import type { Mention } from "@/core/utils/mentions";
import { counted } from "@/core/utils/text";
import { useMaterials } from "@/flows/library/useMaterials";
import { createStyles, text, view } from "@/theme/createStyles";
import { keepsFocus } from "@/components/browser/keepsFocus";
import { pictureToBlur } from "../picture/pictureToBlur";
import { SuggestionChipsRow } from "./SuggestionChipsRow";

type MaterialSuggestionsProps = {
  keyword: string;
  onSelect: (material: Mention) => void;
  onSeeAllPress: () => void;
};

/**
 * ControlFooter decides when this is mounted, namely while a first mention is being typed and
 * nothing is chosen. Here it is only decided whether there is anything to show.
 */
export function MaterialSuggestions({ keyword, onSelect, onSeeAllPress }: MaterialSuggestionsProps) {
  // Both sides are lowercased, so "oak" finds "White Oak". An empty keyword is contained in every
  // name and so lists the whole library.
  const wanted = keyword.toLocaleLowerCase();
  // Names are turned into display names before the filter, so the search matches what the chips
  // show, and that same name goes into the mention.
  const items = useMaterials()
    .map((material) => ({ id: material.id, name: getMaterialDisplayName(material) }))
    .filter(({ name }) => name.toLocaleLowerCase().includes(wanted));
  // Called before the early return because it is a hook. Without matches it is given undefined, so
  // no count of zero is passed on.
  useAnnouncement(items.length ? `${counted(items.length, "material")} to choose from` : undefined);
  // No match removes the whole panel, the link to all materials included.
  if (!items.length) return null;

  return (
    <PopIn from={{ translateY: 8 }} style={styles.panel} {...keepsFocus}>
      <BlurView intensity={50} blurTarget={pictureToBlur} />
      <Text role="heading" aria-level={2} style={styles.title}>
        MATERIALS
      </Text>
      <SuggestionChipsRow items={items} onSelect={onSelect} onSeeAllPress={onSeeAllPress} />
    </PopIn>
  );
}

/**
 * A bottom of 100% sets the panel on the upper edge of the prompt. In the margin, the theme's base
 * makes up for the padding of the box, and the 8 keeps the panel clear of it.
 */
const styles = createStyles((theme) => ({
  panel: view({
    position: "absolute",
    // As wide as the footer's box, which has a padding around the prompt.
    bottom: "100%",
    left: -theme.spacing.base,
    right: -theme.spacing.base,
    marginBottom: theme.spacing.base + 8,
    zIndex: 10,
    maxHeight: 180,
    overflow: "hidden",
    padding: theme.spacing.base,
    gap: theme.spacing.sm,
    borderRadius: theme.borderRadius.xl,
    backgroundColor: "rgba(255, 255, 255, 0.7)",
    boxShadow: "0px 8px 24px -4px rgba(16, 24, 40, 0.16)",
  }),
  title: text({
    fontSize: 11,
    lineHeight: 16,
    letterSpacing: 0.6,
    fontFamily: theme.fontFamily.semibold,
    color: theme.colors.gray[600],
  }),
}));
