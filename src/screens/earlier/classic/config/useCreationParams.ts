import { useRoute } from "@react-navigation/native";

/** What a workspace is told when it follows the creation of its project. */
type CreationParams = {
  isProjectCreation?: boolean;
  /** The words of a style for the first render, which then starts by itself. */
  customStyle?: string;
  /** The first render starts by itself, without such words. */
  autoStyle?: boolean;
  colorTone?: string;
  /** The settings open at their full height. */
  fullSheet?: boolean;
};

export const useCreationParams = (): CreationParams => useRoute().params ?? {};
