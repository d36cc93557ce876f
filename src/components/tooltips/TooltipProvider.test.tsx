/*
 * Drives the tooltip provider through its context, as a component inside it would, and moves time
 * by hand. A probe below the provider hands out the context and draws the active id, so the tests
 * can check both state and screen.
 */
import { act, render } from "@testing-library/react";
import { Text } from "@/components/Text";
import {
  DEFAULT_CONFIG,
  type TooltipContextValue,
  type TooltipShowRequest,
  useTooltipContext,
} from "./tooltipConfig";
import { TooltipProvider } from "./TooltipProvider";

let tooltips: TooltipContextValue;

function Probe() {
  const context = useTooltipContext();
  // Set again on each render, so after an `act` the tests read the latest value and not the one
  // from the first render.
  tooltips = context;
  return <Text>{context.activeId ?? "none"}</Text>;
}

const onHide = jest.fn();

function request(id: string): TooltipShowRequest {
  const { arrow, offset, appearance, anchorHighlight } = DEFAULT_CONFIG;
  return {
    id,
    content: id,
    anchor: { x: 0, y: 0, width: 10, height: 10, pageX: 0, pageY: 0 },
    placement: "top",
    trigger: "press",
    animation: "fade",
    ...{ arrow, offset, appearance, anchorHighlight },
    renderInModal: false,
    withBackdrop: false,
    closeOnBackdropPress: true,
    // Passes the id on, so that the recorded calls tell which tooltip was hidden.
    onHide: () => onHide(id),
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  onHide.mockClear();
});
afterEach(() => jest.useRealTimers());

test("a tooltip is hidden once, and only by its own id", () => {
  const { container } = render(<TooltipProvider children={<Probe />} />);
  act(() => void tooltips.show(request("a")));
  act(() => tooltips.hide("another"));
  expect(tooltips.activeId).toBe("a");

  act(() => tooltips.hide("a"));
  // A second hide while it leaves, and a new tooltip before it is gone.
  act(() => tooltips.hideAll());
  // "b" arrives while "a" may still be leaving; the end of that exit must not take "b" away.
  act(() => void tooltips.show(request("b")));
  act(() => void jest.advanceTimersByTime(1000));
  expect(onHide.mock.calls).toEqual([["a"]]);
  expect(tooltips.activeId).toBe("b");
  expect(container.textContent).toContain("b");

  act(() => tooltips.hideAll());
  // The content is gone only when the exit has run its full time.
  act(() => void jest.advanceTimersByTime(DEFAULT_CONFIG.exitDuration));
  expect(container.textContent).toBe("none");
});

test("hiding calls off a tooltip that still waits", () => {
  render(<TooltipProvider config={{ showDelay: 500 }} children={<Probe />} />);
  act(() => void tooltips.show(request("late")));
  act(() => tooltips.hideAll());
  // Twice the delay of 500, so a timer that was not called off would have shown "late" by now.
  act(() => void jest.advanceTimersByTime(1000));
  expect(tooltips.activeId).toBeUndefined();
});
