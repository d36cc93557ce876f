// Asks an account that came by e-mail link for its name.
import { useState } from "react";
import { ActivityIndicator, Keyboard, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { TextInput } from "@/components/fields/TextInput";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { useGetKeyboardVisibility } from "@/components/keyboard/useGetKeyboardVisibility";
import { useOwnScreen } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { routes } from "@/core/routes";
import { auth } from "@/core/services/auth/auth";
import { useOneAtATime } from "@/core/useOneAtATime";
import { useAppDispatch } from "@/store/hooks";
import { updateUser } from "@/store/session/accountThunks";
import { createStyles, text, view } from "@/theme/createStyles";
import { IntroBackground } from "@/components/pictures/IntroBackground";
import { FieldError } from "./components/FieldError";

/**
 * Saving runs in three steps that must keep their order: store the name, reload the signed-in
 * user, then give way to the settings. The button and the keyboard's submit key both go through
 * complete, so an empty name is turned down in one place whichever way it comes.
 */
export function PostEmailLinkScreen() {
  const dispatch = useAppDispatch();
  const isKeyboardVisible = useGetKeyboardVisibility();
  const [name, setName] = useState("");
  const [error, setError] = useState("");
  const { isRunning: isSaving, run } = useOneAtATime();
  const ownScreen = useOwnScreen();

  const change = (typed: string) => {
    // The first keystroke after a refusal takes away both the message and the red border, since
    // both hang on error being non-empty.
    setName(typed);
    setError("");
  };

  const save = async () => {
    try {
      // unwrap turns a rejected thunk into a throw. Without it the dispatch would resolve after a
      // failure too, and the screen would move on with no name stored.
      await dispatch(updateUser({ displayName: name, removeProfilePicture: false })).unwrap();
      // Waits for the reload before leaving. A reload that fails also lands in the catch, though
      // the name is stored by then; a second try simply runs both steps again.
      await auth.reloadCurrentUser();
      ownScreen.replace(routes.settingsScreen);
    } catch {
      // All three steps above end here when they fail. The user may have left while the save was
      // running, and a dialog over some other screen would make no sense there.
      if (ownScreen.isInFront()) showDialog({ title: "Something went wrong, please try again" });
    }
  };

  // An empty string is falsy, so it sets the message and save is not started.
  const complete = () => (name ? run(save) : setError("Please enter your name to complete"));

  // Order matters here: the full-size touch layer is drawn before the form and so lies beneath it.
  // A touch beside the form closes the keyboard, while one on the field or button stays with the
  // form.
  return (
    <View style={styles.screen}>
      <IntroBackground isBlurred={isKeyboardVisible} />
      <View aria-hidden onTouchStart={Keyboard.dismiss} style={styles.outside} />
      <View style={styles.form}>
        <TextInput
          value={name}
          onChangeText={change}
          onSubmitEditing={complete}
          placeholder="Enter your name"
          placeholderTextColor="rgba(255, 255, 255, 0.7)"
          style={[styles.field, error !== "" && styles.refused]}
        />
        {error !== "" && <FieldError>{error}</FieldError>}
        <Press accessibilityLabel="Complete" onPress={complete} disabled={isSaving} style={styles.button}>
          {isSaving ? (
            <ActivityIndicator size="small" color="#000000" />
          ) : (
            <Text style={styles.label}>Complete</Text>
          )}
        </Press>
      </View>
      <KeyboardSpacer />
    </View>
  );
}

/**
 * refused changes no more than the colour of a border that field already draws, so an error does
 * not shift the layout. It must come after field in the style array to win.
 */
const styles = createStyles(({ spacing, fontFamily }) => ({
  screen: view({ flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "#000000" }),
  outside: view({ position: "absolute", inset: 0 }),
  form: view({ width: "80%", maxWidth: 420, gap: spacing.base }),
  field: text({
    height: 50,
    paddingHorizontal: spacing.xl,
    borderRadius: 25,
    borderWidth: 1,
    borderColor: "#FFFFFF",
    backgroundColor: "rgba(255, 255, 255, 0.15)",
    fontSize: 16,
    color: "#FFFFFF",
  }),
  refused: text({ borderColor: "#EF4444" }),
  button: view({
    height: 50,
    borderRadius: 25,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#FFFFFF",
  }),
  label: text({ fontFamily: fontFamily.semibold, fontSize: 16, color: "#000000" }),
}));
