/*
 * Supplies the ways of sending an invitation, each with a name, a picture and a handler for the
 * invite text. InviteCollaborators draws them in the order of the array and calls a handler once
 * it has fetched the text. Some handlers pass the text to one particular app, while the two
 * defined here copy its link or open the system's share sheet.
 */
import { iconAssets } from "@/assets/icons";
import { copyText } from "@/core/device/clipboard";
import { shareOniMessage, shareOnInstagram, shareOnTelegram, shareOnWhatsApp } from "@/core/device/otherApps";
import { openShareSheet } from "@/core/device/shareSheet";
import { logger } from "@/core/logger";
import { showFailure } from "@/core/overlays";
import { confirmOnBoard } from "../boardNotices";

export type InviteOption = {
  name: string;
  icon: number;
  /** Whether the picture fills its circle. */
  full: boolean;
  /**
   * The result is ignored by the caller, so a handler that can fail has to deal with that itself,
   * as shareAnywhere does with its catch.
   */
  onPress: (inviteText: string) => unknown;
};

async function copyLink(inviteText: string) {
  // Takes the first web address in the text, up to the next white space, so that the clipboard
  // gets the link without the words around it.
  const link = /https?:\/\/\S+/.exec(inviteText)?.[0];
  if (!link) return;
  if (await copyText(link)) confirmOnBoard("Invite link copied to Clipboard");
  else showFailure("Link Not Copied");
}

/** The invitation goes into the message: Android drops a separate address. */
const shareAnywhere = (inviteText: string) =>
  openShareSheet({ message: `Check out this board on Plinthora! ${inviteText}` }).catch((error) =>
    logger.error("Failed to open the share sheet", error),
  );

/**
 * The names also serve as React keys in InviteCollaborators, so they must differ.
 */
export const inviteOptions: InviteOption[] = [
  { name: "Copy link", icon: iconAssets.CopyLink, full: false, onPress: copyLink },
  { name: "Whatsapp", icon: iconAssets.Whatsapp, full: true, onPress: shareOnWhatsApp },
  { name: "Messages", icon: iconAssets.AppleMessages, full: true, onPress: shareOniMessage },
  { name: "Instagram", icon: iconAssets.Instagram, full: true, onPress: shareOnInstagram },
  { name: "Telegram", icon: iconAssets.Telegram, full: true, onPress: shareOnTelegram },
  { name: "Other", icon: iconAssets.Option, full: false, onPress: shareAnywhere },
];
