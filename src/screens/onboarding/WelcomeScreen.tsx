// What a new user sees first, in the place of the onboarding questions: one page, with a way on and a way to sign in.
import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";
import { View } from "react-native";
import { videoAssets } from "@/assets/videos";
import { AppLogo } from "@/components/icons/AppLogo";
import { Button } from "@/components/buttons/Button";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { setIsOnboardingCompleteStorage, setSurveyShown } from "@/core/device/flags";
import { navigate, resetTo } from "@/core/navigation";
import { routes } from "@/core/routes";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import type { AppDispatch, RootState } from "@/store/rootState";
import { selectIsLoginForced } from "@/store/session/remoteConfigSelectors";
import { selectIsBlogDeepLinkActive, selectIsLoggedIn } from "@/store/session/sessionSelectors";
import { setInitialScreenPresented, setIsOnboardingComplete } from "@/store/session/sessionSlice";
import { createStyles, text, view } from "@/theme/createStyles";

/** For good: the device remembers. A blog link that came meanwhile is taken up now. */
function completeOnboarding(dispatch: AppDispatch, getState: () => RootState) {
  // Neither write is awaited, so the user moves on at once, whatever the device's storage takes.
  void setSurveyShown();
  void setIsOnboardingCompleteStorage();
  dispatch(setIsOnboardingComplete(true));
  dispatch(setInitialScreenPresented(true));
  // The link flag is read from the store at this moment, not from a value kept since the last
  // render, so a link that came just before the press still decides the target.
  resetTo({
    name: selectIsBlogDeepLinkActive(getState()) ? "BlogDeepLinkLoadingScreen" : "BottomTabNavigator",
  });
}

/**
 * There are two ways out, and both end in `completeOnboarding`: "Get started" dispatches it
 * directly, while "Sign in" only opens the login screen and leaves the rest to the effect below.
 */
export function WelcomeScreen() {
  const dispatch = useAppDispatch();
  // Focus has two uses: the video plays only while this page is in front, and a login is acted on
  // only then.
  const isFocused = useIsFocused();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  // A forced login removes "Get started" and makes "Sign in" the primary button, so the page can
  // then be left for the app only by logging in.
  const isLoginForced = useAppSelector(selectIsLoginForced);

  // Every road of signing in ends by coming back here.
  useEffect(() => {
    // Login alone is not enough: it can turn true while the login screen is still in front, and a
    // reset would then replace the stack under it. A user who is already logged in passes straight
    // through. The function is handed to `dispatch` uncalled, as a thunk, which supplies
    // `getState`.
    if (isFocused && isLoggedIn) dispatch(completeOnboarding);
  }, [dispatch, isFocused, isLoggedIn]);

  return (
    <Screen style={styles.page}>
      <View style={styles.hero} aria-hidden>
        <VideoPlayer
          source={videoAssets.AppIntro}
          resizeMode="cover"
          shouldPlay={isFocused}
          fullScreen
          loop
          isMuted
        />
      </View>
      <View style={styles.words}>
        <AppLogo centred width={152} height={40} />
        <Text role="heading" aria-level={1} style={styles.line}>
          See your home in any style, from a single photo.
        </Text>
      </View>
      <View style={styles.buttons}>
        {!isLoginForced && (
          <Button label="Get started" size="lg" onPress={() => dispatch(completeOnboarding)} />
        )}
        <Button
          label="Sign in"
          size="lg"
          variant={isLoginForced ? "primary" : "plain"}
          onPress={() => navigate(routes.mobileLoginScreen)}
        />
      </View>
    </Screen>
  );
}

/**
 * The hero's `flex: 1` takes the height that the words and buttons leave, and its hidden overflow
 * clips the video to the rounded corners.
 */
const styles = createStyles(({ spacing, colors, borderRadius, fontFamily, textVariants }) => ({
  page: view({ width: "100%", maxWidth: 560, alignSelf: "center", padding: spacing.lg, gap: spacing.xl3 }),
  hero: view({
    flex: 1,
    borderRadius: borderRadius.xl3,
    overflow: "hidden",
    backgroundColor: colors.gray[100],
  }),
  words: view({ alignItems: "center", gap: spacing.base, paddingHorizontal: spacing.lg }),
  line: text({
    ...textVariants.xxl,
    fontFamily: fontFamily.semibold,
    letterSpacing: -0.4,
    textAlign: "center",
  }),
  buttons: view({ gap: spacing.xs }),
}));
