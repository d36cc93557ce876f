// The body as the gallery stages it: with a guarded way back, and with a piece that none of its controls raises.
import { useEffect, useRef, useState } from "react";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import type { SheetHandle } from "@/components/overlays/sheets/useSheetHandle";
import { selectTopLayer } from "@/flows/workspace/layers/WorkspaceLayer";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceCollection } from "@/store/workspace/collectionSelectors";
import { QuickFeedbackModal } from "./QuickFeedbackModal";
import { WorkspaceBottomSheet } from "./sheet/WorkspaceBottomSheet";
import { useWorkspaceNavigation } from "./useWorkspaceNavigation";
import { WorkspaceDuzizaContent } from "./WorkspaceDuzizaContent";

export type FallbackParams = {
  /** Opens the sheet on the manager of this control. */
  control?: number;
  asksForFeedback?: boolean;
};

export function FallbackWorkspaceScreen({ route: { params = {} } }: { route: { params?: FallbackParams } }) {
  const [isAsking, setIsAsking] = useState(Boolean(params.asksForFeedback));
  return (
    <>
      <BackGuard />
      <WorkspaceDuzizaContent isReturning />
      {params.control !== undefined && <RaisedSheet control={params.control} />}
      <QuickFeedbackModal isVisible={isAsking} onClose={() => setIsAsking(false)} />
    </>
  );
}

/** It stands first, since whatever asks for the back action after it is heard before it. */
function BackGuard() {
  const { onBackPress } = useWorkspaceNavigation();
  const isCovered = useAppSelector(selectTopLayer) !== undefined;
  useDismissKey(!isCovered, onBackPress);
  return null;
}

function RaisedSheet({ control }: { control: number }) {
  const sheet = useRef<SheetHandle>(null);
  // A manager reads the project once, when it opens.
  const isLoaded = useAppSelector((state) => Boolean(selectWorkspaceCollection(state)));
  useEffect(() => {
    if (isLoaded) sheet.current?.present();
  }, [isLoaded]);
  return <WorkspaceBottomSheet bottomSheetModalRef={sheet} selectedControl={control} />;
}
