/*
 * Shows the user's boards as a searchable, sortable grid of two columns, from which boards can be
 * opened or chosen for deletion. The store holds the boards; search text and sort order live here,
 * and the list on show is worked out from all three at each render. useSelection is given the ids
 * on show, and its state decides what a tap does: toggle a board, or open it. Deletion starts in
 * SelectionControls and comes back through deleteBoards.
 */
import { useNavigation } from "@react-navigation/native";
import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { useEffect, useRef, useState } from "react";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Loading } from "@/components/loaders/Loading";
import { useTabBarSpace } from "@/components/layout/tabBarSpace";
import { TextField } from "@/components/fields/TextField";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useNow } from "@/core/useNow";
import { selectBoardLoading, selectBoards, selectBoardsLoadFailed } from "@/store/board/boardSelectors";
import { setSelectedBoardId } from "@/store/board/boardSlice";
import type { Board } from "@/core/api/boardTypes";
import { deleteBoardsAsyncThunk, getBoardsAsyncThunk } from "@/store/board/boardThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";
import { boardsNamed, getSortedBoards, SortId } from "./boardList";
import { succeeds } from "./boardNotices";
import { BoardCard } from "./components/BoardCard";
import { BoardsNotLoaded } from "./components/BoardsNotLoaded";
import { GRID_MARGIN } from "./components/GridCard";
import { SelectionControls } from "./components/SelectionControls";
import { SortButton } from "./components/SortButton";
import { useSelection } from "./components/useSelection";

const question = { title: "Delete Boards", message: "Are you sure you want to delete these boards?" };

/**
 * With fromTab the list gets room for the tab bar at the bottom, and the Back button and the extra
 * top padding go.
 */
export function BoardsScreen({ fromTab = false }: { fromTab?: boolean }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const boards = useAppSelector(selectBoards);
  const isLoading = useAppSelector(selectBoardLoading);
  const hasFailed = useAppSelector(selectBoardsLoadFailed);
  const tabBarSpace = useTabBarSpace();
  const now = useNow();
  const grid = useRef<FlashListRef<Board>>(null);
  const [search, setSearch] = useState("");
  const [sortId, setSortId] = useState<SortId>(SortId.NEW);
  // Sorts first and filters second; the filter keeps the order. An empty search matches every
  // name, so all boards are shown.
  const shown = boardsNamed(getSortedBoards(boards, sortId), search);
  const selection = useSelection(shown.map(({ board_id }) => board_id));

  useEffect(() => {
    trackEvent("my_boards_viewed");
    void dispatch(getBoardsAsyncThunk());
  }, [dispatch]);

  function onBoardPress({ board_id }: Board) {
    // Tests for the array, not its length: an empty one is truthy, so with nothing chosen yet a
    // tap still toggles.
    if (selection.ids) return selection.toggle(board_id);
    trackEvent("board_clicked");
    // The navigation passes no parameters: the choice of board travels through the store, so the
    // id is set first.
    dispatch(setSelectedBoardId(board_id));
    navigate(routes.boardDetailScreen);
  }

  function deleteBoards(boardIds: string[]) {
    trackEvent("delete_boards");
    void succeeds(dispatch(deleteBoardsAsyncThunk(boardIds)), "Boards Not Deleted");
  }

  // The grid is told not to hold its place when the data change, so it is taken back to the top,
  // where the new order begins.
  function sortBy(id: SortId) {
    setSortId(id);
    grid.current?.scrollToOffset({ offset: 0, animated: true });
  }

  // The spinner needs all three: loading, no failure, and no boards in the store. A search that
  // matches none of the loaded boards therefore leaves the grid blank, even during a reload.
  return (
    <Screen edges={fromTab ? ["left"] : undefined} style={!fromTab && styles.alone}>
      <SelectionControls selection={selection} question={question} onDelete={deleteBoards} />
      <Row gap={8} style={styles.search}>
        {!fromTab && <IconButton icon="chevron-left" label="Back" onPress={navigation.goBack} />}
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
        data={shown}
        numColumns={2}
        keyExtractor={({ board_id }) => board_id}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={{ disabled: true }}
        renderItem={({ item }) => (
          <BoardCard
            board={item}
            now={now}
            isChosen={selection.ids?.includes(item.board_id)}
            onPress={onBoardPress}
          />
        )}
        ListHeaderComponent={BoardsNotLoaded}
        ListEmptyComponent={isLoading && !hasFailed && boards.length === 0 ? <Loading size="small" /> : null}
        contentContainerStyle={{ paddingHorizontal: GRID_MARGIN, paddingBottom: fromTab ? tabBarSpace : 0 }}
      />
    </Screen>
  );
}

const styles = createStyles((theme) => ({
  alone: view({ paddingTop: theme.spacing.sm }),
  search: view({ paddingHorizontal: theme.spacing.lg, paddingVertical: theme.spacing.base }),
  field: view({ flex: 1 }),
}));
