/*
 * Lays a back button and the app's mark over the top of the tutorials page. The constants that
 * size the drawn header also make up HEADER_HEIGHT, which OlvoTutorialsScreen adds to the top
 * inset, so the page's padding follows a change made here.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { AppMark } from "@/components/icons/AppLogo";
import { HIT_SLOPS } from "@/theme/constants";
import { IconButton } from "@/components/buttons/IconButton";
import { goBack } from "@/core/navigation";
import { createStyles, view } from "@/theme/createStyles";

/**
 * Counted twice in HEADER_HEIGHT, above and below the controls: 40 + 2 * 8 = 56.
 */
const margin = 8;
const controlSize = 40;
/** Below the status bar. */
export const HEADER_HEIGHT = controlSize + 2 * margin;

/** Floats over the page. */
export function OlvoTutorialsHeader() {
  // With a top inset of 47 the controls reach from 55 to 95, and padded content starts at 103.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { top: top + margin }]}>
      <IconButton
        icon="chevron-left"
        label="Go back"
        tone="dark"
        size={controlSize}
        hitSlop={HIT_SLOPS.medium}
        onPress={goBack}
      />
      <View aria-hidden style={styles.icon}>
        <AppMark size={26} />
      </View>
    </View>
  );
}

/**
 * box-none lets touches between the two controls through to the page, which would otherwise not
 * scroll from that strip.
 */
const styles = createStyles((theme) => ({
  header: view({
    position: "absolute",
    left: theme.spacing.lg,
    right: theme.spacing.lg,
    flexDirection: "row",
    justifyContent: "space-between",
    pointerEvents: "box-none",
  }),
  icon: view({
    width: controlSize,
    height: controlSize,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.lg,
    backgroundColor: theme.colors.surface,
    ...theme.shadows.base,
  }),
}));
