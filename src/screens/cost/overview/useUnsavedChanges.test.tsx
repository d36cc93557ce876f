/*
 * Checks the questions asked on leaving the cost overview, using a navigation stack, a draft and a
 * save that the test finishes by hand.
 */
import { estimate } from "@test/estimates";
import { renderStack, stack } from "@test/renderStack";
import { act } from "@testing-library/react";
import { goBack, navigate } from "@/core/navigation";
import { type Dialog, openDialogs } from "@/core/overlays";
import { DraftContext } from "../estimate/DraftContext";
import { createEstimateDraft } from "../estimate/estimateDraft";
import { useUnsavedChanges } from "./useUnsavedChanges";

test("a half-typed component is asked about first, and a save on leaving closes no screen that a link has opened meanwhile", async () => {
  // The promise runs its executor at once, so `finish` is already the resolver when the test calls
  // it.
  let finish = (_isSaved: boolean) => {};
  const saved = new Promise<boolean>((resolve) => (finish = resolve));
  function Overview() {
    useUnsavedChanges(() => saved, false);
    return null;
  }
  const draft = createEstimateDraft(estimate);
  const names = ["Forum", "CostOverviewScreen"];
  renderStack(names, {
    state: { routes: names.map((name) => ({ name })) },
    drawn: {
      CostOverviewScreen: () => (
        <DraftContext value={draft}>
          <Overview />
        </DraftContext>
      ),
    },
  });
  act(() => draft.typeComponent({ name: "Shelves" }));
  act(goBack);
  // The draft still has unsaved changes once the component is discarded, which is why a second
  // question follows. Its answer starts the save, which stays pending.
  for (const question of ["Discard Component?", "Unsaved Changes"]) {
    const [{ title, buttons }] = openDialogs.get() as [Dialog];
    expect(title).toBe(question);
    act(() => buttons[1]!.onPress!());
  }
  act(() => navigate("Forum"));
  await act(async () => finish(true));
  // Forum, the overview and the Forum opened meanwhile; going back after the save would have left
  // two.
  expect(stack()).toHaveLength(3);
});
