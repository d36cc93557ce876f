import { useNavigation } from "@react-navigation/native";
import { ScrollView } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { Board } from "@/core/api/boardTypes";
import { useTextEdits } from "@/core/useTextEdits";
import {
  selectBoardLoading,
  selectBoardMembers,
  selectCurrentBoard,
  selectIsCurrentBoardOwner,
} from "@/store/board/boardSelectors";
import { updateBoardAsyncThunk } from "@/store/board/boardThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { succeeds, tellOnBoard } from "../boardNotices";
import { BoardPage, pageStyles } from "../components/BoardPage";
import { Badge, MemberBadges } from "../components/MemberBadges";
import { openCollaborators } from "../sharing/openCollaborators";
import { BoardEditSettings } from "./BoardEditSettings";
import { Field } from "./Field";

export function BoardEditScreen() {
  const board = useAppSelector(selectCurrentBoard);
  // Without a board only the way out is left.
  if (!board) return <BoardPage title="" leftIcon="x" isBusy={false} />;
  return <BoardForm board={board} />;
}

function BoardForm({ board }: { board: Board }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const members = useAppSelector(selectBoardMembers);
  const isOwner = useAppSelector(selectIsCurrentBoardOwner);
  const isLoading = useAppSelector(selectBoardLoading);
  const edits = useTextEdits(`texts of board ${board.board_id}`, {
    name: board.name,
    description: board.description ?? "",
  });

  const save = () =>
    edits.save(async (texts) => {
      const update = dispatch(updateBoardAsyncThunk({ boardId: board.board_id, ...texts }));
      const isSaved = await succeeds(update, "Board Not Updated");
      if (isSaved) tellOnBoard({ title: "Success", message: "Board updated successfully" });
      return isSaved;
    });

  return (
    <BoardPage
      title={isOwner ? "Edit Board" : "Manage Board"}
      leftIcon="x"
      isBusy={isLoading}
      onDone={isOwner ? save : navigation.goBack}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={pageStyles.content}>
        {isOwner && (
          <>
            <Field
              title="Board name"
              placeholder="Enter board name"
              readOnly={edits.isSending}
              value={edits.texts.name}
              onChangeText={(typed) => edits.change("name", typed)}
            />
            <Field
              title="Description"
              placeholder="Add what your board is about"
              readOnly={edits.isSending}
              value={edits.texts.description}
              onChangeText={(typed) => edits.change("description", typed)}
            />
          </>
        )}
        <Press accessibilityLabel="Collaborators" activeScale={0.99} onPress={openCollaborators}>
          <Text style={pageStyles.label}>Collaborators</Text>
          <Row gap={8}>
            <ScrollView horizontal showsHorizontalScrollIndicator={false}>
              <MemberBadges members={members} size={44} />
            </ScrollView>
            {isOwner && <Badge size={44} icon="plus" isDark />}
          </Row>
        </Press>
        {isOwner && <BoardEditSettings board={board} />}
      </ScrollView>
    </BoardPage>
  );
}
