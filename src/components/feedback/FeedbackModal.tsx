/*
 * Shows a dark panel with a title, a description, a row of faces and a tick box. The faces come
 * from the shared list, and a press on one hands its type to the caller together with the present
 * state of the tick. Nothing here hides the panel: the caller turns visibility off, both after an
 * answer and after a request to close.
 */
import { useState } from "react";
import { Pressable, View } from "react-native";
import { createStyles, text, view } from "@/theme/createStyles";
import { Icon } from "@/components/icons/Icon";
import { centred } from "../overlays/centred";
import { OverlayWindow } from "../overlays/OverlayWindow";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { faces, type Feedback } from "./faces";

type FeedbackModalProps = {
  /**
   * Passed straight to the window; the tick below is not reset when this changes.
   */
  isVisible: boolean;
  /**
   * Called when the window asks to be closed. It carries no answer, so a tick made before closing
   * is not reported.
   */
  onClose: () => void;
  /**
   * The tick travels with the face: ticking the box calls nothing by itself, and the caller has to
   * store the wish if it is to last.
   */
  onSelectFeedback: (type: Feedback, dontShowAgain: boolean) => void;
  title: string;
  description: string;
};

/** Asks how a result felt. The caller hides it; the box keeps its state until the component goes. */
export function FeedbackModal({
  isVisible,
  onClose,
  onSelectFeedback,
  title,
  description,
}: FeedbackModalProps) {
  // Kept above the window, in this component, so hiding the panel does not clear it. With the box
  // ticked, a press on the first face calls onSelectFeedback("dislike", true).
  const [dontShowAgain, setDontShowAgain] = useState(false);
  return (
    <OverlayWindow visible={isVisible} onRequestClose={onClose} backdropColor="rgba(0,0,0,0.80)">
      <View style={centred}>
        <View accessibilityViewIsModal style={styles.panel}>
          <View style={styles.texts}>
            <Text role="heading" aria-level={2} style={styles.title}>
              {title}
            </Text>
            <Text style={styles.description}>{description}</Text>
          </View>
          <Row justify="space-evenly" style={styles.faces}>
            {faces.map(({ type, face, label }) => (
              <Pressable
                key={type}
                accessibilityRole="button"
                accessibilityLabel={label}
                onPress={() => onSelectFeedback(type, dontShowAgain)}
                style={({ pressed }) => ({ opacity: pressed ? 1 : 0.5 })}
              >
                <Text style={styles.face}>{face}</Text>
              </Pressable>
            ))}
          </Row>
          <Press
            accessibilityRole="checkbox"
            accessibilityState={{ checked: dontShowAgain }}
            haptic={false}
            hitSlop={12}
            onPress={() => setDontShowAgain(!dontShowAgain)}
          >
            <Row gap={8}>
              <View style={[styles.box, dontShowAgain && styles.checked]}>
                {dontShowAgain && <Icon name="check" size={12} color="white" />}
              </View>
              <Text style={styles.remember}>{"Don't ask again until later"}</Text>
            </Row>
          </Press>
        </View>
      </View>
    </OverlayWindow>
  );
}

/**
 * These colours are fixed and do not follow the theme. The checked style comes after the box style
 * where both are used, so its green replaces the dark ground and the grey border.
 */
const styles = createStyles(() => ({
  panel: view({
    width: "80%",
    maxWidth: 440,
    margin: 50,
    padding: 25,
    borderRadius: 20,
    alignItems: "center",
    backgroundColor: "#2A3439",
  }),
  texts: view({ marginBottom: 16, gap: 4 }),
  title: text({ fontSize: 14, color: "white", textAlign: "center", fontWeight: "600" }),
  description: text({ fontSize: 12, lineHeight: 17, color: "white", textAlign: "center" }),
  faces: view({ width: "100%", marginBottom: 35 }),
  face: text({ fontSize: 35, lineHeight: 44 }),
  box: view({
    width: 15,
    height: 15,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: "#A1A1AA",
    backgroundColor: "#2A3439",
    alignItems: "center",
    justifyContent: "center",
  }),
  checked: view({ backgroundColor: "#16A34A", borderColor: "#16A34A" }),
  remember: text({ fontSize: 10, color: "#D4D4D8" }),
}));
