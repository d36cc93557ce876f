// The hidden screen for the app's developers. What its switches set lasts until the app starts again.
import { ScrollView, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Switch } from "@/components/fields/Switch";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Screen } from "@/components/layout/Screen";
import { LoadingIndicator } from "@/components/loaders/LoadingIndicator";
import { goBack } from "@/core/navigation";
import { useAppSelector } from "@/store/hooks";
import { MobileSettingsRow } from "../components/MobileSettingsSection";
import { type Flag, FLAGS } from "./flags";
import { useGetActions } from "./useGetActions";

/**
 * Turns the FLAGS list into controls: a button entry calls `onPress` with its id alone, a toggle
 * also passes the wanted value. Ids serve as React keys, so they must be unique within the list.
 * The spinner follows `loading`, which is raised during a reset and not by the other actions.
 */
export function PowerUser() {
  const { onPress, loading } = useGetActions();
  return (
    <Screen>
      <HeaderRow title="Power User" onBack={goBack} />
      <ScrollView contentContainerStyle={{ padding: 16, paddingTop: 0, gap: 8 }}>
        {FLAGS.map((entry) =>
          entry.type === "BUTTON" ? (
            <Button
              key={entry.id}
              label={entry.name}
              variant="soft"
              onPress={() => onPress(entry.id)}
              style={{ paddingHorizontal: 8 }}
            />
          ) : (
            <FlagRow key={entry.id} entry={entry} onChange={(flag) => onPress(entry.id, { flag })} />
          ),
        )}
      </ScrollView>
      {loading && <LoadingIndicator />}
    </Screen>
  );
}

/**
 * Extract narrows the entry to toggles, because buttons have no `select` to read.
 */
type FlagRowProps = { entry: Extract<Flag, { type: "TOGGLE" }>; onChange: (flag: boolean) => void };

function FlagRow({ entry: { name, select }, onChange }: FlagRowProps) {
  // Selectors return `unknown`, so the value is reduced to a boolean for the switch. The switch
  // keeps no state of its own: a press asks for the opposite of what is shown, and the display
  // moves when the selector's result does.
  const isOn = Boolean(useAppSelector(select));
  const icon = (
    <View>
      <Switch accessibilityLabel={name} value={isOn} onPress={() => onChange(!isOn)} />
    </View>
  );
  return <MobileSettingsRow row={{ label: name, icon }} />;
}
