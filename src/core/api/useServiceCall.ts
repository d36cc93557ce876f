import { useState } from "react";
import type { HttpResponse } from "./createClient";

/**
 * Follows a call for a screen. `run` resolves with the answer's body, or with nothing after a failure, which only
 * `error` tells of.
 */
export function useServiceCall<Data, Initial, Args extends unknown[]>(
  send: (...args: Args) => Promise<HttpResponse<Data>>,
  initialData: Initial,
  beforeData?: () => void,
) {
  const [data, setData] = useState<Data | Initial>(initialData);
  const [error, setError] = useState<unknown>("");
  const [loading, setLoading] = useState(false);

  const run = (...args: Args): Promise<Data | undefined> => {
    setLoading(true);
    return send(...args)
      .then((response) => {
        beforeData?.();
        setData(response.data);
        return response.data;
      })
      .catch((failure: unknown) => {
        setError(failure);
        return undefined;
      })
      .finally(() => setLoading(false));
  };

  return { data, error, loading, run };
}
