/*
 * Sets an icon before a short text that may shrink and wrap; the caller's icon props come after
 * the default size and colour and so replace them.
 */
import { Icon, type IconProps } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { Colors } from "@/theme/tokenColors";
import { look } from "./look";

/** A small fact behind its icon. */
export function IconLine({ text, ...icon }: IconProps & { text: string }) {
  return (
    <Row gap={4} justify="center">
      <Icon size={14} color={Colors.textSecondary} {...icon} />
      <Text style={[look.small, look.centred, { flexShrink: 1 }]}>{text}</Text>
    </Row>
  );
}
