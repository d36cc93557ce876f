// The running app, covered by the list of doors until one of them is taken. F2 brings the list back.
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { whenNavigationReady } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import type { Door, Entry } from "./door";
import { DoorList } from "./DoorList";
import { prepareEntry, returnHome } from "./prepareEntry";
import type { GalleryGateProps } from "./types";

export function Doorway({ feature: firstFeature = "", children }: GalleryGateProps & { feature?: string }) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const { onQuickActionPress } = useProjectFlow();
  const [feature, setFeature] = useState(firstFeature);
  const [isReady, setIsReady] = useState(false);
  const [chosen, setChosen] = useState<Door>();
  // A door is chosen at the press, but the entry exists only once the preparation is done. In
  // between, the list stays up and marks the chosen door as loading. The entry alone decides
  // whether the app or the list is in front.
  const [entry, setEntry] = useState<Entry>();
  const [isOverlayClosed, setIsOverlayClosed] = useState(false);
  // The list waits for this, because doors may navigate as soon as they open.
  useEffect(() => whenNavigationReady(() => setIsReady(true)), []);

  function showList() {
    setChosen(undefined);
    setEntry(undefined);
  }

  // An effect event reads the latest entry although the listener is added only once. While the
  // list is showing there is no entry, and the key does nothing.
  const onKey = useEffectEvent(({ key }: KeyboardEvent) => {
    if (key !== "F2" || !entry) return;
    returnHome();
    showList();
  });
  useEffect(() => {
    // On the way down: a text field keeps its keys to itself.
    addEventListener("keydown", onKey, true);
    return () => removeEventListener("keydown", onKey, true);
  }, []);

  async function enter(door: Door) {
    setChosen(door);
    // An overlay closed at an earlier door would otherwise stay hidden at this one.
    setIsOverlayClosed(false);
    try {
      const prepared = await prepareEntry(door, {
        dispatch,
        getState,
        startTool: (toolId) => onQuickActionPress(toolId, "navigate", true),
      });
      // The entry is set before the door opens, so the list gives way first. If opening then
      // fails, the catch below clears it and the list returns with a dialog.
      setEntry(prepared);
      await door.open?.(prepared);
    } catch (error) {
      showList();
      showDialog({ title: `"${door.name}" did not open`, message: (error as Error).message });
    }
  }

  // The app stays mounted under the list and keeps its state, but is inert and hidden from screen
  // readers until there is an entry. A door's overlay is drawn after the app, and so above it.
  return (
    <>
      <View aria-hidden={!entry} {...{ inert: !entry }} style={{ flex: 1 }}>
        {children}
      </View>
      {entry && chosen?.Overlay && !isOverlayClosed && (
        <chosen.Overlay entry={entry} onClose={() => setIsOverlayClosed(true)} />
      )}
      {!entry && isReady && (
        <View style={StyleSheet.absoluteFill}>
          <DoorList
            feature={feature}
            onFeature={setFeature}
            opening={chosen}
            onEnter={(door) => void enter(door)}
          />
        </View>
      )}
    </>
  );
}
