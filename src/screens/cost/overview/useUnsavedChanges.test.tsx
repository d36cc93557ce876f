import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { estimate } from "@test/estimates";
import { stack } from "@test/renderStack";
import { act, render } from "@testing-library/react";
import { goBack, navigate, navigationRef } from "@/core/navigation";
import { openDialogs } from "@/core/overlays";
import { DraftContext } from "../estimate/DraftContext";
import { createEstimateDraft } from "../estimate/estimateDraft";
import { useUnsavedChanges } from "./useUnsavedChanges";

const Stack = createNativeStackNavigator();
const Empty = () => null;

test("a save on leaving closes no screen that a link has opened meanwhile", async () => {
  let finish = (_isSaved: boolean) => {};
  const saved = new Promise<boolean>((resolve) => (finish = resolve));
  function Overview() {
    useUnsavedChanges(() => saved, false);
    return null;
  }
  const routes = [{ name: "Forum" }, { name: "CostOverviewScreen" }];
  render(
    <DraftContext value={createEstimateDraft(estimate)}>
      <NavigationContainer ref={navigationRef} initialState={{ routes }}>
        <Stack.Navigator>
          <Stack.Screen name="Forum" component={Empty} />
          <Stack.Screen name="CostOverviewScreen" component={Overview} />
        </Stack.Navigator>
      </NavigationContainer>
    </DraftContext>,
  );
  act(goBack);
  openDialogs.get()[0]!.buttons[1]!.onPress!();
  act(() => navigate("Forum"));
  await act(async () => finish(true));
  expect(stack()).toHaveLength(3);
});
