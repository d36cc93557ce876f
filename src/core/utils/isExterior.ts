/** Whether a mode works on the outside of a building, and so on the exterior catalogues. */
export const isExterior = (mode: string | undefined) =>
  mode === "renovateExterior" || mode === "renovateExteriorWithMask";
