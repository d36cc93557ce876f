/*
 * Offers the image on view to the share helper from the header. The button is disabled while a
 * share is under way, while no image id is known, or when its parent asks for it.
 */
import { useState } from "react";
import { IconButton } from "@/components/buttons/IconButton";
import { shareResult } from "@/core/device/shareImage";
import { selectShownImageId } from "@/flows/workspace/renovation/renovationSelectors";
import { useAppSelector } from "@/store/hooks";

/** Shares the picture on view. */
export function ShareButton({ disabled }: { disabled: boolean }) {
  const imageId = useAppSelector(selectShownImageId);
  const [isSharing, setIsSharing] = useState(false);

  const share = async () => {
    // Leaves before the busy state is set, so there is nothing to reset.
    if (!imageId) return;
    setIsSharing(true);
    await shareResult(imageId, { source: "workspace_header" });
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
