// Asks the designer for another revision, and hands over to the results, which wait for it.
import type { RouteProp } from "@react-navigation/native";
import { ScrollView, StyleSheet, View } from "react-native";
import { TextField } from "@/components/fields/TextField";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Loading } from "@/components/loaders/Loading";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { Consultation } from "@/core/api/consultationsApi";
import { HttpError } from "@/core/api/createClient";
import { runSuccessHaptic } from "@/core/device/haptics";
import { goBack, returnTo, useOwnScreen } from "@/core/navigation";
import { showDialog, showToast } from "@/core/overlays";
import { type RouteParams, routes } from "@/core/routes";
import { useDraft } from "@/core/useDraft";
import { createStyles, text, view } from "@/theme/createStyles";
import { firstRenderOf } from "../data/firstRenderOf";
import { hasReachedRevision } from "../data/statusPolling";
import { useDesignConsultation } from "../data/useDesignConsultation";
import { ConsultationHeader } from "../shared/ConsultationHeader";
import { ContinueButton } from "../shared/ContinueButton";
import { look } from "../shared/look";
import { revisionInWork } from "../shared/revisionInWork";
import { failureMessage, useFormScreen } from "../shared/useFormScreen";

/**
 * Compared with revisionNumber, which counts from 0, while the chip shows one more: 9 appears as
 * "Revision 10".
 */
const RevisionLimit = 9;

/**
 * Can be opened with the whole consultation or with its id alone. A consultation that was handed
 * over is used as it is, and the detail query stays off.
 */
export function ConsultationFollowUpScreen({
  route: { params },
}: {
  route: RouteProp<RouteParams, "ConsultationFollowUpScreen">;
}) {
  const given = params?.consultation;
  // An id given on its own goes before the one inside the consultation.
  const id = params?.consultationId ?? given?.id;
  const { data, isLoading } = useDesignConsultation({
    consultationId: id,
    enableDetailQuery: !given,
  }).consultationDetailQuery;
  const consultation = given ?? data;
  // A disabled query does not count as loading, so opening without an id ends in an empty screen
  // and not in an endless loader.
  if (!given && isLoading) return <Loading />;
  return id && consultation ? <FollowUpForm id={id} consultation={consultation} /> : null;
}

/**
 * Split from the screen so that its hooks run only once the id and the consultation are known; the
 * key of the draft depends on the id.
 */
function FollowUpForm({ id, consultation }: { id: string; consultation: Consultation }) {
  const screen = useOwnScreen();
  useFormScreen();
  const { submitFollowUp } = useDesignConsultation();
  // The key contains the id, so that words meant for one consultation do not turn up in the form
  // of another.
  const {
    draft: specificChanges,
    setDraft: setSpecificChanges,
    isSending,
    sendOnce,
  } = useDraft(`follow-up of consultation ${id}`, "");
  // The trimmed text is what gets sent and what enables the button, while the field keeps the
  // words as typed. Blanks alone leave the button disabled.
  const message = specificChanges.trim();

  // Runs only after the service has accepted the request. The draft is cleared even if the user
  // has left the screen, since its words have been sent.
  function handOver({ revision_number }: { revision_number: number }) {
    runSuccessHaptic();
    setSpecificChanges("");
    showToast({
      title: "Revision requested",
      message: "Your follow-up has been submitted successfully.",
      preset: "done",
      duration: 1500,
    });
    // Who has left meanwhile is told, but not fetched back.
    if (!screen.isInFront()) return;
    // The results screen starts over when it gets a new params object. The expected number tells
    // it which revision to wait for, because the service may still report the earlier one as
    // ready.
    returnTo(routes.designConsultationResultsScreen, {
      consultationId: id,
      forceRepoll: true,
      refreshToken: Date.now(),
      expectedRevisionWhenReady: revision_number,
    });
  }

  // At the limit nothing is sent and the typed words stay in the field.
  function requestRevision() {
    if (hasReachedRevision(consultation.revisionNumber, RevisionLimit)) return showLimit();
    // The failure handler is the second argument of then and not a later catch, so an error inside
    // handOver is not shown as a failed submission. After a failure the draft is kept for another
    // try.
    void sendOnce(() => submitFollowUp({ id, payload: { message } }).then(handOver, showFailure));
  }

  return (
    <Screen>
      <ConsultationFollowUpHeader disableActions={isSending} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={look.page}>
        <Recommendation consultation={consultation} />
        <TextField
          label="Anything specific?"
          accessibilityHint="Describe any specific changes you would like to request"
          placeholder="e.g., Love the cabinets but want darker countertops..."
          readOnly={isSending}
          value={specificChanges}
          onChangeText={setSpecificChanges}
          multiline
          numberOfLines={3}
          style={styles.field}
        />
      </ScrollView>
      <ContinueButton
        label={isSending ? "Submitting..." : "Request Revision"}
        disabled={isSending || !message}
        onPress={requestRevision}
        renderIcon
        renderBottomComponent
        hidePushText
      />
      <KeyboardSpacer />
    </Screen>
  );
}

function showLimit() {
  showToast({
    id: "revision-limit",
    title: "Revision limit reached",
    message: "You’ve already requested the maximum number of revisions for this consultation.",
    preset: "error",
    duration: 3000,
  });
}

/**
 * A 409 means that another revision is still in work, so it gets the shared wording for that case.
 * Errors of another kind, or without a response, go through failureMessage with a general text to
 * fall back on.
 */
function showFailure(error: unknown) {
  const isInWork = error instanceof HttpError && error.response?.status === 409;
  showDialog({
    title: "Submission failed",
    message: isInWork
      ? `${revisionInWork.title}. ${revisionInWork.message}`
      : failureMessage(error, "Failed to submit follow-up request."),
  });
}

const ConsultationFollowUpHeader = ({ disableActions }: { disableActions: boolean }) => (
  <ConsultationHeader ruled title="Request Revision" onBack={goBack} disabled={disableActions} />
);

/**
 * Shows which revision the request is about. Without a render the grey frame stays, so the row
 * keeps its layout.
 */
function Recommendation({ consultation }: { consultation: Consultation }) {
  // The number counts from 0 and is shown from 1, so 0 reads "Revision 1"; without a number the
  // chip says just "Revision".
  const { title, revisionNumber } = consultation;
  const render = firstRenderOf(consultation);
  return (
    <Row style={[look.card, styles.recommendation]}>
      <View style={styles.picture}>
        {render ? (
          <Picture source={render} size="smallpreview" alt="" style={StyleSheet.absoluteFill} />
        ) : null}
      </View>
      <View style={look.fill}>
        <Text style={look.label}>{"Your Designer's Recommendation"}</Text>
        <Text numberOfLines={1} style={look.small}>
          {title || "Consultation"}
        </Text>
      </View>
      <View style={[look.pill, styles.chip]}>
        <Text style={[look.small, styles.revision]}>
          {typeof revisionNumber === "number" ? `Revision ${revisionNumber + 1}` : "Revision"}
        </Text>
      </View>
    </Row>
  );
}

/**
 * The picture fills its frame absolutely and adds no size of its own, so the frame needs the fixed
 * 64 by 64, and its hidden overflow gives the picture round corners.
 */
const styles = createStyles(({ spacing, colors, borderRadius, fontFamily }) => ({
  recommendation: view({ padding: spacing.base, backgroundColor: colors.backgroundSecondary }),
  picture: view({
    width: 64,
    height: 64,
    borderRadius: borderRadius.base,
    overflow: "hidden",
    backgroundColor: colors.gray[300],
  }),
  chip: view({ backgroundColor: colors.orange[50] }),
  revision: text({ color: colors.orange[700], fontFamily: fontFamily.semibold }),
  field: text({ height: 80 }),
}));
