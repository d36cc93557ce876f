// Shades the areas of the project's picture that a render leaves unchanged, going on from the stored mask.
import { useState } from "react";
import { IconButton } from "@/components/buttons/IconButton";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Screen } from "@/components/layout/Screen";
import { MaskBrusher } from "@/components/marking/brush/MaskBrusher";
import { MaskingIntroModal } from "@/components/marking/brush/MaskingIntroModal";
import { Text } from "@/components/text/Text";
import { goBack, navigationRef, returnTo, useOwnScreen } from "@/core/navigation";
import { showDialog, showFailure } from "@/core/overlays";
import type { RouteParams } from "@/core/routes";
import { useOneAtATime } from "@/core/useOneAtATime";
import { selectInputImageId, selectUserMaskId } from "@/store/bubble/bubbleSelectors";
import { updateProjectMaskAsyncThunk } from "@/store/bubble/bubbleThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { updateCollectionMaskAsyncThunk } from "@/store/workspace/projectThunks";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/** Back to the workspace that opened the brush, whichever that is. */
function returnToWorkspace() {
  // The root stack's second entry from the end is the screen under the brush, which holds only
  // while the brush is on top; the save handler checks that before it calls here. With no root
  // state or a single route, below is undefined and goBack runs.
  const below = navigationRef.getRootState()?.routes.at(-2);
  // The stored params go back along with the new flag. They are spread first, so a maskEdited
  // already among them is overwritten with true.
  if (below?.name === "MobileWorkspaceScreen") returnTo(below.name, { ...below.params, maskEdited: true });
  else goBack();
}

/**
 * The brush draws over the picture and reports through onComplete. The isNonBubble param picks the
 * slice that stores the result; a route without params saves to the bubble slice.
 */
export function EditMaskScreen({ route }: { route: { params?: RouteParams["MobileBrusherScreen"] } }) {
  const screen = useOwnScreen();
  const dispatch = useAppDispatch();
  const imageId = useAppSelector(selectInputImageId);
  // The mask that a save brings is not drawn in under the strokes that made it.
  const [existingMaskId] = useState(useAppSelector(selectUserMaskId));
  const [showMaskIntroModal, setShowMaskIntroModal] = useState(false);
  // Its isRunning also feeds the brush's loading state, so the brush shows the same save that this
  // guard tracks.
  const saving = useOneAtATime();

  // A deletion needs no finished shade: complete false with deleteMask true goes on to the save,
  // while both false ends at the dialog with nothing sent.
  function onComplete(mask: string, complete: boolean, deleteMask: boolean) {
    if (!complete && !deleteMask) return void showDialog({ title: "Please shade areas before proceeding" });
    void saving.run(async () => {
      // Dispatching an async thunk resolves even when the request fails, so the outcome is read
      // from meta and no catch is needed.
      const { meta } = await (route.params?.isNonBubble
        ? dispatch(updateCollectionMaskAsyncThunk({ mask, deleteMask }))
        : dispatch(updateProjectMaskAsyncThunk({ mask, deleteMask })));
      // A failed save leaves the screen open for another try. After a good one the front check
      // comes first, because the user may have closed the brush during the wait, and going back
      // then would take away some other screen.
      if (meta.requestStatus === "rejected") showFailure("Shade Not Saved");
      else if (screen.isInFront()) returnToWorkspace();
    });
  }

  return (
    <Screen style={styles.screen}>
      <HeaderRow
        backIcon="close"
        onBack={screen.close}
        right={
          <IconButton
            icon="help-circle-outline"
            label="Help"
            iconSize={26}
            color={Colors.primary}
            onPress={() => setShowMaskIntroModal(true)}
          />
        }
      />
      <Text role="heading" aria-level={1} style={styles.title}>
        Preserve Areas
      </Text>
      <Text style={styles.text}>
        Shade areas in the image with your finger. The shaded area will not be changed in the renovation.
      </Text>
      <MaskBrusher isRedraw {...{ imageId, existingMaskId, onComplete }} loading={saving.isRunning} />
      <MaskingIntroModal {...{ showMaskIntroModal, setShowMaskIntroModal }} />
    </Screen>
  );
}

const styles = createStyles(({ spacing, fontFamily, textVariants, colors }) => ({
  screen: view({ paddingBottom: spacing.lg, backgroundColor: colors.background }),
  title: text({
    ...textVariants.xxl,
    width: "70%",
    alignSelf: "center",
    fontFamily: fontFamily.bold,
    textAlign: "center",
  }),
  text: text({
    ...textVariants.sm,
    marginTop: spacing.sm,
    marginBottom: spacing.lg,
    marginHorizontal: spacing.xl2,
    textAlign: "center",
    color: colors.gray[600],
  }),
}));
