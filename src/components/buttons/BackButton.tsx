/*
 * Draws a chevron and a text in one pressable, and leaves it to `onPress` what going back means.
 */
import { Icon } from "@/components/icons/Icon";
import { Press } from "./Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";

type BackButtonProps = { onPress?: () => void; text?: string; textColor?: string };

export function BackButton({ onPress, text = "Back", textColor = "black" }: BackButtonProps) {
  // An empty `text` leaves the chevron alone on screen; `||` still names the control "Back", where
  // the default covers only undefined.
  return (
    <Press accessibilityLabel={text || "Back"} onPress={onPress} style={{ zIndex: 999 }}>
      <Row gap={2} style={{ padding: 4 }}>
        <Icon name="chevron-left" size={16} color={textColor} />
        <Text style={{ color: textColor }}>{text}</Text>
      </Row>
    </Press>
  );
}
