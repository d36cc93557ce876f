// The home's main door into a new renovation. Every way through it ends in the picture intake, which makes the project.
import { useNavigation } from "@react-navigation/native";
import { LinearGradient } from "expo-linear-gradient";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import type { PictureFile } from "@/core/device/pickImage";
import { navigate } from "@/core/navigation";
import { showActionSheet } from "@/core/overlays";
import { type AssetsScreenParams, routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import type { FlowNavigation } from "@/flows/projectFlow/flowNavigation";
import { usePagePictures } from "@/flows/projectFlow/pagePictures";
import { takeDrop } from "@/flows/projectFlow/pagePictures/takeDrop";
import { useAssetFlow } from "@/flows/projectFlow/useAssetFlow";
import { createStyles, text, view } from "@/theme/createStyles";
import { ConfirmDroppedAssetModal } from "./ConfirmDroppedAssetModal";
import { DragDropContentView } from "./DragDropContentView";
import { useHoverPulse } from "./useHoverPulse";

/**
 * Returns a handler, so the event is reported when the press happens and not while the card
 * renders. Without a `defaultAction` the second argument is undefined and the screen opens without
 * parameters.
 */
const openChooser = (event: string, defaultAction?: AssetsScreenParams["defaultAction"]) => () => {
  trackEvent(event);
  navigate(routes.assetsScreen, defaultAction && { defaultAction });
};

/**
 * Offers four ways in: a press opens the assets screen, a long press lists the sources, a paste
 * goes straight to the flow, and a dropped file is put to the user first. The flow's promises are
 * not awaited, so the card keeps no state of their progress.
 */
export function RenovateCTA() {
  const navigation = useNavigation<FlowNavigation>();
  const { onClipboardPaste, onAssetDrop, resumeLostPhoto } = useAssetFlow({
    navigation,
    enableAssetsScreenInit: false,
  });
  useOnMount(() => void resumeLostPhoto());
  // Held apart from `isConfirming` so that the file outlives the question: the modal still has its
  // picture while it fades out. Clearing it on cancel would empty the modal before it is gone.
  const [dropped, setDropped] = useState<{ file: PictureFile; isMultiple: boolean }>();
  const [isConfirming, setIsConfirming] = useState(false);
  const [isOverZone, setIsOverZone] = useState(false);

  // Drops on the page and drops on the zone both end here. A further drop while the question is
  // open replaces the file asked about.
  const askAbout = (file: PictureFile, isMultiple: boolean) => {
    setDropped({ file, isMultiple });
    setIsConfirming(true);
  };
  // `isActive` is a function so that focus is read at the moment it is called. A value taken at
  // render could be out of date, since the home stays mounted under other screens.
  const isHovering = usePagePictures({
    isActive: () => navigation.isFocused(),
    onPaste: (file) => void onClipboardPaste(file),
    onDrop: askAbout,
  });
  // Two sources can say that a file is near: the page as a whole and the zone itself. Either is
  // enough to keep the pulse going, and it ends when both are false.
  const zoneColor = useHoverPulse(isHovering || isOverZone);

  // The entries that open the assets screen name the action it should begin with. Pasting stays on
  // the home and passes no file, unlike `onPaste` above, which already has one in hand.
  const offerSources = () =>
    showActionSheet({
      options: [
        { text: "Cancel", style: "cancel" },
        { text: "Photos", onPress: openChooser("home_cta_photos_pressed", "photos") },
        { text: "Take Photo", onPress: openChooser("home_cta_camera_pressed", "camera") },
        { text: "Paste from Clipboard", onPress: () => void onClipboardPaste() },
        { text: "Browse Files", onPress: openChooser("home_upload_image_clicked", "files") },
      ],
    });

  // The modal is a sibling of the card and not its child, so a press in it does not count as a
  // press on the card. The zone lies inside the card, so pressing it opens the assets screen like
  // the rest of the card.
  return (
    <>
      <Press
        accessibilityLabel="Re-imagine your Space"
        accessibilityHint="Tap to upload an image or long press for more options"
        activeScale={0.985}
        onPress={openChooser("home_upload_image_clicked")}
        onLongPress={offerSources}
        style={styles.card}
      >
        <LinearGradient
          colors={["#1E40AF", "#2563EB", "#60A5FA"]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={StyleSheet.absoluteFill}
        />
        <Text role="heading" aria-level={1} style={styles.title}>
          {"Re-imagine\n"}
          <Text style={styles.slanted}>your </Text>
          Space
        </Text>
        <Text style={styles.description}>{"Upload a photo of your home's interior or exterior."}</Text>
        <Animated.View aria-hidden style={[styles.zone, zoneColor]}>
          <View style={styles.badge}>
            <Icon name="cloud-upload-outline" size={24} color="#2563EB" />
          </View>
          <Text style={styles.invitation}>upload an image or drag image file here</Text>
          <DragDropContentView
            onEnter={() => setIsOverZone(true)}
            onExit={() => setIsOverZone(false)}
            onDrop={(assets) => takeDrop(assets, askAbout)}
          />
        </Animated.View>
      </Press>
      <ConfirmDroppedAssetModal
        visible={isConfirming}
        asset={dropped?.file}
        isMultiple={Boolean(dropped?.isMultiple)}
        onCancel={() => setIsConfirming(false)}
        onConfirm={() => {
          // The new state arrives with the next render, so `isConfirming` below is still that of
          // the render which made this handler. The first press reads true and hands the file on;
          // a press during the fade comes from a later render, reads false and does nothing.
          setIsConfirming(false);
          // The card can still be pressed while it fades out.
          if (dropped && isConfirming) void onAssetDrop(dropped.file);
        }}
      />
    </>
  );
}

/**
 * `overflow` clips the gradient, which fills the card, to the rounded corners. The slanted word is
 * nested in the title and would inherit its letter spacing of -0.8, so it sets 0 itself.
 */
const styles = createStyles((theme) => ({
  card: view({
    marginHorizontal: theme.spacing.lg,
    padding: theme.spacing.xl,
    gap: theme.spacing.sm,
    borderRadius: 28,
    overflow: "hidden",
    backgroundColor: "#2563EB",
  }),
  title: text({
    fontSize: 36,
    lineHeight: 42,
    letterSpacing: -0.8,
    fontFamily: theme.fontFamily.semibold,
    color: "white",
  }),
  slanted: text({
    fontStyle: "italic",
    letterSpacing: 0,
    fontFamily: theme.fontFamily.semibold,
    color: "white",
  }),
  description: text({ fontSize: 15, lineHeight: 21, color: "rgba(255, 255, 255, 0.9)" }),
  zone: view({
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing.base,
    marginTop: theme.spacing.sm,
    paddingVertical: theme.spacing.xl2,
    paddingHorizontal: theme.spacing.xs,
    borderRadius: 20,
    borderWidth: 1,
    borderStyle: "dashed",
    borderColor: "rgba(255, 255, 255, 0.5)",
  }),
  badge: view({
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "white",
  }),
  invitation: text({ ...theme.textVariants.sm, color: "white", textAlign: "center" }),
}));
