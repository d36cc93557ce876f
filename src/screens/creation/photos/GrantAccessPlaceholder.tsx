import { StyleSheet, View } from "react-native";
import { BlurView } from "@/components/layout/BlurView";
import { Icon } from "@/components/icons/Icon";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/** Covers its parent until the user lets the app see the photos. */
export function GrantAccessPlaceholder({ onRequireAccess }: { onRequireAccess: () => void }) {
  // Later siblings paint over earlier ones, so the blur softens the picture while the words stay
  // sharp above both.
  return (
    <View style={styles.cover}>
      <Picture source="placeholderphotos.webp" size="public" style={StyleSheet.absoluteFill} />
      <BlurView intensity={15} />
      <View style={styles.words}>
        <Icon name="images-outline" size={48} color="white" style={styles.icon} />
        <Text style={styles.text}>Tap to allow full access and view your photos here 📸</Text>
        <MobileGeneralButton
          label="Start Renovating"
          accessibilityHint="Double tap to allow access to your photos"
          onPress={onRequireAccess}
        />
      </View>
    </View>
  );
}

/**
 * The absolute fill takes the cover out of the parent's layout, so it has to come after the
 * siblings it should hide. The hidden overflow clips picture and blur to the rounded corners.
 */
const styles = createStyles((theme) => ({
  cover: view({ ...StyleSheet.absoluteFill, overflow: "hidden", borderRadius: theme.borderRadius.xl }),
  words: view({
    flex: 1,
    justifyContent: "center",
    gap: theme.spacing.lg,
    padding: theme.spacing.xl5,
    backgroundColor: "rgba(0, 0, 0, 0.45)",
  }),
  icon: text({ alignSelf: "center" }),
  text: text({
    ...theme.textVariants.lg,
    fontFamily: theme.fontFamily.semibold,
    color: "white",
    textAlign: "center",
  }),
}));
