import { OverlayImageModal } from "@/components/marking/OverlayImageModal";
import { imageUrl } from "@/core/utils/imageUrl";
import type { Preservation } from "./preservation";

type ShadeViewerProps = {
  preservation: Preservation;
  isVisible: boolean;
  onClose: () => void;
  /** A further sentence for each kind of shade. */
  hints?: { auto: string; own: string };
};

/** "Sofa", "Sofa, and Lamp", "Sofa, Lamp, and Rug". */
function chosenNames({ objects, chosenIds, maskedIds = [] }: Preservation) {
  // The choice follows a new shade only when the project is next loaded.
  const ids = chosenIds.length ? chosenIds : maskedIds;
  return objects
    .filter(({ originalObject }) => ids.includes(originalObject))
    .map(({ name }, place, all) => (place > 0 && place === all.length - 1 ? `and ${name}` : name))
    .join(", ");
}

/** The project's picture under its stored mask. */
export function ShadeViewer({ preservation, isVisible, onClose, hints }: ShadeViewerProps) {
  const { imageId, maskId, maskSource, ratio } = preservation;
  const isAuto = maskSource === "auto";
  const sentences = isAuto
    ? [`The AI has preserved "${chosenNames(preservation)}" based on your guidance.`, hints?.auto]
    : ["Preview the areas that will be retained during your renovation.", hints?.own];
  return (
    <OverlayImageModal
      {...{ isVisible, onClose, ratio }}
      title={isAuto ? "Auto Shade Applied" : "Shade Viewer"}
      description={sentences.join(" ").trim()}
      originalImage={imageId && imageUrl(imageId, "public")}
      overlayImage={maskId && imageUrl(maskId, "public")}
    />
  );
}
