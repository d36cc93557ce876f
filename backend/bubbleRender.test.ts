import sharp from "sharp";
import type { Bubble, Project, ProjectOutput } from "@/core/api/projectTypes";
import { newTestAccount } from "./testAccount";

const bubble = (bubbleType: Bubble["bubbleType"], bubbleId: string, more?: Partial<Bubble>) => ({
  bubbleType,
  bubbleId,
  status: "filled",
  ...more,
});

test("every kind of bubble shows in the picture", async () => {
  const { get, post } = await newTestAccount();
  await post("control/seed", { projects: 1, outputs: 0 });
  await post("control/speed", { seconds: 0 });
  const collectionId = (await get<{ projects: Project[] }>("main/properties")).body.projects[0]!.project_id;

  async function render(added: object[], more?: object) {
    const bubbles = [bubble("style", "style_japandi"), ...added];
    const request = { collectionId, enableBubbles: true, bubbles, ...more };
    const { body } = await post<{ newProjectOutputs: ProjectOutput[] }>("main/renovate", request);
    const id = body.newProjectOutputs[0]!.asset.asset_id;
    const picture = await fetch(
      `${process.env.LOCAL_BACKEND_URL}/images/qix/resize:fit:300:300:0/watermark:0:sowe:0:0:0.5/plain/s3://plinthora-images/${id}`,
    );
    return sharp(await picture.arrayBuffer())
      .resize(32)
      .raw()
      .toBuffer();
  }
  const plain = await render([]);
  const changeBy = async (...request: Parameters<typeof render>) =>
    (await render(...request)).reduce((sum, value, at) => sum + Math.abs(value - plain[at]!), 0) /
    plain.length;

  const chance = await changeBy([]);
  const changes = {
    style: await changeBy([bubble("style", "style_industrial")]),
    palette: await changeBy([bubble("color", "104", { colors: ["rgba(51, 77, 102, 1)"] })]),
    words: await changeBy([bubble("prompt", "emerald", { content: "emerald" })]),
    objects: await changeBy([], { selectedMaskLabelIds: ["sofa", "floor"] }),
    level: await changeBy([], { renovationConfig: { renovationLevelId: "high" } }),
  };
  expect(Object.entries(changes).filter(([, change]) => change < 2 * chance)).toEqual([]);
});
