// A window above everything that is open: dialogs, cards and menus are drawn in it. Back (Escape in a browser)
// asks for its closing, the focus stays inside, and toasts move into it, since it would cover them. While another screen
// lies over the one that it belongs to it is away, and with it the state of what is drawn in it.
import { StatusBar } from "expo-status-bar";
import { type ReactNode, useState } from "react";
import {
  type GestureResponderEvent,
  Modal,
  Platform,
  processColor,
  StyleSheet,
  View,
  type ViewProps,
} from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { colors } from "@/theme/colors";
import { useAim, useUncovering } from "@/components/buttons/useAim";
import { useIsInFront } from "@/core/navigation";
import { TextInputBase } from "@/components/fields/TextInput";
import { IsWindowOpen } from "@/components/keyboard/isWindowOpen";
import { useAppCover, useIsAppCovered } from "./appCover";
import { useLeavingWindow } from "./leavingWindows";
import { ToastLayer } from "./toasts/ToastLayer";
import { endTakenStroke } from "./takenStroke";
import { useDismissKey } from "./useDismissKey";
import { useFocusReturn } from "./useFocusReturn";

type WindowContentProps = {
  /** A press beside the content; nothing happens without it. */
  onPressOutside?: () => void;
  /** Lets a phone's screen reader find that place, as a button of this name. */
  outsideLabel?: string;
  backdropColor?: string;
  /** Drawn over the backdrop's colour, under the content. */
  backdrop?: ReactNode;
  /** Nothing beneath it can be reached until it is over: no other window opens above it, and toasts stay under it. */
  coversApp?: boolean;
  children: ReactNode;
};

type OverlayWindowProps = WindowContentProps & {
  visible: boolean;
  /** Back or Escape. */
  onRequestClose?: () => void;
  /** It has faded in. Until then a window under it takes the focus back. */
  onShow?: () => void;
};

const isBrowser = Platform.OS === "web";

export function OverlayWindow({ visible: isWanted, onRequestClose, onShow, ...content }: OverlayWindowProps) {
  const coversApp = Boolean(content.coversApp);
  useAppCover(isWanted && coversApp);
  const mayOpen = !useIsAppCovered() || coversApp;
  const [opening, setOpening] = useState({ count: 0, visible: false });
  const [shownCount, setShownCount] = useState(0);
  const isInFront = useIsInFront();
  const visible = isWanted && isInFront && (mayOpen || opening.visible);
  // A browser's modal is deaf to Escape until it has faded in; Android's takes the back action for itself.
  useDismissKey(isBrowser && visible, () => onRequestClose?.());
  useUncovering(visible);
  // A browser's modal takes its place in the page, and over a hundred listeners, even while it is closed. One that is
  // made when it opens costs a screen nothing, and lies above the others.
  if (visible !== opening.visible) setOpening({ count: opening.count + Number(visible), visible });
  if (!opening.count) return null;
  return (
    <Modal
      key={opening.count}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      visible={visible}
      ref={isBrowser ? modalWhileTopmost : undefined}
      onShow={() => {
        setShownCount(opening.count);
        onShow?.();
      }}
      onRequestClose={isBrowser ? undefined : () => endTakenStroke() || onRequestClose?.()}
    >
      <IsWindowOpen value={shownCount === opening.count}>
        <WindowContent {...content} isLeaving={!visible} />
      </IsWindowOpen>
    </Modal>
  );
}

/** In a browser a covered window loses its role but goes on calling itself modal, which misleads a screen reader. */
function modalWhileTopmost(view: unknown) {
  if (!(view instanceof HTMLElement)) return;
  const follow = () =>
    view.hasAttribute("role") ? view.setAttribute("aria-modal", "true") : view.removeAttribute("aria-modal");
  // One that comes back with its screen may already be covered.
  follow();
  new MutationObserver(follow).observe(view, { attributeFilter: ["role"] });
}

/** Whether clock and battery are read more easily in white over this color, which lies over a light screen. */
function isDark(color: string) {
  const argb = Number(processColor(color));
  const opacity = (argb >>> 24) / 255;
  const brightest = Math.max((argb >> 16) & 255, (argb >> 8) & 255, argb & 255);
  return opacity * (255 - brightest) > 138;
}

/** In a browser a click in the window would go on to a pressable that has the window among its children. */
const keepClicks = isBrowser && { onClick: (event: GestureResponderEvent) => event.stopPropagation() };

/** A browser keeps a closed window's content while it fades out, beside that of the next window. */
const outOfReach = isBrowser && { "aria-hidden": true, inert: true };

function WindowContent({
  onPressOutside,
  outsideLabel,
  backdropColor = colors.overlay,
  backdrop,
  coversApp,
  children,
  isLeaving,
}: WindowContentProps & { isLeaving: boolean }) {
  useFocusReturn(true);
  useLeavingWindow(isLeaving);
  const isMeant = useAim();
  const pressedOutside = (event: GestureResponderEvent) => {
    // A browser follows a touch with a click, which would land on what the leaving window uncovers.
    event.preventDefault();
    if (!isLeaving && isMeant(event)) onPressOutside?.();
  };
  const spoken: ViewProps =
    outsideLabel && !isBrowser
      ? {
          accessible: true,
          role: "button",
          accessibilityLabel: outsideLabel,
          accessibilityActions: [{ name: "activate" }],
          onAccessibilityAction: () => onPressOutside?.(),
        }
      : { "aria-hidden": true };
  return (
    <GestureHandlerRootView style={styles.fill} {...keepClicks}>
      {isDark(backdropColor) && <StatusBar style="light" />}
      <View style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor }]}>{backdrop}</View>
      {/* No pressable: a control here would take the focus that belongs to the content. */}
      <View
        {...spoken}
        testID="overlay-backdrop"
        onStartShouldSetResponder={() => true}
        onResponderRelease={pressedOutside}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.content} {...(isLeaving && outOfReach)}>
        {/* A sheet that opened this window has no reason to rise for a field in it. */}
        <TextInputBase value={undefined}>{children}</TextInputBase>
      </View>
      {!coversApp && !isLeaving && <ToastLayer />}
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flex: 1, pointerEvents: "box-none" } });
