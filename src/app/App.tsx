// The root component: the providers that every screen runs in, the start-up chain, the screens, and the sheets and
// overlays that show themselves above them.
import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { QueryClientProvider } from "@tanstack/react-query";
import * as ScreenOrientation from "expo-screen-orientation";
import { StatusBar } from "expo-status-bar";
import { useEffect, useState } from "react";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { Provider } from "react-redux";
import { CropHost } from "@/components/pictures/cropper/CropHost";
import { KeyboardProvider } from "@/components/keyboard";
import { Loader } from "@/components/loaders/Loader";
import { Cover, Coverable } from "@/components/overlays/Cover";
import { ActionSheetHost } from "@/components/overlays/sheets/ActionSheetHost";
import { DialogHost } from "@/components/overlays/dialogs/DialogHost";
import { ToastHost } from "@/components/overlays/toasts/ToastHost";
import { TooltipProvider } from "@/components/overlays/tooltips/TooltipProvider";
import { useAppFonts } from "@/components/text/useAppFonts";
import { queryClient } from "@/core/api/queryClient";
import { beginLaunch } from "@/core/device/incomingLinks/launch";
import { logger } from "@/core/logger";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { KnockNotificationProvider, KnockProviderWrapper } from "@/flows/notifications/sharedNotifications";
import { GalleryGate } from "@/gallery";
import { BoardSheets } from "@/screens/boards/BoardSheets";
import { LoginBottomSheet } from "@/screens/signIn/LoginBottomSheet";
import { useAppSelector } from "@/store/hooks";
import { deepLinkLoading } from "@/store/session/sessionSelectors";
import { store } from "@/store/store";
import { AfterStart } from "./afterStart/AfterStart";
import { CrashBoundary } from "./errors/CrashBoundary";
import { GlobalImageViewer } from "./GlobalImageViewer";
import { AppNavigationContainer } from "./navigation/AppNavigationContainer";
import { RootStackNavigator } from "./navigation/RootStackNavigator";
import { SplashMark } from "./navigation/SplashFallback";
import { FeedbackSheetSwitch, SupportWindowSwitch } from "./settingsOverlays";
import { Bootstrap } from "./startUp/Bootstrap";
import { prepareProcess } from "./startUp/prepareProcess";
import { AppUpdatesOverlay } from "./updates/AppUpdatesOverlay";

prepareProcess();

export const App = crashReporting.wrap(Root);

function Root() {
  useState(beginLaunch);
  const areFontsReady = useAppFonts();
  usePortraitLock();
  return (
    <QueryClientProvider client={queryClient}>
      <Provider store={store}>
        <SafeAreaProvider>
          <KeyboardProvider>
            <GestureHandlerRootView>
              <CrashBoundary>
                <Bootstrap />
                <KnockProviderWrapper>
                  <KnockNotificationProvider>
                    {areFontsReady ? <Screens /> : <SplashMark />}
                  </KnockNotificationProvider>
                </KnockProviderWrapper>
              </CrashBoundary>
              <SupportWindowSwitch />
              <CropHost />
              <DialogHost />
              <ActionSheetHost />
              <ToastHost />
            </GestureHandlerRootView>
          </KeyboardProvider>
        </SafeAreaProvider>
      </Provider>
    </QueryClientProvider>
  );
}

function Screens() {
  return (
    <TooltipProvider>
      <BottomSheetModalProvider>
        <AppNavigationContainer>
          <Coverable isUnderSheets>
            <LoginBottomSheet />
            <BoardSheets />
            <FeedbackSheetSwitch />
            <StatusBar style="dark" />
            <GalleryGate>
              <RootStackNavigator />
            </GalleryGate>
            <GlobalImageViewer />
            <DeepLinkLoader />
            <AfterStart />
            <AppUpdatesOverlay />
          </Coverable>
        </AppNavigationContainer>
      </BottomSheetModalProvider>
    </TooltipProvider>
  );
}

function DeepLinkLoader() {
  const isLoading = useAppSelector(deepLinkLoading);
  return (
    <Cover isOpen={isLoading}>
      <Loader visible={isLoading} />
    </Cover>
  );
}

/** Screens that turn with the phone unlock it themselves. */
function usePortraitLock() {
  useEffect(() => {
    ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP).catch((error: Error) => {
      // Most browsers leave the turning to the phone.
      if (error.name !== "NotSupportedError") logger.error("Failed to lock orientation:", error);
    });
  }, []);
}
