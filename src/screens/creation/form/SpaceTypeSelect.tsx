/*
 * Offers the kinds of space held in the store and dispatches the picked id back there. The choice
 * lives outside the component, so any form that renders it shows the same one; an undefined list
 * appears as empty.
 */
import { MobileWorkspaceSelectBox } from "@/components/fields/MobileWorkspaceSelectBox";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectSpaceTypeForSteps, selectSpaceTypesForSteps } from "@/store/workspace/stepSelectors";
import { setWorkspaceStepsRoomId } from "@/store/workspace/workspaceActions";

export function SpaceTypeSelect() {
  const dispatch = useAppDispatch();
  const spaceTypes = useAppSelector(selectSpaceTypesForSteps);
  const chosen = useAppSelector(selectSpaceTypeForSteps);
  return (
    <MobileWorkspaceSelectBox
      list={spaceTypes ?? []}
      placeholder="Select Space Type"
      selectedValue={chosen?.id}
      onValueChange={(id) => dispatch(setWorkspaceStepsRoomId(id))}
    />
  );
}
