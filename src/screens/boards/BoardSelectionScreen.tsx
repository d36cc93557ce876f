// Puts one picture on a board, or takes it off. The caller has set the picture and its source in the board state.
import { FlashList } from "@shopify/flash-list";
import { useEffect } from "react";
import { View } from "react-native";
import { BlurView } from "@/components/layout/BlurView";
import { Button } from "@/components/buttons/Button";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon } from "@/components/icons/Icon";
import { PopIn } from "@/components/motion/PopIn";
import { Picture } from "@/components/pictures/Picture";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { navigate, useOwnScreen } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import {
  selectBoardLoading,
  selectBoards,
  selectSelectedAssetId,
  selectSuggestedNames,
} from "@/store/board/boardSelectors";
import type { Board } from "@/core/api/boardTypes";
import { createPinAsyncThunk, deletePinAsyncThunk, getBoardsAsyncThunk } from "@/store/board/boardThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { checkSavedBoards, pinOf } from "./boardList";
import { confirmOnBoard, succeeds } from "./boardNotices";
import { BoardImage } from "./components/BoardImage";
import { BoardRow, COVER_SIZE } from "./components/BoardRow";
import { BoardsNotLoaded } from "./components/BoardsNotLoaded";

/**
 * Each board's row is a toggle: rowOf asks whether the selected picture is on the board, and a
 * press then runs takeOff or putOn. The default board goes into the list header and the others
 * into the list, both through rowOf, and the suggested names follow in the footer.
 */
export function BoardSelectionScreen() {
  const dispatch = useAppDispatch();
  const { close } = useOwnScreen();
  const boards = useAppSelector(selectBoards);
  const isLoading = useAppSelector(selectBoardLoading);
  const assetId = useAppSelector(selectSelectedAssetId);
  // Without a default board this is undefined, the filter below drops nothing, and the header
  // keeps an empty place.
  const defaultBoard = boards.find(({ is_default }) => is_default);
  const otherBoards = boards.filter((board) => board !== defaultBoard);

  // Asks for the boards at each mount, so the saved marks do not rest on what an earlier screen
  // left in the store.
  useEffect(() => {
    void dispatch(getBoardsAsyncThunk());
  }, [dispatch]);

  // Closes and confirms before the request is sent, without waiting for the answer. A failure is
  // left to succeeds and its title, when this screen has already been told to close.
  async function takeOff(board: Board) {
    trackEvent("delete_pin");
    close();
    confirmOnBoard(`Removed from ${board.name}`);
    // The pin is looked up in the board as this render had it. pinOf gives undefined when no pin
    // carries the asset, but a row only gets here when isSaved found one.
    const removal = dispatch(deletePinAsyncThunk({ boardId: board.board_id, pin: pinOf(board, assetId) }));
    await succeeds(removal, "Image Not Removed");
  }

  // The other way round from takeOff: it waits, and on failure returns with the screen still open,
  // so the user can press again or choose another board.
  async function putOn(board: Board) {
    trackEvent("board_selection_clicked");
    if (!(await succeeds(dispatch(createPinAsyncThunk({ boardId: board.board_id })), "Image Not Saved")))
      return;
    confirmOnBoard(`Saved to ${board.name}`);
    close();
  }

  function rowOf(board: Board) {
    // With no selected asset this is false for every board, so each row shows as not saved and a
    // press runs putOn.
    const isSaved = checkSavedBoards(board.board_id, assetId, boards);
    return (
      <BoardRow
        name={board.name}
        isSaved={isSaved}
        disabled={isLoading}
        onPress={() => void (isSaved ? takeOff(board) : putOn(board))}
      >
        {board === defaultBoard ? (
          <View style={styles.person}>
            <Icon name="person" color={Colors.secondary} />
          </View>
        ) : (
          <Picture source={board.pins?.[0]?.asset?.asset_id ?? ""} size="iconsize" style={styles.cover} />
        )}
      </BoardRow>
    );
  }

  // Passes no name, so the create screen starts with an empty field; a suggested row passes its
  // own.
  function createBoard() {
    trackEvent("board_selection_create_clicked");
    navigate(routes.createBoardScreen);
  }

  return (
    <Screen>
      <View style={styles.column}>
        <HeaderRow title="Save to" backIcon="close" onBack={close} />
        <FlashList
          data={otherBoards}
          keyExtractor={({ board_id, name }) => board_id + name}
          maintainVisibleContentPosition={{ disabled: true }}
          renderItem={({ item }) => rowOf(item)}
          ListHeaderComponent={
            <>
              <BoardsNotLoaded />
              <View style={styles.head}>{defaultBoard && rowOf(defaultBoard)}</View>
              {otherBoards.length > 0 && <Text style={styles.section}>Your Boards</Text>}
            </>
          }
          ListFooterComponent={<SuggestedBoards />}
        />
        <Button
          label="Create Board"
          icon="add-circle"
          variant="soft"
          size="lg"
          onPress={createBoard}
          style={styles.create}
        />
      </View>
      {isLoading && <BlurView intensity={10} loading />}
    </Screen>
  );
}

/**
 * These rows do not save at once: each opens the create screen with its name filled in. They pop
 * in one after another, with delays of 100, 200, 300 ms. The name is the key, so two equal names
 * would clash.
 */
function SuggestedBoards() {
  const names = useAppSelector(selectSuggestedNames);
  return (
    <>
      <Text style={[styles.section, names.length === 0 && styles.muted]}>Select to create a new board</Text>
      {names.map((name, index) => (
        <PopIn key={name} from={{}} delay={(index + 1) * 100}>
          <BoardRow name={name} onPress={() => navigate(routes.createBoardScreen, { name })}>
            <BoardImage width={COVER_SIZE} height={COVER_SIZE} images={[]} />
          </BoardRow>
        </PopIn>
      ))}
    </>
  );
}

/**
 * Shared by the person tile and the board covers, so the default board's row lines up with the
 * others.
 */
const square = { width: COVER_SIZE, height: COVER_SIZE, borderRadius: 12 };

const styles = createStyles((theme) => ({
  column: view({ flex: 1, width: "100%", maxWidth: 560, alignSelf: "center" }),
  // Keeps its place while the boards load.
  head: view({ minHeight: COVER_SIZE + 2 * theme.spacing.sm }),
  person: view({ ...square, alignItems: "center", justifyContent: "center", backgroundColor: "#EEEEFF" }),
  cover: image({ ...square, backgroundColor: theme.colors.gray[100] }),
  section: text({
    marginHorizontal: theme.spacing.lg,
    marginVertical: theme.spacing.sm,
    paddingTop: theme.spacing.lg,
    borderTopWidth: 1,
    borderColor: theme.colors.gray[200],
    fontSize: 14,
    fontFamily: theme.fontFamily.medium,
  }),
  muted: text({ color: theme.colors.textSecondary }),
  create: view({ margin: theme.spacing.lg }),
}));
