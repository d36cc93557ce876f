import { useFocusEffect } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { ScrollView, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { TextField } from "@/components/fields/TextField";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon } from "@/components/icons/Icon";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Screen } from "@/components/layout/Screen";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { closeScreens, goBack } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { appAnalytics } from "@/core/services/analytics/appAnalytics";
import { useLeaveQuestion } from "@/core/useLeaveQuestion";
import { useAppSelector } from "@/store/hooks";
import { requestAccountDeletion } from "@/store/session/leaveAccount";
import { selectIsLoggedIn, selectUser, selectUserId } from "@/store/session/sessionSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { useProfileForm } from "./useProfileForm";

const PICTURE_SIZE = 125;

const reportView = () => appAnalytics.logEvent("profile_screen_viewed");

const confirmLeaving = (leave: () => void) =>
  showDialog({
    title: "Don't forget to save !",
    message: "If you made any changes, don't forget to save them",
    buttons: [
      { text: "Stay", style: "cancel" },
      { text: "Leave", onPress: leave },
    ],
  });

export function MobileProfileScreen() {
  const email = useAppSelector(selectUser)?.email;
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const form = useProfileForm();
  useLeaveQuestion(form.hasUnsavedChanges, confirmLeaving);
  useFocusEffect(reportView);
  useCloseWithAccount();

  return (
    <Screen>
      <HeaderRow title="Edit Profile" onBack={goBack} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.portrait}>
          <Press accessibilityLabel="Change profile picture" onPress={form.pickPicture} style={styles.circle}>
            {form.picture ? (
              <Picture
                source={form.picture}
                alt="Profile picture"
                contentFit="cover"
                style={styles.picture}
              />
            ) : (
              <Icon name="person" size={56} color={Colors.gray[400]} />
            )}
            <View style={styles.badge}>
              <Icon name="camera" size={18} color="white" />
            </View>
          </Press>
          {form.picture ? (
            <Button
              label="Remove"
              icon="remove-circle-outline"
              size="sm"
              variant="dangerSoft"
              onPress={form.removePicture}
            />
          ) : null}
        </View>
        {isLoggedIn && (
          <>
            <TextField
              placeholder="Full Name"
              icon="person-outline"
              autoComplete="name"
              value={form.displayName}
              onChangeText={form.setDisplayName}
            />
            <TextField placeholder="Email Address" icon="mail-outline" editable={false} value={email ?? ""} />
          </>
        )}
        <Press onPress={requestAccountDeletion} style={styles.delete}>
          <Text style={styles.deleteLabel}>Delete Account</Text>
        </Press>
      </ScrollView>
      <Button
        label={form.isSaving ? "saving..." : "Save"}
        loading={form.isSaving}
        disabled={!form.canSave}
        onPress={form.save}
        style={styles.save}
      />
      <KeyboardSpacer />
    </Screen>
  );
}

function useCloseWithAccount() {
  const userId = useAppSelector(selectUserId);
  const [owner] = useState(userId);
  const hasLeft = userId !== owner;
  useEffect(() => {
    if (hasLeft) closeScreens(["MobileProfileScreen"]);
  }, [hasLeft]);
}

const round = { width: PICTURE_SIZE, height: PICTURE_SIZE, borderRadius: PICTURE_SIZE / 2 };

const styles = createStyles(({ colors, spacing, fontFamily }) => ({
  content: view({ flexGrow: 1, paddingHorizontal: spacing.xl, paddingTop: spacing.base, gap: spacing.base }),
  // As tall with the button as without, so that the fields stay where they are.
  portrait: view({ alignItems: "center", gap: spacing.base, height: PICTURE_SIZE + 56 }),
  circle: view({
    ...round,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.gray[100],
  }),
  picture: image(round),
  badge: view({
    position: "absolute",
    right: 0,
    bottom: 0,
    padding: 7,
    borderRadius: 20,
    borderWidth: 3,
    borderColor: "white",
    backgroundColor: colors.secondary,
  }),
  delete: view({ marginTop: "auto", alignSelf: "center", padding: spacing.base }),
  deleteLabel: text({ fontSize: 15, fontFamily: fontFamily.semibold, color: colors.error[600] }),
  save: view({ marginHorizontal: spacing.xl, marginTop: spacing.xs, marginBottom: spacing.base }),
}));
