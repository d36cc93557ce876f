// A first renovation by the assistant's hand: an example photo, a style, a shade, then guidance in words.
import { ScrollView, useWindowDimensions, View } from "react-native";
import { iconAssets } from "@/assets/icons";
import { Button } from "@/components/buttons/Button";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { MaskBrusher } from "@/components/marking/brush/MaskBrusher";
import { MaskingIntroModal } from "@/components/marking/brush/MaskingIntroModal";
import { Coverable } from "@/components/overlays/Cover";
import { ComparisonSlider } from "@/components/pictures/ComparisonSlider";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { WorkspaceCustomInput } from "@/flows/workspace/guidance/WorkspaceCustomInput";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceCustomInputVisible } from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { actionLabel, assistantLine, isGuideStep } from "./guidedSteps";
import { SampleGrid, StyleButtons } from "./SampleChoices";
import { PICTURE_ASPECT, ScanOverlay } from "./ScanOverlay";
import { useGuidedRenovation } from "./useGuidedRenovation";

/**
 * Holds no state of its own: `useGuidedRenovation` supplies the state and the handlers, and this
 * component turns them into one of several views. While shading, the brush replaces the scrolling
 * area. Otherwise that area offers the samples until there are styles, then the style buttons,
 * and, once there is a result, the comparison.
 */
export function MobileOnboardingScreen() {
  // The rest pattern gathers what remains of the hook's answer, here the handlers, under
  // `actions`.
  const { state, sample, resultId, shadingIntro, ...actions } = useGuidedRenovation();
  // The guidance field needs both this flag from the store and a guide step; either alone keeps it
  // hidden.
  const isGuidanceOpen = useAppSelector(selectWorkspaceCustomInputVisible);
  // Caps the guidance field at 17% of the window, 136 of 800 for example, and follows a rotation
  // or resize.
  const { height } = useWindowDimensions();
  const { isShading, isWorking, hasStyles } = state;

  // `isWorking` hides the style buttons, the comparison and the action button, so no second run
  // can be started from them while `ScanOverlay` is told of the work. The overlay comes last
  // inside `Coverable`, to be drawn above the rest. "Skip" stands outside it and stays in each
  // state.
  return (
    <Screen style={styles.screen}>
      <Row gap={12} align="flex-start" style={styles.assistant}>
        <Picture source={iconAssets.Agent} style={styles.agent} />
        <Text role="status" numberOfLines={6} style={styles.line}>
          {assistantLine(state)}
        </Text>
      </Row>
      <View style={styles.body}>
        <Coverable>
          {isShading ? (
            <MaskBrusher
              imageId={sample?.id}
              buttonLabel="Complete Shading"
              selectedSpace
              loading={isWorking}
              onComplete={actions.completeShading}
            />
          ) : (
            <ScrollView
              showsVerticalScrollIndicator={false}
              contentContainerStyle={Boolean(resultId) && styles.centred}
            >
              {!hasStyles && !resultId && <SampleGrid onChoose={actions.chooseSample} />}
              {!isWorking && !resultId && (
                <StyleButtons names={sample?.styles ?? []} onChoose={actions.chooseStyle} />
              )}
              {!isWorking && resultId && <BeforeAndAfter beforeId={sample?.id} afterId={resultId} />}
            </ScrollView>
          )}
          <View style={styles.foot}>
            {isGuideStep(state) && isGuidanceOpen && (
              <View style={{ maxHeight: height * 0.17 }}>
                <WorkspaceCustomInput outsideOfBottomsheet />
              </View>
            )}
            {resultId && !isShading && !isWorking && (
              <Button label={actionLabel(state)} size="lg" onPress={actions.act} />
            )}
          </View>
          <ScanOverlay isWorking={isWorking} sampleId={sample?.id} />
        </Coverable>
      </View>
      <Button label="Skip" variant="plain" size="sm" onPress={actions.skip} style={styles.skip} />
      <KeyboardSpacer />
      <MaskingIntroModal {...shadingIntro} />
    </Screen>
  );
}

/**
 * Lays the sample and the result over each other at the same size, so that the slider's edge meets
 * the same spot in both. `beforeId` may be undefined, as the sample is optional in the parent.
 */
function BeforeAndAfter({ beforeId, afterId }: { beforeId?: string; afterId: string }) {
  // Leaves 15 on each side, since the slider is centred: a window 390 wide gives pictures 360
  // wide, and the height follows from `PICTURE_ASPECT`.
  const width = useWindowDimensions().width - 30;
  const size = { width, height: width / PICTURE_ASPECT };
  return (
    <ComparisonSlider
      width={width}
      before={<Picture source={beforeId} size="public" alt="Before" style={size} />}
      after={<Picture source={afterId} size="public" alt="After" style={size} />}
      animateLeftToRightAndMiddle
      style={styles.slider}
    />
  );
}

/**
 * `line` has `flex: 1` so that long text wraps beside the 40-wide picture instead of running off
 * the row. `centred` needs `flexGrow` to fill the scrolling area, or the comparison would stay at
 * the top.
 */
const styles = createStyles(({ spacing, colors, borderRadius, textVariants }) => ({
  screen: view({ backgroundColor: colors.background }),
  assistant: view({ padding: 15 }),
  agent: image({ width: 40, height: 40, borderRadius: 20 }),
  line: text({
    ...textVariants.sm,
    flex: 1,
    paddingVertical: 10,
    paddingHorizontal: spacing.base,
    borderRadius: borderRadius.xl,
    borderTopLeftRadius: borderRadius.sm,
    backgroundColor: "#F4F4FF",
  }),
  body: view({ flex: 1, overflow: "hidden" }),
  centred: view({ flexGrow: 1, justifyContent: "center" }),
  slider: view({ alignSelf: "center", borderRadius: borderRadius.xl, overflow: "hidden" }),
  foot: view({ gap: spacing.sm, paddingHorizontal: 15, paddingTop: spacing.sm }),
  skip: view({ alignSelf: "center", marginVertical: spacing.sm }),
}));
