/*
 * Chooses the label by rank: a real catalogue style, then the open guidance input, then the
 * project's own style.
 */
import type { RootState } from "@/store/rootState";
import {
  selectWorkspaceCustomInputVisible,
  selectWorkspaceSelectedCustomStyle,
  selectWorkspaceSelectedStyle,
} from "@/store/workspace/workspaceOptionSelectors";

/** What the style button says; empty while nothing is chosen. */
export function selectStyleLabel(state: RootState) {
  const style = selectWorkspaceSelectedStyle(state);
  if (style && style.id !== "style_none") return style.name;
  if (selectWorkspaceCustomInputVisible(state)) return "Custom";
  // Here `style` is absent or "style_none", whose name serves only when no custom style is
  // selected.
  return (selectWorkspaceSelectedCustomStyle(state) ?? style)?.name ?? "";
}
