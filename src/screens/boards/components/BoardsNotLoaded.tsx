import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Text } from "@/components/text/Text";
import { selectBoardsLoadFailed } from "@/store/board/boardSelectors";
import { getBoardsAsyncThunk } from "@/store/board/boardThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, text, view } from "@/theme/createStyles";

/** Says so when the latest list did not come; nothing otherwise. */
export function BoardsNotLoaded() {
  const dispatch = useAppDispatch();
  if (!useAppSelector(selectBoardsLoadFailed)) return null;
  return (
    <View role="alert" style={styles.message}>
      <Text style={styles.title}>Your boards could not be loaded</Text>
      <Text style={styles.advice}>They are safe. Check your connection.</Text>
      <Button label="Try again" onPress={() => void dispatch(getBoardsAsyncThunk())} style={styles.button} />
    </View>
  );
}

const styles = createStyles(({ spacing, colors, fontFamily, textVariants }) => ({
  message: view({ alignItems: "center", gap: spacing.xs, padding: spacing.xl2 }),
  title: text({ ...textVariants.lg, fontFamily: fontFamily.semibold, textAlign: "center" }),
  advice: text({ ...textVariants.sm, color: colors.textSecondary, textAlign: "center" }),
  button: view({ alignSelf: "center", marginTop: spacing.base }),
}));
