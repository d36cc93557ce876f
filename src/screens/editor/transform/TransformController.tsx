// The control of the transform tool: what to do next, and then the results to choose from.
import type { ExpoWebGLRenderingContext } from "expo-gl";
import { useEffect } from "react";
import { View } from "react-native";
import { type AnimationName, Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { transformThunkWithCustomInput } from "@/store/editor/transformThunk";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPanelCustomInputVisible } from "@/store/workspace/panelSelectors";
import {
  selectPanelTransformLoading,
  selectPanelTransformResults,
  selectPanelTransformSelectedOption,
  selectTransformSelectedPropsId,
  selectTransformStep,
} from "@/store/workspace/transformSelectors";
import {
  setPanelCustomInputVisibility,
  setSelectedTranformationOption,
  setTransformPropsId,
} from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";
import { CustomTransformInput } from "./CustomTransformInput";
import { PropsBottomsheet } from "./PropsBottomsheet";
import type { TransformRefs } from "./transformRefs";
import { TransformResultsList } from "./TransformResultsList";

/**
 * The ids are the values that the store keeps as the selected option, and TransformLayers picks
 * its layer by them.
 */
type Option = { id: "props" | "custom"; label: string; icon: IconName; disabled?: boolean };

const options: Option[] = [
  { id: "props", label: "Props\n(Soon)", icon: "bed-outline", disabled: true },
  { id: "custom", label: "Custom", icon: "sparkles-outline" },
];

/**
 * isReady alone decides whether "Next" can be pressed; leaving it out means not yet.
 */
type Guidance = { hint: string; animation?: AnimationName; isReady?: boolean };

/**
 * satisfies checks each entry against Guidance but keeps the exact keys, so a misspelt name fails
 * to compile. Once something is highlighted the hint stays and only the brush animation goes.
 */
const guidances = {
  noOption: { hint: "Lets select a mode" },
  noHighlight: { hint: "Highlight an area", animation: "FingerBrush" },
  highlighted: { hint: "Highlight an area", isReady: true },
  noProp: { hint: "Select an item" },
  placed: { hint: "Use your fingers to adjust", animation: "Pinch", isReady: true },
} satisfies Record<string, Guidance>;

/**
 * Derives the next instruction from the store on each render, so undoing or choosing again changes
 * the hint and the button by itself.
 */
function useGuidance(option: Option["id"] | undefined): Guidance {
  // Looks at the current step and not at the whole history. After undoing the only highlight, or
  // on a step of another type, "Next" is disabled until there is a highlight again.
  const isHighlighted = useAppSelector(selectTransformStep)?.type === "drawing";
  const propId = useAppSelector(selectTransformSelectedPropsId);
  if (option === "custom") return isHighlighted ? guidances.highlighted : guidances.noHighlight;
  if (option === "props") return propId ? guidances.placed : guidances.noProp;
  return guidances.noOption;
}

/**
 * Has two faces: the options with their guidance, and the list of results. Both refs are shared
 * with the layers over the picture: through one it reads the scene's GL context, through the other
 * it opens the catalogue.
 */
export function TransformController({ threeDSceneStateRef, bottomSheetModalRef }: TransformRefs) {
  const dispatch = useAppDispatch();
  const option = useAppSelector(selectPanelTransformSelectedOption);
  const hasResults = useAppSelector(selectPanelTransformResults).length > 0;
  const isLoading = useAppSelector(selectPanelTransformLoading);
  const isTyping = useAppSelector(selectPanelCustomInputVisible);
  const { hint, animation, isReady } = useGuidance(option);
  // Runs once on mount, so the tool opens on "custom" whatever was chosen before. Switching
  // between the two faces does not run it again. The void matters: React would take a returned
  // action for a cleanup function.
  useEffect(() => void dispatch(setSelectedTranformationOption("custom")), [dispatch]);

  const onPropsPress = () => bottomSheetModalRef.current?.present();

  // option is still the one from before the dispatch. Going from "props" to "custom" therefore
  // clears the placed prop, while pressing "custom" twice clears nothing. "props" opens the
  // catalogue at once, also when it is already selected.
  function onOptionPress(chosen: Option["id"]) {
    dispatch(setSelectedTranformationOption(chosen));
    if (chosen === "props") onPropsPress();
    else if (option === "props") dispatch(setTransformPropsId(undefined));
  }

  /** Without a scene it repeats the last instruction on the highlight. */
  function runPropsTransform() {
    // The ref is filled only while the scene is there. With "custom" selected PropsLayer isn't
    // mounted, and glContext is undefined.
    const glContext = threeDSceneStateRef.current?.gl.getContext() as ExpoWebGLRenderingContext | undefined;
    void dispatch(transformThunkWithCustomInput({ glContext }));
  }

  // For "custom" nothing is sent yet: this opens the card, and submitting the card starts the
  // request. The props need no words, so their request starts right here.
  function onNextPress() {
    animateNextLayout();
    if (option === "custom") dispatch(setPanelCustomInputVisibility(true));
    else runPropsTransform();
  }

  // Loading counts as well, so the list takes over as soon as a request starts, before the first
  // result. This unmounts the card and the catalogue. If the request fails with no results, the
  // options come back and the card mounts anew with the stored words.
  if (hasResults || isLoading) {
    return (
      <View style={styles.control}>
        <TransformResultsList onRegeneratePress={runPropsTransform} />
      </View>
    );
  }
  // The card comes after the guidance and lies over it. While it is open, isTyping only makes the
  // guidance transparent, so its height stays and the options above don't move.
  return (
    <View style={styles.control}>
      <Row justify="center" align="flex-start" gap={24}>
        {options.map((one) => (
          <OptionButton key={one.id} {...one} selected={one.id === option} onPress={onOptionPress} />
        ))}
      </Row>
      <View style={[styles.guidance, isTyping && styles.covered]}>
        <Text aria-live="polite" style={styles.hint}>
          {hint}
        </Text>
        {animation && (
          <AnimationView key={animation} source={Animations[animation]} style={styles.animation} />
        )}
        <Press disabled={!isReady} onPress={onNextPress} style={[styles.next, !isReady && styles.notReady]}>
          <Text style={styles.nextLabel}>Next</Text>
        </Press>
      </View>
      <CustomTransformInput />
      <PropsBottomsheet bottomSheetModalRef={bottomSheetModalRef} />
    </View>
  );
}

/**
 * onPress takes the id, so one handler serves both buttons without a closure for each.
 */
type OptionButtonProps = Option & { selected: boolean; onPress: (id: Option["id"]) => void };

function OptionButton({ id, label, icon, disabled, selected, onPress }: OptionButtonProps) {
  return (
    <Press
      aria-selected={selected}
      disabled={disabled}
      onPress={() => onPress(id)}
      style={[styles.option, disabled && styles.soon]}
    >
      <Icon name={icon} size={26} color={selected ? blue[600] : "black"} />
      <Text style={[styles.optionLabel, { color: selected ? blue[700] : "black" }]}>{label}</Text>
    </Press>
  );
}

/**
 * OptionButton reads this only when it renders, after the whole module has run. The styles below
 * read it too, so it must be set before their callback runs.
 */
const { blue } = uiKitTheme.colors;

const styles = createStyles(({ spacing, textVariants, fontFamily, borderRadius, colors }) => ({
  // One height for both faces, so that the picture and the prop on it stay where they are.
  control: view({ height: 160, justifyContent: "center" }),
  option: view({ minWidth: 64, alignItems: "center", gap: spacing.xs2 }),
  soon: view({ opacity: 0.5 }),
  optionLabel: text({ ...textVariants.xs, fontFamily: fontFamily.medium, textAlign: "center" }),
  guidance: view({ height: 72, marginTop: spacing.sm, paddingTop: spacing.sm, alignItems: "center" }),
  // On a low screen the card would cut its line in half.
  covered: view({ opacity: 0 }),
  hint: text({ ...textVariants.sm, color: colors.gray[600] }),
  animation: view({ width: 44, height: 44 }),
  next: view({
    position: "absolute",
    right: spacing.base,
    top: 0,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray[100],
  }),
  notReady: view({ opacity: 0.6 }),
  nextLabel: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, color: blue[700] }),
}));
