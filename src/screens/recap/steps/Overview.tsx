/*
 * Opens the recap with its two-line title over drifting photos. The photos are mounted first and
 * so lie behind the text. Nothing here takes touches, which leaves taps to whatever wraps the
 * slide.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Text } from "@/components/text/Text";
import { config } from "@/core/config";
import { createStyles, text } from "@/theme/createStyles";
import { FadeIn } from "./FadeIn";
import { FloatingImages } from "./FloatingImages";

/**
 * The configured photos apply only when the prop is undefined; an empty list leaves the title
 * alone. The title's block rises from 300 ms, and its lines follow inside it at 500 and 700 ms.
 */
export function Overview({ imageUrls = config.recapPhotos }: { imageUrls?: string[] }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[StyleSheet.absoluteFill, { paddingTop: top + 60, pointerEvents: "none" }]}>
      {imageUrls.length > 0 && <FloatingImages imageUrls={imageUrls} />}
      <FadeIn from="below" duration={800} delay={300}>
        {["Your 2025", "Recap"].map((line, index) => (
          <FadeIn key={line} from="below" duration={800} delay={500 + 200 * index}>
            <Text style={styles.title}>{line}</Text>
          </FadeIn>
        ))}
      </FadeIn>
    </View>
  );
}

const styles = createStyles(({ fontFamily }) => ({
  title: text({
    fontSize: 64,
    lineHeight: 72,
    letterSpacing: -2,
    textAlign: "center",
    fontFamily: fontFamily.bold,
    color: "white",
    textShadowColor: "rgba(0, 0, 0, 0.45)",
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 12,
  }),
}));
