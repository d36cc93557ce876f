// A component whose code loads when it is first drawn. Until the code is there, nothing shows in its place.
// Not React's `lazy`: what has once been suspended stays hidden for 300 ms, however soon its code arrives, and a load
// that failed is never made again.
import {
  type ComponentProps,
  type ComponentType,
  startTransition,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from "react";
import { CustomModal, type CustomModalProps } from "@/components/overlays/modals/CustomModal";
import { NotLoaded } from "@/components/states/NotLoaded";
import { onReturn } from "@/core/keepTrying";
import { createStyles, view } from "@/theme/createStyles";

/** A browser could not fetch the file. Any other failure is the code's own. */
const isMissing = (error: unknown) =>
  error instanceof Error &&
  (error.name === "AsyncRequireError" || error.message.startsWith("Failed to fetch"));

export function lazyComponent<Name extends string, Module extends Record<Name, ComponentType<any>>>(
  load: () => Promise<Module>,
  name: Name,
) {
  type Props = ComponentProps<Module[Name]>;
  type Outcome = { Loaded: ComponentType<Props> } | { error: unknown };
  const kept: { outcome?: Outcome } = {};
  /** A whole screen is drawn in slices, between which touches are answered. */
  const bring = (show: (outcome: Outcome) => void) =>
    load()
      .then(
        (module): Outcome => (kept.outcome = { Loaded: module[name] }),
        (error: unknown): Outcome => ({ error }),
      )
      .then((outcome) => startTransition(() => show(outcome)));

  function LazyComponent(props: Props) {
    const [outcome, setOutcome] = useState(kept.outcome);
    useLayoutEffect(() => {
      if (!outcome) void bring(setOutcome);
    }, [outcome]);
    if (!outcome) return null;
    if ("Loaded" in outcome) return <outcome.Loaded {...props} />;
    if (!isMissing(outcome.error)) throw outcome.error;
    return <MissingCode {...(props as Partial<CustomModalProps>)} onRetry={() => bring(setOutcome)} />;
  }
  LazyComponent.displayName = name;
  return LazyComponent;
}

type MissingCodeProps = Partial<CustomModalProps> & { onRetry: () => Promise<void> };

/** What can be closed would have opened over its screen, and so does the notice. */
function MissingCode({ visible = true, onClose, onRetry }: MissingCodeProps) {
  const retry = useEffectEvent(onRetry);
  useEffect(() => onReturn(() => void retry()), []);
  const notice = (
    <NotLoaded title="This page could not be loaded" onRetry={onRetry} style={!onClose && styles.page} />
  );
  return onClose ? <CustomModal {...{ visible, onClose }}>{notice}</CustomModal> : notice;
}

const styles = createStyles(({ colors }) => ({
  page: view({ flex: 1, backgroundColor: colors.background }),
}));
