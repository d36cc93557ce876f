/*
 * Drives the local backend as a client would, from upload through render jobs to the finished
 * outputs, and checks refusals and asked-for failures on the way. The tests share no project: each
 * makes fresh accounts, and those that need a project post a plain photo or an example scene.
 * Renders run in the background, so tests that need their result poll the job list through
 * followJob. Where a finished picture matters, it is fetched through the image address and its
 * pixels are read.
 */
import type { CostEstimate } from "@/core/api/costTypes";
import type { ProjectAnswer, RenovationJob } from "@/core/api/projectTypes";
import type { UserAsset } from "@/core/api/sessionTypes";
import sharp from "sharp";
import { newTestAccount, type TestAccount } from "./testAccount";

/**
 * A flat blue-grey of 60 by 40 pixels. Red is 122 and blue 153, so red minus blue starts at about
 * -31, which the area edit test relies on.
 */
const photo = () =>
  sharp({ create: { width: 60, height: 40, channels: 3, background: "#7a8a99" } })
    .jpeg()
    .toBuffer();

async function newProject({ post }: TestAccount) {
  const form = new FormData();
  form.append("image", new File([new Uint8Array(await photo())], "room.jpg", { type: "image/jpeg" }));
  form.append("renovationType", "renovate");
  return (await post<Required<ProjectAnswer>>("main/v2/collection", form)).body.project;
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * Polls the newest job, which is the last in the list, until it has completed or failed. A status
 * is noted only when it differs from the one before, so ten polls of a running job still give a
 * single "processing". After a failure the answer has no `job`.
 */
async function followJob({ get }: TestAccount, projectId: string) {
  const seen: string[] = [];
  while (!/completed|failed/.test(seen.at(-1) ?? "")) {
    const { jobs } = (await get<{ jobs: RenovationJob[] }>(`main/jobs/?projectId=${projectId}`)).body;
    const job = jobs.at(-1)!;
    if (job.status !== seen.at(-1)) seen.push(job.status);
    if (job.status === "completed") return { seen, job };
    // Leaves the backend time to work between polls. The first poll matters in itself, as it lets
    // a waiting job go on.
    await pause(30);
  }
  return { seen };
}

test("a render echoes its request, is seen processing and ends as an output", async () => {
  const account = await newTestAccount();
  await account.post("control/speed", { seconds: 0 });
  const { project_id } = await newProject(account);
  const request = { collectionId: project_id, styleId: "style_coastal", asyncRequestId: "one" };
  await account.post("main/renovate", request);

  const { seen, job } = await followJob(account, project_id);
  // "processing" is seen even at speed 0, because the job holds back until it has been polled or
  // four seconds have passed.
  expect(seen).toEqual(["processing", "completed"]);
  expect(job!.input).toMatchObject(request);
  const { project } = (await account.get<Required<ProjectAnswer>>(`main/collection?id=${project_id}`)).body;
  // The job's picture ids are drawn before rendering starts, and the output must carry the same
  // one. Comparing whole lists also shows that there is exactly one output.
  expect(project.outputs.map(({ asset }) => asset.asset_id)).toEqual([job!.output![0]!.imageId]);
  expect(project.outputs[0]!.transformation!.style_id).toBe("style_coastal");
});

async function newProjectOf({ post }: TestAccount, scene: string, renovationType = "renovate") {
  const form = new FormData();
  form.append("userAssetId", `upload_scene_${scene}_original`);
  form.append("renovationType", renovationType);
  return (await post<Required<ProjectAnswer>>("main/v2/collection", form)).body.project;
}

// The scene decides between indoors and outdoors, whatever was asked: a facade opened to
// "renovate" turns exterior, a kitchen opened to "renovateExterior" turns back. The mask variant
// is kept, and virtual staging stays as it is even for a garden.
test.each([
  ["facade", "renovate", "renovateExterior"],
  ["garden", "renovateWithMask", "renovateExteriorWithMask"],
  ["kitchen", "renovateExterior", "renovate"],
  ["garden", "virtualStaging", "virtualStaging"],
])("the example %s, opened to %s, becomes a project of mode %s", async (scene, asked, mode) => {
  expect((await newProjectOf(await newTestAccount(), scene, asked)).mode).toBe(mode);
});

test.each([
  ["facade", "Front Door"],
  ["garden", "Lawn Turf"],
  ["kitchen", "Worktop"],
])("a new project of the example %s is priced with its %s", async (scene, component) => {
  const account = await newTestAccount();
  const { project_id: projectId, input } = await newProjectOf(account, scene);
  const picture = input.user_asset.asset_id;
  // Both pictures are the same, so the expected component cannot come from a difference between
  // them.
  const asked = { projectId, beforeImage: picture, afterImage: picture };
  const { body } = await account.post<CostEstimate>("cost/api/estimate-cost-pro", asked);
  expect(body.materials.map(({ name }) => name)).toContain(component);
});

test("a picture that two results share is listed once, and can be sent to the assistant", async () => {
  const account = await newTestAccount();
  const { project_id } = await newProject(account);
  const imageUri = "scene_kitchen_style_modern";
  // Two outputs now point at one picture, and the listing below must merge them.
  for (const _ of [1, 2]) await account.post("main/project/outputs", { project_id, imageUri });
  const { body } = await account.get<{ recentRenovationAssets: UserAsset[] }>("main/account/assets");
  expect(body.recentRenovationAssets.map(({ asset_id }) => asset_id)).toEqual([imageUri]);

  const message = new FormData();
  message.append("chat_id", "one");
  message.append("payload", JSON.stringify({ content: "" }));
  // Sends the entry's own `id`, not its `asset_id`, because this is what a client has to pass on
  // when somebody picks from the list.
  message.append("userAssetId", body.recentRenovationAssets[0]!.id);
  expect((await account.post("main/designergpt/v2/message", message)).status).toBe(200);
});

test("an area edit leaves the rest of the picture alone", async () => {
  const account = await newTestAccount();
  await account.post("control/speed", { seconds: 0 });
  const { project_id, input } = await newProject(account);
  // The mask covers a tall box into which the wide photo was fitted.
  const half =
    '<svg xmlns="http://www.w3.org/2000/svg" width="60" height="90"><rect width="60" height="90"/><rect width="30" height="90" fill="#fff"/></svg>';
  const mask = await sharp(Buffer.from(half)).png().toBuffer();
  await account.post("main/project/tools/segmentation/renovate", {
    project_id,
    image_id: input.user_asset.asset_id,
    mask_base64: mask.toString("base64"),
    prompt: "a red wall",
  });
  const { job } = await followJob(account, project_id);
  const address = `images/qix/resize:fit:600:600:0/watermark:0:sowe:0:0:0.5/plain/s3://plinthora-images/${job!.output![0]!.imageId}`;
  const answer = await fetch(`${process.env.LOCAL_BACKEND_URL}/${address}`);
  const pixels = await sharp(Buffer.from(await answer.arrayBuffer()))
    .raw()
    .toBuffer();
  // Red minus blue at column x of row 20. With three bytes a pixel and 60 pixels a row, x = 10
  // reads red at byte 3630 and blue at 3632. This holds only while the fetched picture is 60 wide
  // and has no alpha channel.
  const redness = (x: number) => pixels[(20 * 60 + x) * 3]! - pixels[(20 * 60 + x) * 3 + 2]!;
  expect(redness(10)).toBeGreaterThan(30);
  // Still below zero, as in the blue-grey photo, so the kept half was not painted.
  expect(redness(50)).toBeLessThan(0);
});

test("people see and change only their own projects", async () => {
  const owner = await newTestAccount();
  const { project_id } = await newProject(owner);
  const stranger = await newTestAccount();
  // The answer is 404 rather than 403, so that a stranger cannot tell somebody else's project from
  // one that does not exist.
  expect((await stranger.get(`main/collection?id=${project_id}`)).status).toBe(404);
  expect((await stranger.post("main/renovate", { collectionId: project_id })).status).toBe(404);
  // The status is not looked at here. What counts is that the owner can still open the project at
  // the end.
  await stranger.post("main/project/delete", { project_id });
  expect((await stranger.get("main/properties")).body).toEqual({ projects: [] });
  expect((await owner.get(`main/collection?id=${project_id}`)).status).toBe(200);
});

test("asked-for failures meet one account, once", async () => {
  const account = await newTestAccount();
  await account.post("control/speed", { seconds: 0 });
  const { project_id } = await newProject(account);
  const render = () => account.post<{ message?: string }>("main/renovate", { collectionId: project_id });
  // Each fault is set just before the call that it should meet and is used up by it, so the order
  // of these pairs matters.
  await account.post("control/faults", { path: "renovate", status: 429 });
  expect((await render()).status).toBe(429);
  await account.post("control/faults", { path: "renovate", kind: "low-confidence" });
  expect((await render()).body.message).toBe("confidence check failed");
  await account.post("control/faults", { path: "assets", patch: { system: { degraded: true } } });
  // Another account asks first and gets the normal answer, which must not use up the fault waiting
  // for the first account.
  expect((await (await newTestAccount()).get("main/assets")).body).toMatchObject({
    system: { degraded: false },
  });
  expect((await account.get("main/assets")).body).toMatchObject({ system: { degraded: true } });
  await account.post("control/faults", { path: "assets", kind: "lost-connection" });
  // A lost connection gives no status to compare: the request itself rejects.
  await expect(account.get("main/assets")).rejects.toThrow();
  await account.post("control/faults", { path: "renovate", kind: "failed-job" });
  // The request is accepted as usual, and the failure shows only later, when the job is polled.
  expect((await render()).status).toBe(200);
  expect((await followJob(account, project_id)).seen).toEqual(["processing", "failed"]);
});

test("bad input is refused with a message", async () => {
  const { post } = await newTestAccount();
  const noPicture = new FormData();
  noPicture.append("renovationType", "renovate");
  const broken = new FormData();
  broken.append("renovationType", "renovate");
  // Declared as a JPEG, but its bytes are text, so the refusal has to come from reading the
  // content.
  broken.append("image", new File(["no picture"], "a.jpg", { type: "image/jpeg" }));
  const cases: [path: string, body: object, status: number][] = [
    ["main/v2/collection", noPicture, 400],
    ["main/v2/collection", broken, 400],
    ["main/renovate", {}, 400],
    ["main/project/delete", {}, 400],
  ];
  for (const [path, body, status] of cases) {
    const answer = await post(path, body);
    // The whole answer is compared, so a body with any field besides `message` would fail.
    expect(answer).toEqual({ status, body: { message: expect.any(String) } });
  }
});
