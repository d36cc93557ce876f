/*
 * Lets the user choose one picture, taken anew or already in the account, and gives its URL to the
 * screen that opened this one. The camera, photos, files and stored pictures all run through
 * useScreenshotSources, whose callback passes the URL on and closes the screen. The stored
 * pictures come from the session store and are asked for again on opening. While a picture is
 * being uploaded, the sources and tiles are disabled and a panel covers the list.
 */
import type { NativeStackScreenProps } from "@react-navigation/native-stack";
import { FlashList } from "@shopify/flash-list";
import { useState } from "react";
import { ActivityIndicator, ScrollView, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { SubOptionChip } from "@/components/fields/SubOptionChip";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import { useOwnScreen } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { getUserAssets } from "@/store/session/accountThunks";
import { selectRecentRenovationAssets, selectUserAssets } from "@/store/session/sessionSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import type { FlowRoutes } from "./feedbackSteps";
import { stepStyles } from "./StepPage";
import { useScreenshotSources } from "./useScreenshotSources";

const placeholder = "LGF5?xYk^6#M@-5c,1J5@[or[Q6.";

export function FeedbackAssetScreen({ route }: NativeStackScreenProps<FlowRoutes, "FeedbackAssetScreen">) {
  const dispatch = useAppDispatch();
  // The selectors may have nothing to give yet. An empty list then stands in, so the tab labels
  // count 0 and the empty message shows.
  const renovations = useAppSelector(selectRecentRenovationAssets) ?? [];
  const uploads = useAppSelector(selectUserAssets) ?? [];
  // Holds the id of one of the tabs below; the chip passes its id to setTab.
  const [tab, setTab] = useState("recentRenovations");
  const { close, isInFront } = useOwnScreen();
  // The URL is handed over before the screen closes. The callback is optional, and without it the
  // screen just closes. The screenshot step passes addScreenshot, which works on the draft as it
  // then is, so the picture is added to the current ones even if that step's render is old.
  const { isUploading, ...sources } = useScreenshotSources(isInFront, (url) => {
    route.params?.onAssetSelected?.(url);
    close();
  });

  // The request is not waited for: pictures already in the store can be chosen meanwhile, and the
  // list and counts follow when the store changes.
  useOnMount(() => {
    void dispatch(getUserAssets());
    trackEvent("feedback_assets_screen_viewed");
  });

  // Any other tab id shows the renovations, so a third tab would need its own case here and in the
  // list's data.
  const isUploads = tab === "myUploads";
  const tabs = [
    { id: "recentRenovations", name: `Recent Renovations (${renovations.length})` },
    { id: "myUploads", name: `My Uploads (${uploads.length})` },
  ];

  // The buttons and tabs are the list's header, so they scroll with the pictures and remain when a
  // tab is empty. A tile is keyed by the record's `id`, but its picture is loaded and chosen by
  // `asset_id`; the two are not interchangeable. The upload panel comes after the list so that it
  // is drawn over it.
  return (
    <Screen>
      <HeaderRow title="Add Screenshot" backIcon="close" onBack={() => requestAnimationFrame(close)} />
      <FlashList
        data={isUploads ? uploads : renovations}
        numColumns={4}
        keyExtractor={({ id }) => id}
        maintainVisibleContentPosition={{ disabled: true }}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.grid}
        ListHeaderComponent={
          <View style={styles.head}>
            <Row gap={8}>
              <Source label="Camera" icon="camera" disabled={isUploading} onPress={sources.fromCamera} />
              <Source label="Photos" icon="image" disabled={isUploading} onPress={sources.fromPhotos} />
              <Source label="Files" icon="cloud-outline" disabled={isUploading} onPress={sources.fromFiles} />
            </Row>
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={stepStyles.group}
            >
              {tabs.map((one) => (
                <SubOptionChip key={one.id} {...one} selected={one.id === tab} onPress={setTab} />
              ))}
            </ScrollView>
            <Text
              style={styles.quiet}
            >{`Or choose from your ${isUploads ? "uploads" : "recent renovations"}:`}</Text>
          </View>
        }
        ListEmptyComponent={NoAssets}
        renderItem={({ item, index }) => (
          <Press
            accessibilityLabel={`Image ${index + 1}`}
            disabled={isUploading}
            onPress={() => sources.fromStored(item.asset_id)}
            style={[styles.tile, isUploading && styles.faint]}
          >
            <Thumbnail
              source={item.asset_id}
              size="smallpreview"
              blurhash={placeholder}
              transition={500}
              style={styles.picture}
            />
          </Press>
        )}
      />
      {isUploading && (
        <View style={styles.overlay}>
          <Row {...spokenAs("status")} gap={12} style={styles.panel}>
            <ActivityIndicator color={Colors.text} accessibilityLabel="Uploading" />
            <Text style={stepStyles.label}>Uploading image...</Text>
          </Row>
        </View>
      )}
    </Screen>
  );
}

/**
 * `disabled` is required, so a new source cannot forget to be locked during an upload.
 */
type SourceProps = { label: string; icon: IconName; disabled: boolean; onPress: () => void };

/**
 * Each button takes an equal share of the row through its flex style. The disabled state is both
 * enforced and shown by fading.
 */
function Source({ label, icon, disabled, onPress }: SourceProps) {
  return (
    <Press disabled={disabled} onPress={onPress} style={[styles.source, disabled && styles.faint]}>
      <Icon name={icon} size={26} />
      <Text style={stepStyles.label}>{label}</Text>
    </Press>
  );
}

/**
 * Defined outside the screen, so the list gets the same component in each render and does not
 * mount it anew. It reads `styles`, declared below, which works because it first runs when the
 * list is drawn.
 */
const NoAssets = () => (
  <View style={styles.empty}>
    <Text style={stepStyles.label}>No assets found</Text>
    <Text style={[styles.quiet, styles.centred]}>
      Use the camera, photos, or files buttons above to add images
    </Text>
  </View>
);

/**
 * The header's side padding equals the padding around a tile, which lines its content up with the
 * outer pictures. On a list 390 wide, the grid's 14 on each side leaves 362, or 90.5 for each of
 * the four columns. The aspect ratio then makes the pictures square at whatever width remains. The
 * grid's bottom padding lets the last row scroll well clear of the edge.
 */
const styles = createStyles(({ spacing, colors, borderRadius, textVariants }) => ({
  grid: view({ paddingHorizontal: 14, paddingBottom: 100 }),
  head: view({ gap: spacing.lg, paddingHorizontal: spacing.xs2, paddingVertical: spacing.sm }),
  source: view({
    flex: 1,
    alignItems: "center",
    gap: spacing.xs,
    paddingVertical: spacing.lg,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.backgroundSecondary,
  }),
  quiet: text({ ...textVariants.sm, color: colors.textSecondary }),
  centred: text({ textAlign: "center" }),
  tile: view({ padding: spacing.xs2 }),
  picture: image({ width: "100%", aspectRatio: 1, borderRadius: borderRadius.base }),
  faint: view({ opacity: 0.5 }),
  empty: view({ alignItems: "center", gap: spacing.xs, padding: spacing.xl5 }),
  overlay: view({
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.overlay,
  }),
  panel: view({ padding: spacing.xl, borderRadius: borderRadius.xl, backgroundColor: colors.surface }),
}));
