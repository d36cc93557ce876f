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

type Texts = Pick<Partial<Board>, "name" | "description">;

const untouched: Texts = {};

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
  // Only what was typed, so that the rest follows the board, which others edit too.
  const { draft, setDraft } = useDraft(`board ${board.board_id}`, untouched);
  const { name, description } = { ...board, ...draft };
  const change = (field: keyof Texts, typed: string) =>
    setDraft(({ [field]: _, ...others }) =>
      typed === (board[field] ?? "") ? others : { ...others, [field]: typed },
    );

  async function save() {
    const update = dispatch(updateBoardAsyncThunk({ boardId: board.board_id, name, description }));
    if (!(await succeeds(update, "Board Not Updated"))) return;
    // What was typed on meanwhile stays.
    setDraft((now) => (now === draft ? untouched : now));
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
              value={name}
              onChangeText={(typed) => change("name", typed)}
            />
            <Field
              title="Description"
              placeholder="Add what your board is about"
              value={description ?? ""}
              onChangeText={(typed) => change("description", typed)}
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
