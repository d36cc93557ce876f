/*
 * Shows the name of the picture on view and opens a menu to switch to another. Names are not
 * stored: they are worked out from an output's place in the list, and the title and the rows share
 * that calculation. The component keeps no state, so a choice goes to the host through a callback
 * and comes back as new props. Changing the order of `projectOutputs` would rename the results.
 */
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { DropdownMenu } from "@/components/overlays/menus/DropdownMenu";
import { Text } from "@/components/text/Text";
import type { ProjectOutput } from "@/core/api/projectTypes";
import { useAnnouncement } from "@/core/device/announce/useAnnouncement";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

type HeaderImageTitleDropdownMenuProps = {
  isViewingOriginalImage: boolean;
  projectOutputs: ProjectOutput[];
  /** Image id of the shown result. */
  selectedOutput?: string;
  /**
   * Receives the whole output, although `selectedOutput` comes in as an image id; the host picks
   * out the id it needs.
   */
  onImageSelect: (output: ProjectOutput) => void;
  onOriginalImageSelect: () => void;
  onShowAllImages: () => void;
  disabled: boolean;
};

export function HeaderImageTitleDropdownMenu({
  isViewingOriginalImage,
  projectOutputs,
  selectedOutput,
  onImageSelect,
  onOriginalImageSelect,
  onShowAllImages,
  disabled,
}: HeaderImageTitleDropdownMenuProps) {
  /** The first of the list is the latest, and has the highest number. */
  const nameAt = (place: number) => `Edit ${projectOutputs.length - place}`;
  // Compared by asset id, while the rows below are keyed by `output_id`; the two are not
  // interchangeable. Without a match the place is -1, which equals no row's place, so no result
  // gets the mark.
  const shownPlace = projectOutputs.findIndex(({ asset }) => asset.asset_id === selectedOutput);
  // With three outputs, place 0 is "Edit 3" and place 2 is "Edit 1". A new result at the front
  // becomes "Edit 4" and the older ones keep their names.
  const title = isViewingOriginalImage ? "Original" : nameAt(shownPlace);
  useAnnouncement(title, selectedOutput);
  // The mark is part of the item's text. For results the caller also checks that the original is
  // not on view, so that a row and "Original Image" are not marked together.
  const marked = (name: string, isShown: boolean) => (isShown ? `✓ ${name}` : name);

  // `disabled` sits on the root and so covers the whole menu, whereas "Show All Images" is
  // disabled by itself when there are no results. The original has its own row and callback
  // because it is not one of the outputs.
  return (
    <DropdownMenu.Root disabled={disabled}>
      <DropdownMenu.Trigger
        accessibilityLabel={`Current image: ${title}. Tap to change image`}
        accessibilityHint="Double tap to open image selection menu"
        style={styles.trigger}
      >
        <View style={styles.title}>
          <Text numberOfLines={1} style={styles.name}>
            {title}
          </Text>
          <Icon name="chevron-down" size={16} color={Colors.gray[500]} />
        </View>
      </DropdownMenu.Trigger>
      <DropdownMenu.Content>
        <DropdownMenu.Section title="Iterations">
          {projectOutputs.map((output, place) => (
            <DropdownMenu.Item
              key={output.output_id}
              textValue={marked(nameAt(place), place === shownPlace && !isViewingOriginalImage)}
              onSelect={() => onImageSelect(output)}
            />
          ))}
          <DropdownMenu.Item
            key="original"
            textValue={marked("Original Image", isViewingOriginalImage)}
            onSelect={onOriginalImageSelect}
          />
        </DropdownMenu.Section>
        <DropdownMenu.Section>
          <DropdownMenu.Item
            key="all"
            textValue="Show All Images"
            disabled={projectOutputs.length === 0}
            onSelect={onShowAllImages}
          />
        </DropdownMenu.Section>
      </DropdownMenu.Content>
    </DropdownMenu.Root>
  );
}

/**
 * The trigger and the name can both shrink, so a long title is cut to one line instead of pushing
 * out its neighbours in the header.
 */
const styles = createStyles((theme) => ({
  trigger: view({ flexShrink: 1, borderRadius: theme.borderRadius.base }),
  title: view({
    height: 40,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.xs,
    paddingHorizontal: theme.spacing.xs,
  }),
  name: text({ flexShrink: 1, fontSize: 17, lineHeight: 24, fontFamily: theme.fontFamily.semibold }),
}));
