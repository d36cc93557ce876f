// Invites the user to the new way of renovating, at most once in three days. Either answer overrides the service's default.
import { useState } from "react";
import { ScrollView, useWindowDimensions } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { CustomModal } from "@/components/overlays/modals/CustomModal";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { Text } from "@/components/text/Text";
import { config } from "@/core/config";
import { text as storedText } from "@/core/device/deviceFlag";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { useOnMount } from "@/core/useOnMount";
import { selectBubbleProjectId } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectAppMetadata,
  selectEnableOldRenovationExperience,
} from "@/store/session/remoteConfigSelectors";
import {
  setDidOverwriteDisableBubblesFlag,
  setEnableOldRenovationExperience,
} from "@/store/session/sessionSlice";
import { syncCollectionAsyncThunk } from "@/store/workspace/projectThunks";
import { colors } from "@/theme/colors";
import { HIT_SLOPS } from "@/theme/constants";
import { createStyles, text, view } from "@/theme/createStyles";

const SHOW_AFTER_MS = 1200;
/**
 * Three days in milliseconds, 259,200,000, the same unit as `Date.now()`.
 */
const REST_MS = 3 * 24 * 60 * 60 * 1000;

const lastShown = storedText("lastTimeUIPromoShown");

export function NewUIPromoModal() {
  const dispatch = useAppDispatch();
  // Both conditions must hold: the service has turned the bubbles off, and the user has not asked
  // to keep the old way. Metadata that is absent counts as no offer. This decides only whether the
  // modal may open; once open, it depends on `isVisible` alone.
  const isOffered = useAppSelector(
    (state) =>
      Boolean(selectAppMetadata(state)?.disable_bubbles) && !selectEnableOldRenovationExperience(state),
  );
  const collectionId = useAppSelector(selectBubbleProjectId);
  const { height } = useWindowDimensions();
  const { scheduleTimeout } = useManagedTimeouts();
  const [isVisible, setVisible] = useState(false);

  // The time is kept as a decimal string and counts from the showing, not from the answer. Nothing
  // stored means due; a showing four days ago is due (345,600,000 is more than `REST_MS`), one of
  // exactly three days ago is not yet. The modal opens before the time is written, so a failed
  // write does not hold it back, but leaves the earlier time standing.
  async function showModalIfNeed() {
    if (!isOffered) return;
    const stored = await lastShown.get();
    const isDue = !stored || Date.now() - parseInt(stored, 10) > REST_MS;
    if (!isDue) return;
    setVisible(true);
    trackEvent("new_ui_promo_shown");
    await lastShown.set(String(Date.now()));
  }
  // The invitation is optional, so a storage error is swallowed: if the read fails, the modal does
  // not open and the workspace carries on.
  useOnMount(() => void scheduleTimeout(() => void showModalIfNeed().catch(() => undefined), SHOW_AFTER_MS));

  // Every way out of the modal ends here. The choice and the mark that the user has made one are
  // set together; the mark is true for either answer, since staying with the old way is a choice
  // too.
  function answer(staysWithOld: boolean) {
    setVisible(false);
    dispatch(setEnableOldRenovationExperience(staysWithOld));
    dispatch(setDidOverwriteDisableBubblesFlag(true));
  }

  // Dismissing the modal counts as staying with the old way, the same as "Later". Only the
  // dismissal is tracked, because "Later" calls `answer` directly.
  function close() {
    trackEvent("new_ui_promo_closed");
    answer(true);
  }

  // The choice is stored first and the sync is started without waiting for it, so the modal closes
  // at once however long the sync takes.
  function switchToNewUI() {
    trackEvent("switch_to_new_ui_clicked");
    answer(false);
    void dispatch(syncCollectionAsyncThunk({ collectionId }));
  }

  return (
    <CustomModal visible={isVisible} onClose={close} contentContainerStyle={styles.card}>
      <Press hitSlop={HIT_SLOPS.small} onPress={() => answer(true)} style={styles.later}>
        <Text style={styles.laterText}>Later</Text>
      </Press>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.pitch}>
        <Text role="heading" aria-level={2} style={styles.title}>
          Simplified Experience
        </Text>
        <Text style={styles.words}>
          Explore our simplified renovation modes: from precise spot edits to partial changes and complete
          transformations more.
        </Text>
        <VideoPlayer
          source={`${config.hosts.video}/uiintro.mov`}
          shouldPlay={isVisible}
          loop
          nativeControls
          volume={0.5}
          style={[styles.video, { height: height * 0.55 }]}
        />
      </ScrollView>
      <Button
        label="Switch to New Experience"
        iconRight="arrow-up-circle"
        onPress={switchToNewUI}
        style={styles.switch}
      />
      <Text style={styles.footnote}>You can always switch back to the old UI from the settings.</Text>
    </CustomModal>
  );
}

/**
 * The card may not outgrow 84% of its parent, while the video alone takes 55% of the window's
 * height. The scroll area is therefore the part that shrinks, which keeps "Later", the switch
 * button and the footnote in view on a low screen. `flexGrow: 0` stops it from stretching when the
 * pitch is short.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants }) => ({
  card: view({ maxHeight: "84%" }),
  later: view({ alignSelf: "flex-end", padding: spacing.xs }),
  laterText: text({ fontSize: 13, fontFamily: fontFamily.semibold }),
  scroll: view({ flexGrow: 0, flexShrink: 1 }),
  pitch: view({ gap: spacing.sm }),
  title: text({ ...textVariants.xl, fontFamily: fontFamily.bold, textAlign: "center" }),
  words: text({ fontSize: 13, lineHeight: 18, textAlign: "center" }),
  video: view({ width: "100%", overflow: "hidden", borderRadius: 16 }),
  switch: view({
    marginVertical: spacing.base,
    borderRadius: borderRadius.full,
    backgroundColor: colors.primary,
  }),
  footnote: text({ fontSize: 11, lineHeight: 15, textAlign: "center", color: colors.gray500 }),
}));
