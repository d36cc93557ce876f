import { useEffect, useRef } from "react";

/** Delayed actions that are dropped when their owner goes away. */
export function useManagedTimeouts() {
  const pending = useRef(new Set<number>());

  useEffect(() => {
    const timers = pending.current;
    return () => {
      timers.forEach((timer) => clearTimeout(timer));
      timers.clear();
    };
  }, []);

  return {
    scheduleTimeout: (action: () => void, delay: number) => {
      const timer = Number(
        setTimeout(() => {
          pending.current.delete(timer);
          action();
        }, delay),
      );
      pending.current.add(timer);
      return timer;
    },
    clearManagedTimeout: (timer: number) => {
      clearTimeout(timer);
      pending.current.delete(timer);
    },
  };
}
