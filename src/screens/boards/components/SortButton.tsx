import { useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Sheet } from "@/components/overlays/sheets/Sheet";
import { useCloseWithScreen } from "@/core/navigation";
import { SORT_OPTIONS, type SortId } from "../boardList";

/** Long enough to see the choice being marked. */
const closingDelay = 200;

export function SortButton({ sortId, onChange }: { sortId: SortId; onChange: (id: SortId) => void }) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  // In a tab, whose sheets lie over the others, too.
  useCloseWithScreen(isOpen, close);
  return (
    <>
      <IconButton
        icon="swap-vertical"
        label="Sort"
        tone="soft"
        size={48}
        iconSize={22}
        onPress={() => setIsOpen(true)}
      />
      <Sheet label="Sort" visible={isOpen} onClose={close}>
        <View role="radiogroup" aria-label="Sort">
          {SORT_OPTIONS.map(({ id, name, icon }) => (
            <Button
              key={id}
              label={name}
              icon={icon}
              variant={id === sortId ? "soft" : "outline"}
              accessibilityRole="radio"
              aria-checked={id === sortId}
              onPress={() => {
                onChange(id);
                setTimeout(close, closingDelay);
              }}
              style={{ justifyContent: "flex-start", borderWidth: 0 }}
            />
          ))}
        </View>
      </Sheet>
    </>
  );
}
