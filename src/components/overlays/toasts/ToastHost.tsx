// Mounted once at the root, after everything that toasts lie over: closes each toast when its time is up.
import { useEffect } from "react";
import { AccessibilityInfo, Platform } from "react-native";
import { hideToast, openToasts, type Toast } from "@/core/overlays";
import { useWatched } from "@/core/watched";
import { ToastLayer } from "./ToastLayer";

const defaultDuration = 5000;

/**
 * A toast shown again is a new record, which starts its time anew. An endless duration waits for `hideToast`. On Android
 * users can ask for more time to take action.
 */
function ToastTimer({ toast }: { toast: Toast }) {
  useEffect(() => {
    const duration = toast.duration ?? defaultDuration;
    if (!Number.isFinite(duration)) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const closeAfter = (time: number) => {
      clearTimeout(timer);
      timer = setTimeout(() => hideToast(toast.id), time);
    };
    closeAfter(duration);
    let isOver = false;
    if (Platform.OS === "android")
      void AccessibilityInfo.getRecommendedTimeoutMillis(duration).then((time) => isOver || closeAfter(time));
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [toast]);
  return null;
}

export function ToastHost() {
  const toasts = useWatched(openToasts);
  return (
    <>
      {toasts.map((toast) => (
        <ToastTimer key={toast.id} toast={toast} />
      ))}
      <ToastLayer />
    </>
  );
}
