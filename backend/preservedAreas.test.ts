/*
 * Checks over HTTP which parts of a picture a render may change. Each test makes its own account
 * and project from an example scene, and gets back a function that posts further calls with that
 * project's id filled in. The first test reads the mask state out of the answers, while the second
 * fetches the rendered picture and compares the colour of one patch with the original.
 */
import sharp from "sharp";
import type { ProjectAnswer } from "@/core/api/projectTypes";
import { findPicture } from "./pictures/pictureStore";
import "./pictures/scenes";
import { newTestAccount } from "./testAccount";

const picture = async (id: string) => (await findPicture(id))!.data;

async function projectOf(sceneId: string) {
  const account = await newTestAccount();
  await account.post("control/speed", { seconds: 0 });
  const form = new FormData();
  form.append("image", new File([new Uint8Array(await picture(sceneId))], "room.jpg"));
  form.append("renovationType", "renovate");
  const { body } = await account.post<Required<ProjectAnswer>>("main/v2/collection", form);
  const collectionId = body.project.project_id;
  return async (path: string, wish = {}) =>
    (await account.post<Required<ProjectAnswer>>(`main/${path}`, { collectionId, ...wish })).body.project;
}

test("objects are those of the picture, and guidance can shade them", async () => {
  const ask = await projectOf("scene_bedroom_original");
  // Has to come before the guidance, because shadeByGuidance looks only among the objects already
  // stored on the project.
  const names = (await ask("v2/collection/fetchObjects")).labeled_objects!.map(({ name }) => name);
  expect(names).toEqual(expect.arrayContaining(["Bed", "Floor"]));
  expect(names).not.toContain("Sofa");
  const { input } = await ask("collection/input/guidance", {
    guidance: "Keep the bed, but change the floor",
  });
  // The floor is left out since the kept part of the sentence ends at "but": only " the bed, " is
  // searched for labels.
  expect(input).toMatchObject({ mask_source: "auto", current_mask_object_ids: ["bed"] });
});

test("a render keeps the objects that it names, and the next one does not", async () => {
  const ask = await projectOf("scene_living_room_original");
  // Shrinks a 20 by 20 patch to one pixel, so the result is one averaged byte per channel. The box
  // is in fixed pixels, so both pictures must have the same scale.
  const sofaIn = async (image: Buffer) =>
    sharp(image).extract({ left: 600, top: 465, width: 20, height: 20 }).resize(1, 1).raw().toBuffer();
  const before = await sofaIn(await picture("scene_living_room_original"));

  async function changeOfSofa(selectedMaskLabelIds: string[]) {
    // The live camera's renders are answered when they are done.
    const wish = { styleId: "style_mid_century", vizo_live_source: true, selectedMaskLabelIds };
    const { outputs } = await ask("renovate", wish);
    const address = `images/qix/resize:fit:1024:1024:0/watermark:0:sowe:0:0:0.5/plain/s3://plinthora-images/${outputs[0]!.asset.asset_id}`;
    const answer = await fetch(`${process.env.LOCAL_BACKEND_URL}/${address}`);
    const after = await sofaIn(Buffer.from(await answer.arrayBuffer()));
    return Math.max(...after.map((value, channel) => Math.abs(value - before[channel]!)));
  }
  expect(await changeOfSofa(["sofa"])).toBeLessThan(8);
  // Naming no objects drops the mask that the first render made, so the order of these two calls
  // matters.
  expect(await changeOfSofa([])).toBeGreaterThan(40);
});
