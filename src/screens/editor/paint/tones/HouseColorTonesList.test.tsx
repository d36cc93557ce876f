/*
 * Mounts the list on the app's own store, presses its tabs and buttons by their visible text and
 * reads the outcome from selectors. The store is shared between the tests, so each signs in anew
 * first.
 */
import { askForFault, signInAnew } from "@test/account";
import { fireEvent, render, screen, waitFor } from "@testing-library/react";
import { Provider } from "react-redux";
import { fetchUserColorTones } from "@/store/session/accountThunks";
import { selectUserCustomColorTones } from "@/store/session/sessionSelectors";
import { store } from "@/store/store";
import { selectSelectedHouseColorTone } from "@/store/workspace/paintSelectors";
import { HouseColorTonesList } from "./HouseColorTonesList";

const press = (name: string) => fireEvent.click(screen.getByText(name));
const chosen = () => selectSelectedHouseColorTone(store.getState())?.name;

const open = () =>
  render(
    <Provider store={store}>
      <HouseColorTonesList />
    </Provider>,
  );

test("nobody is said to have no tones of their own when these could not be loaded", async () => {
  await signInAnew();
  // Must come before the fetch, whose failure is what the list has to tell from an empty account.
  await askForFault({ path: "user/colorTones", status: 500 });
  await store.dispatch(fetchUserColorTones());
  open();
  press("My Color Tones");
  screen.getByText("Your color tones could not be loaded");
});

test("a saved tone is chosen once its colors are known, unless its user has gone on", async () => {
  await signInAnew();
  // Notes the chosen name after each change of the store. A tone chosen before its list arrived
  // would leave `undefined` here, even if only for a moment.
  const seen = new Set<string | undefined>();
  const stopWatching = store.subscribe(() => seen.add(chosen()));
  open();
  press("Create +");
  press("Save");
  await waitFor(() => expect(chosen()).toBe("My Palette 1"));
  stopWatching();
  expect(seen).not.toContain(undefined);

  // The tab is left while the second save still runs. Two listed tones prove that the save and the
  // fetch are through before the choice is checked.
  press("Create +");
  press("Save");
  press("My Color Tones");
  await waitFor(() => expect(selectUserCustomColorTones(store.getState())).toHaveLength(2));
  expect(chosen()).toBe("My Palette 1");
});
