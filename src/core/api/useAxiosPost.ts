/*
 * Ties `useServiceCall` to a POST on one path: the body comes with each `postData`, and `data` is
 * undefined until an answer arrives.
 */
import { service } from "./clients";
import type { CheckedOptions } from "./createClient";
import { useServiceCall } from "./useServiceCall";

/** POST on the main API. */
export function useAxiosPost<Data>(path: string, request: CheckedOptions) {
  const { run, ...state } = useServiceCall(
    (body?: unknown) => service.post<Data>(path, body, request),
    undefined,
  );
  return { ...state, postData: run };
}
