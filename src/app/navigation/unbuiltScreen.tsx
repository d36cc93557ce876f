import { Screen } from "@/components/Screen";
import { HeaderRow } from "@/components/HeaderRow";
import { goBack } from "@/core/navigation";

/** A route whose feature is still to come: it can be opened and left again. */
export function unbuiltScreen(name: string) {
  function UnbuiltScreen() {
    return (
      <Screen>
        <HeaderRow title={name} onBack={goBack} />
      </Screen>
    );
  }
  UnbuiltScreen.displayName = name;
  return UnbuiltScreen;
}
