import { useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { ScrollView } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { Board } from "@/core/api/boardTypes";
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
  return <BoardForm key={board.board_id} board={board} />;
}

function BoardForm({ board }: { board: Board }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const members = useAppSelector(selectBoardMembers);
  const isOwner = useAppSelector(selectIsCurrentBoardOwner);
  const isLoading = useAppSelector(selectBoardLoading);
  const [name, setName] = useState(board.name);
  const [description, setDescription] = useState(board.description ?? "");

  async function save() {
    const update = dispatch(updateBoardAsyncThunk({ boardId: board.board_id, name, description }));
    if (await succeeds(update, "Board Not Updated"))
      tellOnBoard({ title: "Success", message: "Board updated successfully" });
  }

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
              readOnly={isLoading}
              value={name}
              onChangeText={setName}
            />
            <Field
              title="Description"
              placeholder="Add what your board is about"
              readOnly={isLoading}
              value={description}
              onChangeText={setDescription}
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
