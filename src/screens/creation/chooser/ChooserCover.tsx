/*
 * Lays two independent layers over the chooser: a cover while a picture is handed on, and a hint
 * while a file hovers. Either, both or neither can show; the hint comes later in the tree.
 */
import { StyleSheet, View } from "react-native";
import { Cover } from "@/components/overlays/Cover";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Icon } from "@/components/icons/Icon";
import { Loader } from "@/components/loaders/Loader";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/** Most pictures are handed on before anyone would notice. */
const busyDelay = 400;

type ChooserCoverProps = {
  isBusy: boolean;
  /** A file hangs over the page. */
  isHovering: boolean;
};

/**
 * The cover opens as soon as `isBusy` is set, while its loader waits for the delay: work that ends
 * after 250 of the 400 closes the cover before the loader begins to appear.
 */
export function ChooserCover({ isBusy, isHovering }: ChooserCoverProps) {
  return (
    <>
      <Cover isOpen={isBusy}>
        <AnimatedPresence
          visible={isBusy}
          initial={{ opacity: 0 }}
          animate={{ opacity: 1, transition: { delay: busyDelay } }}
          style={StyleSheet.absoluteFill}
        >
          <Loader visible />
        </AnimatedPresence>
      </Cover>
      {isHovering && (
        <View style={[StyleSheet.absoluteFill, styles.hint]}>
          <View style={styles.frame}>
            <Icon name="image" size={40} color={Colors.secondary} />
            <Text style={styles.text}>Drop the picture here</Text>
          </View>
        </View>
      )}
    </>
  );
}

/**
 * The hint takes no pointer events, so a dragged file still meets the page beneath it. Its white
 * at 0.92 lets the chooser show through faintly.
 */
const styles = createStyles((theme) => ({
  hint: view({
    padding: theme.spacing.lg,
    backgroundColor: "rgba(255, 255, 255, 0.92)",
    pointerEvents: "none",
  }),
  frame: view({
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing.base,
    borderWidth: 2,
    borderStyle: "dashed",
    borderColor: theme.colors.secondary,
    borderRadius: theme.borderRadius.xxl,
    backgroundColor: "#F6F6FF",
  }),
  text: text({ ...theme.textVariants.lg, fontFamily: theme.fontFamily.semibold }),
}));
