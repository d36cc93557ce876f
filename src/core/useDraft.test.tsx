import { act, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { accountStore, handOverTo } from "./accountData";
import { keyValueStore } from "./device/keyValueStore";
import { logger } from "./logger";
import { useDraft } from "./useDraft";

const guest = { id: "guest", isAnonymous: true };
const ada = { id: "ada", isAnonymous: false };

type Comment = { text: string; pictures: { uri: string }[] };
const empty: Comment = { text: "", pictures: [] };

let answer: (isSent: boolean) => void;
const request = jest.fn(() => new Promise<boolean>((resolve) => (answer = resolve)));

function Page() {
  const { draft, setDraft, discard, isSending, sendOnce } = useDraft("comment", empty);
  const type = (text: string) => setDraft((before) => ({ ...before, text }));
  const send = () => sendOnce(async () => (await request()) && setDraft(empty));
  return (
    <>
      <input value={draft.text} onChange={({ target }) => type(target.value)} />
      {draft.pictures.length} pictures
      <button aria-label="Send" disabled={isSending} onClick={() => void send()} />
      <button aria-label="Close" onClick={discard} />
    </>
  );
}

const button = (name: string) => screen.getByRole<HTMLButtonElement>("button", { name });
const field = () => screen.getByRole<HTMLInputElement>("textbox");
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const open = async () => {
  const { unmount } = await act(async () => render(<Page />));
  return unmount;
};

test("a text waits for its page until it was sent or given up, also when its writer has left", async () => {
  handOverTo(ada);
  let leave = await open();
  type("Ugly");
  fireEvent.click(button("Close"));
  expect(field().value).toBe("");
  type("Lovely");
  fireEvent.click(button("Send"));
  fireEvent.click(button("Close"));
  leave();

  leave = await open();
  expect(button("Send").disabled).toBe(true);
  await act(async () => answer(false));
  expect(field().value).toBe("Lovely");
  fireEvent.click(button("Send"));
  leave();
  await act(async () => answer(true));
  await open();
  expect(field().value).toBe("");
  expect(request).toHaveBeenCalledTimes(2);
});

test.each([
  ["while the app runs", [guest, ada]],
  ["by a link that starts the app", [ada]],
])(
  "it outlives the app without the pictures that have gone, and a guest who signs in %s",
  async (_, accounts) => {
    handOverTo(guest, ada);
    const stored = { text: "Lovely", pictures: [{ uri: "blob:gone" }, { uri: "an-asset" }] };
    await accountStore.set("drafts", JSON.stringify({ comment: stored }));
    await accountStore.set("ties", "true");
    await open();
    await act(async () => accounts.forEach((account, turn) => handOverTo(account, accounts[turn - 1])));
    await waitFor(() => expect(field().value).toBe("Lovely"));
    screen.getByText("1 pictures");
    expect(await accountStore.get("ties")).toBeNull();

    await act(async () => handOverTo(guest, ada));
    expect(field().value).toBe("");
    expect(await accountStore.get("drafts")).toBeNull();
  },
);

test("what is typed between a sign-out and the next guest's account is that guest's", async () => {
  await act(async () => handOverTo(undefined, ada));
  await open();
  type("Lovely");
  await waitFor(async () => expect(await accountStore.get("drafts")).toMatch("Lovely"));
  await act(async () => handOverTo(guest));
  expect(field().value).toBe("Lovely");
  expect(await accountStore.get("drafts")).toMatch("Lovely");
});

test("a device that does not tell its drafts at first loses none of them", async () => {
  await act(async () => handOverTo(guest, ada));
  await keyValueStore.set("drafts", JSON.stringify({ post: "Which lamp?" }));
  jest.spyOn(keyValueStore, "get").mockRejectedValueOnce(new Error("Busy"));
  const log = jest.spyOn(logger, "error").mockImplementation();
  await open();
  expect(log).toHaveBeenCalledTimes(1);
  type("Lovely");
  await waitFor(async () => expect(await keyValueStore.get("drafts")).toMatch(/lamp.*Lovely/));
});
