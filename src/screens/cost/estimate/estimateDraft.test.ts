/*
 * Tests the draft without React, by calling its methods in the order in which the editors would
 * and then reading its state, the open dialogs and the mocked tracking calls. The typing helper
 * gives a draft with one editor open and a text in it; each test that uses it then saves, commits
 * or reverts.
 */
import { estimate } from "@test/estimates";
import { openDialogs } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createEstimateDraft, type KeptEdits } from "./estimateDraft";
import { priceOf, type PriceTarget, setPrice, totalOf } from "./estimateEdits";

jest.mock("@/core/services/analytics/trackEvent");

const sofa = { kind: "material", index: 1 } as const;

function typing(target: PriceTarget, text: string) {
  // The mock is shared between tests, so earlier calls are cleared before any are counted.
  jest.mocked(trackEvent).mockClear();
  // Marked as stored already; otherwise the draft would count as unsaved before any edit.
  const draft = createEstimateDraft(estimate, true);
  draft.startEditing(target);
  draft.setTempValue(text);
  return draft;
}

test("the tick and the blur that follows store a price once", () => {
  const draft = typing(sofa, "12,50");
  draft.saveEdit(sofa);
  draft.startEditing({ kind: "permits" });
  // The late blur names the sofa while the permits are open, so it must neither store a price nor
  // close that editor.
  draft.saveEdit(sofa);
  expect(draft.getState().edit?.target.kind).toBe("permits");
  expect(jest.mocked(trackEvent).mock.calls).toEqual([
    ["reno_cost_edited", { itemType: "material", itemName: "Sofa", originalCost: 1000, newCost: 12.5 }],
  ]);
});

test("what is no amount is refused once, and dropped silently by a commit", () => {
  const draft = typing(sofa, ".");
  draft.saveEdit(sofa);
  // The alert is still open, so this second save returns before it asks again.
  draft.saveEdit(sofa);
  expect(openDialogs.get().map(({ message }) => message)).toEqual(["Please enter a valid cost amount."]);
  expect(draft.getState().edit?.tempValue).toBe(".");
  // The very same object comes back, since an unreadable price closes the editor without making an
  // edit.
  expect(draft.saveAllChanges()).toBe(estimate);
});

test("a price that is only looked at stays as it is", () => {
  const thirds = setPrice(estimate, sofa, 100 / 3);
  const draft = createEstimateDraft(thirds, true);
  draft.startEditing(sofa);
  // The editor shows 33.33 for 33.333…, and changes are judged by that text, so rounding does not
  // count as an edit.
  expect(draft.getState().edit?.tempValue).toBe("33.33");
  expect([draft.hasUnsavedChanges(), draft.saveAllChanges()]).toEqual([false, thirds]);
});

test("open editors count as unsaved, and are committed together", () => {
  expect(typing(sofa, "1000").hasUnsavedChanges()).toBe(false);
  // The sign is dropped on reading, so -5 is stored as 5.
  const draft = typing({ kind: "laborTools", index: 0, item: 0 }, "-5");
  expect(draft.hasUnsavedChanges()).toBe(true);
  draft.setTempNotes(0, " Ask ");
  expect(draft.saveAllChanges()?.materials[0]).toMatchObject({
    notes: "Ask",
    laborTools: [{ edited_cost: 5 }],
  });
});

test("a save moves the baseline to what was sent, not to what came after", () => {
  const permits = { kind: "permits" } as const;
  const draft = typing(permits, "70");
  const sent = draft.saveAllChanges()!;
  draft.startEditing(permits);
  draft.setTempValue("90");
  draft.saveEdit(permits);
  // The baseline becomes 70 while the draft holds 90. Reverting returns to 70, not to the first
  // 50, so the total is 1180 - 50 + 70 = 1200.
  draft.setOriginalData(sent);
  expect(draft.hasUnsavedChanges()).toBe(true);
  draft.revert(permits);
  expect([draft.hasUnsavedChanges(), totalOf(draft.getState().costData!)]).toEqual([false, 1200]);
});

test("edits wait for the next visit with every editor closed, until they are stored or discarded", () => {
  let kept: KeptEdits | undefined;
  const open = (stored = estimate) =>
    createEstimateDraft(stored, true, { kept, keep: (edits) => (kept = edits) });
  open().startEditing(sofa);
  expect(kept).toBeUndefined();
  const first = open();
  first.startEditing(sofa);
  first.setTempValue("12.50");
  // Nothing was saved, yet 12.5 arrives: the edits are kept as if the editor had been closed.
  const second = open();
  expect([second.getState().edit, priceOf(second.getState().costData!, sofa).amount]).toEqual([
    undefined,
    12.5,
  ]);
  // The stored estimate is no longer the one that was typed over, so the kept edits are ignored.
  expect(open(setPrice(estimate, sofa, 7)).hasUnsavedChanges()).toBe(false);
  second.setOriginalData(second.saveAllChanges()!);
  expect(kept).toBeUndefined();
  second.setTempNotes(0, "Ask");
  second.discard();
  expect([kept, second.hasUnsavedChanges()]).toEqual([undefined, false]);
});
