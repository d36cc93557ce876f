// "Ask AI": the service writes or completes the guidance, and its answer is typed into the field piece by piece.
import { useRef, useState } from "react";
import { completeGuidance } from "@/core/api/guidanceApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { runHaptic } from "@/core/device/haptics";
import { showDialog } from "@/core/overlays";
import { pause } from "@/core/utils/pause";
import { useAppStore } from "@/store/hooks";
import {
  selectWorkspaceImageAnalyzerDescription,
  selectWorkspaceProjectCollectionId,
} from "@/store/workspace/projectSelectors";
import { setWorkspaceCustomInputValue } from "@/store/workspace/workspaceActions";
import { selectWorkspaceCustomInputValue } from "@/store/workspace/workspaceOptionSelectors";

type Typing = {
  lettersAStep?: number;
  stepMs?: number;
  /** What the field holds while the answer is awaited. */
  blank?: string;
};

export const sleep = (ms = 30) => pause(ms);

export function useAskAi({ lettersAStep = 5, stepMs, blank = " " }: Typing = {}) {
  const { dispatch, getState } = useAppStore();
  const [isAsking, setIsAsking] = useState(false);
  /** The answer that is being typed out. */
  const typing = useRef<string>(undefined);
  const isBusy = useRef(false);

  async function ask() {
    if (isBusy.current) return;
    const projectId = selectWorkspaceProjectCollectionId(getState());
    const before = selectWorkspaceCustomInputValue(getState()) ?? "";
    let written = "";
    const write = (value: string) => dispatch(setWorkspaceCustomInputValue((written = value)));
    // In another project, or once anybody else has changed the text, the field is no longer this answer's.
    const ownsField = () =>
      selectWorkspaceProjectCollectionId(getState()) === projectId &&
      selectWorkspaceCustomInputValue(getState()) === written;

    async function simulateTyping(answer: string) {
      typing.current = answer;
      for (let typed = 0; typed < answer.length; typed += lettersAStep) {
        runHaptic("light");
        await sleep(stepMs);
        if (!ownsField()) break;
        write(answer.slice(0, typed + lettersAStep));
      }
      typing.current = undefined;
    }

    animateNextLayout();
    isBusy.current = true;
    setIsAsking(true);
    write(blank);
    const answer = await completeGuidance({
      project_id: projectId,
      image_description: selectWorkspaceImageAnalyzerDescription(getState()),
      user_input: before.trim(),
    }).catch(() => "");
    isBusy.current = false;
    setIsAsking(false);
    if (!ownsField()) return;
    if (answer) return simulateTyping(answer);
    write(before);
    showDialog({ title: "Something went wrong. Please try again." });
  }

  /** Ends the typing at once, so that half an answer is never submitted. */
  function finishTyping() {
    if (typing.current) dispatch(setWorkspaceCustomInputValue(typing.current));
  }

  return { isAsking, ask, finishTyping };
}
