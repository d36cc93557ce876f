// The device's photo library as a screen: a tapped photo becomes a renovation at once. No route shows it at present.
import { useNavigation } from "@react-navigation/native";
import { FlashList } from "@shopify/flash-list";
import { ScrollView, View } from "react-native";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { IconButton } from "@/components/buttons/IconButton";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { Screen } from "@/components/layout/Screen";
import { SubOptionChip } from "@/components/fields/SubOptionChip";
import { Text } from "@/components/text/Text";
import { blurHash } from "@/core/constants";
import { photoLibrary } from "@/core/device/photoLibrary";
import { forProject, takePhoto } from "@/core/device/pickImage";
import { logger } from "@/core/logger";
import { navigate } from "@/core/navigation";
import type { FlowNavigation } from "@/flows/projectFlow/flowNavigation";
import { openCanvas } from "@/flows/projectFlow/openCanvas";
import { useAppDispatch } from "@/store/hooks";
import { uploadImageAsyncThunk } from "@/store/workspace/uploadImageThunk";
import { setWorkspaceStepsAsset, setWorkspaceStepsType } from "@/store/workspace/workspaceActions";
import type { DeviceImage } from "@/store/workspace/workspaceState";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { GrantAccessPlaceholder } from "./GrantAccessPlaceholder";
import { usePhotoLibrary } from "./usePhotoLibrary";

/**
 * Joins the photo library hook to the project flow. The hook supplies access, albums and photos;
 * the camera button and the tiles each hand a promise of a picture to `renovate`, the one path
 * from here to the canvas.
 */
export function PhotosScreen() {
  const navigation = useNavigation<FlowNavigation>();
  const dispatch = useAppDispatch();
  // `selectedId` and `shown.albumId` can differ for a while: the chip lights up at the tap,
  // whereas the grid keeps the former album until the new page has been read.
  const { hasAccess, albums, selectedId, shown, askForAccess, selectAlbum, loadMore } = usePhotoLibrary();

  // Takes a promise rather than a picture, so that one function serves both a new shot and a
  // library entry. `undefined` means there is no picture and ends it quietly.
  async function renovate(coming: Promise<DeviceImage | undefined>) {
    // The catch logs a failure and, through `void`, turns it into `undefined`, so a failed read
    // leaves by the same check as a missing picture.
    const photo = await coming.catch((error) => void logger.error("Failed to read a photo:", error));
    // After two quick taps the first has left the screen already.
    if (!photo || !navigation.isFocused()) return;
    // Type and photo go into the store before the upload starts, because the upload is dispatched
    // without arguments and gets nothing else from this screen.
    dispatch(setWorkspaceStepsType("renovate"));
    dispatch(setWorkspaceStepsAsset(photo));
    openCanvas(navigation, "navigate");
    // Not awaited: the canvas is open by now, and nothing here depends on the result.
    void dispatch(uploadImageAsyncThunk());
  }

  // The grid is keyed by the album on show, not by the chosen one, so it remounts when the new
  // photos arrive rather than at the tap; further pages of the same album keep the key and with it
  // the scroll position. A tile holds only id and uri, and the details are fetched by id when it
  // is pressed. The placeholder is the last child of the library area, so it covers chips and grid
  // but leaves the header and its camera button in reach.
  return (
    <Screen style={styles.screen}>
      <HeaderRow
        title="Photos"
        backIcon="camera"
        backLabel="Camera"
        onBack={() => void renovate(forProject(takePhoto))}
        right={
          <IconButton
            icon="settings-outline"
            label="Settings"
            accessibilityHint="Double tap to open the settings"
            onPress={() => navigate("SettingsScreen")}
          />
        }
      />
      <Text role="heading" aria-level={2} style={styles.heading}>
        Time to renovate ✨
      </Text>
      <View style={styles.library}>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.albums}
          contentContainerStyle={styles.chips}
        >
          {albums.map(({ id, title }) => (
            <SubOptionChip key={id} id={id} name={title} selected={id === selectedId} onPress={selectAlbum} />
          ))}
        </ScrollView>
        <FlashList
          // Another album starts at its top.
          key={shown?.albumId}
          data={shown?.photos}
          numColumns={3}
          keyExtractor={({ id }) => id}
          onEndReached={loadMore}
          ListEmptyComponent={<Text style={styles.empty}>No photos found</Text>}
          renderItem={({ item: { id, uri }, index }) => (
            <Press
              accessibilityLabel={`Photo ${index + 1}`}
              accessibilityHint="Double tap to renovate this photo"
              onPress={() => void renovate(photoLibrary.getDetails(id))}
            >
              <Picture
                source={uri}
                placeholder={{ blurhash: blurHash }}
                transition={200}
                style={styles.tile}
              />
            </Press>
          )}
        />
        {!hasAccess && <GrantAccessPlaceholder onRequireAccess={askForAccess} />}
      </View>
    </Screen>
  );
}

/**
 * `library` takes the height left below the heading and bounds the placeholder's absolute fill.
 * The chip row needs its height limit, as a horizontal scroll view in a column would otherwise
 * grow and share the spare height with the grid. Tiles get their width from the three columns and
 * their height from the aspect ratio.
 */
const styles = createStyles(({ spacing, colors, textVariants, fontFamily }) => ({
  screen: view({ backgroundColor: colors.background }),
  heading: text({
    ...textVariants.xxl,
    fontFamily: fontFamily.bold,
    padding: spacing.lg,
    paddingTop: spacing.sm,
  }),
  library: view({ flex: 1, gap: spacing.base }),
  albums: view({ maxHeight: 36 }),
  chips: view({ gap: spacing.sm, paddingHorizontal: spacing.lg }),
  tile: image({ aspectRatio: 1, margin: 1 }),
  empty: text({
    ...textVariants.base,
    color: colors.textSecondary,
    textAlign: "center",
    padding: spacing.xl5,
  }),
}));
