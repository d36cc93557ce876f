// The track that the levels share in equal slots, and how its pill moves along it.
import { Easing } from "react-native-reanimated";
import { renovationLevels } from "@/core/renovationLevels";

export type TrackLayout = { width: number };

export const levelIds: string[] = renovationLevels.map(({ id }) => id);

export const pillMove = { duration: 330, easing: Easing.bezier(0.25, 0.1, 0.25, 1) };
