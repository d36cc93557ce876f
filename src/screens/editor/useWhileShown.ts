import { useEffect, useState } from "react";

/** A signal that is aborted when its owner goes. */
export function useWhileShown() {
  const [controller] = useState(() => new AbortController());
  useEffect(() => () => controller.abort(), [controller]);
  return controller.signal;
}
