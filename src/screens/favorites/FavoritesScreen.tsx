// The user's favourite results, project by project.
import { useEffect, useState } from "react";
import { FlatList, View } from "react-native";
import { LayoutSwitchIcon } from "@/components/buttons/LayoutSwitchIcon";
import { Icon } from "@/components/icons/Icon";
import { Screen } from "@/components/layout/Screen";
import { Loading } from "@/components/loaders/Loading";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { RatingDialog } from "@/flows/rating/RatingDialog";
import { MobileWorkspaceImageViewer } from "@/flows/workspace/outputViewer/MobileWorkspaceImageViewer";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { myCollectionsAsyncThunk } from "@/store/session/accountThunks";
import { selectMyCollectionLoading, selectMyCollections } from "@/store/session/sessionSelectors";
import { selectFavoriteImages } from "@/store/workspace/collectionSelectors";
import { selectWorkspaceImageViewerModalVisible } from "@/store/workspace/projectSelectors";
import { setImageViewer, setWorkspaceCollection } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { FavoriteListImage } from "./FavoriteListImage";

/**
 * Groups supply what the list shows, while collections supply the whole project that the viewer
 * needs. Both come from the store, and the viewer is mounted all the time, shown or hidden by a
 * flag there.
 */
export function FavoritesScreen() {
  const dispatch = useAppDispatch();
  const groups = useAppSelector(selectFavoriteImages);
  const collections = useAppSelector(selectMyCollections);
  const isLoading = useAppSelector(selectMyCollectionLoading);
  const isViewing = useAppSelector(selectWorkspaceImageViewerModalVisible);
  const [singleColumn, setSingleColumn] = useState(false);
  // The project last opened, handed to the viewer. Closing the viewer leaves it set, and the next
  // press replaces it.
  const [openedId, setOpenedId] = useState<string>();

  // Again after the viewer, where a favourite may have been taken back.
  useEffect(() => {
    // Loads on mount, as the viewer is then hidden, and once more each time it closes. The run
    // that its opening causes does nothing.
    if (!isViewing) void dispatch(myCollectionsAsyncThunk());
  }, [dispatch, isViewing]);

  // Opens the viewer on the pressed image.
  function onFavoritePress(collectionId: string, imageId: string) {
    const collection = collections?.find(({ id }) => id === collectionId);
    // The project is looked up in a separate list, which may be absent or lack this id. The press
    // then does nothing, and no viewer opens without its project.
    if (!collection) return;
    setOpenedId(collectionId);
    // The project goes into the store before the viewer is told to show one of its images.
    dispatch(setWorkspaceCollection(collection));
    dispatch(setImageViewer({ imageId, isModalVisible: true }));
  }

  // The animation has to be asked for before the state changes, or the tiles would jump to their
  // new width.
  function switchLayout() {
    animateNextLayout();
    setSingleColumn(!singleColumn);
  }

  // The spinner appears only while the list is empty, so reloading after the viewer closes leaves
  // the present groups in view. Image keys carry the index as well, which keeps them distinct if
  // an image occurs twice in a project. Closing the viewer takes the project out of the store
  // again.
  return (
    <View style={styles.page}>
      <Screen style={styles.screen}>
        <LayoutSwitchIcon singleColumn={singleColumn} color="black" onPress={switchLayout} />
        <FlatList
          data={groups}
          keyExtractor={({ collectionId }) => collectionId}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
          ListEmptyComponent={isLoading ? <Loading /> : <NoFavorites />}
          renderItem={({ item: { images, collectionName, collectionId, ratio, originalImageId } }) => (
            <View style={styles.card}>
              <Text numberOfLines={1} style={styles.label}>
                Project: <Text style={styles.name}>{collectionName}</Text>
              </Text>
              <View style={styles.tiles}>
                {images.map((image, index) => (
                  <FavoriteListImage
                    key={`${index} ${image.imageId}`}
                    {...{ image, singleColumn, onFavoritePress, collectionId, ratio, originalImageId }}
                  />
                ))}
              </View>
            </View>
          )}
        />
      </Screen>
      <RatingDialog />
      <MobileWorkspaceImageViewer
        disableExtraTools
        isFavorite
        collectionId={openedId}
        onViewerClose={() => dispatch(setWorkspaceCollection(undefined))}
      />
    </View>
  );
}

/**
 * Shown when nothing is loading and there are no groups.
 */
const NoFavorites = () => (
  <View style={styles.empty}>
    <Icon name="heart-outline" size={48} color={Colors.gray[400]} />
    <Text style={styles.note}>
      {"You don't have any favorites yet. Add favorites across your projects to see them here"}
    </Text>
  </View>
);

/**
 * The list's content grows to at least the height of the screen. Without that flexGrow the empty
 * note, which centres itself with flex, would have no spare height to be centred in. In tiles,
 * space-between makes the gap between two columns, so only the rows need one of their own.
 */
const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  page: view({ flex: 1, backgroundColor: colors.background }),
  screen: view({ paddingHorizontal: spacing.lg }),
  list: view({ flexGrow: 1, gap: spacing.base, paddingBottom: spacing.lg }),
  card: view({ gap: spacing.sm, padding: spacing.base, borderRadius: 16, backgroundColor: colors.gray[100] }),
  label: text({ ...textVariants.sm, color: colors.gray[600] }),
  name: text({ fontFamily: fontFamily.semibold, color: colors.text }),
  tiles: view({
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    rowGap: spacing.base,
  }),
  empty: view({
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.base,
    padding: spacing.xl2,
  }),
  note: text({ ...textVariants.base, textAlign: "center", color: colors.gray[600] }),
}));
