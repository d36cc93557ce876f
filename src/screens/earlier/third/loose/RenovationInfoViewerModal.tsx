/*
 * Fetches the details of the current picture and shows them as markdown, with an animation until
 * they arrive. A new picture id in the store starts a new request. Without an id nothing is
 * fetched and no animation is shown.
 */
import { useEffect, useState } from "react";
import { ScrollView, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { PopIn } from "@/components/motion/PopIn";
import { CustomModal } from "@/components/overlays/modals/CustomModal";
import { MarkdownView } from "@/components/text/MarkdownView";
import { getRenovationDetails } from "@/core/api/renovationDetailsApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceRenovationGridOutput } from "@/store/workspace/projectSelectors";
import { createStyles, view } from "@/theme/createStyles";

/** Describes the current result. Only its owner closes it, by removing it. */
export function RenovationInfoViewerModal() {
  const imageId = useAppSelector(selectWorkspaceRenovationGridOutput);
  // The answer is stored with the id it belongs to, so no loading flag is needed: a differing id
  // means loading, from the very render in which the picture changes.
  const [answered, setAnswered] = useState<{ imageId?: string; details?: string }>({});

  useEffect(() => {
    if (!imageId) return;
    let isCurrent = true;
    getRenovationDetails(imageId).then(
      (details) => {
        // If the picture changes from A to B while A is loading, the late answer for A is dropped
        // here.
        if (!isCurrent) return;
        // This has to come before the state change whose layout it animates.
        animateNextLayout();
        setAnswered({ imageId, details });
      },
      () => isCurrent && setAnswered(({ details }) => ({ imageId, details })),
    );
    // Runs when the id changes and on unmount. A failed request checks the same flag and also
    // marks its id as answered, which ends the animation.
    return () => void (isCurrent = false);
  }, [imageId]);

  return (
    <CustomModal visible onClose={() => undefined} contentContainerStyle={styles.box}>
      {imageId && imageId !== answered.imageId ? (
        <View accessible role="progressbar" aria-label="Loading the details" style={styles.loading}>
          <AnimationView source={Animations.AiLoading} style={styles.animation} />
        </View>
      ) : (
        <ScrollView tabIndex={0}>
          <PopIn from={{ translateY: 12 }}>
            {answered.details ? <MarkdownView text={answered.details} /> : null}
          </PopIn>
        </ScrollView>
      )}
    </CustomModal>
  );
}

const styles = createStyles(() => ({
  box: view({ maxHeight: 450 }),
  loading: view({ alignItems: "center" }),
  animation: view({ width: 100, height: 100 }),
}));
