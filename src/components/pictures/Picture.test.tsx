/*
 * Checks that repeated load events of one source reach the caller once, and that a new source on
 * the same mounted component counts again.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { Picture } from "./Picture";

test("a picture that is read again tells of its size once", () => {
  const onLoad = jest.fn();
  const show = (name: string) => (
    <Picture source={`https://example.com/${name}`} alt={name} onLoad={onLoad} />
  );
  // Takes the last match, as several images may share the name.
  const read = (name: string) => fireEvent.load(screen.getAllByRole("img", { name }).at(-1)!);
  const { rerender } = render(show("one"));
  read("one");
  read("one");
  expect(onLoad).toHaveBeenCalledTimes(1);
  rerender(show("another"));
  read("another");
  expect(onLoad).toHaveBeenCalledTimes(2);
});
