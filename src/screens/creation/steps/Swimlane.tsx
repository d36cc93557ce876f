/*
 * Shows pictures in a row that scrolls sideways, in one of three roles set by the props. With
 * `highlightedIndex` the tiles are radio buttons, with `onPress` alone they are buttons, and with
 * neither they are images. The choice belongs to the caller: a press only reports its index, and
 * the highlight moves when the prop does.
 */
import { ScrollView } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { windowWidth } from "@/core/constants";
import { createStyles, text, view } from "@/theme/createStyles";

type SwimlaneProps = {
  images: string[];
  aspectRatio?: number;
  width?: number;
  onPress?: (index: number) => void;
  /** Makes the pictures a choice, with this one chosen. */
  highlightedIndex?: number;
};

/**
 * A third of the window before margins: at a width of 390 a tile is 130 wide and, with the default
 * ratio of 1.3, 100 high.
 */
const defaultWidth = windowWidth / 3;

/** A strip of a few example pictures. */
export function Swimlane({
  images,
  aspectRatio = 1.3,
  width = defaultWidth,
  onPress,
  highlightedIndex,
}: SwimlaneProps) {
  // Compared with `undefined` because 0 is a valid choice. An index outside the list, such as -1,
  // still makes a choice, with every tile faded.
  const isChoice = highlightedIndex !== undefined;
  // The key includes the index, so a picture may occur twice in one strip.
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {images.map((source, index) => (
        <Press
          key={`${source}${index}`}
          accessibilityRole={isChoice ? "radio" : onPress ? "button" : "image"}
          accessibilityLabel={`Example ${index + 1}`}
          aria-checked={isChoice ? index === highlightedIndex : undefined}
          activeScale={onPress ? undefined : 1}
          onPress={onPress && (() => onPress(index))}
          style={[styles.tile, isChoice && index !== highlightedIndex && styles.faded]}
        >
          <Picture source={source} size="mid" style={{ width, aspectRatio }} />
          {isChoice && (
            <Icon
              name={index === highlightedIndex ? "radio-button-on" : "radio-button-off"}
              color="white"
              style={styles.radio}
            />
          )}
        </Press>
      ))}
    </ScrollView>
  );
}

const styles = createStyles((theme) => ({
  strip: view({ marginVertical: 12, paddingLeft: theme.spacing.xl }),
  tile: view({ marginRight: 10, overflow: "hidden", borderRadius: 15 }),
  faded: view({ opacity: 0.35 }),
  radio: text({ position: "absolute", left: 6, bottom: 6 }),
}));
