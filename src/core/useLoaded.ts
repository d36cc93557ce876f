import { useEffect, useState } from "react";
import { keepTrying } from "./keepTrying";
import { logger } from "./logger";

/**
 * A module that loads once it is wanted, for work that the app can do without: a load that fails breaks nothing, and is
 * made again. `load` must stay the same function.
 */
export function useLoaded<Module extends object>(load: () => Promise<Module>, isWanted: boolean) {
  const [loaded, setLoaded] = useState<Module>();
  useEffect(() => {
    if (!isWanted || loaded) return;
    const attempt = () =>
      load().catch((error) => {
        logger.warn("Failed to load a module", error);
        throw error;
      });
    return keepTrying(attempt, setLoaded);
  }, [load, isWanted, loaded]);
  return loaded;
}
