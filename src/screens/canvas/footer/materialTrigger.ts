/** How a material is named in the prompt: typed after the trigger, shown in the style. */
export const MATERIAL_TRIGGERS_CONFIG = {
  material: { trigger: "@", textStyle: { fontWeight: "600", color: "rgba(0, 90, 200, 1)" } },
} as const;
