/*
 * Shows the styles handed over in the route's parameters as a grid of round previews, two to a
 * row. It loads nothing itself, so whoever navigates here must pass the full list along with the
 * title. A press goes straight to the project flow, together with the id of the style.
 */
import { type RouteProp, useRoute } from "@react-navigation/native";
import { FlashList } from "@shopify/flash-list";
import { Press } from "@/components/buttons/Press";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Screen } from "@/components/layout/Screen";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { Text } from "@/components/text/Text";
import { blurHash } from "@/core/constants";
import { goBack } from "@/core/navigation";
import type { RouteParams } from "@/core/routes";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { createStyles, image, text, view } from "@/theme/createStyles";

/** Every style of one section. Each starts a project with that style chosen. */
export function StyleLooksScreen() {
  // `uploadInstructions` is not shown on this screen; it is only carried from the section to the
  // flow that a press starts.
  const { data, title, uploadInstructions } = useRoute<RouteProp<RouteParams, "StyleLooksScreen">>().params;
  const { onQuickActionPress } = useProjectFlow();

  // The flow takes its arguments by position: the style's id is the fifth and the instructions the
  // sixth, so the two `false` values before them can't be dropped. The ids also serve as list keys
  // and must be unique within `data`.
  return (
    <Screen>
      <HeaderRow title={title} titleSize={18} onBack={goBack} />
      <FlashList
        data={data}
        numColumns={2}
        keyExtractor={({ id }) => id}
        contentContainerStyle={styles.grid}
        renderItem={({ item: { id, name, previewImage } }) => (
          <Press
            accessibilityLabel={name}
            onPress={() => onQuickActionPress("renovate", "navigate", false, false, id, uploadInstructions)}
            style={styles.cell}
          >
            <Thumbnail source={previewImage} blurhash={blurHash} transition={140} style={styles.preview} />
            <Text numberOfLines={3} style={styles.name}>
              {name}
            </Text>
          </Press>
        )}
      />
    </Screen>
  );
}

/**
 * A width of 80%, a ratio of 1 and a full radius make the preview a circle: in a column 200 wide
 * it measures 160 across. The name has the same width, so it wraps within the circle's edges.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants }) => ({
  grid: view({ paddingBottom: spacing.lg }),
  cell: view({ alignItems: "center", gap: spacing.sm, paddingVertical: spacing.base }),
  preview: image({ width: "80%", aspectRatio: 1, borderRadius: borderRadius.full }),
  name: text({ ...textVariants.xs, width: "80%", fontFamily: fontFamily.semibold, textAlign: "center" }),
}));
