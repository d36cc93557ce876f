import { navigate } from "@/core/navigation";
import { setSelectedAssetId, setSource } from "@/store/board/boardSlice";
import type { BoardSource } from "@/store/board/boardState";
import type { AppDispatch } from "@/store/rootState";

/** Opens the list of boards that a picture can be saved to. */
export const chooseBoardFor = (assetId: string, source: BoardSource) => (dispatch: AppDispatch) => {
  dispatch(setSource(source));
  dispatch(setSelectedAssetId(assetId));
  navigate("BoardSelectionScreen");
};
