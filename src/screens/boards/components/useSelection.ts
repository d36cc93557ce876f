import { useState } from "react";
import { useDismissKey } from "@/components/overlays/useDismissKey";

/** The select mode of a grid, which the system's back ends. A card that is not in the grid is not chosen. */
export function useSelection(shownIds: string[]) {
  const [chosen, setChosen] = useState<string[]>();
  const ids = chosen?.filter((id) => shownIds.includes(id));
  const end = () => setChosen(undefined);
  useDismissKey(chosen !== undefined, end);
  return {
    /** Absent while the user is not choosing. */
    ids,
    start: () => setChosen([]),
    end,
    toggle: (id: string) =>
      setChosen((before = []) =>
        before.includes(id) ? before.filter((other) => other !== id) : [...before, id],
      ),
  };
}

export type Selection = ReturnType<typeof useSelection>;
