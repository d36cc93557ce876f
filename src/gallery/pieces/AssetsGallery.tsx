// What ships with the app: icons, illustrations and animations.
import type { ReactNode } from "react";
import { useWindowDimensions, View } from "react-native";
import { Animations, type AnimationName } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { iconAssets } from "@/assets/icons";
import { illustrationAssets } from "@/assets/illustrations";
import { AdaptiveImage } from "@/components/pictures/AdaptiveImage";
import { Picture } from "@/components/pictures/Picture";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { PAGE_PADDING, Section } from "@/gallery/Section";

/** These are made to stand on photos or dark grounds. */
const light = ["BeforeAfter", "ArrowsUp", "FullScan", "HandMarkWhite", "MobileDotsAnimation"];

/**
 * Icons and animations are listed from their own maps, so a new entry appears here without a
 * change. The illustrations are named by hand. Laurel gets a width and the other three a height of
 * 88, which leaves the remaining side to follow from the picture's proportions.
 */
export function AssetsGallery() {
  // The padding is taken off twice, once for each side: a window of 390 with a padding of 16 would
  // leave 358 for the wide illustration.
  const width = useWindowDimensions().width - 2 * PAGE_PADDING;
  return (
    <>
      <Section title="Icon pictures">
        <Row wrap>
          {Object.entries(iconAssets).map(([name, source]) => (
            <Tile key={name} name={name}>
              <Picture source={source} alt={name} style={styles.icon} />
            </Tile>
          ))}
        </Row>
      </Section>
      <Section title="Illustrations at their own proportions">
        <AdaptiveImage source={illustrationAssets.Laurel} alt="Laurel" width={width} style={styles.laurel} />
        <Row gap={8} wrap>
          {(["Share", "AddMaterial", "NewCanvas"] as const).map((name) => (
            <AdaptiveImage
              key={name}
              source={illustrationAssets[name]}
              alt={name}
              height={88}
              style={styles.rounded}
            />
          ))}
        </Row>
      </Section>
      <Section title="Animations">
        <Row wrap>
          {(Object.keys(Animations) as AnimationName[]).map((name) => (
            <Tile key={name} name={name}>
              <AnimationView source={Animations[name]} style={styles.animation} />
            </Tile>
          ))}
        </Row>
      </Section>
    </>
  );
}

/**
 * Icons and animations share this tile, so a name in the light list darkens the ground for either
 * kind. The match is on the exact name. For other names the style array holds false, which React
 * Native ignores. The dark style stands last so that its background wins over the grey of the
 * ground.
 */
function Tile({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.tile}>
      <View style={[styles.ground, light.includes(name) && styles.dark]}>{children}</View>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

/**
 * The sizes are nested: a 44 point icon leaves 10 points on each side of the 64 point ground, and
 * a 56 point animation leaves 4. The tile is 74 wide, so a name of at most 70 stays inside it.
 * Laurel is not in a tile and therefore brings its own dark background.
 */
const styles = createStyles(({ colors, spacing, borderRadius }) => ({
  tile: view({ width: 74, alignItems: "center", gap: spacing.xs, paddingBottom: spacing.base }),
  ground: view({
    width: 64,
    height: 64,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.xl,
    backgroundColor: colors.gray[100],
  }),
  dark: view({ backgroundColor: colors.gray[800] }),
  name: text({ maxWidth: 70, fontSize: 10, color: colors.textSecondary }),
  icon: image({ width: 44, height: 44, borderRadius: borderRadius.base }),
  animation: view({ width: 56, height: 56 }),
  rounded: image({ borderRadius: borderRadius.lg }),
  laurel: image({ borderRadius: borderRadius.xl, backgroundColor: colors.gray[900] }),
}));
