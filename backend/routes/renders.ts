// Everything that makes new pictures of a project.
import { Hono } from "hono";
import type {
  BubbleRenovationRequest,
  RenovateRequest,
  SegmentationRenovateRequest,
} from "@/core/api/renovationTypes";
import { bubbleRender } from "../bubbleRender";
import { optionalText, readJson, refuse, requireText, type Ask, type BackendEnv } from "../http";
import { storeBytes } from "../pictures/incoming";
import { fromBase64 } from "../pictures/mask";
import { openArea } from "../preservedAreas";
import { pictureById, projectOfBody } from "../projectAccess";
import { renderNow, startJob, type RenderOrder } from "../renderJobs";
import type { Fault } from "../stores/faults";
import { projectAnswer, sideOf, type StoredProject } from "../stores/projects";
import { addWrittenStyle } from "../styleIdeas";

/**
 * Turns render requests for a project into orders for the render jobs. Each route reads the body,
 * finds the stored project and puts together an order with the input picture, the side, the style
 * and any mask. Ordinary renovations and edits of a circled area go through `startJob`, while
 * bubble renders are awaited through `renderNow`. The answers all build on `projectAnswer`, so the
 * app gets the project's state along with what is new.
 */
export const renderRoutes = new Hono<BackendEnv & { Variables: { fault?: Fault } }>();

const MAX_OUTPUTS = 4;
/**
 * Anything missing, zero or not a number counts as 1, and the result stays between 1 and 4: 9
 * becomes 4, -2 becomes 1.
 */
const outputCount = (asked?: number) => Math.min(Math.max(Number(asked) || 1, 1), MAX_OUTPUTS);

renderRoutes.post("/renovate", async (c) => {
  const body = await readJson<RenovateRequest & BubbleRenovationRequest>(c);
  const stored = projectOfBody(c, body);
  // Both kinds of renovation arrive at one address, and only this flag tells them apart.
  return body.enableBubbles ? renderBubbles(c, stored, body) : renovate(c, stored, body, c.get("fault"));
});

async function renovate(c: Ask, stored: StoredProject, body: Partial<RenovateRequest>, fault?: Fault) {
  // An earlier render can be renovated again by naming it; otherwise the project's own photo is
  // the input.
  const inputId = body.ovverideInputImageId ?? stored.project.input.user_asset.asset_id;
  await pictureById(inputId);
  const groupId = body.currentRenovationGroupId ?? body.overrideRenovationGroupId;
  // The first text that is not empty wins, and the others do not reach the prompt.
  const prompt = [body.overrideDescription, body.customStyle, body.customGuidance].find(Boolean);
  const order: RenderOrder = {
    groupId,
    levelId: body.renovationConfig?.renovationLevelId,
    count: outputCount(body.numOfOutputs),
    customStyle: optionalText(body.customStyle),
    step: optionalText(body.operationMessage),
    // The live camera shows the picture that the answer names, before any poll.
    awaited: body.vizo_live_source,
    render: {
      inputId,
      side: sideOf(stored),
      styleId: body.styleId,
      prompt,
      colorToneId: body.colorToneId,
      materialId: body.materials?.[0]?.material_id ?? body.materialId,
      mask: body.discardAnyActiveMask ? undefined : await openArea(stored, body.selectedMaskLabelIds),
    },
  };
  const { jobId, imageIds, done } = startJob(stored, body as RenovateRequest, order, fault);
  // Other orders are answered while the job may still be running. An awaited one has to finish
  // first, because its first image id is named in the answer.
  if (order.awaited) await done;
  // The outcome is read from the project's job list, so a job already marked failed becomes an
  // error instead of an answer naming pictures that were not made.
  if (stored.jobs.some((job) => job.jobId === jobId && job.status === "failed"))
    return refuse(500, "The render failed");
  // A new written style is added to the project and its new id returned; in the other cases the id
  // that came in goes back unchanged.
  return c.json({
    ...projectAnswer(stored),
    customStyleId:
      body.newCustomStyle && order.customStyle
        ? addWrittenStyle(c, stored, order.customStyle)
        : body.customStyleId,
    chipImageId: order.awaited ? imageIds[0] : undefined,
    chipNumber: 1,
    chipStyleId: body.styleId,
    renovatedGroupId: groupId,
  });
}

/**
 * Unlike `renovate`, this waits for the pictures and returns them as `newProjectOutputs`, with no
 * job id. Absent bubbles or mask labels are passed on as empty lists. The level "high" also makes
 * the render bold.
 */
async function renderBubbles(c: Ask, stored: StoredProject, body: Partial<BubbleRenovationRequest>) {
  const bubbles = body.bubbles ?? [];
  const levelId = body.renovationConfig?.renovationLevelId;
  const render = await bubbleRender(stored.project, sideOf(stored), bubbles, body.selectedMaskLabelIds ?? []);
  const newProjectOutputs = await renderNow(stored, {
    groupId: body.currentRenovationGroupId ?? body.overrideRenovationGroupId,
    levelId,
    count: outputCount(body.numOfOutputs),
    bubbles,
    upscaled: body.upscaleByDefault,
    render: { ...render, bold: levelId === "high" },
  });
  return c.json({ ...projectAnswer(stored), newProjectOutputs });
}

renderRoutes.post("/project/tools/segmentation/renovate", async (c) => {
  const body = await readJson<SegmentationRenovateRequest>(c);
  const stored = projectOfBody(c, body);
  const prompt = requireText(body.prompt, "prompt");
  const picture = await pictureById(body.image_id);
  const mask = await storeBytes(fromBase64(requireText(body.mask_base64, "mask_base64")));
  const { asyncRequestId } = body;
  // The app's own request id is handed over as the job id too. The answer nevertheless takes the
  // id that `startJob` returns.
  const input = { prompt, image_id: picture.id, asyncRequestId, jobId: asyncRequestId };
  // What was edited keeps its style.
  const edited = stored.project.outputs.find(({ asset }) => asset.asset_id === picture.id);
  // Undefined when the picture is not among the project's outputs, for example when the original
  // photo is edited.
  const styleId = edited?.transformation?.style_id;
  const render = { inputId: picture.id, side: sideOf(stored), styleId, prompt, circled: mask.data };
  const { jobId } = startJob(stored, input, { render }, c.get("fault"));
  return c.json({ ...projectAnswer(stored), jobId });
});
