import { useRef, useState } from "react";
import { useOnMount } from "./useOnMount";

/**
 * For the task behind a button: a press while it runs does nothing, even before the button is drawn as busy. After a
 * wait, the task asks `isOpen` whether its screen is still there.
 */
export function useOneAtATime() {
  const [isRunning, setIsRunning] = useState(false);
  const isTaken = useRef(false);
  const isMounted = useRef(true);
  useOnMount(() => {
    isMounted.current = true;
    return () => void (isMounted.current = false);
  });

  async function run(task: (isOpen: () => boolean) => Promise<void>) {
    if (isTaken.current) return;
    isTaken.current = true;
    setIsRunning(true);
    await task(() => isMounted.current).finally(() => {
      isTaken.current = false;
      setIsRunning(false);
    });
  }

  return { isRunning, run };
}
