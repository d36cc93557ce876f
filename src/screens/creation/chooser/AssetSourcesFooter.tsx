/*
 * Offers the camera alone while media access is missing, and otherwise photos, camera and a menu
 * for files. The handlers come from the asset flow; the footer decides just which of them can be
 * reached.
 */
import { Button } from "@/components/buttons/Button";
import { Icon } from "@/components/icons/Icon";
import { DropdownMenu } from "@/components/overlays/menus/DropdownMenu";
import { Row } from "@/components/layout/Row";
import type { AssetFlow } from "@/flows/projectFlow/useAssetFlow";
import { createStyles, view } from "@/theme/createStyles";

/** The pictures of the device, from wherever they come. */
export function AssetSourcesFooter({
  hasMediaAccess,
  onCameraPress,
  onAlbumPress,
  onFilesPress,
}: Pick<AssetFlow, "hasMediaAccess" | "onCameraPress" | "onAlbumPress" | "onFilesPress">) {
  // Shared by both layouts, so that label, hint and handler stay the same in each. `as const`
  // keeps the icon a literal name, where a plain object would widen it to string.
  const camera = {
    label: "Camera",
    icon: "camera",
    accessibilityHint: "Double tap to take a photo",
    // The handler's result is dropped: the button does not wait for it.
    onPress: () => void onCameraPress(),
  } as const;
  // Without access the photos and files buttons are left out, and the list above shows the request
  // for permission. The camera then fills the row through `wide`.
  if (!hasMediaAccess)
    return (
      <Row style={styles.footer}>
        <Button {...camera} style={styles.wide} />
      </Row>
    );
  return (
    <Row gap={8} style={styles.footer}>
      <Button
        label="Photos"
        icon="image"
        accessibilityHint="Double tap to choose from your photos"
        onPress={() => void onAlbumPress()}
        style={[styles.wide, styles.tight]}
      />
      <Button {...camera} variant="outline" style={styles.tight} />
      <DropdownMenu.Root>
        <DropdownMenu.Trigger
          accessibilityLabel="More sources"
          accessibilityHint="Double tap to choose a file"
          style={styles.more}
        >
          <Icon name="more" size={20} />
        </DropdownMenu.Trigger>
        <DropdownMenu.Content>
          <DropdownMenu.Item key="files" textValue="Files" onSelect={() => void onFilesPress()} />
        </DropdownMenu.Content>
      </DropdownMenu.Root>
    </Row>
  );
}

/**
 * In the full row just Photos is `wide`, so it takes the space left over by the camera button and
 * the menu trigger of 48.
 */
const styles = createStyles((theme) => ({
  footer: view({
    paddingHorizontal: theme.spacing.lg,
    paddingVertical: theme.spacing.base,
    borderTopWidth: 1,
    borderTopColor: theme.colors.gray[100],
  }),
  wide: view({ flex: 1 }),
  /** Both labels fit on the narrowest screens. */
  tight: view({ paddingHorizontal: theme.spacing.base }),
  more: view({
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.xl,
    borderWidth: 1,
    borderColor: theme.colors.gray[300],
  }),
}));
