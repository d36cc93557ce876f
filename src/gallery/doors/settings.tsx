/*
 * Opens account, support and rating screens. Those with a route are navigated to, and the others
 * are mounted as overlays, some of them after a dispatch has set the store state that goes with
 * them. Two loaders supply the lazy parts, one for the settings and one for the favorites.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { navigate, navigationRef } from "@/core/navigation";
import { useOnMount } from "@/core/useOnMount";
import { getYearRecapDataThunk } from "@/store/session/accountThunks";
import { setRemoteConfig } from "@/store/session/sessionSlice";
import { selectWorkspaceOutputImages } from "@/store/workspace/projectSelectors";
import { setImageViewer, setShowRatingDialog } from "@/store/workspace/workspaceActions";
import type { Door, DoorOverlayProps } from "../door";

const loadSettings = () => import("@/screens/settings/settingsScreens");
const ApplyReferralCodeScreen = lazyComponent(loadSettings, "ApplyReferralCodeScreen");
const ChatButton = lazyComponent(loadSettings, "ChatButton");

const loadFavorites = () => import("@/screens/favorites/favoritesParts");
const FavoritesScreen = lazyComponent(loadFavorites, "FavoritesScreen");
const RatingDialog = lazyComponent(loadFavorites, "RatingDialog");
const OutputViewer = lazyComponent(loadFavorites, "MobileWorkspaceImageViewer");

function ReferralCode({ onClose }: DoorOverlayProps) {
  // A ref and not state, because noting that the sheet was presented must not cause another
  // render.
  const isPresented = useRef(false);
  return (
    <ApplyReferralCodeScreen
      onClose={onClose}
      bottomSheetModalRef={(sheet) => {
        // The callback is a new function on each render, and React calls a changed ref callback
        // again. Without the flag, a later render would present the sheet once more, even after it
        // had been dismissed.
        if (!isPresented.current) sheet?.present();
        isPresented.current = true;
      }}
    />
  );
}

/** It has no route, so it makes way for whichever screen it opens. */
function Favorites({ onClose }: DoorOverlayProps) {
  // A change of the navigation state is the sign that another screen has opened.
  useOnMount(() => navigationRef.addListener("state", onClose));
  useDismissKey(true, onClose);
  return (
    <View style={StyleSheet.absoluteFill}>
      <FavoritesScreen />
    </View>
  );
}

const past = { projects: 0 };

export const doors: Door[] = [
  { name: "Developer screen", past, open: () => navigate("PowerUser") },
  { name: "Referrals", past, open: () => navigate("MobileReferralScreen") },
  { name: "Referral code", past, Overlay: ReferralCode },
  { name: "Contact Us", past, open: () => navigate("MobileLegalWebViewScreen", { title: "Contact Us" }) },
  { name: "Feedback form", past, open: () => navigate("MobileLegalWebViewScreen", { title: "Feedback" }) },
  { name: "Chat button", past, Overlay: () => <ChatButton /> },
  {
    name: "Recap invitation, for a named account",
    past: { projects: 12, estimates: true },
    // The flag is set before the data is requested. Returning the unwrapped promise lets the
    // caller wait for the recap and see a failure as a rejection.
    open: ({ dispatch }) => {
      dispatch(setRemoteConfig({ enableYearInRecap: true }));
      return dispatch(getYearRecapDataThunk()).unwrap();
    },
  },
  { name: "Favorites", past: { projects: 3, outputs: 3, favorites: 2 }, Overlay: Favorites },
  {
    name: "Rating prompt",
    past,
    // Both halves are given: the dispatch sets the flag, and Overlay mounts the dialog.
    open: ({ dispatch }) => dispatch(setShowRatingDialog(true)),
    Overlay: () => <RatingDialog />,
  },
  {
    name: "Result viewer",
    from: "project",
    open: ({ dispatch, getState }) => {
      // Picks the first result in the workspace. Without results the id is undefined, and the
      // viewer is still marked visible.
      const imageId = selectWorkspaceOutputImages(getState())[0]?.imageId;
      dispatch(setImageViewer({ imageId, isModalVisible: true }));
    },
    Overlay: () => <OutputViewer />,
  },
];
