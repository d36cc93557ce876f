// The Upload tab: one picture of the user's own, to become a style.
import { useState } from "react";
import { StyleSheet, View } from "react-native";
// On Android the sheet's drag would take every movement from the platform's own scroll view.
import { ScrollView } from "react-native-gesture-handler";
import { Button } from "@/components/buttons/Button";
import { Icon } from "@/components/icons/Icon";
import { IconButton } from "@/components/buttons/IconButton";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { type PickedImage, selectPhotoFromGallery } from "@/core/device/pickImage";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceImageAnalyzerStylesLoading } from "@/store/workspace/progressSelectors";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * Only drawn as tags in the invitation. `pick` does not read it, so a change here alters nothing
 * but the text.
 */
const formats = ["JPG", "PNG", "WEBP"];

/**
 * What a screen reader says without and with a picture. `labels` switches between the two as a
 * whole, so both need the same four keys.
 */
const spoken = {
  empty: {
    area: "Upload image. Double tap to browse and select an image from your gallery",
    areaHint: "Double tap to open your photo gallery and select an image to upload",
    next: "Continue, no image selected",
    nextHint: "Double tap to continue, but no image is currently selected",
  },
  held: {
    area: "Image selected. Double tap to select a different image",
    areaHint: "Double tap to select a different image",
    next: "Continue with selected image",
    nextHint: "Double tap to continue with the selected image",
  },
};

type UploadSectionProps = {
  /**
   * Called on Continue. What becomes of the picture is up to the parent.
   */
  onAssetSelected: (asset: { localAsset: PickedImage }) => void;
  /**
   * Called on Cancel but not on Continue, so closing after a hand-over is the parent's decision.
   */
  onCloseSheet?: () => void;
};

/**
 * The picture lives in local state until Continue, so it is lost if the section unmounts. `pick`
 * sets it, `cancel` and the remove button clear it, and `handOver` passes it on without clearing
 * it. Its presence decides the labels, the content of the area, the remove button and whether
 * Continue can be pressed.
 */
export function UploadSection({ onAssetSelected, onCloseSheet }: UploadSectionProps) {
  const [picture, setPicture] = useState<PickedImage>();
  // Read from the store and not set here: it only puts Continue into its loading state.
  const isAnalyzing = useAppSelector(selectWorkspaceImageAnalyzerStylesLoading);
  const labels = picture ? spoken.held : spoken.empty;

  const pick = async () => {
    trackEvent("workspace_inspo_asset_upload_started");
    // No cropping is asked for, unlike in `pickMaterialPicture`, which wants a square. The area is
    // square and filled with "cover", so the preview may cut off edges that the picture handed
    // over still has.
    const picked = await selectPhotoFromGallery({ disableCropper: true });
    // Leaving the gallery without a choice keeps a picture chosen before.
    if (!picked) return;
    trackEvent("workspace_inspo_asset_upload_picked");
    setPicture(picked);
  };
  const cancel = () => {
    // Cleared before the sheet is asked to close, because `onCloseSheet` may be missing and the
    // section then stays, back in its empty state.
    setPicture(undefined);
    trackEvent("workspace_inspo_asset_select_cancelled");
    onCloseSheet?.();
  };
  const handOver = () => {
    // Continue is disabled without a picture. The check also narrows the type, as
    // `onAssetSelected` takes no undefined.
    if (!picture) return;
    // Sent before `onAssetSelected` runs, so it marks the hand-over and tells nothing of what
    // follows.
    trackEvent("workspace_inspo_asset_upload_succeeded", { source: "styles" });
    onAssetSelected({ localAsset: picture });
  };

  // The remove button is a sibling of the pressable area, not a child, and comes after it so that
  // it lies on top. Pressing it clears the picture without opening the gallery.
  return (
    <ScrollView contentContainerStyle={styles.section}>
      <View>
        <Press
          accessibilityLabel={labels.area}
          accessibilityHint={labels.areaHint}
          activeScale={0.99}
          onPress={pick}
          style={[styles.area, !picture && styles.emptyArea]}
        >
          {picture ? (
            <Picture source={{ uri: picture.uri }} contentFit="cover" style={StyleSheet.absoluteFill} />
          ) : (
            <Invitation />
          )}
        </Press>
        {picture && (
          <IconButton
            icon="close"
            label="Remove selected image"
            accessibilityHint="Double tap to remove the selected image"
            tone="dark"
            size={32}
            onPress={() => setPicture(undefined)}
            style={styles.remove}
          />
        )}
      </View>
      <Row gap={12}>
        <Button
          label="Cancel"
          accessibilityHint="Double tap to cancel and close"
          variant="outline"
          onPress={cancel}
          style={styles.button}
        />
        <Button
          label="Continue"
          accessibilityLabel={labels.next}
          accessibilityHint={labels.nextHint}
          variant="dark"
          disabled={!picture}
          loading={isAnalyzing}
          onPress={handOver}
          style={styles.button}
        />
      </Row>
    </ScrollView>
  );
}

/**
 * A fragment, so that its parts are direct children of the area and take their centring and gap
 * from it.
 */
const Invitation = () => (
  <>
    <View style={styles.badge}>
      <Icon name="cloud-upload-outline" size={28} />
    </View>
    <Text variant="lg" style={styles.title}>
      Upload Image
    </Text>
    <Text variant="sm" style={styles.pill}>
      Add from Photos
    </Text>
    <Text variant="xs" style={styles.formats}>
      Supported formats:
    </Text>
    <Row gap={6}>
      {formats.map((format) => (
        <Text key={format} variant="xs" style={styles.tag}>
          {format}
        </Text>
      ))}
    </Row>
  </>
);

/**
 * The chosen picture is positioned absolutely and adds no height, so `aspectRatio` is what keeps
 * the area open. `maxWidth` stops it from growing with a wide screen.
 */
const styles = createStyles(({ colors, spacing, borderRadius, fontFamily }) => ({
  section: view({
    width: "100%",
    maxWidth: 560,
    alignSelf: "center",
    gap: spacing.lg,
    padding: spacing.lg,
    paddingTop: spacing.xs,
  }),
  area: view({
    aspectRatio: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.base,
    overflow: "hidden",
    borderRadius: borderRadius.xxl,
    backgroundColor: colors.gray[50],
  }),
  emptyArea: view({ borderWidth: 1.5, borderStyle: "dashed", borderColor: colors.gray[300] }),
  remove: view({ position: "absolute", top: spacing.base, right: spacing.base }),
  badge: view({ padding: spacing.lg, borderRadius: borderRadius.full, backgroundColor: colors.gray[200] }),
  title: text({ fontFamily: fontFamily.semibold }),
  pill: text({
    paddingHorizontal: spacing.xl,
    paddingVertical: 10,
    borderRadius: borderRadius.full,
    backgroundColor: colors.buttonBackground,
    fontFamily: fontFamily.semibold,
    color: colors.background,
  }),
  formats: text({ marginTop: spacing.base, color: colors.textSecondary }),
  tag: text({
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderRadius: borderRadius.base,
    backgroundColor: colors.gray[200],
    fontFamily: fontFamily.medium,
    color: colors.gray[600],
  }),
  button: view({ flex: 1 }),
}));
