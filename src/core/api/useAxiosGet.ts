import { animateNextLayout } from "@/core/device/animateNextLayout";
import { service } from "./clients";
import type { CheckedOptions } from "./createClient";
import { useServiceCall } from "./useServiceCall";

/** GET on the main API. `animateLayout` eases the screen into its new content. */
export function useAxiosGet<Data>(path: string, request: CheckedOptions, { animateLayout = false } = {}) {
  const { run, ...state } = useServiceCall(
    () => service.get<Data>(path, request),
    null,
    animateLayout ? animateNextLayout : undefined,
  );
  return { ...state, fetchData: run };
}
