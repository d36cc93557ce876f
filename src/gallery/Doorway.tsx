// The running app, covered by the list of doors until one of them is taken.
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { whenNavigationReady } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import type { Door, Entry } from "./door";
import { DoorList } from "./DoorList";
import type { GalleryGateProps } from "./types";
import { usePrepareEntry } from "./usePrepareEntry";

export function Doorway({ feature, children }: GalleryGateProps & { feature?: string }) {
  const prepareEntry = usePrepareEntry();
  const [isReady, setIsReady] = useState(false);
  const [chosen, setChosen] = useState<Door>();
  const [entry, setEntry] = useState<Entry>();
  const [isOverlayClosed, setIsOverlayClosed] = useState(false);
  useEffect(() => whenNavigationReady(() => setIsReady(true)), []);

  async function enter(door: Door) {
    setChosen(door);
    try {
      const prepared = await prepareEntry(door);
      setEntry(prepared);
      await door.open?.(prepared);
    } catch (error) {
      setChosen(undefined);
      setEntry(undefined);
      showDialog({ title: `"${door.name}" did not open`, message: (error as Error).message });
    }
  }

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
          <DoorList firstFeature={feature} opening={chosen} onEnter={(door) => void enter(door)} />
        </View>
      )}
    </>
  );
}
