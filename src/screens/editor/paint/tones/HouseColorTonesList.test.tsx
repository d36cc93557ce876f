import { askForFault, signInAnew } from "@test/account";
import { fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { fetchUserColorTones } from "@/store/session/accountThunks";
import { store } from "@/store/store";
import { HouseColorTonesList } from "./HouseColorTonesList";

test("nobody is said to have no tones of their own when these could not be loaded", async () => {
  await signInAnew();
  await askForFault({ path: "user/colorTones", status: 500 });
  await store.dispatch(fetchUserColorTones());
  render(
    <Provider store={store}>
      <HouseColorTonesList />
    </Provider>,
  );
  fireEvent.click(screen.getByText("My Color Tones"));
  screen.getByText("Your color tones could not be loaded");
});
