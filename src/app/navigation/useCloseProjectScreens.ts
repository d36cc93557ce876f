import { useEffect, useRef } from "react";
import { closeScreens, navigationRef } from "@/core/navigation";
import type { RouteName } from "@/core/routes";
import { useAppSelector } from "@/store/hooks";
import { selectUserId } from "@/store/session/sessionSelectors";
import { workspaceScreens } from "./screenGroups";

/** They show what the store has of an account, and nothing without it. */
const ofAccount: RouteName[] = [
  ...workspaceScreens.map(({ name }) => name),
  "MobileStepsNavigator",
  "DescribeResultsScreen",
  "ExploreColorScreen",
  "FloorPlanScreen",
  "MobileOneShotUploadImageScreen",
  "MobileOneShotUploadImageScreenModal",
  "NewVirtualStagingScreen",
  "VisualSearchScreen",
  "ZedeVivavuScreen",
  "BoardCollaboratorPermissions",
  "BoardCollaboratorsScreen",
  "BoardDetailScreen",
  "BoardEditScreen",
  "BoardSelectionScreen",
  "CreateBoardScreen",
  "InviteCollaborators",
];

/** The open project and board leave with their account, and so do the screens of them, wherever they lie in the stack. */
export function useCloseProjectScreens() {
  const userId = useAppSelector(selectUserId);
  const shownFor = useRef(userId);
  useEffect(() => {
    const owner = shownFor.current;
    if (owner === userId || !navigationRef.isReady()) return;
    shownFor.current = userId;
    // What was opened before there was an account is the next one's.
    if (owner) closeScreens(ofAccount);
  }, [userId]);
}
