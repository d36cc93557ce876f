import { StyleGrid } from "@/screens/earlier/styles/StyleGrid";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { setStyleId } from "@/store/workspace/workspaceActions";
import { selectWorkspaceStyleId } from "@/store/workspace/workspaceOptionSelectors";

/** The catalogue's styles in a grid, all of them or those of one group. */
export function StylesControlView() {
  const dispatch = useAppDispatch();
  const selectedId = useAppSelector(selectWorkspaceStyleId);
  return (
    <StyleGrid holder="workspace" selectedId={selectedId} onSelect={({ id }) => dispatch(setStyleId(id))} />
  );
}
