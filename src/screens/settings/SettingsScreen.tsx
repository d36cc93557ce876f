// So far the account alone: who is signed in, and the ways in and out.
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon } from "@/components/icons/Icon";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { goBack, navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { useAppSelector } from "@/store/hooks";
import { signOut } from "@/store/session/leaveAccount";
import { selectIsLoggedIn, selectUser } from "@/store/session/sessionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";

const guest = { name: "You are not signed in", detail: "Sign in to keep your projects on any device." };

export function SettingsScreen() {
  const user = useAppSelector(selectUser);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { name, detail } = isLoggedIn
    ? { name: (user?.dbData?.name || user?.displayName)?.trim() || "No name", detail: user?.email }
    : guest;

  return (
    <Screen>
      <HeaderRow title="Settings" onBack={goBack} />
      <View style={styles.content}>
        <View style={styles.account}>
          <Icon name="person-circle-outline" size={72} color={theme.colors.gray[400]} />
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.detail}>{detail}</Text>
        </View>
        {isLoggedIn ? (
          <Button label="Sign Out" variant="outline" onPress={signOut} />
        ) : (
          <Button label="Sign In or Create Account" onPress={() => navigate(routes.mobileLoginScreen)} />
        )}
      </View>
    </Screen>
  );
}

const styles = createStyles(({ spacing, colors, borderRadius, fontFamily, textVariants }) => ({
  content: view({ padding: spacing.lg, gap: spacing.lg }),
  account: view({
    alignItems: "center",
    gap: spacing.xs,
    padding: spacing.xl2,
    borderRadius: borderRadius.xxl,
    backgroundColor: colors.gray[50],
  }),
  name: text({ ...textVariants.lg, fontFamily: fontFamily.semibold, textAlign: "center" }),
  detail: text({ ...textVariants.sm, color: colors.textSecondary, textAlign: "center" }),
}));
