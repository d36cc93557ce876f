import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import * as forumApi from "@/core/api/forumApi";
import { goBack, navigate, navigationRef } from "@/core/navigation";
import type { RouteParams } from "@/core/routes";
import { store } from "@/store/store";
import { SafeAreaFrame } from "@test/SafeAreaFrame";
import { CreatePost } from "./CreatePost";

const Stack = createNativeStackNavigator<RouteParams>();
const Elsewhere = () => null;

test("a post that was sent while its writer was elsewhere is not there to be sent again", async () => {
  let answer = () => {};
  jest.spyOn(forumApi, "createForumPost").mockReturnValue(new Promise((resolve) => (answer = resolve)));
  render(
    <Provider store={store}>
      <SafeAreaFrame>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator initialRouteName="CreatePost">
            <Stack.Screen name="CreatePost" component={CreatePost} />
            <Stack.Screen name="NotificationsScreen" component={Elsewhere} />
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaFrame>
    </Provider>,
  );
  const field = () => screen.getByPlaceholderText<HTMLTextAreaElement>(/^Ask or share/);
  fireEvent.change(field(), { target: { value: "Which lamp?" } });
  fireEvent.click(screen.getByText("Post"));
  act(() => navigate("NotificationsScreen"));
  await act(async () => answer());
  act(() => goBack());
  expect(field().value).toBe("");
});
