/*
 * Asks the backend for its catalogue addresses and the picture store for its offered ids, and
 * checks that each leads to something. This import comes for its side effects: `offeredIds` lists
 * only what loaded modules have offered.
 */
import "../server";
import { findPicture, offeredIds } from "./pictureStore";

const ask = (path: string, init?: RequestInit) => fetch(new URL(path, process.env.LOCAL_BACKEND_URL), init);

test.each(["main/styles", "main/assets", "public/v1/config"])(
  "every picture and video that %s names is there",
  async (path) => {
    const addresses = new Set((await (await ask(path)).text()).match(/http:[^"]+\/(images|media)\/[^"]+/g));
    const missing = [];
    for (const address of addresses) if (!(await ask(address, { method: "HEAD" })).ok) missing.push(address);
    // Without this, an answer that names no address would pass the next check.
    expect(addresses.size).toBeGreaterThan(0);
    expect(missing).toEqual([]);
  },
);

test("no picture's id contains another's", () => {
  const ids = offeredIds();
  expect(ids.length).toBeGreaterThan(100);
  expect(ids.filter((id) => ids.some((other) => other !== id && other.includes(id)))).toEqual([]);
});

test("every picture that is made of the example rooms can be made", async () => {
  const missing = [];
  for (const id of offeredIds().filter((id) => /\.(jpg|png|webp|gif)$/.test(id)))
    if (!(await findPicture(id).catch(() => undefined))) missing.push(id);
  expect(missing).toEqual([]);
});
