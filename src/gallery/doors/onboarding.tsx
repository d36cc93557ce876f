/*
 * Opens the onboarding flows, either by navigating to their routes or by laying a page over the
 * app as an overlay. Pages wrapped by covering close when the navigation state changes, while the
 * early forms have a button for it. No door here has past projects.
 */
import { type ComponentType, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Screen } from "@/components/layout/Screen";
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { navigate, navigationRef } from "@/core/navigation";
import { onboardingPictures } from "@/core/onboardingArt";
import type { RouteParams } from "@/core/routes";
import { FormRenderer } from "@/screens/onboarding/earlier/forms/FormRenderer";
import { ImageSelectionGrid } from "@/screens/onboarding/earlier/forms/ImageSelectionGrid";
import { MultiSelectForm } from "@/screens/onboarding/earlier/forms/MultiSelectForm";
import type { Door, DoorOverlayProps } from "../door";

const loadEarlier = () => import("@/screens/onboarding/earlier/earlierOnboarding");

const past = { projects: 0 };

/** A screen that no navigator has: it covers the app until it leads somewhere. */
const covering = (Page: ComponentType) =>
  function Cover({ onClose }: DoorOverlayProps) {
    // addListener returns its own unsubscribe function, which the effect returns as its cleanup.
    // The listener is therefore replaced when onClose changes and removed when the cover goes
    // away.
    useEffect(() => navigationRef.addListener("state", onClose), [onClose]);
    return (
      <View style={styles.cover}>
        <Page />
      </View>
    );
  };

/**
 * The last option has no picture, which shows how the forms cope with a missing imgUrl.
 */
const options = [
  { value: "modern", label: "Modern", imgUrl: onboardingPictures.styleModern },
  { value: "industrial", label: "Industrial", imgUrl: onboardingPictures.styleIndustrial },
  { value: "later", label: "Later" },
];

function EarlyForms({ onClose }: DoorOverlayProps) {
  // Drives only the image grid. The other two forms get no selection from here.
  const [chosen, setChosen] = useState<string>();
  return (
    <Screen style={[styles.cover, styles.forms]}>
      <FormRenderer screenData={{ type: "single-select", options }} />
      <ImageSelectionGrid options={options} selectedValue={chosen} onSelect={setChosen} />
      <MultiSelectForm />
      <Button label="Close" onPress={onClose} />
    </Screen>
  );
}

/**
 * Returns the opener instead of navigating at once, so the list can call it while it is being
 * built. The type is taken from the navigator's params, so a screen it does not know fails to
 * compile.
 */
const introAt = (screen: NonNullable<RouteParams["MobileIntroNavigator"]>["screen"]) => () =>
  navigate("MobileIntroNavigator", { screen });

/**
 * covering runs once for each entry, while this list is built. Called during a render it would
 * make a new component type each time, and React would remount the page and lose its state.
 */
export const doors: Door[] = [
  { name: "Onboarding", past, open: () => navigate("OnboardingNavigator") },
  { name: "Earlier intro", past, open: () => navigate("MobileIntroNavigator") },
  { name: "Dive in", past, open: introAt("MobileDiveInScreen") },
  { name: "Survey", past, open: introAt("MobileSurveyScreen") },
  { name: "Video steps", past, open: introAt("OnboardingV2") },
  { name: "Video intro", past, Overlay: covering(lazyComponent(loadEarlier, "AppIntroScreen")) },
  { name: "Text intro", past, Overlay: covering(lazyComponent(loadEarlier, "MobileIntroScreen")) },
  {
    name: "Guided first renovation",
    past,
    Overlay: covering(lazyComponent(loadEarlier, "MobileOnboardingScreen")),
  },
  { name: "Early forms", past, Overlay: EarlyForms },
];

/**
 * The opaque background matters as much as the position: without it the app would show through
 * around the page.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: "#FFFFFF" },
  forms: { padding: 16, gap: 16 },
});
