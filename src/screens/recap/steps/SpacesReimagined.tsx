/*
 * Shows the user's generated photos as a scrolling grid of two columns under a heading. Cell sizes
 * are worked out from the window's width, and the same numbers tell the list where each row lies,
 * so it needn't measure them. The sizes, the margins in the styles and the list's layout therefore
 * have to change together.
 */
import { FlatList, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { YearRecap } from "@/core/api/sessionTypes";
import { config } from "@/core/config";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { FadeIn } from "./FadeIn";

/**
 * Used as each photo's top margin, in the row height and as the padding below the last row.
 */
const ROW_GAP = 12;

export function SpacesReimagined({ renovationGrid }: { renovationGrid?: YearRecap["renovation_grid"] }) {
  const { top } = useSafeAreaInsets();
  // The 40 is 16 of padding on both sides plus 8 between the columns. A 390 wide window gives
  // cells of 175 by 232.75.
  const width = (useWindowDimensions().width - 40) / 2;
  const cell = { width, height: 1.33 * width };
  // Must equal what a row really takes up, 244.75 in that example. Otherwise the offsets drift
  // further with every row and the list draws the wrong ones while scrolling.
  const rowHeight = cell.height + ROW_GAP;
  // Testing the length sends an empty grid to the configured photos as well as a missing one.
  const photos = renovationGrid?.length
    ? renovationGrid.map(({ image_url }) => image_url)
    : config.recapPhotos;
  return (
    // Never less than the progress bar needs.
    <View style={[styles.slide, { paddingTop: Math.max(top * 1.5, top + 36) }]}>
      <FadeIn from="below" duration={150}>
        <Text role="heading" style={styles.title}>
          {"Spaces you\n"}
          <Text style={styles.muted}>re-imagined</Text>
        </Text>
      </FadeIn>
      <FlatList
        data={photos}
        numColumns={2}
        keyExtractor={(photo, index) => `${index} ${photo}`}
        renderItem={({ item }) => <Picture source={item} contentFit="cover" style={[styles.photo, cell]} />}
        // With columns, the list counts rows.
        getItemLayout={(_, index) => ({ index, length: rowHeight, offset: rowHeight * index })}
        initialNumToRender={4}
        maxToRenderPerBatch={4}
        windowSize={5}
        removeClippedSubviews
        showsVerticalScrollIndicator={false}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.grid}
      />
    </View>
  );
}

/**
 * The 8 between columns is set nowhere as a gap: it is what space-between leaves over from the two
 * cells. An odd last photo stays on the left.
 */
const styles = createStyles(({ colors, fontFamily, displayVariants }) => ({
  slide: view({ flex: 1, paddingHorizontal: 16, backgroundColor: colors.gray[50] }),
  title: text({
    ...displayVariants.xl,
    marginBottom: 8,
    letterSpacing: -1,
    fontFamily: fontFamily.bold,
    color: colors.gray[900],
  }),
  muted: text({ color: colors.gray[500] }),
  grid: view({ paddingBottom: ROW_GAP }),
  row: view({ justifyContent: "space-between" }),
  photo: image({ marginTop: ROW_GAP, borderRadius: 18 }),
}));
