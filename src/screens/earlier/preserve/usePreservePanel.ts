// What every preserve panel does: the order of its chips, its three questions, and the viewer of the shade.
import { useEffect, useRef, useState } from "react";
import type { LabeledObject } from "@/core/api/projectTypes";
import { runHaptic } from "@/core/device/haptics";
import { hideAllToasts, isToastOpen, showDialog, showToast } from "@/core/overlays";
import type { Preservation } from "./preservation";

const TOAST_ID = "auto-shade-toast";

const questions = {
  loseShade: {
    title: "Custom Shade",
    message:
      "You have already drawn over the image. Selecting this will remove the custom shade when you renovate. Do you want to continue?",
  },
  loseObjects: {
    title: "Custom Shade",
    message:
      "You have already selected some objects. Drawing over the image will remove the selected objects. Do you want to continue?",
  },
  loseAll: {
    title: "Clear All Shade",
    message: "This will clear all objects and custom shade. Do you want to continue?",
  },
};

function ask(question: keyof typeof questions, onPress: () => void) {
  showDialog({
    ...questions[question],
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "OK", onPress },
    ],
  });
}

export function usePreservePanel(preservation: Preservation, defaultShowShadeViewer = false) {
  const { way, toggle, forgetObjects, deleteMask, openBrush } = preservation;
  const [isViewing, setIsViewing] = useState(defaultShowShadeViewer);
  const chips = useChosenFirst(preservation);
  useAutoShadeToast(preservation, setIsViewing);

  function choose(labelId: string) {
    if (way !== "shade") return toggle(labelId);
    ask("loseShade", () => {
      deleteMask();
      toggle(labelId);
    });
  }

  function draw() {
    forgetObjects();
    openBrush();
  }

  function clear() {
    deleteMask();
    forgetObjects();
  }

  return {
    chips,
    choose,
    shade: () => (way === "objects" ? ask("loseObjects", draw) : draw()),
    clearAll: () => ask("loseAll", clear),
    isViewing,
    setIsViewing,
  };
}

/**
 * The objects that were chosen when the list came lead it; choosing moves nothing. Every answer of the service brings
 * the list anew, so it is known by what it holds.
 */
function useChosenFirst({ objects, chosenIds }: Preservation) {
  const list = JSON.stringify(objects);
  const [leading, setLeading] = useState({ list, chosenIds });
  if (leading.list !== list) setLeading({ list, chosenIds });
  const leads = (object: LabeledObject) => leading.chosenIds.includes(object.originalObject);
  return [...objects.filter(leads), ...objects.filter((object) => !leads(object))];
}

/** Tells of a shade that the service makes while the panel is open. */
function useAutoShadeToast({ maskId, maskSource }: Preservation, setIsViewing: (is: boolean) => void) {
  const autoMaskId = maskSource === "auto" ? maskId : undefined;
  const known = useRef(autoMaskId);

  useEffect(() => {
    if (known.current === autoMaskId) return;
    known.current = autoMaskId;
    if (!autoMaskId) return;
    const timer = setTimeout(() => {
      if (isToastOpen(TOAST_ID)) return;
      runHaptic();
      showToast({
        id: TOAST_ID,
        title: "Auto Shade Applied",
        tone: "light",
        placement: "top",
        duration: 15000,
        onPress: () => setIsViewing(true),
      });
    }, 350);
    return () => clearTimeout(timer);
  }, [autoMaskId, setIsViewing]);

  useEffect(() => hideAllToasts, []);
}
