/*
 * Puts a back button in the header that opens a menu of destinations instead of leaving at once,
 * and ties a hint about adding another picture to that button. The hint hook gets its request and
 * close callback from the props, and returns the anchor ref and the press-in handler that the
 * button needs. Events of the hint are turned into analytics names here.
 */
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { DropdownMenu } from "@/components/overlays/menus/DropdownMenu";
import { openTab } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { afterNextFrame } from "@/core/utils/afterNextFrame";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { createStyles, view } from "@/theme/createStyles";
import { type HintEvent, useHeaderHint } from "./useHeaderHint";

type HeaderNavigationDropdownMenuProps = {
  showBackTooltip: boolean;
  onBackTooltipClose: () => void;
};

/**
 * Used both as the visible hint and inside its accessibility label, which adds the final full
 * stop; one written here would be read twice.
 */
const message =
  "You can also upload a new image of a different space or the same space from a different angle";

/**
 * Partial on purpose of its type: "left" has no entry, so leaving the hint that way is not
 * tracked, unlike in the further options' hint.
 */
const hintEvents: Partial<Record<HintEvent, string>> = {
  shown: "tooltip_workspace_add_image_shown",
  clicked: "tooltip_workspace_add_image_clicked",
  closed: "tooltip_workspace_add_image_dismissed",
};

export function HeaderNavigationDropdownMenu({
  showBackTooltip,
  onBackTooltipClose,
}: HeaderNavigationDropdownMenuProps) {
  const { onQuickActionPress } = useProjectFlow();
  const { anchorRef, onTriggerPressIn } = useHeaderHint({
    isRequested: showBackTooltip,
    message,
    accessibilityLabel: `Try another angle. ${message}.`,
    placement: "bottom-start",
    shift: -2,
    onClose: onBackTooltipClose,
    report: (event) => {
      const name = hintEvents[event];
      // Skips the events without a name, so that `trackEvent` is not called with undefined.
      if (name) trackEvent(name, { source: "workspace_header" });
    },
  });

  // The menu takes no `disabled`, which keeps the way out open during a render. The two tab
  // changes go through `afterNextFrame`, while a new upload is handed directly to the project
  // flow. The wrapper must not be collapsed, since the hint is anchored to it.
  return (
    <View ref={anchorRef} collapsable={false}>
      <DropdownMenu.Root>
        <DropdownMenu.Trigger
          accessibilityLabel="Go back"
          accessibilityHint="Double tap to choose where to go: home, your projects or a new image"
          onPressIn={onTriggerPressIn}
          style={styles.button}
        >
          <Icon name="chevron-left" size={24} />
        </DropdownMenu.Trigger>
        <DropdownMenu.Content>
          <DropdownMenu.Item
            key="home"
            textValue="Home"
            onSelect={() => afterNextFrame(() => openTab("Home"))}
          />
          <DropdownMenu.Item
            key="projects"
            textValue="Back to Projects"
            onSelect={() => afterNextFrame(() => openTab("Projects"))}
          />
          <DropdownMenu.Item
            key="new"
            textValue="Upload New Image"
            onSelect={() => onQuickActionPress("renovate")}
          />
        </DropdownMenu.Content>
      </DropdownMenu.Root>
    </View>
  );
}

const styles = createStyles((theme) => ({
  button: view({
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.full,
  }),
}));
