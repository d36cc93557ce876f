import { Text } from "@/components/text/Text";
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

export const placeCursor: Types.PlaceCursor = (field, at) => field.setSelection(at, at);
