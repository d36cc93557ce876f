import { View } from "react-native";
import { Text } from "@/components/text/Text";
import { look } from "./look";

/** The heading of a page, and the line under it. */
export function Introduction({ title, line }: { title: string; line?: string }) {
  return (
    <View style={{ gap: 4 }}>
      <Text role="heading" aria-level={2} accessibilityHint={line} style={look.heading}>
        {title}
      </Text>
      {line ? <Text style={look.body}>{line}</Text> : null}
    </View>
  );
}
