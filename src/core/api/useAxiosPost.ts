import { service } from "./clients";
import type { RequestOptions } from "./createClient";
import { useServiceCall } from "./useServiceCall";

/** POST on the main API. */
export function useAxiosPost<Data>(path = "", request?: RequestOptions) {
  const { run, ...state } = useServiceCall(
    (body?: unknown) => service.post<Data>(path, body, request),
    undefined,
  );
  return { ...state, postData: run };
}
