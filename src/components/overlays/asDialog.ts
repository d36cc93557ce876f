import { focusIn } from "./focusIn";

/** Properties of the view that a sheet or the like holds: the focus moves into it, and a screen reader says its name. */
export const asDialog = (name?: string) =>
  ({
    ref: focusIn,
    tabIndex: -1,
    role: "dialog",
    "aria-label": name,
    // Android draws no view that only lays out others, and has nothing to name then.
    collapsable: false,
  }) as const;
