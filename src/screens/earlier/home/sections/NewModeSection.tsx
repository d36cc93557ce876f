import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { blurHash } from "@/core/constants";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { imageUrl } from "@/core/utils/imageUrl";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { PictureTile } from "@/flows/tools/PictureTile";
import { createStyles, text, view } from "@/theme/createStyles";

const cards = [
  {
    mode: "renovate",
    title: "Renovate",
    picture: "renovate_new.jpeg",
    loading: { transition: 120, contentFit: "contain", placeholder: { blurhash: blurHash } },
  },
  {
    mode: "virtualStaging",
    title: "Virtual Staging",
    picture: "staging_new.jpeg",
    loading: { transition: 120 },
  },
] as const;

export function NewModeSection() {
  const { onQuickActionPress } = useProjectFlow();
  return (
    <View style={styles.line}>
      {cards.map(({ mode, picture, ...card }) => (
        <PictureTile
          key={mode}
          {...card}
          picture={imageUrl(picture, "mid")}
          aspectRatio={1}
          onPress={() => {
            trackEvent("mode_clicked", { mode });
            onQuickActionPress(mode, "navigate", true);
          }}
          style={styles.card}
        >
          <Icon name="arrow-forward" size={20} color="white" style={styles.arrow} />
        </PictureTile>
      ))}
    </View>
  );
}

const styles = createStyles(({ spacing }) => ({
  line: view({ flexDirection: "row", gap: 10, paddingHorizontal: spacing.lg }),
  card: view({ flex: 1 }),
  arrow: text({ position: "absolute", right: 10, bottom: spacing.base }),
}));
