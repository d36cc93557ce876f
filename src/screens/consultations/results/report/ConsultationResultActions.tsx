import { useNavigation } from "@react-navigation/native";
import { Easing } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import type { Consultation } from "@/core/api/consultationsApi";
import { navigate } from "@/core/navigation";
import { showToast } from "@/core/overlays";
import { routes } from "@/core/routes";
import { useOneAtATime } from "@/core/useOneAtATime";
import { imageUrl } from "@/core/utils/imageUrl";
import type { FlowNavigation } from "@/flows/projectFlow/flowNavigation";
import { useAssetFlow } from "@/flows/projectFlow/useAssetFlow";
import { createStyles, view } from "@/theme/createStyles";
import { spacing } from "@/theme/tokens";
import { firstRenderOf } from "../../data/firstRenderOf";
import { look } from "../../shared/look";
import { revisionInWork } from "../../shared/revisionInWork";
import { aboutRevision, trackResults } from "../../shared/tracking";
import { WideButton } from "../../shared/WideButton";

const transition = { duration: 200, easing: Easing.out(Easing.ease) };
const away = { opacity: 0, translateY: 25, transition };

const showFailure = (title: string, message: string) =>
  showToast({ title, message, preset: "error", duration: 3000 });

/** Stays mounted while it is hidden, so that an opening is not forgotten by scrolling. */
export function ConsultationResultActions({
  consultation,
  isBeingRevised,
  visible,
}: {
  consultation: Consultation;
  isBeingRevised: boolean;
  visible: boolean;
}) {
  const { bottom } = useSafeAreaInsets();
  const navigation = useNavigation<FlowNavigation>();
  const { onRemoteImageUrlPress, isRemoteImageUrlUploading: isOpening } = useAssetFlow({
    navigation,
    overrideModeOrToolId: "renovate",
    enableAssetsScreenInit: false,
  });
  const { run } = useOneAtATime();
  const revision = aboutRevision(consultation.id, consultation.revisionNumber);

  async function editInCanvas() {
    const render = firstRenderOf(consultation);
    trackResults("design_consultation_res_edit_canvas_tap", {
      ...revision,
      has_rendered_image: render !== undefined,
      rendered_image_url_is_http: render?.startsWith("http") ?? false,
    });
    if (!render)
      return void showFailure("No preview available", "We couldn't find an image to open in Canvas.");
    await onRemoteImageUrlPress(imageUrl(render, "original"), { consultationId: consultation.id }).catch(() =>
      showFailure("Couldn't open Canvas", "Please try again."),
    );
  }

  function askFollowUp() {
    trackResults("design_consultation_res_followup_tap", revision);
    if (isBeingRevised) return void showFailure(revisionInWork.title, revisionInWork.message);
    navigate(routes.consultationFollowUpScreen, { consultationId: consultation.id, consultation });
  }

  return (
    <AnimatedPresence
      visible={visible}
      initial={away}
      animate={{ transition }}
      exit={away}
      style={[styles.bar, { paddingBottom: spacing.base + bottom }]}
    >
      <WideButton
        label={isOpening ? "Opening…" : "Edit in Canvas"}
        icon="create-outline"
        accessibilityLabel="Edit this design in Canvas"
        accessibilityHint="Opens the design in Canvas for further editing"
        disabled={isOpening}
        onPress={() => void run(editInCanvas)}
        style={look.fill}
      />
      <WideButton
        label="Ask Follow-up"
        tone="grey"
        icon="chatbubble-outline"
        accessibilityLabel="Ask a follow-up question"
        accessibilityHint="Navigates to a screen where you can request changes or ask questions"
        onPress={askFollowUp}
        style={look.fill}
      />
    </AnimatedPresence>
  );
}

const styles = createStyles(({ colors }) => ({
  bar: view({
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: "row",
    gap: spacing.sm,
    paddingTop: spacing.base,
    paddingHorizontal: spacing.lg,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.background,
  }),
}));
