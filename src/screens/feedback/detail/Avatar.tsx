import { View } from "react-native";
import { iconAssets } from "@/assets/icons";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { colors } from "@/theme/colors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { getInitials } from "../shared/userLabels";

/** A writer's initials, or the support team's picture. */
export function Avatar({ email, isTeam }: { email?: string; isTeam?: boolean }) {
  return (
    <View aria-hidden style={[styles.place, !isTeam && styles.circle]}>
      {isTeam ? (
        <Picture source={iconAssets.NewIcon} alt="" style={styles.team} />
      ) : (
        <Text style={styles.initials}>{getInitials(email)}</Text>
      )}
    </View>
  );
}

const styles = createStyles(({ textVariants, fontFamily }) => ({
  place: view({ width: 32, height: 32, alignItems: "center", justifyContent: "center" }),
  circle: view({ borderRadius: 16, backgroundColor: colors.primary }),
  initials: text({ ...textVariants.xs, color: colors.white, fontFamily: fontFamily.bold }),
  team: image({ width: 24, height: 24, borderRadius: 6 }),
}));
