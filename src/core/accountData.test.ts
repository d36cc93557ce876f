import { forThisAccount, handOverTo } from "./accountData";

test("what an account asked for does nothing to the next one", () => {
  const keepDraft = jest.fn();
  handOverTo("ada");
  const afterAnswer = forThisAccount(keepDraft);
  afterAnswer("Ada's");
  handOverTo("grace");
  afterAnswer("Ada's, late");
  expect(keepDraft.mock.calls).toEqual([["Ada's"]]);
});
