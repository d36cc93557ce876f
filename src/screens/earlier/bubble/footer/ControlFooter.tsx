// Styles that become a bubble with one press, above either the setting chips or the way to the descriptors.
import { FlashList } from "@shopify/flash-list";
import { StyleSheet, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { coveredIf } from "@/components/overlays/coveredIf";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { Text } from "@/components/text/Text";
import type { Style } from "@/core/api/projectTypes";
import { blurHash } from "@/core/constants";
import {
  addBubbleToWorkspace,
  setBubbleControl,
  setExpandSettings,
  setInputFocused,
} from "@/store/bubble/bubbleActions";
import {
  selectBubbles,
  selectExpandBubbleSettings,
  selectInputFocused,
} from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { colors } from "@/theme/colors";
import { HIT_SLOPS } from "@/theme/constants";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { selectStyleCatalogue } from "../../styles/styleCatalogue";
import { chosenStyles, styleBubble } from "../bubbleRules";
import { springy } from "../motion";
import { SettingChips } from "./SettingChips";

/**
 * Two store flags steer the footer. While the input has focus the whole footer is unseen but stays
 * mounted, so it keeps its height and the list keeps its scroll position. The expand flag decides
 * which of two rows fills the settings box: the entry row, whose SETTINGS button sets the flag, or
 * the chips, whose keyboard button clears it.
 */
export function ControlFooter() {
  const dispatch = useAppDispatch();
  const isDescribing = useAppSelector(selectInputFocused);
  const isExpanded = useAppSelector(selectExpandBubbleSettings);
  // The bubbles are the only record of which styles are in use; nothing is remembered here, so a
  // style whose bubble is removed is offered again on the next render.
  const chosen = chosenStyles(useAppSelector(selectBubbles));
  // A style counts as chosen when a chosen bubble's content equals its preview picture, not when
  // ids match. With pictures a, b and c on offer and a bubble holding b, a and c remain. Two
  // styles with the same picture would leave the list together, and a change to what a style
  // bubble keeps in its content would break this filter.
  const suggestions = useAppSelector(selectStyleCatalogue.bubble).styles.filter(
    ({ previewImage }) => !chosen.some(({ content }) => content === previewImage),
  );

  // Both rows are laid over the same box, so during the change they overlap instead of pushing
  // each other about. The row on its way out gets pointerEvents "none", otherwise it could still
  // take presses meant for the row coming in. The entry row enters from the left and the chips
  // from the right, which makes the two look like neighbours.
  return (
    <View {...coveredIf(isDescribing)} style={isDescribing && styles.unseen}>
      <Row justify="space-between" style={styles.titles}>
        <Text style={styles.title}>SUGGESTIONS</Text>
        <Press haptic={false} hitSlop={HIT_SLOPS.small} onPress={() => dispatch(setBubbleControl("styles"))}>
          <Text style={[styles.title, styles.link]}>SHOW MORE</Text>
        </Press>
      </Row>
      <View style={styles.suggestions}>
        <FlashList
          horizontal
          data={suggestions}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <Suggestion style={item} />}
          contentContainerStyle={styles.lane}
          maintainVisibleContentPosition={{ disabled: true }}
          showsHorizontalScrollIndicator={false}
        />
      </View>
      <View style={styles.settings}>
        <AnimatedPresence
          visible={!isExpanded}
          initial={{ opacity: 0, translateX: -25 }}
          animate={springy()}
          exit={{ transition: { duration: 500 } }}
          style={[StyleSheet.absoluteFill, isExpanded && styles.leaving]}
        >
          <EntryRow />
        </AnimatedPresence>
        <AnimatedPresence
          visible={isExpanded}
          initial={{ opacity: 0, translateX: 25 }}
          animate={springy()}
          style={[StyleSheet.absoluteFill, !isExpanded && styles.leaving]}
        >
          <SettingChips />
        </AnimatedPresence>
      </View>
    </View>
  );
}

/**
 * A press only dispatches the bubble made from the style. The entry leaves the list through the
 * filter in ControlFooter once that bubble is among the chosen ones, so no local state is needed
 * here.
 */
function Suggestion({ style }: { style: Style }) {
  const dispatch = useAppDispatch();
  return (
    <Press
      accessibilityLabel={`Add ${style.name}`}
      onPress={() => dispatch(addBubbleToWorkspace(styleBubble(style)))}
      style={styles.suggestion}
    >
      <Thumbnail
        source={style.previewImage}
        size="smallpreview"
        blurhash={blurHash}
        transition={130}
        style={styles.preview}
      />
      <Text numberOfLines={1} style={styles.name}>
        {style.name}
      </Text>
    </Press>
  );
}

/**
 * The first pill gives focus to the input, which in turn hides this footer; the second swaps this
 * row for the chips. They share the width 6 to 4.
 */
function EntryRow() {
  const dispatch = useAppDispatch();
  return (
    <Row gap={8} style={styles.entry}>
      <Press onPress={() => dispatch(setInputFocused(true))} style={[styles.pill, styles.describe]}>
        <Icon name="sparkles" size={20} color={colors.tertiary} />
        <Text style={styles.placeholder}>Add Descriptor</Text>
      </Press>
      <Press onPress={() => dispatch(setExpandSettings(true))} style={[styles.pill, styles.more]}>
        <Row>
          <View style={styles.coin}>
            <Icon name="speedometer-outline" size={15} />
          </View>
          <View style={[styles.coin, styles.upperCoin]}>
            <Icon name="brush-outline" size={15} />
          </View>
        </Row>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.moreText}>
          SETTINGS
        </Text>
      </Press>
    </Row>
  );
}

/**
 * Several sizes depend on each other. The settings box needs its fixed height of 50 because its
 * rows are absolutely placed and add no height of their own; the pills are 50 high to fill it. A
 * suggestion takes 48 for the picture and 14 for the name, 62 in all, which leaves 4 of the lane's
 * 66 for the gap. The second coin is pulled back by 9, so the pair is 28 + 28 - 9 = 47 wide.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  unseen: view({ opacity: 0 }),
  leaving: view({ pointerEvents: "none" }),
  titles: view({ paddingHorizontal: spacing.lg, paddingBottom: spacing.sm }),
  title: text({ fontSize: 11, lineHeight: 16, fontFamily: fontFamily.semibold, color: colors.gray500 }),
  link: text({ color: colors.primary }),
  suggestions: view({ height: 66 }),
  lane: view({ paddingHorizontal: 10 }),
  suggestion: view({ alignItems: "center", gap: spacing.xs, paddingHorizontal: 5 }),
  preview: image({ width: 48, height: 48, borderRadius: 24 }),
  name: text({ width: 50, fontSize: 10, lineHeight: 14, textAlign: "center" }),
  settings: view({ height: 50, marginVertical: spacing.base }),
  entry: view({ paddingHorizontal: spacing.base }),
  pill: view({ flexDirection: "row", alignItems: "center", height: 50, borderRadius: borderRadius.full }),
  describe: view({
    flex: 6,
    gap: spacing.sm,
    paddingLeft: spacing.lg,
    borderWidth: 1,
    borderColor: colors.gray200,
    backgroundColor: "white",
  }),
  placeholder: text({ fontSize: 14, color: colors.gray500 }),
  more: view({ flex: 4, justifyContent: "center", gap: 6, backgroundColor: colors.gray100 }),
  coin: view({
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.full,
    borderWidth: 1.5,
    borderColor: colors.gray100,
    backgroundColor: "white",
  }),
  upperCoin: view({ marginLeft: -9 }),
  moreText: text({ flexShrink: 1, fontSize: 11, fontFamily: fontFamily.bold }),
}));
