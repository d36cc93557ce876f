// A screen's code loads when the screen first opens. Until it is there the navigator's own white background shows.
import { type ComponentType, lazy, Suspense } from "react";

type AnyScreen = ComponentType<any>;

export function lazyScreen<Name extends string>(
  load: () => Promise<Record<Name, AnyScreen>>,
  name: Name,
): AnyScreen {
  const Loaded: AnyScreen = lazy(async () => ({ default: (await load())[name] }));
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
