/*
 * Bridges a plain boolean to `Switch`, which takes a shared value; a press only reports the
 * opposite value, and the switch follows once the caller passes it back.
 */
import { useEffect } from "react";
import { useSharedValue } from "react-native-reanimated";
import { Switch } from "./Switch";

type ToggleProps = { value: boolean; onChange: (value: boolean) => void; label: string; disabled?: boolean };

/** A `Switch` for a plain boolean. */
export function Toggle({ value, onChange, label, disabled }: ToggleProps) {
  const shared = useSharedValue(value);
  // `useSharedValue` reads its argument on the first render alone, so later changes are copied
  // here.
  useEffect(() => shared.set(value), [shared, value]);
  return (
    <Switch
      value={shared}
      checked={value}
      duration={200}
      accessibilityLabel={label}
      disabled={disabled}
      onPress={() => onChange(!value)}
    />
  );
}
