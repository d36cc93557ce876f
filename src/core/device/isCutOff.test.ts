/** @jest-environment node */
import sharp from "sharp";
import { isCutOff } from "./isCutOff";

const room = sharp("src/assets/staging/living-room-1-empty.webp");

test.each(["jpeg", "png", "webp"] as const)("a %s is whole to its last byte", async (format) => {
  const file = await room.clone().toFormat(format).toBuffer();
  expect(isCutOff(file)).toBe(false);
  // Bytes behind the end do not make a file count as cut off.
  expect(isCutOff(Buffer.concat([file, Buffer.alloc(99)]))).toBe(false);
  for (const part of [0.01, 0.5, 0.99]) expect(isCutOff(file.subarray(0, file.length * part))).toBe(true);
});

test("an end in a photo's thumbnail is not its own, and other files are not judged", async () => {
  const photo = await room.clone().jpeg().toBuffer();
  // The length 6 counts its own two bytes and the four after them, so the false start and end
  // marks lie inside the segment.
  const thumbnail = Buffer.from([0xff, 0xe1, 0, 6, 0xff, 0xda, 0xff, 0xd9]);
  const file = Buffer.concat([photo.subarray(0, 2), thumbnail, photo.subarray(2)]);
  // Nine bytes less take away the photo's own end; the thumbnail's must not stand in for it.
  expect([isCutOff(file), isCutOff(file.subarray(0, -9))]).toEqual([false, true]);
  expect(isCutOff(Buffer.from("whole"))).toBe(false);
  // Even the first read fails here, which counts as cut off.
  expect(isCutOff(Buffer.alloc(0))).toBe(true);
});
