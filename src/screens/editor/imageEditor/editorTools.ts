import type { ToolId } from "@/core/api/projectTypes";
import { Tools } from "@/flows/tools/tools";

const neverOffered: ToolId[] = ["paintExterior", "paintCabinets", "vizoLive"];
const priority: ToolId[] = ["removeObject", "clarityUpscaler", "findColors", "paintInterior", "flooring"];

/** The clean-up leads. Tools without a priority follow it, before those that have one. */
const rankOf = (id: ToolId) => (id === "removeObject" ? -2 : priority.indexOf(id));

/** The editor's tools from left to right, without those that the project's mode disables. */
export const editorTools = (disabled: readonly string[]) =>
  Tools.filter(({ id }) => !neverOffered.includes(id) && !disabled.includes(id)).sort(
    (one, other) => rankOf(one.id) - rankOf(other.id),
  );
