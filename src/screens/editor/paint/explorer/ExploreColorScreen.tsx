// Every colour of the paint makers, by family or by search. A choice holds at once: "Confirm" only closes the screen.
import { FlashList } from "@shopify/flash-list";
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { TextField } from "@/components/fields/TextField";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { goBack } from "@/core/navigation";
import { useAppSelector, useAppStore } from "@/store/hooks";
import {
  selectColorLookupTable,
  selectPaintColors,
  selectPanelSelectedPaintColor,
  selectPanelSelectedPaintColorId,
  selectPanelSelectedSubGroupColors,
} from "@/store/workspace/paintSelectors";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { useHintsWaitBehindScreen } from "../../hintToasts";
import { inkOn, rgbText } from "../../rgbText";
import { colorsOfGroup, searchColors } from "../colorLists";
import { FamiliesAndGroups } from "./FamiliesAndGroups";
import { PaintSwatch, SWATCH_COLUMNS } from "./PaintSwatch";

/**
 * The empty name is the chip "All", since the list functions take an empty vendor as no filter.
 * While searching, a name is compared with `vendorName` exactly, so the spelling here has to match
 * the catalogue's.
 */
const vendors = ["", "Behr", "Sherwin-Williams", "Benjamin Moore"];
/**
 * Used by the button's style and by the list's bottom padding. The button ends 16 + 52 = 68 above
 * the safe area and the padding is 52 + 32 = 84, so the last row can be scrolled clear of it with
 * 16 to spare.
 */
const CONFIRM_HEIGHT = 52;

/**
 * The chosen colour and its group live in the store, while the search text, the vendor and the
 * focus are local and are lost when the screen unmounts. The vendor narrows both the search and
 * the group, so it survives a switch between the two.
 */
export function ExploreColorScreen() {
  const store = useAppStore();
  const { bottom } = useSafeAreaInsets();
  const catalogue = useAppSelector(selectPaintColors);
  const lookup = useAppSelector(selectColorLookupTable);
  const groupIds = useAppSelector(selectPanelSelectedSubGroupColors) ?? [];
  const [search, setSearch] = useState("");
  const [vendor, setVendor] = useState("");
  const [hasFocus, setHasFocus] = useState(false);
  // Worked out once, at mount, and read from the store without a subscription: a later choice must
  // not move the list under the user's finger. It is -1 when the group does not hold the chosen
  // colour.
  const [openingIndex] = useState(() =>
    groupIds.indexOf(selectPanelSelectedPaintColorId(store.getState()) ?? ""),
  );
  useHintsWaitBehindScreen();

  // Focus alone counts as searching, so the families give way to the keyboard at once and the list
  // stays empty until something is typed. Text that remains after the blur keeps its results on
  // show; clearing it brings the group back.
  const isSearching = hasFocus || search !== "";
  const shown = isSearching
    ? searchColors(catalogue ?? [], search, vendor)
    : colorsOfGroup(groupIds, lookup, vendor);
  // The animation is asked for before the state changes, because it is the layout caused by that
  // change that should move.
  const focus = (isFocused: boolean) => {
    animateNextLayout();
    setHasFocus(isFocused);
  };

  // The list opens at the chosen swatch only from the second row on: index 4 is in the first row
  // and needs no scroll, index 12 does. The index must also be below the length shown, as the
  // vendor filter or unknown ids can shorten the list. With taps "handled", a chip or a swatch
  // reacts to the first press while the keyboard is up.
  return (
    <Screen edges={["top", "right"]} style={styles.screen}>
      <HeaderRow title="Explore Colors" backIcon="x" onBack={goBack} />
      <TextField
        icon="search"
        placeholder="Search colors by name or vendor"
        autoCorrect={false}
        returnKeyType="search"
        value={search}
        onChangeText={setSearch}
        onFocus={() => focus(true)}
        onBlur={() => focus(false)}
        right={
          search !== "" && (
            <IconButton icon="x" label="Clear search" size={28} tone="soft" onPress={() => setSearch("")} />
          )
        }
        containerStyle={styles.inset}
      />
      <View>
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.chips}
        >
          {vendors.map((name) => (
            <VendorChip
              key={name}
              label={name || "All"}
              selected={name === vendor}
              onPress={() => setVendor(name)}
            />
          ))}
        </ScrollView>
      </View>
      {!isSearching && <FamiliesAndGroups />}
      <FlashList
        data={shown}
        numColumns={SWATCH_COLUMNS}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <PaintSwatch color={item} />}
        initialScrollIndex={
          openingIndex >= SWATCH_COLUMNS && openingIndex < shown.length ? openingIndex : undefined
        }
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: bottom + CONFIRM_HEIGHT + 32 }}
      />
      <ConfirmButton bottom={bottom + 16} />
    </Screen>
  );
}

/**
 * Knows nothing of the vendor behind it: the label may be "All" where the vendor is empty, so the
 * parent's `onPress` carries the real value.
 */
const VendorChip = ({
  label,
  selected,
  onPress,
}: {
  label: string;
  selected: boolean;
  onPress: () => void;
}) => (
  <Press
    accessibilityLabel={label}
    accessibilityState={{ selected }}
    onPress={onPress}
    style={[styles.chip, selected && styles.chosenChip]}
  >
    <Text style={[styles.chipName, { color: selected ? "white" : "black" }]}>{label}</Text>
  </Press>
);

/**
 * Subscribes to the chosen colour itself, which the screen does not do. Without a colour it is
 * disabled and shows white text on the secondary colour at 0.7 opacity; with one, it takes on the
 * colour and an ink picked for it.
 */
function ConfirmButton({ bottom }: { bottom: number }) {
  const color = useAppSelector(selectPanelSelectedPaintColor);
  const backgroundColor = rgbText(color?.rgb) ?? colors.secondary;
  return (
    <Press
      accessibilityLabel="Confirm"
      disabled={!color}
      onPress={goBack}
      style={[styles.confirm, { bottom }]}
    >
      <View style={[styles.confirmFace, { backgroundColor, opacity: color ? 1 : 0.7 }]}>
        <Text style={[styles.confirmLabel, { color: color ? inkOn(color.rgb) : "white" }]}>Confirm</Text>
      </View>
    </Press>
  );
}

/**
 * `confirm` is positioned absolutely and takes no room in the column, which is why the list has to
 * pad its own end. Its first shadow is a white ring of 2, the second the soft drop below.
 */
const styles = createStyles((theme) => ({
  screen: view({ backgroundColor: theme.colors.background }),
  inset: view({ paddingHorizontal: theme.spacing.lg }),
  chips: view({
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.lg,
    paddingVertical: theme.spacing.base,
  }),
  chip: view({
    height: 32,
    justifyContent: "center",
    paddingHorizontal: theme.spacing.base,
    borderRadius: theme.borderRadius.full,
    backgroundColor: theme.colors.gray[100],
  }),
  chosenChip: view({ backgroundColor: theme.colors.gray[800] }),
  chipName: text({ ...theme.textVariants.xs, fontFamily: theme.fontFamily.medium }),
  confirm: view({
    position: "absolute",
    width: "80%",
    height: CONFIRM_HEIGHT,
    alignSelf: "center",
    borderRadius: theme.borderRadius.xl,
    // The swatches would show through the dimmed face.
    backgroundColor: "white",
    boxShadow: "0px 0px 0px 2px white, 0px 6px 20px 0px rgba(16, 24, 40, 0.3)",
  }),
  confirmFace: view({
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.xl,
  }),
  confirmLabel: text({ ...theme.textVariants.base, fontFamily: theme.fontFamily.bold }),
}));
