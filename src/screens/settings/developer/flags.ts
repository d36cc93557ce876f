// The developer screen's entries, in the order shown.
import type { RemoteConfig } from "@/core/services/remoteConfig/types";
import type { RootState } from "@/store/rootState";
import * as flags from "@/store/session/remoteConfigSelectors";

export type FlagType = "BUTTON" | "TOGGLE";

/**
 * The generic `Id` keeps each id as a literal type instead of widening it to string, and the
 * constant `type` lets callers tell buttons from toggles by narrowing.
 */
const button = <Id extends string>(id: Id, name: string) => ({ id, name, type: "BUTTON" as const });

/** `select` reads the flag as the app does, which for a settled one is not what was set. */
const toggle = <Id extends string>(
  id: Id,
  name: string,
  key: keyof RemoteConfig,
  select: (state: RootState) => unknown,
) => ({ id, name, type: "TOGGLE" as const, key, select });

/**
 * The token entry exists at run time in development builds alone, but the inferred type contains
 * it in either case, so its handler must always be there. For a toggle, `key` names the remote
 * config field that a press writes, while `select` supplies the value shown; a new toggle needs
 * both to concern the same flag.
 */
export const FLAGS = [
  ...(__DEV__ ? [button("copy-auth-token", "Copy Auth Token")] : []),
  button("test-sentry-error", "Test Sentry Error"),
  button("reset", "Reset app state / local storage / logout"),
  button("survey", "Take survey"),
  button("onboarding", "Onboarding"),
  toggle("", "Enable Bubbles", "enableBubbles", flags.selectEnableBubbles),
  toggle(
    "auto-upscale",
    "Enable Auto Upscale",
    "enableUpscaledRenovation",
    flags.selectEnableUpscaledRenovation,
  ),
  toggle("masonry-feed", "Enable Masonry Feed", "enableMasonryFeed", flags.selectEnableMasonryFeed),
  toggle("color-tone", "Enable Color Tone", "enableColorTone", flags.selectEnableColorTone),
  toggle(
    "board-collaborator",
    "Enable Board Collaborator",
    "enableBoardCollaborator",
    flags.selectEnableBoardCollaborator,
  ),
  toggle(
    "footer-output-images",
    "Enable Footer Output Images",
    "enableFooterOutputImages",
    flags.selectEnableFooterOutputImages,
  ),
  toggle("new-home-screen", "Enable New Home Screen", "enableNewHomeScreen", flags.selectEnableNewHomeScreen),
  toggle(
    "new-canvas-screen",
    "Enable New Canvas Screen",
    "enableNewCanvasScreen",
    flags.selectEnableNewCanvasScreen,
  ),
];

/**
 * Derived from the list, so a new entry widens both types by itself. A new button then also needs
 * a handler under the same id in useGetActions, or the lookup there no longer type-checks.
 */
export type Flag = (typeof FLAGS)[number];
export type FlagId = Flag["id"];
