/** The editor's own colours, for its header and its row of tools. */
export const colors = { active: "#000", inActive: "#888888", highlight: "#FDBC00" };
