/*
 * Shows one finished floor plan and lets the user rate it, save it or ask for another. The plan
 * and the knowledge of whether it is saved belong to the parent; the panel itself keeps just the
 * mark of a rating and the save that is under way. A thumb takes the question away at once and
 * then leads to a toast or to a dialog for words. Save first stores the picture and afterwards
 * tells the parent, whose isSaved takes the button away.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { rateFloorPlan } from "@/core/api/floorPlanApi";
import { blurHash } from "@/core/constants";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { saveImage } from "@/core/device/useSaveImage";
import { showDialog, showToast } from "@/core/overlays";
import { useOneAtATime } from "@/core/useOneAtATime";
import { createStyles, text, view } from "@/theme/createStyles";

const thanks = "Thank you for your feedback!";
const toast = { placement: "top", duration: 2500 } as const;

const ratings = [
  { rating: "dislike", sign: "👎", label: "Dislike" },
  { rating: "like", sign: "👍", label: "Like" },
] as const;

function askWhatWasWrong() {
  // An empty field becomes undefined, so no blank feedback is sent. The user has been thanked by
  // the time this runs, so a failed request is dropped without a message.
  const send = (typed?: string) =>
    void rateFloorPlan({ rating: "dislike", feedback: typed || undefined }).catch(() => undefined);
  showDialog({
    title: thanks,
    message: "We will use your feedback to improve our AI floor plan generation.",
    input: { placeholder: "What could be better?" },
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "OK", onPress: send },
    ],
  });
}

type PlanPanelProps = { plan: string; isSaved: boolean; onSaved: () => void; onRedo: () => void };

/** It lives as long as its plan is on show, and so does the mark of having been rated. */
export function PlanPanel({ plan, isSaved, onSaved, onRedo }: PlanPanelProps) {
  const [isRated, setIsRated] = useState(false);
  const saving = useOneAtATime();

  function onRatingPress(rating: "like" | "dislike") {
    // This comes before the state change, because it is meant for the layout which that change
    // brings about.
    animateNextLayout();
    // The mark is set before the dialog is answered, so the row is gone and no second rating can
    // follow. Cancelling the dialog does not bring it back.
    setIsRated(true);
    if (rating === "like") showToast({ id: "feedback", title: thanks, ...toast });
    else askWhatWasWrong();
  }

  const onSavePress = () =>
    saving.run(async (isOpen) => {
      // Without a saved picture nothing more happens: there is no toast, and the Save button stays
      // for another try.
      if (!(await saveImage(plan, true))) return;
      animateNextLayout();
      // This is asked after the wait, when the answer may have changed. If it is no, the parent is
      // not told, but the toast still comes, since the picture has been saved.
      if (isOpen()) onSaved();
      showToast({ id: "floorPlanSaved", title: "Floor Plan Saved to Photos", preset: "done", ...toast });
    });

  return (
    <AnimatedPresence
      visible
      initial={{ opacity: 0 }}
      animate={{ transition: { duration: 300 } }}
      style={StyleSheet.absoluteFill}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <Picture
          source={plan}
          alt="Your floor plan"
          placeholder={{ blurhash: blurHash }}
          style={styles.plan}
        />
        {!isRated && (
          <View style={styles.row}>
            <Text style={styles.question}>
              {"Here's your custom floor plan based on your inputs. Do you like it?"}
            </Text>
            {ratings.map(({ rating, sign, label }) => (
              <Press
                key={rating}
                accessibilityLabel={label}
                onPress={() => onRatingPress(rating)}
                style={styles.thumb}
              >
                <Text variant="lg">{sign}</Text>
              </Press>
            ))}
          </View>
        )}
      </ScrollView>
      <View style={[styles.row, styles.actions]}>
        <Button label="Redo Plan" icon="refresh" variant="outline" onPress={onRedo} style={styles.action} />
        {!isSaved && (
          <Button
            label="Save"
            loading={saving.isRunning}
            onPress={() => void onSavePress()}
            style={styles.action}
          />
        )}
      </View>
    </AnimatedPresence>
  );
}

/**
 * Both buttons have flex 1 and share the bottom row equally; once Save is gone, Redo Plan fills it
 * alone.
 */
const styles = createStyles((theme) => ({
  content: view({ gap: theme.spacing.lg, paddingHorizontal: theme.spacing.lg, paddingTop: theme.spacing.sm }),
  plan: {
    width: "100%",
    aspectRatio: 1,
    borderWidth: 1,
    borderColor: theme.colors.gray[200],
    borderRadius: theme.borderRadius.xl,
  },
  row: view({ flexDirection: "row", alignItems: "center", gap: theme.spacing.sm }),
  question: text({ ...theme.textVariants.sm, flex: 1 }),
  thumb: view({
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.full,
    backgroundColor: theme.colors.gray[200],
  }),
  actions: view({ paddingHorizontal: theme.spacing.lg, paddingVertical: theme.spacing.base }),
  action: view({ flex: 1 }),
}));
