import { Colors } from "@/theme/tokenColors";

/** The colours of a wide, bordered pill; `color` is that of its label and icons. */
export const pillLooks = {
  primary: { backgroundColor: Colors.text, borderColor: Colors.text, color: Colors.background },
  secondary: { backgroundColor: Colors.surface, borderColor: Colors.border, color: Colors.text },
  disabled: { backgroundColor: Colors.disabled, borderColor: Colors.disabled, color: Colors.textTertiary },
};
