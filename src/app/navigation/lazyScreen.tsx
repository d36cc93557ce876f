// A screen's code loads when the screen first opens. Until it is there the navigator's own white background shows.
import { type ComponentType, lazy, Suspense } from "react";

type AnyScreen = ComponentType<any>;

const failedLoads = new Set<() => void>();

/** React remembers a load that failed, and would throw its error for the rest of the run. */
export function forgetFailedLoads() {
  failedLoads.forEach((forget) => forget());
  failedLoads.clear();
}

export function lazyScreen<Name extends string>(
  load: () => Promise<Record<Name, AnyScreen>>,
  name: Name,
): AnyScreen {
  const prepare = (): AnyScreen =>
    lazy(async () => {
      try {
        return { default: (await load())[name] };
      } catch (error) {
        failedLoads.add(() => (Loaded = prepare()));
        throw error;
      }
    });
  let Loaded = prepare();
  function LazyScreen(props: object) {
    return (
      <Suspense fallback={null}>
        <Loaded {...props} />
      </Suspense>
    );
  }
  LazyScreen.displayName = name;
  return LazyScreen;
}
