/*
 * Asks for access to photos through a switch that works like a button: a press starts the album
 * action of the asset flow. The box keeps no state of its own, so what follows from the press
 * depends on the flow and on the list that chose to draw this box.
 */
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Switch } from "@/components/fields/Switch";
import { Text } from "@/components/text/Text";
import type { AssetFlow } from "@/flows/projectFlow/useAssetFlow";
import { createStyles, text, view } from "@/theme/createStyles";

/** Its switch stays off: a granted permission puts the pictures in this box's place. */
export function PermissionRequestSwitchBox({
  isPermissionGranted,
  onAlbumPress,
}: Pick<AssetFlow, "isPermissionGranted" | "onAlbumPress">) {
  // `checked` is fixed at false, so a press does not flip the switch here, and the result of
  // onAlbumPress is dropped.
  return (
    <View style={styles.box}>
      <Row justify="space-between">
        <Icon name="checkmark-circle-outline" size={28} />
        <Switch
          accessibilityLabel="Allow access to photos"
          checked={false}
          value={isPermissionGranted}
          onPress={() => void onAlbumPress()}
        />
      </Row>
      <Text role="heading" aria-level={2} style={styles.title}>
        Allow Plinthora (Olvo) to access only the photos you choose.
      </Text>
      <Text style={styles.text}>
        Grant access to at least one photo, so you can upload your starting point image.
      </Text>
    </View>
  );
}

/**
 * The box brings its own side margin, because the list container around it sets none.
 */
const styles = createStyles((theme) => ({
  box: view({
    gap: theme.spacing.base,
    marginHorizontal: theme.spacing.lg,
    padding: theme.spacing.xl,
    borderRadius: theme.borderRadius.xxl,
    backgroundColor: theme.colors.gray[100],
  }),
  title: text({ ...theme.textVariants.lg, fontFamily: theme.fontFamily.semibold }),
  text: text({ ...theme.textVariants.sm, color: theme.colors.gray[600] }),
}));
