import { renovationLevels } from "@/core/renovationLevels";
import { selectRenLevelId } from "@/store/bubble/bubbleSelectors";
import type { RootState } from "@/store/rootState";

const [, , renovate] = renovationLevels;

/** "Renovate", unless another of this screen's levels is chosen. */
export const selectChosenLevel = (state: RootState) =>
  renovationLevels.find(({ id }) => id === selectRenLevelId(state)) ?? renovate;
