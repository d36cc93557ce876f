/*
 * Lists the uploaded screenshots with a button to add one and a button on each row to remove it.
 * It holds no state: presses go up through the two callbacks, and the rows change when the parent
 * passes new lists.
 */
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { createStyles, image, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { MAX_SCREENSHOTS } from "./createRequestReducer";
import { stepStyles } from "./StepPage";

type ScreenshotUploaderProps = {
  /**
   * The addresses serve as row keys too, so they have to be distinct.
   */
  screenshots: string[];
  /** Those whose deletion is under way. */
  removing: string[];
  /**
   * Not called once the list is full, as the button is disabled then.
   */
  onShowImageOptions: () => void;
  /**
   * Gets the address and not the number shown, which changes: when the first of three goes, the
   * row that read "Screenshot 2" becomes "Screenshot 1".
   */
  onRemoveScreenshot: (url: string) => void;
};

/**
 * The two callbacks are gathered in `on`. A row whose address is in `removing` stays in place,
 * faded and with its button disabled, so the same deletion cannot be started twice from here.
 */
export function ScreenshotUploader({ screenshots, removing, ...on }: ScreenshotUploaderProps) {
  // Compared with `>=`, so a list longer than the limit counts as full too. With a limit of 3, two
  // screenshots leave the button usable and three disable it.
  const isFull = screenshots.length >= MAX_SCREENSHOTS;
  const color = isFull ? Colors.textTertiary : Colors.primary;
  return (
    <View style={stepStyles.group}>
      <Text style={stepStyles.label}>Screenshots (Optional)</Text>
      <Press disabled={isFull} onPress={on.onShowImageOptions} style={[styles.add, isFull && styles.faint]}>
        <Icon name="images-outline" size={20} color={color} />
        <Text style={[stepStyles.label, { color }]}>Add Screenshot</Text>
      </Press>
      {screenshots.map((url, index) => (
        <Row key={url} gap={12} style={[styles.row, removing.includes(url) && styles.faint]}>
          <Picture source={url} alt="" style={styles.preview} />
          <View style={styles.texts}>
            <Text style={stepStyles.label}>{`Screenshot ${index + 1}`}</Text>
            <Text style={stepStyles.small}>Uploaded successfully</Text>
          </View>
          <IconButton
            icon="close"
            label={`Remove screenshot ${index + 1}`}
            size={32}
            tone="soft"
            disabled={removing.includes(url)}
            onPress={() => on.onRemoveScreenshot(url)}
          />
        </Row>
      ))}
      <Text style={stepStyles.small}>
        {`Add up to ${MAX_SCREENSHOTS} screenshots to help illustrate your post (${screenshots.length}/${MAX_SCREENSHOTS})`}
      </Text>
    </View>
  );
}

const styles = createStyles(({ spacing, colors, borderRadius }) => ({
  add: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
    height: 64,
    borderWidth: 1.5,
    borderStyle: "dashed",
    borderColor: colors.gray[300],
    borderRadius: borderRadius.lg,
  }),
  faint: view({ opacity: 0.5 }),
  row: view({
    padding: spacing.sm,
    paddingRight: spacing.base,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: borderRadius.lg,
  }),
  preview: image({ width: 60, height: 60, borderRadius: borderRadius.base }),
  texts: view({ flex: 1 }),
}));
