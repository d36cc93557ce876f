/*
 * Opens the third workspace with and without results, and shows some of its loose parts by
 * themselves. The style adjuster gets a small screen of its own on the stage, and the other parts
 * are overlays, which close through the onClose they are handed.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { BackButton } from "@/components/buttons/BackButton";
import { Screen } from "@/components/layout/Screen";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { Text } from "@/components/text/Text";
import { goBack, navigate } from "@/core/navigation";
import { showToast } from "@/core/overlays";
import { QuickFeedbackBar } from "@/screens/earlier/third/loose/QuickFeedbackBar";
import { RenovationInfoViewerModal } from "@/screens/earlier/third/loose/RenovationInfoViewerModal";
import { RenLevelBoard } from "@/screens/earlier/third/loose/StyleAdjuster";
import { RenovationLevelsIntroModal } from "@/screens/earlier/levels/RenovationLevelsIntroModal";
import { setRenovationGridCurrentOutput } from "@/store/workspace/workspaceActions";
import type { Door, DoorOverlayProps } from "../door";
import { showOnStage } from "../stage";

const open = () => navigate("MobileWorkspaceScreenV3");
/**
 * Rounds to whole percents: 0.456 becomes 45.6 and then "46%".
 */
const percent = (fraction: number) => `${Math.round(fraction * 100)}%`;

function Adjusting() {
  // Until the board reports a value, the text reads "Maximalist 50%, abstract 50%". Each report
  // replaces both numbers together.
  const [{ x, y }, setValues] = useState({ x: 0.5, y: 0.5 });
  return (
    <Screen style={styles.stage}>
      <BackButton onPress={goBack} />
      <View style={styles.middle}>
        <RenLevelBoard onValueChange={(x, y) => setValues({ x, y })} />
        <Text>{`Maximalist ${percent(x)}, abstract ${percent(y)}`}</Text>
      </View>
    </Screen>
  );
}

/** The modal cannot be closed from within, so its owner here takes Back and Escape. */
function Details({ onClose }: DoorOverlayProps) {
  useDismissKey(true, onClose);
  return <RenovationInfoViewerModal />;
}

export const doors: Door[] = [
  { name: "Third workspace", past: { outputs: 4 }, from: "project", open },
  { name: "Third workspace, without results", past: { outputs: 0 }, from: "project", open },
  { name: "Renovation spectrum", from: "project", Overlay: RenovationLevelsIntroModal },
  { name: "Style adjuster", open: () => showOnStage(Adjusting) },
  {
    name: "Quick feedback bar",
    from: "canvas",
    // The bar has no owner that stores an answer, so the toast is the visible proof that the right
    // button was received, and the overlay closes after it.
    Overlay: ({ onClose }) => (
      <QuickFeedbackBar
        text="Do you like this result?"
        onFeedbackPress={(isYes) => {
          showToast({ title: isYes ? "Yes" : "No" });
          onClose();
        }}
      />
    ),
  },
  {
    name: "Renovation details",
    from: "canvas",
    // Puts the first output's id in the store, because the modal is mounted without props and
    // cannot be told which result is meant. A project without outputs gives undefined.
    open: ({ dispatch, project }) =>
      dispatch(setRenovationGridCurrentOutput(project.outputs[0]?.asset.asset_id)),
    Overlay: Details,
  },
];

const styles = StyleSheet.create({
  stage: { backgroundColor: "#F5F5F5" },
  middle: { flex: 1, alignItems: "center", justifyContent: "center" },
});
