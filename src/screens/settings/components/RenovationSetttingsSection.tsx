/*
 * Offers a switch between the old and the new renovation experience, for users to whom the store
 * says it should be shown. The switch mirrors the store's value; pressing it dispatches the
 * opposite value, records the choice and then confirms it in a dialog.
 */
import { View } from "react-native";
import { Switch } from "@/components/fields/Switch";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectEnableOldRenovationExperience } from "@/store/session/remoteConfigSelectors";
import { selectShowUISwitchToggle } from "@/store/session/sessionSelectors";
import { setEnableOldRenovationExperience } from "@/store/session/sessionSlice";
import { MobileSettingsSection } from "./MobileSettingsSection";

const label = "Old Renovation Experience";
const description = "You can switch back to the old renovation experience (Bubble UI) if you prefer.";

/** Only for those who have worked with bubbles. */
export function RenovationSetttingsSection() {
  const dispatch = useAppDispatch();
  const isOffered = useAppSelector(selectShowUISwitchToggle);
  const isOld = useAppSelector(selectEnableOldRenovationExperience);
  if (!isOffered) return null;

  const toggle = () => {
    // Taken from the value last rendered and used for the store, the event and the dialog title,
    // so the three agree: when `isOld` is false, all of them report a change to the old
    // experience.
    const enabled = !isOld;
    dispatch(setEnableOldRenovationExperience(enabled));
    trackEvent("new_ui_toggle", { enabled });
    const title = enabled
      ? "Switched to Old Renovation Experience (Bubble UI)"
      : "Enjoy the new Experience 🎉";
    const message = "You can always change this setting using this toggle in the settings screen.";
    // The timer is not tied to the component, so the dialog appears even if the settings have been
    // left within the 100 ms.
    setTimeout(() => showDialog({ title, message }), 100);
  };
  const icon = (
    <View>
      <Switch accessibilityLabel={label} value={isOld} onPress={toggle} />
    </View>
  );
  return <MobileSettingsSection title="Renovate" rows={[{ label, description, icon }]} />;
}
