import { Press } from "@/components/buttons/Press";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { Text } from "@/components/text/Text";
import type { ToolId } from "@/core/api/projectTypes";
import { ToolDrawing } from "@/flows/tools/ToolDrawing";
import type { HomeToolEntry } from "@/flows/tools/tools";
import { createStyles, text, view } from "@/theme/createStyles";

type AIRenovationKitItemProps = { tool: HomeToolEntry; onToolPress: (id: ToolId) => void };

export function AIRenovationKitItem({ tool, onToolPress }: AIRenovationKitItemProps) {
  const side = useScreenDimensions().width / 3.5 - 18;
  return (
    <Press
      accessibilityLabel={tool.name}
      haptic={false}
      disabled={tool.soon}
      onPress={() => onToolPress(tool.id)}
      style={[styles.card, { width: side, height: side }]}
    >
      <ToolDrawing icon={tool.svgIcon} size={side * 0.34} />
      <Text numberOfLines={2} style={styles.name}>
        {tool.name}
      </Text>
      {tool.isNew && <Text style={styles.badge}>New</Text>}
    </Press>
  );
}

const styles = createStyles(({ colors, spacing, borderRadius, shadows, fontFamily }) => ({
  card: view({
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.surface,
    ...shadows.base,
  }),
  name: text({
    maxWidth: "90%",
    fontSize: 11,
    lineHeight: 14,
    fontFamily: fontFamily.bold,
    textAlign: "center",
  }),
  badge: text({
    position: "absolute",
    top: 5,
    right: 5,
    paddingHorizontal: 5,
    borderRadius: 7,
    overflow: "hidden",
    backgroundColor: colors.secondary,
    fontSize: 9,
    lineHeight: 14,
    fontFamily: fontFamily.bold,
    color: "white",
  }),
}));
