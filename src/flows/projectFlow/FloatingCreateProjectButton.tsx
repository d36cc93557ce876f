import { LinearGradient } from "expo-linear-gradient";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { createStyles, view } from "@/theme/createStyles";
import { useProjectFlow } from "./useProjectFlow";

/** The camera shortcut, over its parent's lower right corner. */
export function FloatingCreateProjectButton() {
  const { onCameraPress } = useProjectFlow();
  return (
    <Press
      accessibilityLabel="New project from the camera"
      accessibilityHint="Double tap to take a photo"
      onPress={() => void onCameraPress()}
      style={styles.button}
    >
      <LinearGradient
        colors={["#003973", "#728E98"]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.face}
      >
        <Icon name="camera" size={28} color="white" />
      </LinearGradient>
    </Press>
  );
}

const styles = createStyles((theme) => ({
  button: view({
    position: "absolute",
    right: 20,
    bottom: 20,
    zIndex: 10,
    borderRadius: 30,
    ...theme.shadows.lg,
  }),
  face: view({ width: 60, height: 60, alignItems: "center", justifyContent: "center", borderRadius: 30 }),
}));
