/*
 * Plays through the review prompt with the real store and the real overlay lists, while the rating
 * API and the store review are mocked. The first test presses its way to an answer, submits
 * whatever dialog follows, and compares the feedback sent with the calls to the store. The second
 * covers `askForWords` on its own: a failed send, the retry from the toast, and a change of
 * account in between.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { SafeAreaFrame } from "@test/SafeAreaFrame";
import { handOverTo } from "@/core/accountData";
import { postRating, sendRating } from "@/core/api/ratingApi";
import { requestStoreReview } from "@/core/device/storeReview";
import { hideDialog, openDialogs, openToasts } from "@/core/overlays";
import { getAppMetadataThunk } from "@/store/session/appThunks";
import { store } from "@/store/store";
import { setShowRatingDialog } from "@/store/workspace/workspaceActions";
import { askForWords } from "./askForWords";
import { RatingDialog } from "./RatingDialog";

jest.mock("@/core/api/ratingApi");
jest.mock("@/core/device/storeReview", () => ({ requestStoreReview: jest.fn(async () => undefined) }));

// Each row holds the labels to press in turn, whether the store review is expected, and the
// feedback of each rating sent. Plain star ratings carry no feedback, hence the undefined.
test.each([
  [["5 stars", "Submit"], true, [undefined]],
  [["2 stars", "Submit"], false, [undefined, "No feedback written"]],
  [["Yes, I love it!"], true, ["User loves the app"]],
  [["No, I don't"], false, ["User doesn't love the app", "No feedback written"]],
])("after %j the store is asked: %s", async (presses, asksStore, feedback) => {
  jest.clearAllMocks();
  // The automatic mock would return undefined, on which `askForWords` could not call `catch`. A
  // promise that stays pending also keeps the error toast away.
  jest.mocked(postRating).mockReturnValue(new Promise(() => {}));
  // Puts the remote setting into the store without a request. Two presses mean the star form, one
  // press the yes or no form.
  store.dispatch({
    type: getAppMetadataThunk.fulfilled.type,
    payload: { use_stars_rating: presses.length > 1 },
  });
  store.dispatch(setShowRatingDialog(true));
  render(
    <Provider store={store}>
      <RatingDialog />
    </Provider>,
    { wrapper: SafeAreaFrame },
  );
  for (const name of presses) fireEvent.click(await screen.findByLabelText(name));
  // Stands in for a user who submits the follow-up question without writing: the last button gets
  // an empty string.
  for (const { id, buttons } of openDialogs.get()) {
    act(() => hideDialog(id));
    buttons.at(-1)!.onPress!("");
  }
  // Groups the calls by function, `sendRating` first, so the expected order does not depend on
  // which ran earlier.
  const sent = [sendRating, postRating].flatMap((send) => jest.mocked(send).mock.calls);
  expect(sent.map(([rating]) => rating.feedback)).toEqual(feedback);
  expect(requestStoreReview).toHaveBeenCalledTimes(Number(asksStore));
  expect(store.getState().workspace.showRatingDialog).toBe(false);
});

test("words that could not be sent are there for their writer to be sent again", async () => {
  askForWords({ title: "Why?", message: "", submitLabel: "OK" }, () =>
    Promise.reject(new Error("Network Error")),
  );
  await act(async () => openDialogs.get().at(-1)!.buttons[1]!.onPress!("Too slow"));
  const { onPress } = openToasts.get().at(-1)!;
  onPress!();
  const { id, input } = openDialogs.get().at(-1)!;
  expect(input).toEqual({ defaultValue: "Too slow" });

  hideDialog(id);
  // The toast was made for the previous account, so pressing it now must open nothing that shows
  // that user's words.
  handOverTo({ id: "another", isAnonymous: true });
  const open = openDialogs.get();
  onPress!();
  expect(openDialogs.get()).toEqual(open);
});
