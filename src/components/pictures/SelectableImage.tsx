import { Press } from "@/components/buttons/Press";
import { Picture } from "./Picture";
import { createStyles, image, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

type SelectableImageProps = {
  url: string;
  width: number;
  height: number;
  /** Its place among the others, which `onPress` gets. */
  i: number;
  isSelected: boolean;
  onPress: (i: number) => void;
};

/** For a dark ground: the chosen picture has a white edge, the others fade. */
export const SelectableImage = ({ url, width, height, i, isSelected, onPress }: SelectableImageProps) => (
  <Press
    accessibilityLabel={`Picture ${i + 1}`}
    aria-selected={isSelected}
    onPress={() => onPress(i)}
    style={[styles.frame, { width, height }, isSelected ? styles.selected : styles.faded]}
  >
    <Picture source={url} size="mid" style={styles.picture} />
  </Press>
);

const styles = createStyles(() => ({
  frame: view({ margin: 12, borderRadius: uiKitTheme.radii["2xl"], overflow: "hidden" }),
  picture: image({ flex: 1 }),
  selected: view({ borderWidth: 2, borderColor: "white" }),
  faded: view({ opacity: 0.4 }),
}));
