// The page's two ways to list tutorials.
import { ScrollView, View } from "react-native";
import { Text } from "@/components/text/Text";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { useSwimlaneCardWidth } from "@/components/layout/useSwimlaneCardWidth";
import type { OlvoTutorialItem } from "@/core/services/remoteConfig/types";
import { counted } from "@/core/utils/text";
import { OlvoTutorialThumbnailCard } from "@/flows/tutorials/OlvoTutorialThumbnailCard";
import { createStyles, text, view } from "@/theme/createStyles";

type ListProps = { title?: string; items: OlvoTutorialItem[]; onPress: (item: OlvoTutorialItem) => void };

/**
 * margin and gap are used both in the styles and in VideoList's width sum. Spacing changed in one
 * place alone would break the two-column fit.
 */
const margin = 20;
const gap = 12;

/**
 * Spoken label for the whole group. Without a title it begins with the count.
 */
const describe = ({ title, items }: ListProps) =>
  `${title ? `${title}. ` : ""}${counted(items.length, "tutorial")}.`;

/**
 * One row that scrolls sideways. The padding sits on the content and not on the scroll view, so
 * cards can slide right up to the screen's edge.
 */
export function HorizontalSwimlane(list: ListProps) {
  const width = useSwimlaneCardWidth();
  return (
    <View style={styles.section}>
      <Heading title={list.title} />
      <ScrollView
        horizontal
        role="group"
        aria-label={`${describe(list)} Swipe horizontally to browse.`}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        <Cards {...list} width={width} />
      </ScrollView>
    </View>
  );
}

/**
 * Two columns that wrap. A screen 393 wide gives (393 - 40 - 12) / 2 = 170.5, cut to 170. Widths
 * above 724 count as 724, so cards stop growing at 336, and a screen wide enough, such as 1100,
 * fits three in a row.
 */
export function VideoList(list: ListProps) {
  // Rounded down: a fraction too much would leave one card in each row.
  const width = Math.floor((Math.min(useScreenDimensions().width, 724) - 2 * margin - gap) / 2);
  return (
    <View style={styles.section}>
      <Heading title={list.title} />
      <View role="group" aria-label={describe(list)} style={[styles.row, styles.wrapped]}>
        <Cards {...list} width={width} />
      </View>
    </View>
  );
}

/**
 * Shared by both lists, which differ in the width they pass. The keys are item ids, so an id may
 * occur once per list.
 */
const Cards = ({ items, width, onPress }: ListProps & { width: number }) =>
  items.map((item) => <OlvoTutorialThumbnailCard key={item.id} {...{ item, width, onPress }} />);

/**
 * A missing or empty title renders nothing at all, so the section's gap does not open above the
 * list.
 */
const Heading = ({ title }: { title?: string }) =>
  title ? (
    <Text role="heading" aria-level={2} style={styles.title}>
      {title}
    </Text>
  ) : null;

const styles = createStyles((theme) => ({
  section: view({ width: "100%", gap }),
  title: text({ ...theme.textVariants.lg, fontFamily: theme.fontFamily.semibold, paddingHorizontal: margin }),
  row: view({ flexDirection: "row", columnGap: gap, paddingHorizontal: margin }),
  wrapped: view({ flexWrap: "wrap", rowGap: theme.spacing.xl }),
}));
