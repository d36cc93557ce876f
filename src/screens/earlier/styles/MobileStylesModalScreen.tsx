// The whole style catalogue on a dark page. A card makes its style the workspace's and closes the page.
import { FlashList } from "@shopify/flash-list";
import { StatusBar } from "expo-status-bar";
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import type { Style, StyleGroup } from "@/core/api/projectTypes";
import { useOwnScreen } from "@/core/navigation";
import { useAppDispatch } from "@/store/hooks";
import { setStyleId } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";
import { StylePicture } from "./StylePicture";
import { useStyleBrowser } from "./useStyleBrowser";

/**
 * The chips choose a group, the browser hook answers with the styles to show, and a card hands its
 * id to close, which stores it and leaves. The choice is passed on through the store, not as a
 * result of the page.
 */
export function MobileStylesModalScreen() {
  const ownScreen = useOwnScreen();
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { groups, group, selectGroup, shown, hasGroups } = useStyleBrowser("workspace");

  // Serves both ways out: with an id from a card it changes the workspace's style, and without
  // one, from the close button, it leaves the style as it was. The id is stored only while this
  // page is in front, so a late press on another card cannot replace the first choice.
  function close(styleId?: string) {
    // A second press may come while the page slides away.
    if (styleId && ownScreen.isInFront()) dispatch(setStyleId(styleId));
    ownScreen.close();
  }

  // The close button wraps close in a function so that the press event is not passed on as a style
  // id. Changing the list's key mounts a new list, whose scroll offset starts at 0. Until there
  // are groups it gets an empty array. The lower padding adds 16 to the inset, so an inset of 34
  // gives 50.
  return (
    <Screen edges={["top"]} style={styles.screen}>
      <StatusBar style="light" />
      <Row justify="space-between" style={styles.header}>
        <Text role="heading" aria-level={1} style={styles.title}>
          Styles
        </Text>
        <IconButton icon="close" label="Close" iconSize={24} color="white" onPress={() => close()} />
      </Row>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.chipRow}
        contentContainerStyle={styles.chips}
      >
        {groups.map((styleGroup) => (
          <MobileStylesCategoryItem
            key={styleGroup.id}
            styleGroup={styleGroup}
            selectedStyleGroup={group?.name}
            onPress={() => selectGroup(styleGroup.id)}
          />
        ))}
      </ScrollView>
      <FlashList
        // Each category begins at its top.
        key={group?.id}
        data={hasGroups ? shown : []}
        numColumns={2}
        keyExtractor={({ id, name }, index) => id ?? name ?? String(index)}
        renderItem={({ item }) => <MobileStyleCard style={item} onPress={close} />}
        contentContainerStyle={{ paddingHorizontal: 8, paddingBottom: bottom + 16 }}
        maintainVisibleContentPosition={{ disabled: true }}
        showsVerticalScrollIndicator={false}
      />
    </Screen>
  );
}

/**
 * The selected group arrives as a name, whereas onPress already carries the id of its own group.
 */
type CategoryProps = { styleGroup: StyleGroup; selectedStyleGroup: string | undefined; onPress: () => void };

/**
 * Compares names and not ids, so groups that share a name would light up together. While no group
 * is selected the name is undefined and the named chips are all dimmed.
 */
function MobileStylesCategoryItem({ styleGroup: { name }, selectedStyleGroup, onPress }: CategoryProps) {
  const isSelected = name === selectedStyleGroup;
  return (
    <Press aria-selected={isSelected} onPress={onPress} style={[styles.chip, !isSelected && styles.dimmed]}>
      <Text style={styles.chipName}>{name}</Text>
    </Press>
  );
}

/**
 * onPress gets the id of the style and not the event, which is why the page can pass its close
 * function here directly.
 */
function MobileStyleCard({ style, onPress }: { style: Style; onPress: (id: string) => void }) {
  // The label is the style's name alone, so the description is for the eye and is not part of what
  // the press announces. Without a description its text is left out altogether, and its padding
  // with it.
  return (
    <View style={styles.cell}>
      <Press accessibilityLabel={style.name} onPress={() => onPress(style.id)} style={styles.card}>
        <Text numberOfLines={1} style={styles.name}>
          {style.name}
        </Text>
        <View style={styles.picture}>
          <StylePicture style={style} size="mediumpreview" />
        </View>
        {style.description ? <Text style={styles.description}>{style.description}</Text> : null}
      </Press>
    </View>
  );
}

/**
 * A ScrollView grows and shrinks by default; with both set to 0 the chip row keeps the height of
 * its chips and leaves the rest of the page to the list. The picture's ratio of 1 reserves a
 * square before the image has loaded, so the cards keep their height. Cells share a row equally
 * through flex, and their padding makes the gaps between cards.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants }) => ({
  screen: view({ backgroundColor: uiKitTheme.colors.appBackground[100] }),
  header: view({ minHeight: 60, paddingLeft: spacing.lg, paddingRight: spacing.sm }),
  title: text({ ...textVariants.xxl, fontFamily: fontFamily.bold, color: "white" }),
  chipRow: view({ flexGrow: 0, flexShrink: 0 }),
  chips: view({ gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.base }),
  chip: view({
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: "white",
    borderRadius: 10,
  }),
  dimmed: view({ opacity: 0.5 }),
  chipName: text({ ...textVariants.sm, fontFamily: fontFamily.medium, color: "white" }),
  cell: view({ flex: 1, padding: spacing.sm }),
  card: view({ flex: 1, borderRadius: 10, backgroundColor: "#09090B" }),
  name: text({
    ...textVariants.base,
    paddingVertical: spacing.sm,
    paddingHorizontal: 10,
    fontFamily: fontFamily.bold,
    textAlign: "left",
    color: "white",
  }),
  picture: view({ overflow: "hidden", aspectRatio: 1, borderRadius: borderRadius.lg }),
  description: text({ ...textVariants.xs, padding: 10, textAlign: "left", color: "white" }),
}));
