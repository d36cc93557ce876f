// A component whose code loads when it is first drawn. Until the code is there, nothing shows in its place.
import { type ComponentProps, type ComponentType, lazy, Suspense } from "react";

const failedLoads = new Set<() => void>();

/** React remembers a load that failed, and would throw its error for the rest of the run. */
export function forgetFailedLoads() {
  failedLoads.forEach((forget) => forget());
  failedLoads.clear();
}

export function lazyComponent<Name extends string, Module extends Record<Name, ComponentType<any>>>(
  load: () => Promise<Module>,
  name: Name,
) {
  type Props = ComponentProps<Module[Name]>;
  const prepare = (): ComponentType<Props> =>
    lazy<ComponentType<Props>>(async () => {
      try {
        return { default: (await load())[name] };
      } catch (error) {
        failedLoads.add(() => (Loaded = prepare()));
        throw error;
      }
    });
  let Loaded = prepare();
  function LazyComponent(props: Props) {
    return (
      <Suspense fallback={null}>
        <Loaded {...props} />
      </Suspense>
    );
  }
  LazyComponent.displayName = name;
  return LazyComponent;
}
