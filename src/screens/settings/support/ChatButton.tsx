/*
 * A round button that opens the live chat. The call waits for the next animation frame, so the
 * press handler returns before the chat starts to open.
 */
import { IconButton } from "@/components/buttons/IconButton";
import { openLiveChat } from "@/core/services/support/openLiveChat";
import { createStyles, view } from "@/theme/createStyles";

const BUTTON_SIZE = 56;
/**
 * Measured from the bottom of the parent, so the button's upper edge lies 90 + 56 = 146 above it.
 */
const FLOATING_BUTTON_BOTTOM = 90;
const FLOATING_BUTTON_RIGHT = 20;

/** Floats over the lower right of whatever holds it. */
export const ChatButton = () => (
  <IconButton
    icon="chatbubble-ellipses"
    label="Chat with Plinthora"
    size={BUTTON_SIZE}
    iconSize={32}
    color="white"
    onPress={() => requestAnimationFrame(() => openLiveChat())}
    style={styles.button}
  />
);

const styles = createStyles(({ shadows }) => ({
  button: view({
    position: "absolute",
    bottom: FLOATING_BUTTON_BOTTOM,
    right: FLOATING_BUTTON_RIGHT,
    backgroundColor: "#4f46e5",
    ...shadows.lg,
  }),
}));
