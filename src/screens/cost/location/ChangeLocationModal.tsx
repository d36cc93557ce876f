// Asks for another place to price the estimate for. What was chosen stays from one opening to the next.
import { useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Loading } from "@/components/loaders/Loading";
import { ModalCard } from "@/components/overlays/modals/ModalCard";
import { NotLoaded } from "@/components/states/NotLoaded";
import { Text } from "@/components/text/Text";
import type { CostLocation } from "@/core/api/costTypes";
import { openLink, WEB_SCHEMES } from "@/core/device/openLink";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { showDiscardPriceEditsAlert } from "@/flows/cost/costAlerts";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { LocationPickerBottomSheet, pickers, type PickerType } from "./LocationPickerBottomSheet";
import { type Place, usePlaces } from "./usePlaces";

/**
 * Keeps the card from collapsing while the fields are absent: until the places have loaded there
 * are none to draw.
 */
const CONTENT_MIN_HEIGHT = 200;

type ChangeLocationModalProps = {
  /**
   * Also switches on the loading of the places, so nothing is fetched for a window that has not
   * been opened.
   */
  visible: boolean;
  /** The estimate's place, read once. */
  currentCountry?: string;
  /**
   * The state's name, not its code.
   */
  currentState?: string;
  currentCity?: string;
  onClose: () => void;
  /**
   * Receives the country as a code, the state and city as names, and is called before onClose.
   */
  onApply: (location: CostLocation) => void;
};

/**
 * The state's code is needed to look up its cities, while CostLocation carries the state's name.
 * It stays inside this window and is split off before anything is handed out.
 */
type Choice = CostLocation & { stateCode: string };

/** Each choice clears those below it. */
const choose: Record<PickerType, (place: Place) => Partial<Choice>> = {
  // With California and Los Angeles chosen, a change to Spain leaves "ES" and three empty strings.
  // Without the clearing, a city of the old country could be applied with the new one.
  country: ({ isoCode }) => ({ country: isoCode, stateCode: "", state: "", city: "" }),
  state: ({ isoCode, name }) => ({ stateCode: isoCode, state: name, city: "" }),
  // Gives the city alone; country and state survive because the result is spread over the old
  // choice.
  city: ({ name }) => ({ city: name }),
};

/**
 * The choice decides which lists usePlaces returns, the lists decide which fields show, and a
 * field opens the picker sheet, whose answer goes through `choose` back into the choice. The
 * parent hears of it when Apply goes through.
 */
export function ChangeLocationModal({
  visible,
  currentCountry,
  currentState,
  currentCity,
  onClose,
  onApply,
}: ChangeLocationModalProps) {
  // An empty country falls back to "US" as a missing one does. The state arrives as a name without
  // its code, so the city list stays empty, and its field hidden, until a state is picked here.
  const [choice, setChoice] = useState<Choice>({
    country: currentCountry || "US",
    stateCode: "",
    state: currentState ?? "",
    city: currentCity ?? "",
  });
  // The type outlasts the closing, so that the list keeps its content while it slides away.
  const [pickerType, setPickerType] = useState<PickerType>("country");
  const [isPicking, setIsPicking] = useState(false);
  // `location` is the choice without stateCode, which makes it fit for both the event and onApply.
  const { stateCode, ...location } = choice;
  const places = usePlaces(visible, location.country, stateCode);
  // The country is held as a code, but the field and the picker's check mark work with names. The
  // name is undefined until the list has loaded, and the field then falls back to its title.
  const names = {
    ...location,
    country: places.country.find(({ isoCode }) => isoCode === location.country)?.name,
  };
  // A field shows only when there is something to choose from. A country just picked shows country
  // and state; the city joins once a state with cities is picked.
  const fields = (["country", "state", "city"] as const).filter((type) => places[type].length > 0);
  // A state is required. A city is required only where the state's list has any, so a state
  // without cities can be applied with an empty city.
  const canApply = Boolean(location.state && (location.city || places.city.length === 0));

  // Both updates land in one render, so the sheet opens with the right list already in it.
  const pick = (type: PickerType) => {
    setPickerType(type);
    setIsPicking(true);
  };
  // The event belongs to the Cancel button. A close that ModalCard asks for goes straight to
  // onClose and is not counted here.
  const cancel = () => {
    trackEvent("reno_cost_location_change_cancelled", {});
    onClose();
  };
  // Not called by the button itself but handed to showDiscardPriceEditsAlert, because new prices
  // affect the user's own edits. The event and onApply get the same object.
  const apply = () => {
    trackEvent("reno_cost_location_changed", location);
    onApply(location);
    onClose();
  };

  return (
    <ModalCard
      visible={visible}
      onClose={onClose}
      title="Change Location"
      message="Select a location to update material prices."
      contentContainerStyle={styles.card}
      footer={
        <Row gap={12}>
          <Button label="Cancel" variant="outline" onPress={cancel} />
          <Button
            label="Apply Changes"
            variant="dark"
            disabled={!canApply}
            onPress={() => showDiscardPriceEditsAlert(apply)}
            style={styles.apply}
          />
        </Row>
      }
    >
      <View style={styles.fields}>
        {places.status === "loading" && <Loading />}
        {places.status === "failed" && (
          <NotLoaded title="The list of places could not be loaded" onRetry={places.retry} />
        )}
        {fields.map((type) => (
          <PickerField key={type} type={type} value={names[type]} onPress={() => pick(type)} />
        ))}
      </View>
      <Credit />
      <LocationPickerBottomSheet
        visible={isPicking}
        pickerType={pickerType}
        places={places[pickerType]}
        selectedName={names[pickerType]}
        onClose={() => setIsPicking(false)}
        onSelect={(place) => {
          // The picked part is spread last, so that its empty strings overwrite the levels below.
          // In the other order the old state and city would come back.
          setChoice({ ...choice, ...choose[pickerType](place) });
          setIsPicking(false);
        }}
      />
    </ModalCard>
  );
}

/**
 * An empty or missing value shows the picker's title in the softer colour, and the spoken label
 * says the same, as in "Country: Select Country".
 */
function PickerField({ type, value, onPress }: { type: PickerType; value?: string; onPress: () => void }) {
  const { label, title } = pickers[type];
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      <Press
        highlight
        accessibilityLabel={`${label}: ${value || title}`}
        onPress={onPress}
        style={styles.picker}
      >
        <Text numberOfLines={1} style={[styles.value, !value && styles.unset]}>
          {value || title}
        </Text>
        <Icon name="chevron-down" size={18} color={Colors.gray[500]} />
      </Press>
    </View>
  );
}

/**
 * Returns a Text to be nested in another Text, so that the linked words flow and wrap with the
 * sentence around them.
 */
const link = (words: string, address: string) => (
  <Text role="link" onPress={() => void openLink(address, WEB_SCHEMES)} style={styles.link}>
    {words}
  </Text>
);

/** The licence of the names asks for this wherever they are used. */
const Credit = () => (
  <Text style={styles.credit}>
    Place names from the{" "}
    {link("Countries States Cities Database", "https://github.com/dr5hn/countries-states-cities-database")},
    under the {link("Open Database License", "https://opendatacommons.org/licenses/odbl/1-0/")}.
  </Text>
);

const styles = createStyles(({ colors, spacing, textVariants, fontFamily }) => ({
  card: view({ width: "90%", maxWidth: 400, maxHeight: "80%" }),
  fields: view({ minHeight: CONTENT_MIN_HEIGHT, gap: spacing.base }),
  field: view({ gap: 6 }),
  label: text({ ...textVariants.sm, fontFamily: fontFamily.medium, color: colors.gray[700] }),
  picker: view({
    height: 48,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.gray[300],
    borderRadius: 14,
  }),
  value: text({ flex: 1, fontSize: 15 }),
  unset: text({ color: colors.textSecondary }),
  credit: text({ fontSize: 11, lineHeight: 16, color: colors.textSecondary }),
  link: text({ textDecorationLine: "underline" }),
  apply: view({ flex: 1 }),
}));
