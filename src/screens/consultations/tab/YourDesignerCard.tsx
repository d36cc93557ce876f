/*
 * Presents a single designer under a heading of its own, in a card as wide as the section.
 * `onPress` carries no id, so the caller has to know which designer it stands for.
 */
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import type { Consultant } from "@/core/api/consultationsApi";
import { config } from "@/core/config";
import { imageUrl } from "@/core/utils/imageUrl";
import { createStyles, view } from "@/theme/createStyles";
import { DesignerCard } from "../shared/DesignerCard";
import { look } from "../shared/look";

/**
 * A function, so that the entry and its image address are built only when no designer is given.
 */
const olvo = (): Consultant => ({
  id: "1",
  name: "Olvo",
  title: "Renovation Design Consultant",
  style: "Modern & Minimal",
  description: "Specializes in clean lines, open layouts, and Scandinavian aesthetics",
  image: imageUrl(config.designerAvatarId, "iconsize"),
  rating: 4.5,
  reviews: 100,
  averageTime: 15,
  dialogue:
    "I believe great design is invisible — it just feels right. My approach strips away the unnecessary to let materials, light, and space speak for themselves.",
});

/** The only designer there is: the app's own assistant, unless another is given. */
export function YourDesignerCard({ designer, onPress }: { designer?: Consultant; onPress: () => void }) {
  // `HeaderOneConsultant` is a constant declared further down; that works because it is read only
  // on rendering, when the module has fully loaded.
  return (
    <View style={styles.block}>
      <HeaderOneConsultant />
      <DesignerCard designer={designer ?? olvo()} onPress={onPress} style={styles.card} />
    </View>
  );
}

const HeaderOneConsultant = () => (
  <Text
    role="heading"
    aria-level={2}
    accessibilityHint="Start your consultation with your designer."
    style={look.title}
  >
    Meet Your Designer!
  </Text>
);

const styles = createStyles(({ spacing }) => ({
  block: view({ gap: spacing.base, paddingHorizontal: spacing.lg }),
  card: view({ width: "100%" }),
}));
