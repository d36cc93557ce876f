import { type RefObject, useEffect } from "react";
import type { TextInputHandle } from "@/components/fields/TextInput";
import { shouldShowStyleSelectorHelper } from "@/core/device/flags";

const delay = 800;

/** Puts the cursor into the prompt the first time that this device shows one. */
export function useFirstFocus(field: RefObject<TextInputHandle | null>) {
  useEffect(() => {
    const focusOnce = async () => {
      if (await shouldShowStyleSelectorHelper()) field.current?.focus();
    };
    const timer = setTimeout(() => void focusOnce().catch(() => undefined), delay);
    return () => clearTimeout(timer);
  }, [field]);
}
