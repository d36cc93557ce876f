import { useState } from "react";
import { IconButton } from "@/components/IconButton";
import { shareImages } from "@/core/device/shareImage";
import { logger } from "@/core/logger";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { selectShownImageId } from "@/flows/renovation/renovationSelectors";
import { useAppSelector } from "@/store/hooks";

/** Shares the picture on view. */
export function ShareButton({ disabled }: { disabled: boolean }) {
  const imageId = useAppSelector(selectShownImageId);
  const [isSharing, setIsSharing] = useState(false);

  const share = async () => {
    if (!imageId) return;
    setIsSharing(true);
    trackEvent("share_image", { source: "workspace_header" }, true);
    await shareImages([imageId]).catch((error) => logger.error("Share image error", error));
    setIsSharing(false);
  };

  return (
    <IconButton
      icon="share"
      iconSize={20}
      label="Share image"
      accessibilityHint="Double tap to share the image on view"
      disabled={disabled || isSharing || !imageId}
      onPress={() => void share()}
    />
  );
}
