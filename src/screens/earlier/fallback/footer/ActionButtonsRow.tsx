/*
 * Lays out the footer's buttons in one row: an optional microphone, the settings and Generate. The
 * row holds no state; the parent decides what is active, enabled or explained by a tip, and gets
 * each press back through a callback. Generate sits inside the tooltip component, which uses it as
 * the anchor of its tip.
 */
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { OPACITIES } from "@/theme/constants";
import { createStyles, text, view } from "@/theme/createStyles";
import {
  ACTIVE_SETTINGS_COLOR,
  DEFAULT_ICON_COLOR,
  INACTIVE_SETTINGS_COLOR,
  PRIMARY_ACTION_ICON_COLOR,
} from "./footerColors";
import { HelperTooltipComponent } from "./HelperTooltipComponent";

type ActionButtonsRowProps = {
  /** Without it there is no microphone. */
  onMicPress?: () => void;
  /**
   * Only changes how the settings button looks and is announced; it can be pressed either way.
   */
  isPreserving: boolean;
  onSettingsPress: () => void;
  /**
   * When false, Generate is dimmed and takes no press, but its tip can still be shown, since that
   * depends on a flag of its own.
   */
  canGenerate: boolean;
  onGeneratePress: () => void;
  showsGenerateTip: boolean;
  onGenerateTipClose: () => void;
};

/** The presses play their own haptic. */
export const ActionButtonsRow = (props: ActionButtonsRowProps) => (
  <Row gap={8}>
    {props.onMicPress && <MicButtonComponent onPress={props.onMicPress} />}
    <SettingsButtonComponent isActive={props.isPreserving} onPress={props.onSettingsPress} />
    <HelperTooltipComponent
      tip="Tap to generate"
      side="left"
      isVisible={props.showsGenerateTip}
      onClose={props.onGenerateTipClose}
    >
      <GenerateButtonComponent disabled={!props.canGenerate} onPress={props.onGeneratePress} />
    </HelperTooltipComponent>
  </Row>
);

type Pressed = { onPress: () => void };

/**
 * Shared by the microphone and the settings button. A slop of 4 on each side fills the row's gap
 * of 8 between the two, as 4 + 4 = 8, so their touch areas meet without overlapping.
 */
const round = { iconSize: 20, hitSlop: 4, haptic: false };

const MicButtonComponent = ({ onPress }: Pressed) => (
  <IconButton
    {...round}
    icon="mic-outline"
    label="Speak to the live camera"
    color={DEFAULT_ICON_COLOR}
    onPress={onPress}
    style={styles.outlined}
  />
);

/**
 * The active state is told three ways that have to change together: the icon's colour, the filled
 * background in place of the outline, and aria-selected for screen readers.
 */
const SettingsButtonComponent = ({ isActive, onPress }: Pressed & { isActive: boolean }) => (
  <IconButton
    {...round}
    icon="settings-outline"
    label="Preserve objects"
    aria-selected={isActive}
    color={isActive ? PRIMARY_ACTION_ICON_COLOR : DEFAULT_ICON_COLOR}
    onPress={onPress}
    style={isActive ? styles.active : styles.outlined}
  />
);

/**
 * The press is wrapped so that the callback gets no event argument.
 */
const GenerateButtonComponent = ({ disabled, onPress }: Pressed & { disabled: boolean }) => (
  <Press
    haptic={false}
    disabled={disabled}
    onPress={() => onPress()}
    style={[styles.generate, { opacity: disabled ? OPACITIES.disabled : OPACITIES.enabled }]}
  >
    <Icon name="flash" size={16} color={PRIMARY_ACTION_ICON_COLOR} />
    <Text style={styles.label}>Generate</Text>
  </Press>
);

const styles = createStyles(({ spacing, borderRadius, colors, fontFamily, textVariants }) => ({
  outlined: view({ borderWidth: 1, borderColor: colors.border, backgroundColor: INACTIVE_SETTINGS_COLOR }),
  active: view({ backgroundColor: ACTIVE_SETTINGS_COLOR }),
  generate: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 40,
    paddingHorizontal: spacing.lg,
    borderRadius: borderRadius.full,
    backgroundColor: colors.secondary,
  }),
  label: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, color: "white" }),
}));
