// A window rather than one of the app's sheets: the error screen has no host for those.
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { PopIn } from "@/components/motion/PopIn";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Text } from "@/components/text/Text";
import type { BoardId, FeatureRequest } from "@/core/api/feedbackTypes";
import { createStyles, text, view } from "@/theme/createStyles";
import { FeedbackIntroButton } from "./FeedbackIntroButton";
import { SimilarPostsList } from "./SimilarPostsList";
import { stepStyles } from "./StepPage";

type SimilarPostsSheetProps = {
  visible: boolean;
  onClose: () => void;
  requests: FeatureRequest[];
  /**
   * Gets the id of the pressed post. The sheet does not close itself then, so that is for the
   * parent to decide.
   */
  onRequestPress: (id: BoardId) => void;
  /**
   * The button with this text does nothing but close the sheet, so the words should fit going on
   * with the post.
   */
  continueButtonText: string;
};

/**
 * Starts the sheet 240 lower than where it comes to rest. Kept outside the component so that every
 * render passes the same object.
 */
const fromBelow = { translateY: 240 };

/**
 * The heading and the footer stay in place while the list scrolls between them. Visibility belongs
 * to the parent: the sheet goes away when `onClose` makes it pass `visible` as false.
 */
export function SimilarPostsSheet({ visible, onClose, ...props }: SimilarPostsSheetProps) {
  // The window covers the whole screen, so the sheet keeps clear of the insets itself: a top inset
  // of 47 puts its upper edge at 59.
  const { top, bottom } = useSafeAreaInsets();
  // Shared by the close button, the footer button and the window's own close request. It waits a
  // frame, so the press handler returns before the parent reacts; two presses within that frame
  // call `onClose` twice.
  const close = () => void requestAnimationFrame(() => onClose());
  return (
    <OverlayWindow visible={visible} onRequestClose={close}>
      <PopIn from={fromBelow} style={[styles.sheet, { marginTop: top + 12, paddingBottom: bottom }]}>
        <Row justify="space-between" style={styles.header}>
          <View>
            <Text role="heading" aria-level={2} style={styles.title}>
              Similar Posts
            </Text>
            <Text style={styles.subtitle}>Check if your idea already exists</Text>
          </View>
          <IconButton icon="close" label="Close" size={32} tone="soft" onPress={close} />
        </Row>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
          <SimilarPostsList requests={props.requests} onPress={props.onRequestPress} />
        </ScrollView>
        <View style={stepStyles.footer}>
          <FeedbackIntroButton label={props.continueButtonText} onPress={close} />
        </View>
      </PopIn>
    </OverlayWindow>
  );
}

const styles = createStyles(({ spacing, colors, textVariants, fontFamily }) => ({
  sheet: view({
    flex: 1,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: colors.surface,
  }),
  header: view({ padding: spacing.xl, borderBottomWidth: 1, borderBottomColor: colors.gray[100] }),
  title: text({ ...textVariants.xl, fontFamily: fontFamily.bold }),
  subtitle: text({ ...textVariants.sm, color: colors.textSecondary }),
  body: view({ gap: spacing.base, padding: spacing.xl }),
}));
