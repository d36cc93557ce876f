// Owns the one tooltip that may be open: its request, its timers and its dismissal. A new request takes the open
// tooltip's place at once. `TooltipLayer` measures, places and draws it.
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import { Dimensions, View } from "react-native";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { useCloseWithScreen } from "@/core/navigation";
import {
  type OpenTooltip,
  mergeConfig,
  DEFAULT_CONFIG,
  type PartialTooltipConfig,
  TooltipContext,
  type TooltipShowRequest,
} from "./tooltipConfig";
import { TooltipLayer } from "./TooltipLayer";

/**
 * Counts for all providers together, so that no two generated ids are the same.
 */
let lastId = 0;
const nextId = () => `tooltip-${++lastId}`;

type Timer = ReturnType<typeof setTimeout>;

/**
 * Without a delay the step runs before this returns, so that a `hide` right after a `show` already
 * finds the tooltip. There is no timer to keep then.
 */
function after(delay: number, step: () => void): Timer | undefined {
  if (delay > 0) return setTimeout(step, delay);
  step();
}

export function TooltipProvider({
  config: given,
  children,
}: {
  config?: PartialTooltipConfig;
  children?: ReactNode;
}) {
  const config = mergeConfig(DEFAULT_CONFIG, given);
  const [open, setOpen] = useState<OpenTooltip | null>(null);
  const [leaving, setLeaving] = useState(false);
  const container = useRef<View>(null);
  const origin = useRef({ x: 0, y: 0 });
  // What is shown as of the last call, ahead of the next drawing: two calls may come within one event.
  const active = useRef<OpenTooltip | null>(null);
  // Changed in place and never replaced: the cleanup on unmounting holds on to this very object.
  const timers = useRef<{ show?: Timer; hide?: Timer; removal?: Timer }>({});

  const cancel = (...names: ("show" | "hide" | "removal")[]) =>
    names.forEach((name) => clearTimeout(timers.current[name]));

  // The removal has to be called off too, or the fade of the last tooltip would end by taking away
  // the new one. The id is returned at once, even if `showDelay` puts off the showing. A tooltip
  // that is replaced gets no `onHide`.
  const show = (request: TooltipShowRequest) => {
    const id = request.id ?? nextId();
    cancel("show", "hide", "removal");
    timers.current.show = after(config.showDelay, () => {
      const { pageX, pageY } = request.anchor;
      const { x, y } = origin.current;
      // Anchors are measured in the window, but an inline tooltip is placed within the container.
      // With the container at y = 50, an anchor at 300 becomes 250.
      const anchor = request.renderInModal
        ? request.anchor
        : { ...request.anchor, pageX: Math.max(0, pageX - x), pageY: Math.max(0, pageY - y) };
      const tooltip = { ...request, id, anchor };
      active.current = tooltip;
      setOpen(tooltip);
      setLeaving(false);
      request.onShow?.();
    });
    return id;
  };

  const hide = (id?: string) => {
    if (id !== undefined && id !== active.current?.id) return;
    // Comes before the look at what is active, so that a hide without an id also calls off a
    // tooltip that still waits.
    cancel("hide", "show");
    // One that is leaving already is not hidden twice.
    if (!active.current) return;
    timers.current.hide = after(config.hideDelay, () => {
      const tooltip = active.current;
      // Cleared before `onHide` runs, so that a hide from within it, or during the fade, ends
      // early. `open` keeps the request for another `exitDuration`, so that there is something to
      // fade.
      active.current = null;
      setLeaving(true);
      timers.current.removal = setTimeout(() => setOpen(null), config.exitDuration);
      tooltip?.onHide?.();
    });
  };
  const hideAll = () => hide();

  const measureOrigin = () =>
    container.current?.measureInWindow((x, y) => {
      // A position that is no finite number counts as 0, as it would spoil every anchor after it.
      origin.current = { x: Number.isFinite(x) ? x : 0, y: Number.isFinite(y) ? y : 0 };
    });

  const isMounted = open !== null;
  useDismissKey(isMounted && config.closeOnBackPress, hideAll);
  useCloseWithScreen(isMounted, hideAll);
  // Lets the listener, added once per opening, call the latest `hideAll` with the present delays.
  const hideOnResize = useEffectEvent(hideAll);
  useEffect(() => {
    if (!isMounted) return;
    const resized = Dimensions.addEventListener("change", () => hideOnResize());
    return () => resized.remove();
  }, [isMounted]);

  useEffect(() => {
    // Also covers timers that are set later, since they are written into the same object.
    const pending = timers.current;
    return () => Object.values(pending).forEach(clearTimeout);
  }, []);

  // False as soon as it leaves, although it is still mounted and drawn until the removal.
  const isVisible = isMounted && !leaving;
  const activeId = isVisible ? open.id : undefined;
  return (
    <TooltipContext value={{ show, hide, hideAll, isVisible, activeId, config }}>
      <View ref={container} onLayout={measureOrigin} style={{ flex: 1 }}>
        {children}
        {open && <TooltipLayer tooltip={open} visible={isVisible} config={config} onDismiss={hideAll} />}
      </View>
    </TooltipContext>
  );
}
