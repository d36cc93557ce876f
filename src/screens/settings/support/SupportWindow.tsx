/*
 * Shows a support page in a full window with a header and room for the keyboard. The window is
 * visible for as long as it is mounted and keeps no open state; the header button and the window's
 * close request both call closeSupportPage, which belongs to the chat service.
 */
import { HeaderRow } from "@/components/headers/HeaderRow";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Screen } from "@/components/layout/Screen";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { EmbeddedPage } from "@/components/pages/EmbeddedPage";
import { useCloseWithScreen } from "@/core/navigation";
import { closeSupportPage, type SupportPage } from "@/core/services/support/localLiveChat";

const title = "Plinthora Support";

/** The local live-chat service's window, over the whole app. */
export function SupportWindow({ page: { address } }: { page: SupportPage }) {
  // The first argument is constant because being mounted already means being open.
  useCloseWithScreen(true, closeSupportPage);
  return (
    <OverlayWindow visible onRequestClose={closeSupportPage} backdropColor="white">
      <Screen>
        <HeaderRow title={title} backIcon="close" onBack={closeSupportPage} />
        <EmbeddedPage {...{ address, title }} />
        <KeyboardSpacer />
      </Screen>
    </OverlayWindow>
  );
}
