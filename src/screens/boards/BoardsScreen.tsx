import { StackActions, useNavigation } from "@react-navigation/native";
import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { useTabBarSpace } from "@/components/layout/tabBarSpace";
import { TextField } from "@/components/fields/TextField";
import { navigate } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { selectBoards } from "@/store/board/boardSelectors";
import { setSelectedBoardId } from "@/store/board/boardSlice";
import type { Board } from "@/store/board/boardState";
import { deleteBoardsAsyncThunk, getBoardsAsyncThunk } from "@/store/board/boardThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";
import { boardsNamed, getSortedBoards, SortId } from "./boardList";
import { warnOfBoardFailure } from "./boardNotices";
import { BoardCard } from "./components/BoardCard";
import { BoardsNotLoaded } from "./components/BoardsNotLoaded";
import { SortButton } from "./components/SortButton";

export function BoardsScreen({ fromTab = false }: { fromTab?: boolean }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const boards = useAppSelector(selectBoards);
  const tabBarSpace = useTabBarSpace();
  const grid = useRef<FlashListRef<Board>>(null);
  const [search, setSearch] = useState("");
  const [sortId, setSortId] = useState<SortId>(SortId.NEW);
  /** The boards chosen for deletion; absent while the user is not choosing. */
  const [selection, setSelection] = useState<string[]>();

  useEffect(() => {
    trackEvent("my_boards_viewed");
    void dispatch(getBoardsAsyncThunk());
  }, [dispatch]);

  function onBoardPress({ board_id }: Board) {
    if (selection) {
      const others = selection.filter((id) => id !== board_id);
      return setSelection(others.length < selection.length ? others : [...selection, board_id]);
    }
    trackEvent("board_clicked");
    dispatch(setSelectedBoardId(board_id));
    navigate(routes.boardDetailScreen);
  }

  async function deleteBoards(boardIds: string[]) {
    trackEvent("delete_boards");
    setSelection(undefined);
    const outcome = await dispatch(deleteBoardsAsyncThunk(boardIds));
    if (deleteBoardsAsyncThunk.rejected.match(outcome)) warnOfBoardFailure("Boards Not Deleted");
  }

  function sortBy(id: SortId) {
    setSortId(id);
    grid.current?.scrollToOffset({ offset: 0, animated: true });
  }

  return (
    <Screen edges={fromTab ? ["left"] : undefined}>
      <SelectionControls selection={selection} onChange={setSelection} onDelete={deleteBoards} />
      <Row gap={8} style={styles.search}>
        {!fromTab && (
          <IconButton
            icon="chevron-left"
            label="Back"
            onPress={() => navigation.dispatch(StackActions.pop(3))}
          />
        )}
        <TextField
          icon="search"
          placeholder="Search your boards"
          value={search}
          onChangeText={setSearch}
          containerStyle={styles.field}
        />
        <SortButton sortId={sortId} onChange={sortBy} />
      </Row>
      <FlashList
        ref={grid}
        data={boardsNamed(getSortedBoards(boards, sortId), search)}
        numColumns={2}
        keyExtractor={({ board_id }) => board_id}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={{ disabled: true }}
        renderItem={({ item }) => (
          <BoardCard board={item} isChosen={selection?.includes(item.board_id)} onPress={onBoardPress} />
        )}
        ListEmptyComponent={BoardsNotLoaded}
        contentContainerStyle={{ paddingHorizontal: 12, paddingBottom: fromTab ? tabBarSpace : 0 }}
      />
    </Screen>
  );
}

type SelectionControlsProps = {
  selection?: string[];
  onChange: (selection?: string[]) => void;
  onDelete: (boardIds: string[]) => void;
};

function SelectionControls({ selection, onChange, onDelete }: SelectionControlsProps) {
  const askToDelete = (boardIds: string[]) =>
    showDialog({
      title: "Delete Boards",
      message: "Are you sure you want to delete these boards?",
      buttons: [
        { text: "Cancel", style: "cancel" },
        { text: "Delete", style: "destructive", onPress: () => onDelete(boardIds) },
      ],
    });

  return (
    <View style={styles.controls}>
      {selection ? (
        <>
          <Button label="Cancel" variant="neutral" size="sm" onPress={() => onChange(undefined)} />
          <Button
            label="Delete"
            icon="trash"
            variant="dangerSoft"
            size="sm"
            disabled={!selection.length}
            onPress={() => askToDelete(selection)}
          />
        </>
      ) : (
        <Button label="Select" variant="neutral" size="sm" onPress={() => onChange([])} style={styles.end} />
      )}
    </View>
  );
}

const styles = createStyles((theme) => ({
  controls: view({
    flexDirection: "row",
    justifyContent: "space-between",
    paddingHorizontal: theme.spacing.lg,
  }),
  end: view({ marginLeft: "auto" }),
  search: view({ paddingHorizontal: theme.spacing.lg, paddingVertical: theme.spacing.base }),
  field: view({ flex: 1 }),
}));
