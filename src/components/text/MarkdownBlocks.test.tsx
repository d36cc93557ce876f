/*
 * Renders Markdown into a DOM and reads it back by role, text and selector. One case covers the
 * dropped marks, the other what a stranger's text may do.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { MarkdownBlocks } from "./MarkdownBlocks";

test("draws headings, emphasis and lists without their marks", () => {
  const { container } = render(
    <MarkdownBlocks text={"## Plan\n\nPaint **R&amp;D** `a<b`\n\n3. sand\n4. *prime*"} />,
  );
  expect(screen.getByRole("heading").textContent).toBe("Plan");
  // `textContent` joins the pieces without gaps, hence "PlanPaint". The list starts at 3, so its
  // second marker is 4.
  expect(container.textContent).toBe("PlanPaint R&D a<b3.sand4.prime");
});

test("other people's text opens only allowed links, loads no picture and runs no HTML", () => {
  const onLinkPress = jest.fn();
  const text =
    "[shop](https://example.com) [trap](javascript:alert(1)) ![spy](https://example.com/a.png) <b>x</b>";
  const { container } = render(<MarkdownBlocks text={text} onLinkPress={onLinkPress} />);
  fireEvent.click(screen.getByText("shop"));
  expect(onLinkPress.mock.calls).toEqual([["https://example.com"]]);
  // The `javascript:` address leaves its word "trap" behind, but no link.
  expect(screen.getAllByRole("link")).toHaveLength(1);
  expect(container.querySelector("img, b")).toBeNull();
  expect(container.textContent).toBe("shop trap spy <b>x</b>");
});
