// The app's palettes, and those that were saved with the project.
import { FlashList } from "@shopify/flash-list";
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { SubOptionChip } from "@/components/fields/SubOptionChip";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { palettes } from "@/core/palettes";
import { selectCustomTones } from "@/store/bubble/bubbleSelectors";
import { useAppSelector } from "@/store/hooks";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { NewTone } from "./NewTone";
import { PaletteCard } from "./PaletteCard";

/**
 * The ids are the values of the `tab` state. "all" is the one that is tested for; any other id
 * would show the custom tab.
 */
const tabs = [
  { id: "all", name: "All" },
  { id: "custom", name: "Custom" },
];

export function ColorPicker() {
  // Changing the tab removes the other one from the tree. A colour picked in `NewTone` but not
  // saved is lost that way, and the custom tab decides afresh on return whether to open with its
  // form.
  const [tab, setTab] = useState("all");
  return (
    <>
      <Row gap={8} style={styles.tabs}>
        {tabs.map(({ id, name }) => (
          <SubOptionChip key={id} id={id} name={name} selected={id === tab} onPress={setTab} />
        ))}
      </Row>
      {tab === "all" ? (
        <FlashList
          data={palettes}
          numColumns={3}
          keyExtractor={({ id }) => id}
          renderItem={({ item, index }) => <PaletteCard palette={item} index={index} />}
          ListHeaderComponent={<Text style={styles.title}>Discover color tones</Text>}
          contentContainerStyle={styles.list}
          showsVerticalScrollIndicator={false}
        />
      ) : (
        <CustomTab />
      )}
    </>
  );
}

/**
 * Shows either the form or the saved tones, never both. These cards get no index, so they appear
 * at once and not in turn like the first ones of the full list.
 */
function CustomTab() {
  const tones = useAppSelector(selectCustomTones);
  // The count is read only at the first render: no tones open the form directly, two tones open
  // the list. Tones that arrive later do not close a form that is already open, so nothing being
  // picked is swept away.
  const [isCreating, setCreating] = useState(tones.length === 0);
  // The form takes the whole tab. `onSaved` is its one way back to the list, and a save that fails
  // does not call it.
  if (isCreating) return <NewTone onSaved={() => setCreating(false)} />;
  return (
    <ScrollView contentContainerStyle={[styles.list, styles.wrapped]} showsVerticalScrollIndicator={false}>
      <Press onPress={() => setCreating(true)} style={[styles.third, styles.create]}>
        <View style={styles.plus}>
          <Icon name="plus" />
        </View>
        <Text numberOfLines={2} style={styles.createText}>
          Create Custom Tone
        </Text>
      </Press>
      {tones.map((tone) => (
        <View key={tone.id} style={styles.third}>
          <PaletteCard palette={tone} />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * `third` gives the wrapped list the same three columns as `numColumns` above. Three times 33.33%
 * is 99.99%, which still fits one line; a rounding up would push the third card to the next. The
 * create button takes the first of these cells.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  tabs: view({ paddingHorizontal: spacing.base, paddingVertical: spacing.sm }),
  title: text({ padding: spacing.xs, fontSize: 18, lineHeight: 24, fontFamily: fontFamily.bold }),
  list: view({ paddingHorizontal: spacing.sm, paddingBottom: 80 }),
  wrapped: view({ flexDirection: "row", flexWrap: "wrap" }),
  third: view({ width: "33.33%" }),
  create: view({ alignItems: "center", justifyContent: "center", gap: spacing.xs }),
  plus: view({
    width: 50,
    height: 50,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray100,
  }),
  createText: text({ fontSize: 10, lineHeight: 13, textAlign: "center", color: colors.gray500 }),
}));
