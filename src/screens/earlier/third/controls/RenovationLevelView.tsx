/*
 * Puts the level toggle in the spectrum panel, which takes the chosen level from the store and so
 * follows a change without any state here.
 */
import { View } from "react-native";
import { RenovationLevelToggle } from "@/screens/earlier/levels/RenovationLevelToggle";
import { SpectrumPanel } from "@/screens/earlier/levels/SpectrumPanel";
import { useAppSelector } from "@/store/hooks";
import { selectChosenLevel } from "./selectChosenLevel";

export function RenovationLevelView() {
  return (
    <SpectrumPanel level={useAppSelector(selectChosenLevel)}>
      <View style={{ height: 54 }}>
        <RenovationLevelToggle disableAutoRenovate />
      </View>
    </SpectrumPanel>
  );
}
