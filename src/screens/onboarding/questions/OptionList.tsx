import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "@/components/text/Text";
import { createStyles, view } from "@/theme/createStyles";
import { pageTexts } from "../controls/OnboardingPage";
import type { OnboardingOption, OnboardingQuestionType, OnboardingScreenConfig } from "../onboardingConfig";
import { ImageSelectionItem } from "./ImageSelectionItem";
import { SelectionButton } from "./SelectionButton";

type Options = OnboardingScreenConfig["options"];

const together = (options: Options) => [options.flat()];
const oneByOne = (options: Options) => options.flat().map((option) => [option]);
const inSections = (options: Options) => options.map((section) => [section].flat());

/** How each type groups its options; a rule stands between two groups. */
const groupings: Record<OnboardingQuestionType, ((options: Options) => OnboardingOption[][]) | undefined> = {
  "single-select": together,
  "multi-select": oneByOne,
  "image-single-select": together,
  "image-multi-select": together,
  "section-single-select": inSections,
  "section-multi-select": inSections,
};

export const takesSeveral = (type: OnboardingQuestionType) => type.endsWith("multi-select");

type OptionListProps = {
  question: OnboardingScreenConfig;
  chosen: string[];
  onPress: (value: string) => void;
};

export function OptionList({ question: { type, title, options }, chosen, onPress }: OptionListProps) {
  const groups = groupings[type]?.(options);
  if (!groups) return <Text style={pageTexts.lead}>Unknown question type: {type}</Text>;
  const hasPictures = type.startsWith("image");
  const Control = hasPictures ? ImageSelectionItem : SelectionButton;
  return (
    <View role={takesSeveral(type) ? "group" : "radiogroup"} aria-label={title}>
      {groups.map((group, index) => (
        <Fragment key={index}>
          {index > 0 && <View style={styles.rule} />}
          <View style={hasPictures ? styles.grid : styles.column}>
            {group.map((option) => (
              <Control
                key={option.value}
                {...option}
                role={takesSeveral(type) ? "checkbox" : "radio"}
                isSelected={chosen.includes(option.value)}
                onPress={onPress}
              />
            ))}
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const styles = createStyles(({ spacing, colors }) => ({
  column: view({ gap: 10 }),
  grid: view({ flexDirection: "row", flexWrap: "wrap" }),
  rule: view({
    height: StyleSheet.hairlineWidth,
    marginVertical: spacing.lg,
    backgroundColor: colors.gray[300],
  }),
}));
