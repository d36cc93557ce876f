import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { ToolId } from "@/core/api/projectTypes";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { createStyles, image, text, view } from "@/theme/createStyles";

type GridCard = { mode: string; title: string; subtitle: string; picture: string; opens: ToolId };

/** The first is featured. `mode` is the card's name in the reports. */
const cards: GridCard[] = [
  {
    mode: "interior",
    title: "Interior Design",
    subtitle: "Transform your interior space",
    picture: "grid_interior_design.png",
    opens: "renovate",
  },
  {
    mode: "exterior",
    title: "Exterior Design",
    subtitle: "Transform your exterior space",
    picture: "grid_exterior_design.png",
    opens: "renovateExterior",
  },
  {
    mode: "virtualStaging",
    title: "Virtual Staging",
    subtitle: "Stage rooms with virtual furniture",
    picture: "staging_new.jpeg",
    opens: "virtualStaging",
  },
  {
    mode: "replace",
    title: "Zede Vivavu",
    subtitle: "Replace any part of your space",
    picture: "grid_replace_feature.png",
    opens: "transform",
  },
  {
    mode: "garden",
    title: "Garden Design",
    subtitle: "Transform your outdoor space",
    picture: "grid_garden_design.png",
    opens: "landscaping",
  },
  {
    mode: "cleanup",
    title: "Clean Up",
    subtitle: "Remove unwanted objects",
    picture: "cleanUpHome.jpg",
    opens: "removeObject",
  },
  {
    mode: "houseColor",
    title: "House Color",
    subtitle: "Paint your home exterior",
    picture: "houseColorHome.jpg",
    opens: "paintExterior",
  },
];

function seeAll() {
  trackEvent("grid_see_all_clicked");
  navigate(routes.allToolsScreen, { title: "All Tools" });
}

export function GridDesignSection() {
  const { onQuickActionPress } = useProjectFlow();
  const open = ({ mode, opens }: GridCard) => {
    trackEvent("grid_mode_clicked", { mode });
    onQuickActionPress(opens, "navigate", true);
  };

  return (
    <View style={styles.panel}>
      <View style={styles.grid}>
        {cards.map((card, index) => (
          <Card key={card.mode} {...card} isFeatured={index === 0} onPress={() => open(card)} />
        ))}
      </View>
      <Button
        label="See All"
        variant="neutral"
        iconRight="chevron-right"
        onPress={seeAll}
        style={styles.seeAll}
      />
    </View>
  );
}

type CardProps = GridCard & { isFeatured: boolean; onPress: () => void };

function Card({ title, subtitle, picture, isFeatured, onPress }: CardProps) {
  const look = isFeatured ? featured : plain;
  return (
    <Press activeScale={0.98} onPress={onPress} style={[styles.card, look.card]}>
      <Picture source={picture} placeholder={null} transition={120} style={[styles.picture, look.picture]} />
      <View style={styles.foot}>
        <View style={styles.words}>
          <Text style={[styles.title, look.title]}>{title}</Text>
          <Text style={[styles.subtitle, look.subtitle]}>{subtitle}</Text>
        </View>
        {isFeatured && (
          <View style={styles.chevron}>
            <Icon name="chevron-right" size={20} />
          </View>
        )}
      </View>
    </Press>
  );
}

const featured = createStyles(() => ({
  card: view({ width: "100%" }),
  picture: image({ height: 182 }),
  title: text({ fontSize: 22, lineHeight: 28 }),
  subtitle: text({ fontSize: 15, lineHeight: 20 }),
}));

const plain = createStyles(() => ({
  card: view({ width: "48%" }),
  picture: image({ height: 158 }),
  title: text({ fontSize: 16, lineHeight: 22 }),
  subtitle: text({ fontSize: 13, lineHeight: 18 }),
}));

const styles = createStyles(({ colors, spacing, borderRadius, fontFamily }) => ({
  panel: view({
    gap: 14,
    marginHorizontal: spacing.sm,
    padding: spacing.base,
    borderRadius: borderRadius.xxl,
    backgroundColor: colors.gray[100],
  }),
  grid: view({ flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 14 }),
  card: view({
    height: 259,
    borderRadius: borderRadius.xl,
    overflow: "hidden",
    backgroundColor: colors.surface,
  }),
  picture: image({ width: "100%", backgroundColor: colors.gray[200] }),
  foot: view({ flex: 1, flexDirection: "row", alignItems: "center", paddingHorizontal: spacing.base }),
  words: view({ flex: 1, gap: spacing.xs2 }),
  title: text({ fontFamily: fontFamily.semibold }),
  subtitle: text({ color: colors.gray[500] }),
  chevron: view({
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray[100],
  }),
  seeAll: view({ alignSelf: "center", backgroundColor: colors.surface }),
}));
