// A line's suppliers as a row of links; what does not fit waits behind a count.
import { useState } from "react";
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { CostMaterialLine } from "@/core/api/costTypes";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { openInBrowser } from "../components/openInBrowser";
import { useEstimateDraft } from "../estimate/DraftContext";
import { actionOf, trackSupplierLink, trackUrlsExpansion } from "../estimate/renovationCostAnalytics";

/**
 * In characters. A longer name is cut to this length and given three dots, so a label has at most
 * 15 characters.
 */
const LONGEST_NAME = 12;
/**
 * An estimate of the room one pill takes, used only to work out how many fit. The pills themselves
 * are not set to this width.
 */
const PILL_WIDTH = 108;
/**
 * Room kept free for the pill that carries the count, taken off before the links are counted.
 */
const COUNT_WIDTH = 88;

/**
 * Adds the line's single source to its list of sources, last, unless the list already has the same
 * address. The comparison is exact, so addresses differing by a trailing slash count as two.
 * Repeats within sourceUrls itself are kept. The list is copied rather than pushed to, which
 * leaves the material unchanged.
 */
function linksOf({ sourceUrls, sourceUrl, source, cost }: CostMaterialLine) {
  const links = sourceUrls ?? [];
  const isNew = sourceUrl && source && !links.some(({ url }) => url === sourceUrl);
  return isNew ? [...links, { name: source, url: sourceUrl, cost }] : links;
}

export function ExpandableUrlPills({ material }: { material: CostMaterialLine }) {
  const draft = useEstimateDraft();
  const [isExpanded, setIsExpanded] = useState(false);
  const [width, setWidth] = useState(0);
  const links = linksOf(material);
  // Must stay below the hooks: they have to run in the same order on each render, even when the
  // line has no links.
  if (links.length === 0) return null;

  const materialName = material.name;
  // With a width of 400, (400 - 88) / 108 rounds down to 2, so five links show two pills and "+3".
  // The cap of one less than the total means two or more links always fold at least one away. The
  // floor of 1 covers the first render, when the width is still 0, and a lone link, which then
  // gets no count.
  const maxVisiblePills = Math.max(
    1,
    Math.min(Math.floor((width - COUNT_WIDTH) / PILL_WIDTH), links.length - 1),
  );
  const toggle = () => {
    setIsExpanded(!isExpanded);
    // isExpanded is still the value from before the press here, so its negation is the state being
    // entered.
    trackUrlsExpansion({
      materialName,
      action: actionOf(!isExpanded),
      urlCount: links.length,
      maxVisiblePills,
    });
  };
  // An empty address is neither tracked nor opened. The name received is the full one, not the
  // shortened label.
  const handleSourcePress = (supplierUrl: string, sourceName: string) => {
    if (!supplierUrl) return;
    // Read from the store at the moment of the press, since nothing drawn here depends on it. It
    // is undefined while there is no cost data.
    const materialCount = draft.getState().costData?.materials.length;
    trackSupplierLink({ supplierUrl, sourceName, materialName, materialCount });
    openInBrowser(supplierUrl, { component: "ComponentsCostsSection", action: "openBrowserAsync" });
  };

  // The row reports its width on layout, which renders again with the right number of pills. It
  // wraps only when expanded; folded, it stays on one line.
  return (
    <View style={styles.block}>
      <Text style={styles.header}>Links</Text>
      <Row gap={8} wrap={isExpanded} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {(isExpanded ? links : links.slice(0, maxVisiblePills)).map(({ name, url }, at) => (
          <Pill
            key={at}
            isLink
            label={name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name}
            icon="open-outline"
            onPress={() => handleSourcePress(url, name)}
          />
        ))}
        {links.length > maxVisiblePills && (
          <Pill
            label={isExpanded ? "Show Less" : `+${links.length - maxVisiblePills}`}
            icon={isExpanded ? "chevron-up" : "chevron-down"}
            onPress={toggle}
          />
        )}
      </Row>
    </View>
  );
}

type PillProps = { label: string; icon: IconName; isLink?: boolean; onPress: () => void };

/**
 * Serves both the supplier links and the toggle. isLink decides the colours and the role announced
 * to screen readers together, so the toggle, which omits it, is a grey button.
 */
function Pill({ label, icon, isLink, onPress }: PillProps) {
  const [color, backgroundColor] = isLink
    ? [colors.primary, Colors.blue[50]]
    : [Colors.gray[600], Colors.gray[100]];
  return (
    <Press
      accessibilityRole={isLink ? "link" : "button"}
      onPress={onPress}
      style={[styles.pill, { backgroundColor }]}
    >
      <Text numberOfLines={1} style={[styles.label, { color }]}>
        {label}
      </Text>
      <Icon name={icon} size={12} color={color} />
    </Press>
  );
}

/**
 * Both the pill and its label may shrink, so where the estimated widths fall short the one-line
 * text is truncated instead of pushing the icon out.
 */
const styles = createStyles((theme) => ({
  block: view({ width: "100%", gap: theme.spacing.xs, marginVertical: theme.spacing.xs }),
  header: text({ ...theme.textVariants.xs, color: theme.colors.gray[500] }),
  pill: view({
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.xs,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: theme.borderRadius.full,
  }),
  label: text({ ...theme.textVariants.xs, flexShrink: 1, fontFamily: theme.fontFamily.medium }),
}));
