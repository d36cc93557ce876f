type PinnedBoard = { pins?: { asset?: { asset_id?: string } }[] };

/** Whether a picture is pinned on some board. */
export const checkIfAssetIsSaved = (assetId: string, boards: PinnedBoard[]) =>
  assetId !== "" &&
  boards.some(({ pins }) => Array.isArray(pins) && pins.some((pin) => pin.asset?.asset_id === assetId));
