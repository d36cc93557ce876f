/*
 * Drives the provider through its context, as an anchor would, with fake timers in place of the
 * delays and the fade. Each request carries its id as content and reports it to one shared mock,
 * so that the text of the page tells what is drawn and the mock's calls tell what was hidden, and
 * how often.
 */
import { act, renderHook } from "@testing-library/react";
import type { ReactNode } from "react";
import { navigate } from "@/core/navigation";
import { renderStack } from "@test/renderStack";
import {
  DEFAULT_CONFIG,
  type TooltipConfig,
  type TooltipShowRequest,
  useTooltipContext,
} from "./tooltipConfig";
import { TooltipProvider } from "./TooltipProvider";

function renderTooltips(config?: Partial<TooltipConfig>) {
  const wrapper = ({ children }: { children?: ReactNode }) => (
    <TooltipProvider config={config}>{children}</TooltipProvider>
  );
  return renderHook(useTooltipContext, { wrapper }).result;
}

const onHide = jest.fn();

/**
 * Drawn outside a modal and without a backdrop, so that the id is the only text on the page.
 */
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
    onHide: () => onHide(id),
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  // The mock is shared by the tests, so calls would otherwise add up.
  onHide.mockClear();
});
afterEach(() => jest.useRealTimers());

test("a tooltip is hidden once, and only by its own id", () => {
  const tooltips = renderTooltips();
  act(() => void tooltips.current.show(request("a")));
  act(() => tooltips.current.hide("another"));
  expect(tooltips.current.activeId).toBe("a");

  act(() => tooltips.current.hide("a"));
  // A second hide while it leaves, and a new tooltip before it is gone.
  act(() => tooltips.current.hideAll());
  // "a" is still fading, and its removal is due within the 1000 ms. Showing "b" has to call that
  // off, or the timer would take "b" away. `onHide` has run for "a" already, as the default
  // configuration hides without delay.
  act(() => void tooltips.current.show(request("b")));
  act(() => void jest.advanceTimersByTime(1000));
  expect(onHide.mock.calls).toEqual([["a"]]);
  expect(tooltips.current.activeId).toBe("b");
  expect(document.body.textContent).toBe("b");

  // The text stays until the fade is over, and is gone once `exitDuration` has passed.
  act(() => tooltips.current.hideAll());
  act(() => void jest.advanceTimersByTime(DEFAULT_CONFIG.exitDuration));
  expect(document.body.textContent).toBe("");
});

test("hiding calls off a tooltip that still waits", () => {
  const tooltips = renderTooltips({ showDelay: 500 });
  act(() => void tooltips.current.show(request("late")));
  // Nothing is active yet, so hiding has to clear the waiting timer before it looks for an open
  // tooltip. Otherwise "late" would appear at 500 ms.
  act(() => tooltips.current.hideAll());
  act(() => void jest.advanceTimersByTime(1000));
  expect(tooltips.current.activeId).toBeUndefined();
});

test("a tooltip goes when another screen comes to the front", () => {
  renderStack(["Forum", "SettingsScreen"]);
  const tooltips = renderTooltips();
  act(() => void tooltips.current.show(request("a")));
  act(() => navigate("SettingsScreen"));
  // No timer is advanced here: the change of screen alone must have hidden it.
  expect(onHide.mock.calls).toEqual([["a"]]);
});
