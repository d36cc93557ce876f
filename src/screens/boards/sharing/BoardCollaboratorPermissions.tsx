/*
 * Lets the user pick what collaborators may do on the current board and saves the pick. The choice
 * is held in local state, so pressing a row changes nothing in the store until the page's done
 * button runs save. A successful update shows a notice and closes the page; otherwise the page
 * stays as it is.
 */
import { useState } from "react";
import { View } from "react-native";
import { AnimatedPressable } from "@/components/buttons/AnimatedPressable";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { useOwnScreen } from "@/core/navigation";
import { selectBoardLoading, selectCurrentBoard } from "@/store/board/boardSelectors";
import { updateBoardAsyncThunk } from "@/store/board/boardThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { Colors } from "@/theme/tokenColors";
import { succeeds, tellOnBoard } from "../boardNotices";
import { BoardPage, pageStyles } from "../components/BoardPage";
import { accessOf, AccessText } from "./AccessText";

export function BoardCollaboratorPermissions() {
  const dispatch = useAppDispatch();
  const { close } = useOwnScreen();
  const board = useAppSelector(selectCurrentBoard);
  const isLoading = useAppSelector(selectBoardLoading);
  // Only the first render reads the board here, so a later change in the store does not overwrite
  // the user's choice. A board without a role, or no board at all, starts as "editor".
  const [chosen, setChosen] = useState(accessOf(board?.collaborator_role));

  async function save() {
    const change = { boardId: board?.board_id ?? "", collaboratorPermission: chosen };
    // Returning here keeps the page open with the choice intact, so the user can try again. The
    // success notice and the closing must stay behind this await.
    if (!(await succeeds(dispatch(updateBoardAsyncThunk(change)), "Permissions Not Updated"))) return;
    tellOnBoard({ title: "Success", message: "Permissions updated", duration: 5000 });
    close();
  }

  return (
    <BoardPage title="Collaborators can..." isBusy={isLoading} onDone={save}>
      <View role="radiogroup" aria-label="Permissions" style={pageStyles.content}>
        <Text style={pageStyles.label}>Permissions</Text>
        {(["editor", "viewer"] as const).map((access) => (
          <AnimatedPressable
            key={access}
            accessibilityRole="radio"
            aria-checked={access === chosen}
            onPress={() => setChosen(access)}
            style={pageStyles.row}
          >
            <AccessText access={access} />
            {access === chosen && <Icon name="check" color={Colors.secondary} />}
          </AnimatedPressable>
        ))}
      </View>
    </BoardPage>
  );
}
