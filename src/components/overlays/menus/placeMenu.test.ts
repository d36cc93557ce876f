/*
 * Checks `placeMenu` against anchors at the top, near the bottom, beside the middle and filling
 * the window.
 */
import { placeMenu } from "./placeMenu";

/**
 * Leaves 36 to 740 for the menu. Four rows need 192, so the button at y 560 with 132 below it
 * sends the menu up.
 */
const room = { width: 360, height: 800, top: 24, bottom: 48 };
const button = { width: 40, height: 40 };

test.each([
  ["under a button at the top", { ...button, x: 300, y: 40 }, { top: 88, right: 20, maxHeight: 652 }],
  ["above one near the system's buttons", { ...button, x: 0, y: 560 }, { bottom: 248, left: 12 }],
  ["narrow enough beside the middle", { ...button, x: 155, y: 40 }, { left: 148, maxWidth: 200 }],
  [
    "over a card that fills the window",
    { x: 0, y: 0, width: 360, height: 760 },
    { top: 548, maxHeight: 192 },
  ],
])("a menu of four rows stands %s", (_where, anchor, place) => {
  expect(placeMenu(anchor, room, 4)).toMatchObject(place);
});
