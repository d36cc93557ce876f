import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import type { ToolId } from "@/core/api/projectTypes";
import { getIsToolTipShown, setIsToolTipShown } from "@/core/device/flags";
import { useOwnScreen } from "@/core/navigation";
import { hideAllToasts } from "@/core/overlays";
import { toolTipMessages } from "@/core/strings";
import { pause } from "@/core/utils/pause";
import { useAppSelector } from "@/store/hooks";
import { selectToolTipMessages } from "@/store/session/sessionSelectors";
import { selectPanelSelectedToolId } from "@/store/workspace/panelSelectors";
import { closeHints, showHint } from "../hintToasts";

const DELAY_MS = 500;
const SHOWN_MS = 10_000;

/** Shows each tool's tip once on a device. The service's tips, when it has any, stand in place of all built-in ones. */
export function ToolInfoToastManager() {
  const toolId = useAppSelector(selectPanelSelectedToolId);
  const tips = useAppSelector(selectToolTipMessages) ?? toolTipMessages;
  const screen = useOwnScreen();
  const isFocused = useIsFocused();

  const showToolTipIfAvailable = useEffectEvent(async (tool: ToolId) => {
    const tip = tips[tool];
    if (!tip || (await getIsToolTipShown(tool))) return;
    await pause(DELAY_MS);
    // It stays due while another screen lies on top.
    if (!screen.isInFront()) return;
    // The wall paint's own hint says the same.
    closeHints();
    showHint("auto-shade-toast", tip, SHOWN_MS);
    await setIsToolTipShown(tool);
  });
  useEffect(() => {
    if (!isFocused) return;
    if (toolId) showToolTipIfAvailable(toolId).catch(() => undefined);
    else hideAllToasts();
  }, [toolId, isFocused]);

  return null;
}
