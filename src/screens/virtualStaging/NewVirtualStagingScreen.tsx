// Furnishes the photo of one staging project, and compares its renders with the empty room.
import type { RouteProp } from "@react-navigation/native";
import { useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { Button } from "@/components/buttons/Button";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon } from "@/components/icons/Icon";
import { Screen } from "@/components/layout/Screen";
import { FullImageScanningLoading } from "@/components/loaders/FullImageScanningLoading";
import { ComparisonSlider } from "@/components/pictures/ComparisonSlider";
import { Picture } from "@/components/pictures/Picture";
import { ThumbnailStrip } from "@/components/pictures/ThumbnailStrip";
import { useAnnouncedPicture } from "@/components/pictures/useAnnouncedPicture";
import { ZoomableView } from "@/components/pictures/zoom/ZoomableView";
import { Text } from "@/components/text/Text";
import { goBack } from "@/core/navigation";
import type { RouteParams } from "@/core/routes";
import { containedSize } from "@/core/utils/geometry";
import { imageUrl } from "@/core/utils/imageUrl";
import { counted } from "@/core/utils/text";
import { createStyles, text, view } from "@/theme/createStyles";
import { StagingControls } from "./StagingControls";
import { useStaging } from "./useStaging";

type StagingProps = RouteParams["NewVirtualStagingScreen"];

/**
 * The project's id is the key, so opening another project mounts a new Staging and none of the
 * former one's renders or selection carries over. New params for the same project keep the state.
 */
export const NewVirtualStagingScreen = ({
  route,
}: {
  route: RouteProp<RouteParams, "NewVirtualStagingScreen">;
}) => <Staging key={route.params.virtualStagingProject.project_id} {...route.params} />;

/**
 * Lays out what useStaging provides; the renders, the selection, staging and saving all live in
 * that hook. isReturning counts as false when the route leaves it out.
 */
function Staging({ virtualStagingProject, isReturning = false }: StagingProps) {
  // selected can be undefined, which is why its asset is read with optional chaining. The room
  // then shows the plain photo.
  const { photo, renders, selected, select, loading, isSaving, stage, save } = useStaging(
    virtualStagingProject,
    isReturning,
  );
  useAnnouncedPicture(selected?.asset.asset_id);
  // A size that is 0 or missing counts as 1, which keeps NaN and Infinity out of the layout. 4000
  // by 3000 gives 1.33, and a photo with neither size is treated as square.
  const aspectRatio = (photo.width || 1) / (photo.height || 1);

  // The loader comes after Screen, so it covers the header and controls as well, and it gets the
  // same ratio as the room. indexOf compares by identity, so selected has to be an element of
  // renders itself, not a copy; with none selected the strip gets -1. The strip and its count
  // appear with the first render.
  return (
    <View style={styles.screen}>
      <Screen edges={["top"]}>
        <HeaderRow
          title="Virtual Staging"
          backIcon="arrow-back"
          backLabel="Back"
          onBack={goBack}
          right={
            <Button
              label="Save"
              icon="download"
              variant="neutral"
              size="sm"
              loading={isSaving}
              onPress={() => void save()}
              style={styles.save}
            />
          }
        />
        <RoomView
          before={photo.asset_id}
          after={selected?.asset.asset_id}
          aspectRatio={aspectRatio}
          isHidden={loading}
        />
        {renders.length > 0 && (
          <View style={styles.shots}>
            <View style={styles.count}>
              <Icon name="images-outline" size={20} />
              <Text style={styles.countText}>{counted(renders.length, "Shot")}</Text>
            </View>
            <Icon name="chevron-right" size={16} />
            <ThumbnailStrip
              pictures={renders.map(({ asset }) => asset.asset_id)}
              noun="Shot"
              selectedIndex={selected ? renders.indexOf(selected) : -1}
              onSelect={select}
              size={{ width: 40, height: 40 }}
              contentStyle={styles.strip}
            />
          </View>
        )}
        <StagingControls
          hasRenders={renders.length > 0}
          loading={loading}
          onStage={(roomType, style) => void stage(roomType, style)}
        />
      </Screen>
      <FullImageScanningLoading
        loading={loading}
        imageUrl={imageUrl(photo.asset_id, "public")}
        aspectRatio={aspectRatio}
        loadingLabel={"Selecting the best furniture for your space! 🛋\uFE0F"}
        disableClose
      />
    </View>
  );
}

/**
 * Without after there is nothing to compare, and the photo stands alone. isHidden removes the
 * picture but not the container around it, so the height goes on being measured during loading.
 */
type RoomViewProps = { before: string; after?: string; aspectRatio: number; isHidden: boolean };

function RoomView({ before, after, aspectRatio, isHidden }: RoomViewProps) {
  const window = useWindowDimensions();
  // The free height is unknown until the first layout. The first pass therefore draws an empty
  // container, onLayout reports its height, and the next pass draws the picture.
  const [room, setRoom] = useState(0);
  // One shared value goes to both the zoom view and the slider, so the slider can take the current
  // zoom into account. It lives out here so that it outlasts a remount of the slider.
  const zoom = useSharedValue(1);
  // All of the picture shows, however little height the controls leave.
  const widest = after && aspectRatio < 1 ? 0.7 * window.width : window.width;
  // A portrait photo with a render is held to 70 percent of the window. At 390 wide and ratio 0.75
  // that is 273 by 364 in a room 500 high; without a render the same photo may grow to 375 by 500.
  // A landscape one at 1.5 gets 390 by 260 either way.
  const size = containedSize({ width: aspectRatio, height: 1 }, { width: widest, height: room });
  // Both sides of the comparison are made here with the same size, so they match edge to edge.
  const picture = (source: string, alt: string) => (
    <Picture source={source} alt={alt} transition={130} style={size} />
  );

  // The container must stay mounted, since its onLayout is the source of the height. The slider's
  // key is its width: when the measured height changes the picture's width, a new slider starts
  // with the new measure instead of keeping a position meant for the old one.
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} style={styles.room}>
      {room > 0 && !isHidden && (
        <ZoomableView imageWidth={size.width} imageHeight={size.height} zoomValue={zoom} style={styles.zoom}>
          {after ? (
            <ComparisonSlider
              key={size.width}
              width={size.width}
              before={picture(before, "The empty room")}
              after={picture(after, "The staged room")}
              zoom={zoom}
            />
          ) : (
            picture(before, "The empty room")
          )}
        </ZoomableView>
      )}
    </View>
  );
}

/**
 * room takes whatever height the header, strip and controls leave, but at least 240. Its flex
 * basis keeps that height independent of the picture inside, so drawing the picture does not set
 * off another round of measuring. overflow cuts off a zoomed picture at the room's edge, which
 * keeps it from covering the controls.
 */
const styles = createStyles((theme) => ({
  screen: view({ flex: 1, backgroundColor: theme.colors.backgroundSecondary }),
  save: view({ borderRadius: theme.borderRadius.full, backgroundColor: theme.colors.gray[200] }),
  room: view({ flex: 1, minHeight: 240, overflow: "hidden" }),
  zoom: view({ alignItems: "center", justifyContent: "center" }),
  shots: view({
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.sm,
    paddingLeft: theme.spacing.lg,
    paddingVertical: theme.spacing.sm,
  }),
  count: view({ alignItems: "center", minWidth: 48 }),
  countText: text({ ...theme.textVariants.xs, fontFamily: theme.fontFamily.medium }),
  strip: view({ paddingRight: theme.spacing.lg }),
}));
