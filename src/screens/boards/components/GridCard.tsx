// One card of a two-column grid of boards or pins, with the mark of the select mode.
import type { ReactNode } from "react";
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

export const GRID_MARGIN = 12;

export function useCardPictureSize() {
  const { width } = useScreenDimensions();
  return { width: width / 2 - 20, height: width > 1000 ? 300 : 150 };
}

type GridCardProps = {
  label: string;
  /** Given only in select mode. */
  isChosen?: boolean;
  /** False for a card that cannot be chosen. */
  isChoosable?: boolean;
  onPress: () => void;
  children: ReactNode;
};

export function GridCard({ label, isChosen, isChoosable = true, onPress, children }: GridCardProps) {
  const isChoosing = isChosen !== undefined;
  const isLocked = isChoosing && !isChoosable;
  return (
    <Press
      accessibilityRole={isChoosing ? "checkbox" : "button"}
      accessibilityLabel={label}
      aria-checked={isChosen}
      activeScale={0.98}
      disabled={isLocked}
      onPress={onPress}
      style={[styles.card, isLocked && styles.locked]}
    >
      {children}
      {isChoosing && isChoosable && (
        <View style={styles.badge}>
          <Icon name={isChosen ? "checkmark-circle" : "ellipse-outline"} color={Colors.secondary} />
        </View>
      )}
    </Press>
  );
}

const styles = createStyles((theme) => ({
  card: view({ paddingHorizontal: 4, paddingVertical: 8, gap: theme.spacing.xs2 }),
  locked: view({ opacity: 0.5 }),
  badge: view({ position: "absolute", top: 16, right: 12, borderRadius: 12, backgroundColor: "white" }),
}));
