/*
 * Runs one staging project: sends a room to be staged, waits for the render, and keeps track of
 * which render is shown. The project comes from two sources, the last answer and the store's list,
 * and the one updated later wins. Renders under way and open projects are kept outside the hook,
 * so they outlive the screen: a reopened project joins its running render, and a failure knows
 * whether anyone is still looking. When an answer is lost, the list of projects is read repeatedly
 * until the new render turns up or time runs out.
 */
import { useEffect, useState } from "react";
import { forThisAccount } from "@/core/accountData";
import { sendOrFind } from "@/core/api/sendOrFind";
import type { VirtualStagingProject } from "@/core/api/sessionTypes";
import { type StagedRoom, stageRoom } from "@/core/api/virtualStagingApi";
import { saveImage } from "@/core/device/useSaveImage";
import { logger } from "@/core/logger";
import { showDialog, showFailure, showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { useOnMount } from "@/core/useOnMount";
import { pause } from "@/core/utils/pause";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import type { AppDispatch } from "@/store/rootState";
import { myProjectsAsyncThunk } from "@/store/session/accountThunks";
import { selectVirtualStagingProjects } from "@/store/session/sessionSelectors";

const MOST_RENDERS = 20;

/**
 * Sorts a copy, since `sort` works in place and the array belongs to the state or the store.
 */
const oldestFirst = ({ outputs }: VirtualStagingProject) =>
  [...outputs].sort((one, other) => Date.parse(one.created_at) - Date.parse(other.created_at));

/**
 * With no `other`, `one` is compared with itself and returned. Equal or unreadable dates also keep
 * `one`, since the comparison is then false.
 */
const newest = (one: VirtualStagingProject, other = one) =>
  Date.parse(other.updated_at) > Date.parse(one.updated_at) ? other : one;

/** By project: whoever leaves one while it renders, and opens it again, goes on waiting. */
const rendersUnderWay = new Map<string, Promise<StagedRoom | void>>();

/** The projects that are open. */
const openProjects = new Set<string>();

/** No render takes longer. */
const LONGEST_RENDER = 40_000;
/**
 * Milliseconds from the end of one look at the list to the start of the next.
 */
const LOOKING_INTERVAL = 4000;

/** The new render of a project, when its answer was lost. It may still be under way. */
async function findRender(
  { project_id, outputs }: VirtualStagingProject,
  end: number,
  dispatch: AppDispatch,
) {
  // The list is read before the clock is checked, so even an `end` of 0 gets one look.
  for (;;) {
    // `unwrap` throws when the list cannot be fetched, which ends the search at once.
    const { virtualStagingProjects } = await dispatch(myProjectsAsyncThunk()).unwrap();
    const project = virtualStagingProjects.find((one) => one.project_id === project_id);
    // New means absent from the outputs known when staging began: with a and b known, a list of a,
    // b and c gives c.
    const newOutput = project?.outputs.find(
      ({ output_id }) => !outputs.some((known) => known.output_id === output_id),
    );
    if (project && newOutput) return { project, newOutput };
    if (Date.now() > end) return undefined;
    await pause(LOOKING_INTERVAL);
  }
}

/**
 * Looks at `openProjects` when the failure comes, not when the render starts, so leaving in
 * between counts.
 */
const tellFailure = (projectId: string) => {
  // Whoever has left is told in passing.
  if (!openProjects.has(projectId)) return showFailure("Room Not Staged");
  showDialog({
    title: "Something went wrong",
    message: "Please try again later or contact support if the issue persists",
  });
};

/** A staging project, and what can be done with it. */
export function useStaging(opened: VirtualStagingProject, isReturning: boolean) {
  const dispatch = useAppDispatch();
  const [staged, setStaged] = useState(opened);
  // The list may bring a render that was left only after this project was opened from it.
  const listed = useAppSelector(selectVirtualStagingProjects)?.find(
    ({ project_id }) => project_id === opened.project_id,
  );
  // On a tie the staged answer is kept, as `newest` prefers its first argument.
  const project = newest(staged, listed);
  const renders = oldestFirst(project);
  const [selectedId, setSelectedId] = useState<string>();
  // Falls back to the oldest render when none is picked or the picked one is gone, and is
  // undefined when there are no renders.
  const selected = renders.find(({ output_id }) => output_id === selectedId) ?? renders[0];
  // Separate from `saving`, so a picture can be saved while another renders.
  const rendering = useOneAtATime();
  const saving = useOneAtATime();
  const { project_id } = project;

  useEffect(() => {
    trackEvent("virtual_staging_project_screen_viewed", { project_id, is_returning: isReturning });
  }, [project_id, isReturning]);

  const showWhenDone = (begin: () => Promise<StagedRoom | void>) =>
    rendering.run(async () => {
      const answer = await begin();
      // A failed render resolves to nothing and has been told already, so the project and the
      // selection stay as they were.
      if (!answer) return;
      setStaged(answer.project);
      setSelectedId(answer.newOutput.output_id);
    });

  useOnMount(() => {
    openProjects.add(project_id);
    const render = rendersUnderWay.get(project_id);
    // Joins the promise already running and sends nothing. This also makes `loading` true on a
    // reopened screen.
    if (render) void showWhenDone(() => render);
    return () => void openProjects.delete(project_id);
  });

  async function stage(room_type: string, style: string) {
    if (!room_type || !style) return void showDialog({ title: "Please select room type and style" });
    if (renders.length >= MOST_RENDERS) {
      return void showDialog({
        title: "You can create a maximum of 20 renders per project",
        message: "You can easily create a new project to create more renders",
      });
    }
    await showWhenDone(() => {
      // Made before sending rather than in the error branch, because another account may have
      // signed in by then.
      const fail = forThisAccount(() => tellFailure(project_id));
      // Counted from the sending: if the connection drops after 15 seconds, 25 are left to look
      // for the render.
      const latestEnd = Date.now() + LONGEST_RENDER;
      // The stored promise is the end of this chain, where errors are already handled, so whoever
      // joins it gets an answer or nothing and needs no catch. Tracking and logging sit in the
      // chain, so they happen once per render however many screens wait for it.
      const render = sendOrFind(
        () => stageRoom({ room_type, style, project_id }),
        // Any answer, even one that cannot be read, comes at the render's end.
        ({ code }) => findRender(project, code === "ERR_BAD_ANSWER" ? 0 : latestEnd, dispatch),
      )
        .finally(() => rendersUnderWay.delete(project_id))
        .then(
          (answer) => {
            trackEvent("new_staging_render", { room_type, style, is_returning: isReturning, project_id });
            void dispatch(myProjectsAsyncThunk());
            return answer;
          },
          (error) => {
            logger.error("Failed to stage the room", error);
            fail();
          },
        );
      // Runs before the `finally` above can, since promise callbacks wait for the current code to
      // end. The entry is therefore never left behind by a quick answer.
      rendersUnderWay.set(project_id, render);
      return render;
    });
  }

  async function save() {
    if (!selected) return void showDialog({ title: "Please create a Render first" });
    await saving.run(async () => {
      if (await saveImage(selected.asset.asset_id, true))
        showToast({ title: "Image saved to gallery", preset: "done", duration: 2000 });
    });
  }

  return {
    photo: project.input_asset,
    renders,
    selected,
    // The index counts in the oldest-first order of `renders`. The id is stored instead of the
    // index, so the choice holds when the list changes.
    select: (index: number) => setSelectedId(renders[index]?.output_id),
    loading: rendering.isRunning,
    isSaving: saving.isRunning,
    stage,
    save,
  };
}
