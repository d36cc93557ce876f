/*
 * Checks that a callback wrapped under one account runs until the next takes over, and is ignored
 * from then on.
 */
import { forThisAccount, handOverTo } from "./accountData";

test("what an account asked for does nothing to the next one", () => {
  const keepDraft = jest.fn();
  handOverTo({ id: "ada", isAnonymous: false });
  const afterAnswer = forThisAccount(keepDraft);
  afterAnswer("Ada's");
  handOverTo({ id: "grace", isAnonymous: false });
  afterAnswer("Ada's, late");
  expect(keepDraft.mock.calls).toEqual([["Ada's"]]);
});
