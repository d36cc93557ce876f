/*
 * Feeds the manager a series of image counts through a mocked store hook and notes after each
 * render whether the tip is open.
 */
import { render } from "@testing-library/react";
import { hideToast, isToastOpen } from "@/core/overlays";
import { selectWorkspaceOutputImages } from "@/store/workspace/projectSelectors";
import { WorkspaceToastManager } from "./WorkspaceToastManager";

/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outside variables if their
 * names begin with "mock".
 */
const mockRead = jest.fn();
jest.mock("@/store/hooks", () => ({ useAppSelector: (select: unknown) => mockRead(select) }));

test("the tip shows with the third growth alone", () => {
  const tip = { enabled: true, title: "Tip", description: "" };
  const { rerender } = render(<></>);
  // The 1 is the mount; 3, 4 and 5 are the three growths, so the tip opens at 5. The fall to 4 and
  // the fourth growth to 6 open nothing.
  const shown = [1, 3, 4, 5, 4, 6].map((length) => {
    mockRead.mockImplementation((select) => (select === selectWorkspaceOutputImages ? { length } : tip));
    // Closing the toast first makes each entry tell what that one render opened.
    hideToast("auto-shade-toast");
    rerender(<WorkspaceToastManager />);
    return isToastOpen("auto-shade-toast");
  });
  expect(shown).toEqual([false, false, false, true, false, false]);
});
