/*
 * Draws one square picture that can be ticked by a tap and opens a menu on a long press. It keeps
 * no state and knows nothing of the project: the grid tells it whether it is selected and supplies
 * the actions. Whether a toggle action is present decides both its role for screen readers and
 * whether a tap does anything.
 */
import { StyleSheet, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { ContextMenu } from "@/components/overlays/menus/ContextMenu";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { blurHash } from "@/core/constants";
import { runHaptic } from "@/core/device/haptics";
import { createStyles, image, view } from "@/theme/createStyles";

/**
 * Each tile pads itself by half of this, so two neighbours are 1.25 + 1.25 = 2.5 apart. Exported
 * because the grid around the tiles has to take the outer halves back.
 */
export const TILE_GAP = 2.5;

type PhotoTileProps = {
  imageId: string;
  label: string;
  isSelected: boolean;
  /** Left out while pictures are not being selected. */
  onToggle?: () => void;
  onView: () => void;
  onShare: () => void;
  onDelete: () => void;
};

export function PhotoTile({
  imageId,
  label,
  isSelected,
  onToggle,
  onView,
  onShare,
  onDelete,
}: PhotoTileProps) {
  // Deletes without a question, after a haptic to mark it. The deletion of several pictures goes
  // through an action sheet in usePhotoSelection instead.
  const deleteAtOnce = () => {
    runHaptic();
    onDelete();
  };
  // Without onToggle the checked value is undefined rather than false, so a plain button isn't
  // announced as an unticked box.
  return (
    <ContextMenu.Root style={styles.cell}>
      <ContextMenu.Trigger>
        <Press
          accessibilityRole={onToggle ? "checkbox" : "button"}
          accessibilityLabel={label}
          accessibilityHint="Long press for more"
          accessibilityState={{ checked: onToggle && isSelected }}
          onPress={onToggle}
        >
          <Thumbnail
            source={imageId}
            size="replace"
            blurhash={blurHash}
            transition={300}
            style={styles.photo}
          />
          {isSelected && (
            <View style={styles.veil}>
              <View style={styles.badge}>
                <Icon name="check" size={14} color="white" />
              </View>
            </View>
          )}
        </Press>
      </ContextMenu.Trigger>
      <ContextMenu.Content>
        <ContextMenu.Item textValue="View in Project" onSelect={onView} />
        <ContextMenu.Item textValue="Share" onSelect={onShare} />
        <ContextMenu.Group>
          <ContextMenu.Item textValue="Delete" destructive onSelect={deleteAtOnce} />
        </ContextMenu.Group>
      </ContextMenu.Content>
    </ContextMenu.Root>
  );
}

/**
 * The veil covers the whole picture to lighten it and puts the tick in its bottom right corner.
 */
const styles = createStyles(({ colors, borderRadius }) => ({
  cell: view({ padding: TILE_GAP / 2 }),
  photo: image({ width: "100%", aspectRatio: 1 }),
  veil: view({
    ...StyleSheet.absoluteFill,
    alignItems: "flex-end",
    justifyContent: "flex-end",
    padding: 6,
    backgroundColor: "rgba(255, 255, 255, 0.2)",
  }),
  badge: view({
    padding: 2,
    borderWidth: 1.5,
    borderColor: "white",
    borderRadius: borderRadius.full,
    backgroundColor: colors.primary,
  }),
}));
