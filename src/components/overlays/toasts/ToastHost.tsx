// Mounted once at the root, after everything that toasts lie over: closes each toast when its time is up.
import { useEffect } from "react";
import { hideToast, openToasts, type Toast } from "@/core/overlays";
import { useWatched } from "@/core/watched";
import { ToastLayer } from "./ToastLayer";

const defaultDuration = 3000;

/** A toast shown again is a new record, which starts its time anew. An endless duration waits for `hideToast`. */
function ToastTimer({ toast }: { toast: Toast }) {
  useEffect(() => {
    const duration = toast.duration ?? defaultDuration;
    if (!Number.isFinite(duration)) return;
    const timer = setTimeout(() => hideToast(toast.id), duration);
    return () => clearTimeout(timer);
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
