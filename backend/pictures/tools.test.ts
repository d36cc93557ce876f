/*
 * Runs the picture tools on the library's example rooms and on small drawn pictures, mostly
 * through the backend's own routes with one shared test account, which must exist before the first
 * request. Floor plans and staging are called directly. Most cases compare two pictures at two
 * places: one that the tool has to change and one that it has to leave alone. The places are
 * fractions, so they hold at whatever size a picture comes back, but they are tied to what the
 * example photos show there.
 */
import sharp, { type Sharp } from "sharp";
import type { PaintResult } from "@/core/api/paintApi";
import type { StyleCatalog } from "@/core/api/projectTypes";
import type {
  BrandColors,
  DominantColor,
  StyleResult,
  TransformResult,
  WallDetection,
} from "@/core/api/panelToolsApi";
import { newTestAccount, type TestAccount } from "../testAccount";
import { planFloors } from "./floorPlan/planFloors";
import { libraryPath } from "./libraryFiles";
import { storePicture } from "./pictureStore";
import { stageRoom } from "./tools/stage";

/** Fractions of a picture. */
type Place = [x: number, y: number];

let account: TestAccount;
beforeAll(async () => {
  account = await newTestAccount();
});

const room = (name: string) => sharp(libraryPath(`${name}.jpg`));
const download = async (address: string) => Buffer.from(await (await fetch(address)).arrayBuffer());
const stored = (id: string) =>
  download(`${process.env.LOCAL_BACKEND_URL}/images/qix/resize:fit:1366:1366:0/plain/s3://bucket/${id}`);

/**
 * Strings go as text fields and buffers as file parts, so numbers and lists must be turned into
 * strings by the caller.
 */
function send<Answer>(path: string, fields: Record<string, string | Buffer>) {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    form.append(name, typeof value === "string" ? value : new Blob([new Uint8Array(value)]));
  }
  return account.post<Answer>(path, form);
}

/**
 * Squeezing every picture to 200 by 200, whatever its shape, makes a fraction mean the same spot
 * in both pictures and evens out the noise of JPEG. [0.6, 0.3] reads the pixel at 120, 60. A
 * fraction of 1 would fall outside.
 */
async function colourAt(picture: Buffer, [x, y]: Place) {
  const dot = sharp(picture).resize(200, 200, { fit: "fill" });
  return [
    ...(await dot
      .extract({ left: Math.floor(x * 200), top: Math.floor(y * 200), width: 1, height: 1 })
      .raw()
      .toBuffer()),
  ];
}

async function expectChange(before: Buffer, after: Buffer, changed: Place, kept: Place) {
  const change = async (place: Place) => {
    const [one, other] = await Promise.all([colourAt(before, place), colourAt(after, place)]);
    // The channel that differs most decides: [200, 190, 180] against [160, 185, 178] is a change
    // of 40.
    return Math.max(...one.map((value, channel) => Math.abs(value - other[channel]!)));
  };
  // The two limits lie apart on purpose of the measure: encoding anew may shift a kept place by a
  // few steps, while a real change has to be plain.
  expect(await change(changed)).toBeGreaterThan(25);
  expect(await change(kept)).toBeLessThan(8);
}

/**
 * The centre is in fractions, but the radius is in pixels of this 400 by 300 mask. The rectangle
 * has no fill of its own and so is black.
 */
const circle = ([x, y]: Place, radius: number) =>
  sharp(
    Buffer.from(
      `<svg width="400" height="300"><rect width="400" height="300"/><circle cx="${x * 400}" cy="${y * 300}" r="${radius}" fill="#fff"/></svg>`,
    ),
  )
    .jpeg()
    .toBuffer();

test.each<[string, () => Sharp, Place, Place]>([
  // The sofa is as beige as the wall: only the room's map tells them apart.
  ["an example room", () => room("living-room/original"), [0.6, 0.3], [0.56, 0.55]],
  [
    "an upright crop of it",
    () => room("living-room/original").extract({ left: 370, top: 40, width: 460, height: 690 }),
    [0.6, 0.3],
    [0.45, 0.555],
  ],
  ["an unknown photo", () => room("bedroom/original").flop(), [0.5, 0.25], [0.5, 0.9]],
])(
  "the first wall of %s is painted, in a colour given as blue, green, red",
  async (_, photo, wall, other) => {
    // Encoding anew means that the bytes sent are not those of the library's file, so an example
    // cannot be known by its bytes alone.
    const before = await photo().jpeg({ quality: 60 }).toBuffer();
    const body = { image_url: before.toString("base64"), paint_indexes: [0], colors: [[160, 80, 30]] };
    const answer = await account.post<WallDetection & { image: string }>("main/walls/paint", body);
    const after = Buffer.from(answer.body.image, "base64");
    await expectChange(before, after, wall, other);
    const { x, y } = answer.body.center_locations_ratios[0]!;
    const [red, , blue] = await colourAt(after, [x + 0.04, y + 0.04]);
    // The paint is red 30, green 80, blue 160, so blue should lead by about 130. Read in the wrong
    // order, it would trail by as much.
    expect(blue! - red!).toBeGreaterThan(60);
  },
);

test("a tap paints under the finger on an upright picture, which a phone shows narrower than its window", async () => {
  const before = await room("facade/original")
    .extract({ left: 400, top: 0, width: 500, height: 768 })
    .toBuffer();
  // The tap fits a picture shown 300 wide and 460.8 high: 231 / 300 = 0.77 and 244 / 460.8 = 0.53,
  // the place checked below. Measured against the 450 of the window, x would be 0.51 and miss it.
  const { body } = await send<PaintResult>("vision/paint", {
    points: "[[231,244]]",
    color: "[40,90,70]",
    display_width: "450",
    image_url: `data:image/jpeg;base64,${before.toString("base64")}`,
  });
  await expectChange(before, Buffer.from(body.base64, "base64"), [0.77, 0.53], [0.48, 0.44]);
});

const colorTone = JSON.stringify({ colors: ["rgba(40, 70, 120, 1)", "rgba(30, 90, 60, 1)"] });

// Each row ends with the place that must change and the one that must stay. The roof has to spare
// the very wall that paintExterior paints.
test.each<[string, string, Record<string, string>, Place, Place]>([
  ["flooring", "scene_kitchen_original", { styleId: "flooring_dark_walnut" }, [0.8, 0.9], [0.5, 0.15]],
  ["paintWalls", "scene_bedroom_original", { aiGuidance: "dark green walls" }, [0.5, 0.25], [0.5, 0.9]],
  ["paintCabinets", "scene_kitchen_original", { colorTone }, [0.24, 0.27], [0.5, 0.15]],
  ["paintExterior", "scene_facade_original", { colorTone }, [0.76, 0.53], [0.2, 0.1]],
  ["roof", "scene_facade_original", { styleId: "roof_slate" }, [0.45, 0.28], [0.76, 0.53]],
  ["landscaping", "scene_garden_original", { styleId: "landscape_stone_terrace" }, [0.2, 0.9], [0.5, 0.1]],
])("%s changes its part of the picture", async (toolId, imageId, wish, changed, kept) => {
  const { body } = await send<StyleResult>("main/tools/general", { toolId, imageId, ...wish });
  await expectChange(await stored(body.originalImageId), await stored(body.newImageId), changed, kept);
});

test("a room without sky is told apart from a request that is wrong", async () => {
  const status = async (toolId: string) =>
    (await send("main/tools/general", { toolId, imageId: "scene_bedroom_original" })).status;
  // "constructor" is a name that plain objects inherit, so a careless lookup of the tool by its id
  // would find something instead of answering 400.
  expect([await status("replaceSky"), await status("constructor")]).toEqual([422, 400]);
});

// The mirrored photo has the sideboard at 1 - 0.78 = 0.22.
test.each<[string, () => Sharp, Place]>([
  ["an example room", () => room("living-room/original"), [0.78, 0.6]],
  ["an unknown photo", () => room("living-room/original").flop(), [0.22, 0.6]],
])("a marked sideboard is removed from %s", async (_, photo, place) => {
  const image = await photo().toBuffer();
  const mask = await circle(place, 42);
  const { body } = await send<{ image: string }>("main/project/remove-object/v2", {
    mask,
    image,
    image_url: "",
  });
  await expectChange(image, await download(body.image), place, [0.5, 0.1]);
});

test("a transform changes the circled sofa and not the wall in the circle, otherwise each time", async () => {
  const fields = {
    transform_mask: await circle([0.52, 0.58], 85),
    input: "Something new",
    image_url: "scene_living_room_original",
  };
  const { body } = await send<{ results: TransformResult[] }>("main/tools/transform", fields);
  const [first, second] = await Promise.all(body.results.map(({ uri }) => download(uri)));
  // Both places lie inside the circle, about 18 and 59 pixels from its centre with a radius of 85,
  // so the wall is kept by telling it from the sofa, not by the mask's edge.
  await expectChange(await stored("scene_living_room_original"), first!, [0.56, 0.55], [0.58, 0.4]);
  await expectChange(first!, second!, [0.56, 0.55], [0.58, 0.4]);
});

test("a placed prop becomes part of the picture", async () => {
  const { id, objUrl } = (await account.get<StyleCatalog>("main/styles")).body.props.models[0]!;
  // A line that starts with "f " is a face in an OBJ model, so this shows that the address leads
  // to a real mesh.
  expect(String(await download(objUrl))).toMatch(/^f /m);
  // Keeping only the red channel turns the white disc pure red on black, the form in which a
  // placed prop is recognised.
  const scene_snapshot = await sharp(await circle([0.5, 0.7], 40))
    .linear([1, 0, 0], [0, 0, 0])
    .toBuffer();
  const fields = { scene_snapshot, prop_id: id, image_url: "scene_dining_room_original" };
  const { body } = await send<{ results: TransformResult[] }>("main/tools/transform", fields);
  await expectChange(
    await stored("scene_dining_room_original"),
    await download(body.results[0]!.uri),
    [0.5, 0.7],
    [0.1, 0.1],
  );
});

test("upscaling tells the true sizes", async () => {
  const image = await room("kitchen/original").resize(200, 300).toBuffer();
  const { body } = await send<{ upscaled_image: string }>("main/image/upscale", { v2: "true", image });
  const afterRes = { width: 800, height: 1200 };
  expect(body).toMatchObject({ beforeRes: { width: 200, height: 300 }, afterRes });
  // The sizes are read from the downloaded picture as well, since the answer could claim them
  // without it being so.
  expect(await sharp(await download(body.upscaled_image)).metadata()).toMatchObject(afterRes);
});

test("the colour finder answers real colours where they are, and each maker's nearest paint", async () => {
  // Blue fills three quarters and so comes first; yellow begins at 96 / 128 = 0.75. PNG keeps the
  // flat colours exact, which lets the test ask for equal numbers.
  const flag = `<svg width="128" height="96"><rect width="128" height="96" fill="#3f6fa3"/><rect x="96" width="32" height="96" fill="#e5bf4a"/></svg>`;
  const picture = await sharp(Buffer.from(flag)).png().toBuffer();
  const image_url = `data:image/png;base64,${picture.toString("base64")}`;
  const [blue, yellow] = (
    await send<{ dominant_colors: DominantColor[] }>("vision/find_colors", { image_url })
  ).body.dominant_colors;
  expect([blue!.color, yellow!.color]).toEqual([
    [63, 111, 163],
    [229, 191, 74],
  ]);
  expect(yellow!.avgPosition[0]).toBeGreaterThan(0.75);
  const { body } = await account.post<{ brandColors: BrandColors }>("main/copilot/getBrandColors", {
    rgb: blue!.color,
  });
  expect(Object.values(body.brandColors).join()).toMatch(/Harbour \(B.*Harbour \(SW.*Harbour \(BM/);
});

test("an empty room is staged with the furniture of the type asked for, and keeps its walls", async () => {
  const empty = await storePicture(await room("dining-room/empty").toBuffer());
  const staged = await stageRoom(empty, { roomType: "bed", style: "midcentury", variant: 0 });
  await expectChange(empty.data, staged, [0.45, 0.68], [0.7, 0.25]);
});

test("a floor plan holds the rooms that were asked for, in the given area", () => {
  const wish = {
    bedroom: 2,
    livingRoom: 1,
    bathroom: 2,
    kitchen: 0,
    floor: 2,
    area: 1200,
    additionalDetails: "A balcony",
  };
  const floors = planFloors(wish, 0);
  const names = floors.flatMap(({ rooms }) => rooms.map(({ name }) => name));
  // Sorting leaves open which floor a room is put on. The kitchen count of 0 must give no room,
  // and the balcony comes from the free text alone.
  expect(names.sort().join()).toBe("Balcony,Bathroom 1,Bathroom 2,Bedroom 1,Bedroom 2,Living Room");
  // The halls count towards the area too: over both floors, rooms and halls together have to fill
  // the 1200.
  const parts = floors.flatMap(({ rooms, hall }) => [...rooms, hall]);
  expect(parts.reduce((sum, { width, height }) => sum + width * height, 0)).toBeCloseTo(1200);
});
