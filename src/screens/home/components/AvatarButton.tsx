import { View } from "react-native";
import { GlassButton } from "@/components/buttons/GlassButton";
import { Icon } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppSelector } from "@/store/hooks";
import { selectIsLoggedIn, selectUser, selectUserName } from "@/store/session/sessionSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { initialsOf } from "./initialsOf";

export function AvatarButton() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const openSettings = () => {
    trackEvent("home_avatar_pressed");
    navigate(routes.settingsScreen);
  };
  return (
    <GlassButton
      accessibilityRole="button"
      accessibilityLabel={isLoggedIn ? "Open settings" : "Sign in"}
      accessibilityHint={isLoggedIn ? "Double tap to open settings screen" : "Double tap to sign in"}
      onPress={openSettings}
      style={styles.button}
    >
      {isLoggedIn ? <OwnAvatar /> : <GenericAvatar />}
    </GlassButton>
  );
}

function OwnAvatar() {
  const picture = useAppSelector(selectUser)?.dbData?.profile_picture;
  const initials = initialsOf(useAppSelector(selectUserName));
  if (picture) return <Picture source={picture} size="iconsize" contentFit="cover" style={styles.picture} />;
  if (!initials) return <GenericAvatar />;
  return (
    <View style={styles.initials}>
      <Text style={styles.letters}>{initials}</Text>
    </View>
  );
}

const GenericAvatar = () => <Icon name="person-circle-outline" size={24} />;

const styles = createStyles(({ colors, fontFamily }) => ({
  button: view({ width: 40, height: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" }),
  picture: image({ width: 28, height: 28, borderRadius: 14 }),
  initials: view({
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: `${colors.secondary}20`,
  }),
  letters: text({ fontSize: 12, lineHeight: 16, fontFamily: fontFamily.semibold }),
}));
