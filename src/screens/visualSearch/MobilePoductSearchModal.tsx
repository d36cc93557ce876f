// Products on the web that look like what a picture shows. The opener has set the picture and started the detection.
import { type RouteProp, useRoute } from "@react-navigation/native";
import { useEffect } from "react";
import { Pressable, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Screen } from "@/components/layout/Screen";
import { goBack } from "@/core/navigation";
import type { RouteParams } from "@/core/routes";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectProductSearchImageId, selectVisualSearchImageRatio } from "@/store/workspace/screenSelectors";
import { setWorkspaceProductSearchCropArea } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { MobileProductSearchImage } from "./MobileProductSearchImage";
import { MobileProductSearchResults } from "./MobileProductSearchResults";
import { pictureBox, WHOLE_PICTURE } from "./searchAreas";

/**
 * The picture and the sheet do not call each other. A tap on a dot writes the searched area to the
 * store, and the sheet reads the results from there.
 */
export function MobilePoductSearchModal() {
  const dispatch = useAppDispatch();
  const { tempAspectRatio, tempImageUri } =
    useRoute<RouteProp<RouteParams, "VisualSearchScreen">>().params ?? {};
  // Until this id is set, the picture comes from `tempImageUri` and no area is written.
  const imageId = useAppSelector(selectProductSearchImageId);
  // `||` also passes over a ratio of 0, which would give the picture no usable shape.
  const ratio = useAppSelector(selectVisualSearchImageRatio) || tempAspectRatio;
  // Sizes both the picture's box and the sheet's lower stop. A height of 800 with a bottom inset
  // of 34 puts the stop at 234.
  const window = useWindowDimensions();
  // Counted from the system's bar: on a small phone, no product would show above it otherwise.
  const lowerStop = window.height / 4 + useSafeAreaInsets().bottom;

  // Every write of the area costs a search.
  useEffect(() => {
    // Searches the whole picture first, so there can be results before a dot is tapped. A new
    // image id sets the area back to the whole, and the dependencies keep other renders from
    // writing it again.
    if (imageId) dispatch(setWorkspaceProductSearchCropArea(WHOLE_PICTURE));
  }, [imageId, dispatch]);

  // The margin under `Screen` equals the sheet's height at rest, so the resting sheet does not
  // cover the picture. The empty pressable on the right balances the back button to keep the title
  // centred, and is hidden from screen readers because it would repeat that button.
  return (
    <View style={styles.screen}>
      <Screen edges={["top"]} style={{ marginBottom: lowerStop }}>
        <HeaderRow
          title="Plinthora Vision"
          backIcon="arrow-back"
          backLabel="Back"
          onBack={goBack}
          right={<Pressable aria-hidden tabIndex={-1} onPress={goBack} style={styles.balance} />}
        />
        <View style={styles.middle}>
          <MobileProductSearchImage source={imageId || tempImageUri || ""} box={pictureBox(ratio, window)} />
        </View>
      </Screen>
      <MobileProductSearchResults lowerStop={lowerStop} />
    </View>
  );
}

/**
 * `middle` takes the height left between the header and the margin, and centres the picture in it.
 */
const styles = createStyles(({ colors }) => ({
  screen: view({ flex: 1, overflow: "hidden", backgroundColor: colors.backgroundSecondary }),
  balance: view({ width: 40, height: 40 }),
  middle: view({ flex: 1, alignItems: "center", justifyContent: "center" }),
}));
