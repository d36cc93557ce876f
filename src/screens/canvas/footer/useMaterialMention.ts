// Keeps the chosen material in step with the mention in the prompt.
import { useRef } from "react";
import { type LibraryMaterial, toChosenMaterial } from "@/core/api/libraryMaterial";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { getFirstMaterialMention, valueWithMaxOneMention, withoutMentions } from "@/core/utils/mentions";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import { setSelectedMaterials } from "@/store/workspace/workspaceActions";
import { selectWorkspaceSelectedMaterials } from "@/store/workspace/workspaceOptionSelectors";

type MaterialMentionOptions = {
  materials: LibraryMaterial[];
  /** A style and a material exclude each other: with a style, mentions become plain text. */
  hasStyle: boolean;
  prompt: string;
  setPrompt: (prompt: string) => void;
};

export function useMaterialMention({ materials, hasStyle, prompt, setPrompt }: MaterialMentionOptions) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const isFromMention = useRef(false);
  const lastName = useRef<string>(undefined);

  const removeMaterial = () => {
    dispatch(setSelectedMaterials(undefined));
    isFromMention.current = false;
  };

  return {
    /** For every edit of the prompt by its field. */
    onEdit: (edited: string) => {
      const next = hasStyle ? withoutMentions(edited) : valueWithMaxOneMention(edited);
      setPrompt(next);
      const mention = getFirstMaterialMention(next);
      const previous = lastName.current;
      lastName.current = mention?.name;
      if (previous !== undefined && previous !== mention?.name)
        trackEvent("workspace_material_suggestion_removed", { material_name: previous });

      const material = mention && materials.find(({ id }) => id === mention.id);
      if (material) {
        isFromMention.current = true;
        const [chosen] = selectWorkspaceSelectedMaterials(getState()) ?? [];
        if (chosen?.material_id !== material.id) dispatch(setSelectedMaterials([toChosenMaterial(material)]));
      } else if (isFromMention.current) {
        // Only deleting the mention gives the material up; one that outlived a sent or cleared prompt stays.
        if (getFirstMaterialMention(prompt)) removeMaterial();
        isFromMention.current = false;
      }
    },
    /** A mention left in the prompt would choose the material again. */
    handleRemoveMaterial: () => {
      removeMaterial();
      lastName.current = undefined;
      const plain = withoutMentions(prompt);
      if (plain !== prompt) setPrompt(plain);
    },
  };
}
