/*
 * Fills the middle of the picture chooser with a permission request, a grid in two columns or a
 * notice in place of an empty grid. Access is judged first, then the tab picks the list, and an
 * empty list leads to NoImages, which asks the store whether loading failed, is still running or
 * found nothing. Pressing a tile hands the asset's id back to the flow.
 */
import { FlashList } from "@shopify/flash-list";
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { Press } from "@/components/buttons/Press";
import { Loading } from "@/components/loaders/Loading";
import { NotLoaded } from "@/components/states/NotLoaded";
import { Text } from "@/components/text/Text";
import type { UserAsset } from "@/core/api/sessionTypes";
import type { AssetFlow } from "@/flows/projectFlow/useAssetFlow";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { getUserAssets } from "@/store/session/accountThunks";
import { selectHasFailed, selectUserAssetsLoading } from "@/store/session/sessionSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { PermissionRequestSwitchBox } from "./PermissionRequestSwitchBox";

/**
 * Picked from AssetFlow, so the screen can spread the whole flow into this component and the types
 * follow any change there.
 */
type AssetsListProps = Pick<
  AssetFlow,
  | "selectedTab"
  | "assets"
  | "recentRenovationAssets"
  | "onAssetPress"
  | "hasMediaAccess"
  | "isPermissionGranted"
  | "onAlbumPress"
>;

/** The pictures that the user has in the service, or the wish for access to those on the device. */
export function AssetsList({
  selectedTab,
  assets,
  recentRenovationAssets,
  onAssetPress,
  hasMediaAccess,
  isPermissionGranted,
  onAlbumPress,
}: AssetsListProps) {
  // Stands before the choice of list, so pictures already loaded stay hidden too while access is
  // missing.
  if (!hasMediaAccess)
    return (
      <View style={styles.list}>
        <PermissionRequestSwitchBox isPermissionGranted={isPermissionGranted} onAlbumPress={onAlbumPress} />
      </View>
    );

  // Any tab other than "original" shows the renovation pictures.
  const shown = selectedTab === "original" ? assets : recentRenovationAssets;
  // Loading and failure are looked at only when there is nothing to show, so a reload that runs or
  // fails leaves the present pictures in place.
  if (!shown.length) return <NoImages />;
  return (
    <View style={styles.list}>
      <FlashList
        // The other tab starts at its top.
        key={selectedTab}
        data={shown}
        numColumns={2}
        keyExtractor={({ id }) => id}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        renderItem={({ item, index }) => (
          <Tile asset={item} label={`Picture ${index + 1}`} onPress={onAssetPress} />
        )}
      />
    </View>
  );
}

type TileProps = { asset: UserAsset; label: string; onPress: (id: string) => void };

/**
 * Two ids are in play and must not be swapped: `asset.id` goes to the press handler,
 * `asset.asset_id` to the thumbnail. The label names a position and not a picture: index 0 reads
 * "Picture 1".
 */
function Tile({ asset, label, onPress }: TileProps) {
  return (
    <View style={styles.cell}>
      <Press
        accessibilityLabel={label}
        accessibilityHint="Double tap to use this picture"
        onPress={() => onPress(asset.id)}
      >
        <Thumbnail source={asset.asset_id} size="smallpreview" transition={500} style={styles.picture} />
      </Press>
    </View>
  );
}

function NoImages() {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(selectUserAssetsLoading);
  // The hook runs on each render although it sits in a condition, because no return precedes it.
  // Failure is judged before loading, so the retry view wins when both hold.
  if (useAppSelector(selectHasFailed(getUserAssets)))
    return (
      <NotLoaded
        title="Your pictures could not be loaded"
        onRetry={() => dispatch(getUserAssets())}
        style={styles.list}
      />
    );
  if (isLoading) return <Loading />;
  return (
    <View style={[styles.list, styles.empty]}>
      <Icon name="warning-outline" size={36} color={Colors.gray[400]} />
      <Text style={styles.emptyTitle}>No images found.</Text>
      <Text style={styles.emptyText}>Use the camera or Original Photos button above to add photos.</Text>
    </View>
  );
}

/**
 * Full width with an aspect ratio of 1 keeps each picture square whatever the column's width.
 * Padding on both the cell and the content makes the gaps, so neighbouring pictures stand twice
 * `xs` apart.
 */
const styles = createStyles((theme) => ({
  list: view({ flex: 1 }),
  content: view({ paddingHorizontal: theme.spacing.base, paddingBottom: theme.spacing.sm }),
  cell: view({ padding: theme.spacing.xs }),
  picture: image({
    width: "100%",
    aspectRatio: 1,
    borderRadius: theme.borderRadius.xl,
    backgroundColor: theme.colors.gray[100],
  }),
  empty: view({
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing.sm,
    padding: theme.spacing.xl5,
  }),
  emptyTitle: text({ ...theme.textVariants.lg, fontFamily: theme.fontFamily.semibold }),
  emptyText: text({ ...theme.textVariants.sm, color: theme.colors.textSecondary, textAlign: "center" }),
}));
