import { type ReactNode, useRef } from "react";
import { ScrollView, type StyleProp, type ViewStyle } from "react-native";
import { Press } from "@/components/buttons/Press";
import type { Size } from "@/core/utils/geometry";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { Picture, type PictureProps } from "./Picture";

type ThumbnailStripProps = {
  pictures: PictureProps["source"][];
  /** A screen reader says it with each one's number: "Result 2". */
  noun: string;
  selectedIndex: number;
  onSelect: (index: number) => void;
  size: Size;
  /** Of the border around the chosen one. */
  highlight?: string;
  contentStyle?: StyleProp<ViewStyle>;
  /** Follows the last picture. */
  children?: ReactNode;
};

/** A few small pictures side by side, of which one is chosen. A new last one is scrolled to when it is the chosen one. */
export function ThumbnailStrip({
  pictures,
  noun,
  selectedIndex,
  onSelect,
  size,
  highlight = Colors.text,
  contentStyle,
  children,
}: ThumbnailStripProps) {
  const strip = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={() => {
        if (selectedIndex === pictures.length - 1) strip.current?.scrollToEnd();
      }}
      contentContainerStyle={[styles.row, contentStyle]}
    >
      {pictures.map((source, index) => (
        <Press
          key={index}
          accessibilityLabel={`${noun} ${index + 1}`}
          aria-selected={index === selectedIndex}
          onPress={() => onSelect(index)}
          style={[styles.frame, size, index === selectedIndex && { borderColor: highlight }]}
        >
          <Picture source={source} size="smallpreview" style={styles.picture} />
        </Press>
      ))}
      {children}
    </ScrollView>
  );
}

const styles = createStyles((theme) => ({
  row: view({ alignItems: "center", gap: theme.spacing.sm }),
  frame: view({ padding: 1, borderWidth: 2, borderColor: "transparent", borderRadius: 10 }),
  picture: { flex: 1, borderRadius: 7 },
}));
