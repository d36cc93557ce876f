/*
 * Reads a caption and styles for the photo as soon as its uri or the mode changes, and can later
 * ask for new styles from that caption alone. Results are stored with their uri, so those of
 * another photo are never shown.
 */
import { useEffect, useState } from "react";
import { captionWithSuggestions, suggestStylesForCaption } from "@/core/api/pictureReadingApi";
import type { RenovationType } from "@/core/api/projectTypes";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { logger } from "@/core/logger";

type Reading = { photoUri: string; imageCaption?: string; styleSuggestions?: string[]; isRenewing?: boolean };

const logFailure = (error: unknown) => void logger.error("Failed to get style suggestions:", error);

/** The styles that the assistant suggests for the photo. They are asked for at once, to be there when they are wanted. */
export function useStyleSuggestions(photoUri: string | undefined, mode: RenovationType | undefined) {
  const [latest, setLatest] = useState<Reading>();
  const reading = latest?.photoUri === photoUri ? latest : undefined;

  useEffect(() => {
    if (!photoUri) return;
    let isCurrent = true;
    async function requestCaptionWithSuggestions(uri: string) {
      const answer = await captionWithSuggestions(uri, mode).catch(logFailure);
      if (!isCurrent) return;
      animateNextLayout();
      // A failure, or an answer without a caption, leaves just the uri. That still counts as a
      // reading and ends the loading.
      setLatest({ ...(answer?.imageCaption && answer), photoUri: uri });
    }
    void requestCaptionWithSuggestions(photoUri);
    return () => {
      isCurrent = false;
    };
  }, [photoUri, mode]);

  async function regenerateStyleSuggestions() {
    if (!reading?.imageCaption) return;
    const renewing = { ...reading, isRenewing: true };
    animateNextLayout();
    setLatest(renewing);
    const answer = await suggestStylesForCaption(reading.imageCaption, mode).catch(logFailure);
    animateNextLayout();
    // Compares by identity: if another reading has replaced the renewing one meanwhile, this late
    // answer is dropped. A failure stores undefined styles, which shows as an error because the
    // caption is still there.
    setLatest((now) => (now === renewing ? { ...reading, styleSuggestions: answer?.styleSuggestions } : now));
  }

  const loading = Boolean(photoUri) && (!reading || Boolean(reading.isRenewing));
  return {
    loading,
    // Without a caption there is nothing to try again with.
    error: !loading && Boolean(reading?.imageCaption) && !reading?.styleSuggestions,
    styleSuggestions: reading?.styleSuggestions ?? [],
    regenerateStyleSuggestions,
  };
}
