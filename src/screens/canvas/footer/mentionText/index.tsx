import { Text } from "@/components/text/Text";
import { afterNextFrame } from "@/core/utils/afterNextFrame";
import { promptPieces } from "@/core/utils/mentions";
import { MATERIAL_TRIGGERS_CONFIG } from "../materialTrigger";
import type * as Types from "./types";

const { textStyle } = MATERIAL_TRIGGERS_CONFIG.material;

export const mentionText: Types.MentionText = (prompt) => ({
  children: promptPieces(prompt).map((piece, index) =>
    typeof piece === "string" ? (
      piece
    ) : (
      <Text key={`${index}-${piece.id}`} style={textStyle}>
        {piece.name}
      </Text>
    ),
  ),
});

/** React Native would move the cursor before it shows the new text, which moves it again. */
export const placeCursor: Types.PlaceCursor = (field, at) => {
  // Whoever has typed meanwhile keeps their own: the field ignores what was asked of it before.
  const setSelection = field.setSelection;
  afterNextFrame(() => setSelection(at, at));
};
