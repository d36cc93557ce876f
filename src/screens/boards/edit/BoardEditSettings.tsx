/*
 * Offers the deletion of a board as one row of its settings page. Pressing the row only opens a
 * question; the deletion itself is handed to askToDelete as a callback. That callback leaves the
 * board's screens first, then shows the notice, and starts the store's delete last, so the user is
 * not kept waiting on a screen of a board that is going away.
 */
import { StackActions, useNavigation } from "@react-navigation/native";
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import type { Board } from "@/core/api/boardTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { deleteBoardAsyncThunk } from "@/store/board/boardThunks";
import { useAppDispatch } from "@/store/hooks";
import { askToDelete, succeeds, tellOnBoard } from "../boardNotices";
import { pageStyles } from "../components/BoardPage";

const question = { title: "Delete Board", message: "Are you sure you want to delete this board?" };

export function BoardEditSettings({ board }: { board: Board }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // The default board gets no delete row. This return has to stay below the hooks, which must run
  // in the same order on every render.
  if (board.is_default) return null;

  function deleteBoard() {
    trackEvent("delete_board");
    // The board's own screen lies beneath this one.
    navigation.dispatch(StackActions.pop(2));
    // The name comes from the board captured by this closure, so it is still at hand after the
    // screens are popped.
    tellOnBoard({ title: `${board.name} deleted`, duration: 1500 });
    // Not awaited: nothing follows it here, and succeeds is given the title for the case of
    // failure.
    void succeeds(dispatch(deleteBoardAsyncThunk(board)), "Board Not Deleted");
  }

  return (
    <>
      <Text style={pageStyles.label}>Actions</Text>
      <Press
        accessibilityLabel="Delete Board"
        activeScale={0.99}
        onPress={() => askToDelete(question, deleteBoard)}
      >
        <View style={pageStyles.row}>
          <View style={pageStyles.words}>
            <Text style={pageStyles.title}>Delete Board</Text>
            <Text style={pageStyles.note}>
              Delete this board and all of its Pins forever. You cannot undo this.
            </Text>
          </View>
        </View>
      </Press>
    </>
  );
}
