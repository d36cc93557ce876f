/** @jest-environment jsdom */
import { dragRowsWithMouse } from "./dragRowsWithMouse";

test("a row snaps again though nobody told that the mouse's button was let go", () => {
  const row = document.body.appendChild(document.createElement("div"));
  row.style.overflowX = "auto";
  // jsdom does no layout and gives a `clientWidth` of 0, so this width makes the row count as
  // scrollable.
  Object.defineProperty(row, "scrollWidth", { value: 900 });
  const send = (type: string, clientX: number, buttons: number) =>
    row.dispatchEvent(
      Object.assign(new MouseEvent(type, { bubbles: true, clientX, buttons }), { pointerType: "mouse" }),
    );
  const place = () => [row.scrollLeft, row.style.scrollSnapType];

  dragRowsWithMouse();
  send("pointerdown", 200, 1);
  send("pointermove", 100, 1);
  // A second move to the same place brings the speed to 0, so the release adds no glide to the
  // expected 100.
  send("pointermove", 100, 1);
  expect(place()).toEqual([100, "none"]);
  send("pointermove", 50, 0);
  expect(place()).toEqual([100, ""]);
});
