// A component whose code loads when it is first drawn. Until the code is there, nothing shows in its place.
// Not React's `lazy`: what has once been suspended stays hidden for 300 ms, however soon its code arrives, and a load
// that failed is never made again.
import { type ComponentProps, type ComponentType, startTransition, useLayoutEffect, useState } from "react";

export function lazyComponent<Name extends string, Module extends Record<Name, ComponentType<any>>>(
  load: () => Promise<Module>,
  name: Name,
) {
  type Props = ComponentProps<Module[Name]>;
  type Outcome = { Loaded: ComponentType<Props> } | { error: unknown };
  const kept: { outcome?: Outcome } = {};
  const arrive = () =>
    load().then(
      (module): Outcome => (kept.outcome = { Loaded: module[name] }),
      (error: unknown): Outcome => ({ error }),
    );

  function LazyComponent(props: Props) {
    const [outcome, setOutcome] = useState(kept.outcome);
    useLayoutEffect(() => {
      // A whole screen is drawn in slices, between which touches are answered.
      if (!outcome) void arrive().then((arrived) => startTransition(() => setOutcome(arrived)));
    }, [outcome]);
    if (!outcome) return null;
    if ("error" in outcome) throw outcome.error;
    return <outcome.Loaded {...props} />;
  }
  LazyComponent.displayName = name;
  return LazyComponent;
}
