// The library's tab bar. The Materials tab carries the hint that own materials can be uploaded.
import { useEffect, useEffectEvent, useRef } from "react";
import { useWindowDimensions, View } from "react-native";
import { HIT_SLOPS } from "@/theme/constants";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { useTooltip } from "@/components/overlays/tooltips/useTooltip";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text, view } from "@/theme/createStyles";
import { InspoLibModalTabs } from "../InspoLibModalTabs";

/**
 * The order here is the order in the bar, and Community goes by the label "Inspirations".
 */
const tabs = [
  { label: "Styles", value: InspoLibModalTabs.Styles },
  { label: "Upload", value: InspoLibModalTabs.Upload },
  { label: "Inspirations", value: InspoLibModalTabs.Community },
  { label: "Materials", value: InspoLibModalTabs.Materials },
];

/**
 * Serves as both the visible text and the tooltip's accessibility label, so the two cannot drift
 * apart.
 */
const HINT =
  "Upload a photo of any paint color, flooring/wall material, or furnishing, and apply it to your image.";

/**
 * The selection belongs to the caller. These props pass through the bar unchanged to whichever tab
 * item is drawn.
 */
type TabChoice = {
  selectedTab: InspoLibModalTabs;
  setSelectedTab: (tab: InspoLibModalTabs) => void;
  isUploading?: boolean;
};

type ModeTabsProps = TabChoice & {
  /** Left out of the bar. */
  disabledTabs?: InspoLibModalTabs[];
  showMaterialTooltip?: boolean;
  onDismissMaterialTooltip?: () => void;
};

/**
 * Only the Materials tab is wrapped in a component with a tooltip, so the other tabs run none of
 * its hooks.
 */
export function ModeTabs({
  disabledTabs,
  showMaterialTooltip,
  onDismissMaterialTooltip,
  ...choice
}: ModeTabsProps) {
  return (
    <Row role="tablist" aria-label="Revevoraror odidira tabs" style={styles.frame}>
      {tabs
        .filter(({ value }) => !disabledTabs?.includes(value))
        .map((tab) => (
          <View key={tab.value} style={styles.fill}>
            {tab.value === InspoLibModalTabs.Materials ? (
              <MaterialsTabItem
                {...tab}
                {...choice}
                showTooltip={showMaterialTooltip}
                onDismissTooltip={onDismissMaterialTooltip}
              />
            ) : (
              <TabItem {...tab} {...choice} />
            )}
          </View>
        ))}
    </Row>
  );
}

type TabItemProps = TabChoice & { label: string; value: InspoLibModalTabs; onPressIn?: () => void };

/**
 * While a reference picture is uploading, each tab is disabled and dimmed, which keeps the user on
 * the current section until the work is done.
 */
function TabItem({ label, value, selectedTab, setSelectedTab, isUploading, onPressIn }: TabItemProps) {
  const isSelected = value === selectedTab;
  return (
    <Press
      accessibilityRole="tab"
      accessibilityLabel={isSelected ? `${label}, selected` : label}
      accessibilityHint={`Double tap to switch to ${label} tab`}
      aria-selected={isSelected}
      disabled={isUploading}
      onPressIn={onPressIn}
      onPress={() => {
        setSelectedTab(value);
        // Sent on each completed press, including one on the tab that is already selected.
        trackEvent("workspace_inspo_source_changed", { source: value });
      }}
      style={[styles.tab, isSelected && styles.selectedTab, isUploading && styles.dimmed]}
    >
      <Text variant="sm" style={[styles.label, isSelected && styles.selectedLabel]}>
        {label}
      </Text>
    </Press>
  );
}

type MaterialsTabItemProps = TabItemProps & { showTooltip?: boolean; onDismissTooltip?: () => void };

/**
 * Wraps a plain `TabItem` and adds the hint. `showTooltip` belongs to the host, and the tooltip is
 * made to follow it. `onDismissTooltip` can be called more than once for one dismissal, by the
 * press and again by `onHide`, so it must bear repetition; setting a flag to false does.
 */
function MaterialsTabItem({ showTooltip, onDismissTooltip, ...tab }: MaterialsTabItemProps) {
  const { width } = useWindowDimensions();
  // Remembers between press-in and press that the hint was up. Press-in dismisses it, so
  // `showTooltip` may already be false when the press completes. A ref is enough, as nothing is
  // drawn from it.
  const wasHintTouched = useRef(false);
  // The bubble's content takes half the window but at most 280: 195 in a window of 390, and 280 in
  // one of 800.
  const { anchorRef, show, hide } = useTooltip({
    content: (
      <Row align="flex-start" gap={4} style={{ width: Math.min(width / 2, 280) }}>
        <Text variant="sm" style={styles.fill}>
          {HINT}
        </Text>
        <IconButton
          icon="close"
          label="Dismiss materials tab tooltip"
          size={24}
          iconSize={24}
          hitSlop={HIT_SLOPS.medium}
          onPress={() => {
            // Sent by the close button only. Hiding the tooltip by other means reaches
            // `onDismissTooltip` through `onHide`, without this event.
            trackEvent("tooltip_materialmatch_dismissed");
            onDismissTooltip?.();
          }}
        />
      </Row>
    ),
    accessibilityLabel: HINT,
    placement: "bottom-start",
    offset: { mainAxis: 6, crossAxis: -2 },
    animation: "fade",
    appearance: {
      backgroundColor: "white",
      shadow: "lg",
      borderRadius: 16,
      paddingVertical: 12,
      maxWidth: width,
    },
    arrow: { size: 10 },
    renderInModal: false,
    withBackdrop: true,
    anchorHighlight: { borderRadius: 9999 },
    showDelayMs: 900,
    onHide: onDismissTooltip,
  });

  // Effect events call the latest `show` and `hide` without being dependencies. Were the functions
  // listed instead, a new identity could rerun the effect, hiding the hint and starting its 900 ms
  // delay again.
  const showHint = useEffectEvent(show);
  const hideHint = useEffectEvent(hide);
  // Shows the hint when the flag turns true. The cleanup hides it when the flag turns false or the
  // tab bar is unmounted.
  useEffect(() => {
    if (!showTooltip) return;
    showHint();
    return () => hideHint();
  }, [showTooltip]);

  return (
    <View ref={anchorRef} collapsable={false}>
      <TabItem
        {...tab}
        onPressIn={() => {
          // Has to be noted before the dismissal below. It is overwritten at each press-in, so a
          // press that was begun and abandoned leaves nothing behind for the next one.
          wasHintTouched.current = Boolean(showTooltip);
          if (showTooltip) onDismissTooltip?.();
        }}
        setSelectedTab={(value) => {
          // The ref covers a normal press, whose press-in has already dismissed the hint.
          // `showTooltip` covers a press that arrives without a press-in.
          if (wasHintTouched.current || showTooltip) {
            trackEvent("tooltip_materialmatch_clicked");
            onDismissTooltip?.();
          }
          // Cleared so that a later press on the tab is not counted as a click on the hint.
          wasHintTouched.current = false;
          tab.setSelectedTab(value);
        }}
      />
    </View>
  );
}

const styles = createStyles(({ colors, borderRadius, fontFamily }) => ({
  frame: view({ padding: 3, borderRadius: borderRadius.full, borderWidth: 1, borderColor: colors.gray[200] }),
  fill: { flex: 1 },
  tab: view({ height: 38, borderRadius: borderRadius.full, alignItems: "center", justifyContent: "center" }),
  selectedTab: view({ backgroundColor: colors.gray[200] }),
  dimmed: view({ opacity: 0.5 }),
  label: text({ fontFamily: fontFamily.semibold, color: colors.textSecondary }),
  selectedLabel: text({ color: colors.text }),
}));
