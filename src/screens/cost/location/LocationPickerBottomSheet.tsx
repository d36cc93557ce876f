// One list of places to search and choose from.
import { FlashList } from "@shopify/flash-list";
import { useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { TextField } from "@/components/fields/TextField";
import type { TextInputHandle } from "@/components/fields/TextInput";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { BottomPanel } from "../components/BottomPanel";
import type { Place } from "./usePlaces";

/**
 * Milliseconds of rest in the typing before the list is filtered.
 */
const SEARCH_DELAY = 300;

export const pickers = {
  country: { label: "Country", title: "Select Country", empty: "No countries found" },
  state: { label: "State", title: "Select State", empty: "No states found" },
  city: { label: "City", title: "Select City", empty: "No cities found" },
};

/**
 * Taken from the keys above, so a new kind of place starts there. It then also needs an entry in
 * `choose` and a list from usePlaces, both of which are indexed by this type.
 */
export type PickerType = keyof typeof pickers;

type ListProps = {
  pickerType: PickerType;
  places: Place[];
  /**
   * Compared with the names in the list, not the codes. When undefined or empty, no row is marked.
   */
  selectedName?: string;
  onSelect: (place: Place) => void;
};

/**
 * Keeps the window's own props and passes the rest on to PlaceList, adding whether the window has
 * finished opening.
 */
export function LocationPickerBottomSheet({
  visible,
  onClose,
  ...list
}: ListProps & { visible: boolean; onClose: () => void }) {
  // The search field can take the focus only once the window stands.
  const [isShown, setIsShown] = useState(false);
  // Set during render, which React answers by rendering again at once; the check on isShown ends
  // that after one round. Without the reset, the next opening would bring no change from false to
  // true, and the search field would not be focused again.
  if (isShown && !visible) setIsShown(false);
  // The key on PlaceList starts it afresh for another kind of place, so that words typed to find a
  // country do not filter the states.
  return (
    <BottomPanel
      visible={visible}
      title={pickers[list.pickerType].title}
      onShow={() => setIsShown(true)}
      onClose={onClose}
      size={{ height: "80%" }}
    >
      <PlaceList key={list.pickerType} {...list} isShown={isShown} />
    </BottomPanel>
  );
}

/** "malaga" finds "Málaga": not every keyboard has the marks at hand. */
const plain = (name: string) =>
  name
    .toLowerCase()
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "");

/**
 * The field shows `typed`, which follows the keys at once, while the list is filtered by `query`,
 * which lags behind. A long list of cities is thus not searched again at each letter.
 */
function PlaceList({
  pickerType,
  places,
  selectedName,
  onSelect,
  isShown,
}: ListProps & { isShown: boolean }) {
  const search = useRef<TextInputHandle>(null);
  // The first run usually finds isShown false and does nothing; the focus comes when onShow has
  // turned it true.
  useEffect(() => {
    if (isShown) search.current?.focus();
  }, [isShown]);
  const [typed, setTyped] = useState("");
  const [query, setQuery] = useState("");
  // Each change clears the timer of the one before, and so does unmounting. Three letters typed
  // 100 ms apart set the query once, 300 ms after the last.
  useEffect(() => {
    const timer = setTimeout(() => setQuery(typed), SEARCH_DELAY);
    return () => clearTimeout(timer);
  }, [typed]);
  // Sets both, so that the whole list is back at once and not after the delay.
  const clear = () => {
    setTyped("");
    setQuery("");
  };

  // The query goes through the same folding as the names below. Folding just one side would make
  // "Málaga" miss itself.
  const sought = plain(query);
  // The trim only decides whether there is anything to seek. Spaces still take part in the match:
  // "san " finds "San Diego" but not "Santander", and spaces alone leave the whole list.
  const found = sought.trim() ? places.filter(({ name }) => plain(name).includes(sought)) : places;
  // FlashList reuses its rows, and extraData tells it to draw them again when the selection
  // changes though the data is the same. keyboardShouldPersistTaps lets the first tap choose a row
  // while the keyboard is up, instead of just closing it.
  return (
    <>
      <TextField
        icon="search"
        placeholder="Search..."
        ref={search}
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        value={typed}
        onChangeText={setTyped}
        right={
          typed !== "" && (
            <IconButton
              icon="close-circle"
              label="Clear search"
              size={28}
              iconSize={20}
              color={Colors.gray[400]}
              onPress={clear}
            />
          )
        }
        containerStyle={styles.search}
      />
      <View style={styles.list}>
        <FlashList
          // Another search starts at the top.
          key={query}
          data={found}
          extraData={selectedName}
          keyExtractor={({ isoCode }) => isoCode}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={<EmptyState message={pickers[pickerType].empty} />}
          renderItem={({ item, index }) => (
            <PickerOption
              label={item.name}
              isSelected={item.name === selectedName}
              isLast={index === found.length - 1}
              onPress={() => onSelect(item)}
            />
          )}
        />
      </View>
    </>
  );
}

type PickerOptionProps = { label: string; isSelected: boolean; isLast: boolean; onPress: () => void };

/**
 * The selection shows in the background, the text and the check mark, and accessibilityState tells
 * it to screen readers. The last row goes without a divider.
 */
const PickerOption = ({ label, isSelected, isLast, onPress }: PickerOptionProps) => (
  <View style={[!isLast && styles.divided, isSelected && styles.selected]}>
    <Press highlight accessibilityState={{ selected: isSelected }} onPress={onPress} style={styles.option}>
      <Text style={[styles.name, isSelected && styles.selectedName]}>{label}</Text>
      {isSelected && <Icon name="check" size={20} color={Colors.secondary} />}
    </Press>
  </View>
);

const EmptyState = ({ message }: { message: string }) => <Text style={styles.empty}>{message}</Text>;

/**
 * `list` has to fill the height that is left under the search field: FlashList needs a parent of
 * definite size to know how many rows to draw.
 */
const styles = createStyles(({ colors, spacing, textVariants, fontFamily }) => ({
  search: view({ marginHorizontal: spacing.xl, marginBottom: spacing.sm }),
  list: view({ flex: 1 }),
  option: view({
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: spacing.xl,
    paddingVertical: 14,
  }),
  divided: view({ borderBottomWidth: 1, borderBottomColor: colors.gray[100] }),
  selected: view({ backgroundColor: colors.indigo[50] }),
  name: text({ ...textVariants.base, flex: 1 }),
  selectedName: text({ fontFamily: fontFamily.semibold, color: colors.secondary }),
  empty: text({
    ...textVariants.base,
    padding: spacing.xl3,
    textAlign: "center",
    color: colors.textSecondary,
  }),
}));
