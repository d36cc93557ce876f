import { NotLoaded } from "@/components/states/NotLoaded";
import { selectBoardsLoadFailed } from "@/store/board/boardSelectors";
import { getBoardsAsyncThunk } from "@/store/board/boardThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";

/** Says so when the latest list did not come; nothing otherwise. */
export function BoardsNotLoaded() {
  const dispatch = useAppDispatch();
  if (!useAppSelector(selectBoardsLoadFailed)) return null;
  return (
    <NotLoaded
      title="Your boards could not be loaded"
      advice="They are safe. Check your connection."
      onRetry={() => dispatch(getBoardsAsyncThunk())}
    />
  );
}
