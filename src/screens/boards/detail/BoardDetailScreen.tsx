// The selected board: its pins, its members, and a viewer for one pin.
import { useIsFocused, useNavigation } from "@react-navigation/native";
import { FlashList } from "@shopify/flash-list";
import { useEffect, useState } from "react";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import type { Board, BoardPin } from "@/core/api/boardTypes";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useNow } from "@/core/useNow";
import { selectCurrentBoard, selectCurrentUserBoardMember } from "@/store/board/boardSelectors";
import { deletePinsAsyncThunk, getBoardAsyncThunk } from "@/store/board/boardThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectEnableBoardCollaborator } from "@/store/session/remoteConfigSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { succeeds } from "../boardNotices";
import { GRID_MARGIN } from "../components/GridCard";
import { SelectionControls } from "../components/SelectionControls";
import { useSelection } from "../components/useSelection";
import { BoardImageViewer } from "./BoardImageViewer";
import { MemberRow } from "./MemberRow";
import { PinCard } from "./PinCard";

export function BoardDetailScreen() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const board = useAppSelector(selectCurrentBoard);
  if (board) return <OpenBoard key={board.board_id} board={board} />;
  return (
    <Screen>
      <HeaderRow onBack={navigation.goBack} />
      {isFocused && <Notice words="This board is no longer available" />}
    </Screen>
  );
}

const question = { title: "Delete Images", message: "Are you sure you want to delete these images?" };

function editBoard() {
  trackEvent("edit_board_clicked");
  navigate(routes.boardEditScreen);
}

function OpenBoard({ board }: { board: Board }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const now = useNow();
  const isShared = useAppSelector(selectEnableBoardCollaborator);
  const role = useAppSelector(selectCurrentUserBoardMember)?.role;
  const boardId = board.board_id;
  const pins = board.pins ?? [];
  const selection = useSelection(pins.map(({ pin_id }) => pin_id));
  const [viewed, setViewed] = useState<BoardPin>();
  const [isFirstDrawing, setIsFirstDrawing] = useState(true);
  const canDelete = !isShared || role !== "viewer";

  useEffect(() => {
    void dispatch(getBoardAsyncThunk({ boardId }));
  }, [dispatch, boardId]);

  function deletePins(pinIds: string[]) {
    trackEvent("delete_pins");
    void succeeds(dispatch(deletePinsAsyncThunk({ pinIds, boardId })), "Images Not Deleted");
  }

  return (
    <>
      <Screen>
        <HeaderRow
          title={board.name}
          onBack={navigation.goBack}
          right={
            isShared &&
            role === "owner" && (
              <IconButton icon="options-outline" label="Board settings" onPress={editBoard} />
            )
          }
        />
        {isShared && <MemberRow members={board.members ?? []} role={role} />}
        {pins.length === 0 ? (
          <Notice words="Your Board is Empty" />
        ) : (
          <>
            <SelectionControls
              selection={selection}
              question={question}
              onDelete={canDelete ? deletePins : undefined}
            >
              <Text style={styles.count}>{`${pins.length} Ideas`}</Text>
            </SelectionControls>
            <FlashList
              data={pins}
              numColumns={2}
              keyExtractor={({ pin_id }) => pin_id}
              maintainVisibleContentPosition={{ disabled: true }}
              onLoad={() => setIsFirstDrawing(false)}
              renderItem={({ item, index }) => (
                <PinCard
                  pin={item}
                  now={now}
                  position={index + 1}
                  waitsItsTurn={isFirstDrawing}
                  isChosen={selection.ids?.includes(item.pin_id)}
                  onPress={() => (selection.ids ? selection.toggle(item.pin_id) : setViewed(item))}
                />
              )}
              contentContainerStyle={styles.grid}
            />
          </>
        )}
      </Screen>
      {viewed && (
        <BoardImageViewer
          pin={viewed}
          boardId={boardId}
          canDelete={canDelete}
          onClose={() => setViewed(undefined)}
        />
      )}
    </>
  );
}

const Notice = ({ words }: { words: string }) => (
  <View style={styles.notice}>
    <Text style={styles.noticeText}>{words}</Text>
  </View>
);

const styles = createStyles(({ spacing, fontFamily, colors }) => ({
  count: text({ fontSize: 16, fontFamily: fontFamily.bold }),
  grid: view({ paddingHorizontal: GRID_MARGIN, paddingVertical: spacing.xs }),
  notice: view({ flex: 1, alignItems: "center", justifyContent: "center", paddingBottom: spacing.xl7 }),
  noticeText: text({ fontSize: 18, fontFamily: fontFamily.semibold, color: colors.textSecondary }),
}));
