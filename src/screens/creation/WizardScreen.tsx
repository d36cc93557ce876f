/*
 * Frames the content of a creation step with a header whose back button returns to the previous
 * screen. The caller supplies the texts and the content, and the navigation comes from context.
 */
import { useNavigation } from "@react-navigation/native";
import type { ReactNode } from "react";
import { View } from "react-native";
import { Screen } from "@/components/layout/Screen";
import { WizardHeader } from "@/components/headers/WizardHeader";
import { createStyles, view } from "@/theme/createStyles";

type WizardScreenProps = { header: string; backButtonText: string; children: ReactNode };

/** A screen on the way to a project, under a header that leads back. */
export function WizardScreen({ header, backButtonText, children }: WizardScreenProps) {
  // Taken from the surrounding navigator, so this component has to be rendered inside one.
  const navigation = useNavigation();
  return (
    <Screen>
      <View style={styles.header}>
        <WizardHeader
          header={header}
          backButtonText={backButtonText}
          onBackPress={() => navigation.goBack()}
        />
      </View>
      {children}
    </Screen>
  );
}

const styles = createStyles(() => ({ header: view({ height: 56, justifyContent: "center" }) }));
