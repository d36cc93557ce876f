import { useNavigation } from "@react-navigation/native";
import { ScrollView } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { Board } from "@/core/api/boardTypes";
import { useDraft } from "@/core/useDraft";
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
  const stored = { name: board.name, description: board.description };
  const { draft, setDraft } = useDraft(`board ${board.board_id}`, stored);
  const change = (changes: Partial<typeof stored>) => setDraft((now) => ({ ...now, ...changes }));

  async function save() {
    const update = dispatch(updateBoardAsyncThunk({ boardId: board.board_id, ...draft }));
    if (!(await succeeds(update, "Board Not Updated"))) return;
    // What was typed on meanwhile stays.
    setDraft((now) => (now === draft ? stored : now));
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
              value={draft.name}
              onChangeText={(name) => change({ name })}
            />
            <Field
              title="Description"
              placeholder="Add what your board is about"
              value={draft.description ?? ""}
              onChangeText={(description) => change({ description })}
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
