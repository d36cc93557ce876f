import { Image } from "expo-image";
import { useEffect, useState } from "react";
import { reach } from "@/core/api/reach";
import { keepTrying } from "@/core/keepTrying";

async function fetchAhead(uri: string) {
  if (await Image.prefetch(uri)) return;
  // Nobody says why: without a network it is worth trying on.
  if (uri.startsWith("http")) await reach(uri);
  throw new Error("The picture cannot be loaded");
}

/** A picture that failed is fetched again until it comes, and then drawn anew, which the `key` is for. */
export function useLaterTry(uri: string | undefined) {
  const [missed, setMissed] = useState<string>();
  const [key, setKey] = useState(0);
  const isMissing = uri !== undefined && uri === missed;

  useEffect(() => {
    if (!isMissing) return;
    const drawAnew = () => {
      setMissed(undefined);
      setKey((count) => count + 1);
    };
    return keepTrying(() => fetchAhead(uri), drawAnew, Promise.reject());
  }, [isMissing, uri]);

  return { key, isMissing, tryLater: () => setMissed(uri) };
}
