// A row for under a prompt: the way into the library, and generate.
import { ActivityIndicator, View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { createStyles, view } from "@/theme/createStyles";
import { InspirationButton } from "./InspirationButton";

type ControlFooterActionsProps = {
  librarySheetActions: { open: () => void };
  /**
   * Compared only with the empty string, and only for the button's colour, so a single space
   * already lights it up.
   */
  inputText: string;
  loading: boolean;
  /** Called for every press: the host decides what an empty prompt, or a running render, means. */
  handleGeneratePress: () => void;
};

/**
 * Neither an empty text nor `loading` disables the button. They change its colour, its icon and
 * its busy state, and each press still reaches `handleGeneratePress`, so the host has to sort the
 * presses out. The plus is decoration: it is hidden from screen readers and has no press handler,
 * so the pill beside it is the way into the library.
 */
export function ControlFooterActions({
  librarySheetActions,
  inputText,
  loading,
  handleGeneratePress,
}: ControlFooterActionsProps) {
  return (
    <View style={styles.row}>
      <View style={styles.left}>
        <View aria-hidden style={[styles.round, styles.plus]}>
          <Icon name="plus" size={16} />
        </View>
        <InspirationButton onPress={librarySheetActions.open} />
      </View>
      <Press
        accessibilityLabel="Generate renovation"
        accessibilityHint="Double tap to generate the renovation based on your input"
        aria-busy={loading}
        onPress={() => handleGeneratePress()}
        style={[styles.round, styles.generate, inputText !== "" && styles.ready]}
      >
        {loading ? (
          <ActivityIndicator size={24} color="white" />
        ) : (
          <Icon name="arrow-up" size={24} color="white" />
        )}
      </Press>
    </View>
  );
}

/**
 * `generate` and `ready` both set a background, and `ready` wins because it comes later in the
 * button's style array. `left` takes the free width, which keeps the round button at the far end
 * of the row.
 */
const styles = createStyles((theme) => ({
  row: view({
    flexDirection: "row",
    alignItems: "center",
    marginTop: theme.spacing.sm,
    marginHorizontal: theme.spacing.lg,
    paddingBottom: theme.spacing.lg,
  }),
  left: view({ flex: 1, flexDirection: "row", alignItems: "center", gap: theme.spacing.sm }),
  round: view({ alignItems: "center", justifyContent: "center", borderRadius: theme.borderRadius.full }),
  plus: view({ width: 32, height: 32, borderWidth: 2, borderColor: theme.colors.gray[200] }),
  generate: view({ width: 44, height: 44, backgroundColor: theme.colors.gray[300] }),
  ready: view({ backgroundColor: theme.colors.buttonBackground }),
}));
