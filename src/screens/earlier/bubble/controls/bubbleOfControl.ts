/*
 * Turns the choice held in the store for one control into the bubble shown for it. Each entry is a
 * pure read of the state, looked up by the control's id, and gives undefined when there is nothing
 * to show. The renovation level has no entry, so a lookup by its id finds no function and the
 * caller has to allow for that.
 */
import type { Bubble } from "@/core/api/projectTypes";
import { imageUrl } from "@/core/utils/imageUrl";
import {
  selectCustomStyles,
  selectLabeledObjects,
  selectSelectedMaskIds,
  selectSelectedPalette,
  selectStyleTransferStyleId,
  selectTemplateStyles,
  selectUserMaskId,
} from "@/store/bubble/bubbleSelectors";
import type { RootState } from "@/store/rootState";
import { filledBubble, styleBubble } from "../bubbleRules";

/** The bubble that stands for the choice made in a control; none while nothing is chosen. The level has its bubble already. */
export const bubbleOfControl: Record<string, (state: RootState) => Bubble | undefined> = {
  styles(state) {
    const style = selectTemplateStyles(state);
    return style && styleBubble(style);
  },

  // Ids are compared as strings, so a stored 7 matches a style with the id "7". The type and label
  // come after the spread because they must replace those of an ordinary style bubble.
  referenceImage(state) {
    const chosenId = String(selectStyleTransferStyleId(state));
    const style = selectCustomStyles(state).find(({ id }) => String(id) === chosenId);
    return style && { ...styleBubble(style), bubbleType: "reference_image", label: "Reference Style" };
  },

  // Labelled objects win over a mask drawn by the user: the custom mask is looked at only when no
  // object id is selected. Both forms use the bubble id "preserve". For objects, the content holds
  // the names to read and extraValue the ids themselves.
  preserve(state) {
    const ids = selectSelectedMaskIds(state);
    const objects = selectLabeledObjects(state);
    if (ids.length)
      return filledBubble({
        bubbleType: "mask_labels",
        contenType: "text",
        label: "Preserve",
        content: ids
          .map((id) => objects.find(({ originalObject }) => originalObject === id)?.name)
          .join(", "),
        bubbleId: "preserve",
        extraValue: ids,
      });
    const maskId = selectUserMaskId(state);
    if (!maskId) return undefined;
    return filledBubble({
      bubbleType: "mask_image",
      contenType: "image",
      label: "Preserve (Custom)",
      content: imageUrl(maskId, "public"),
      bubbleId: "preserve",
    });
  },

  colorPicker(state) {
    const palette = selectSelectedPalette(state);
    if (!palette) return undefined;
    const { id, name, colors } = palette;
    return filledBubble({
      bubbleType: "color",
      contenType: "color",
      label: name,
      content: "",
      bubbleId: id,
      colors,
    });
  },
};
