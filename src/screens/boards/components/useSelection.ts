import { useState } from "react";

/** The select mode of a grid. A card that has left the grid is no longer chosen. */
export function useSelection(presentIds: string[]) {
  const [chosen, setChosen] = useState<string[]>();
  const ids = chosen?.filter((id) => presentIds.includes(id));
  return {
    /** Absent while the user is not choosing. */
    ids,
    start: () => setChosen([]),
    end: () => setChosen(undefined),
    toggle: (id: string) =>
      setChosen((before = []) =>
        before.includes(id) ? before.filter((other) => other !== id) : [...before, id],
      ),
  };
}

export type Selection = ReturnType<typeof useSelection>;
