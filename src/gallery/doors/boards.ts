/*
 * Lists doors to the boards announcement and to saving pictures on a board, for an account with
 * two boards and no project.
 */
import { navigate } from "@/core/navigation";
import { chooseBoardFor } from "@/flows/chooseBoardFor";
import { setShowCollaborateSheet } from "@/store/session/sessionSlice";
import type { Door } from "../door";

const past = { projects: 0, boards: 2 };

/**
 * Builds one door per room: "kitchen" gives the picture id "scene_kitchen_style_bohemian".
 */
const saving = (room: string): Door => ({
  name: `Save a ${room} to a board`,
  past,
  open: ({ dispatch }) => {
    dispatch(chooseBoardFor(`scene_${room}_style_bohemian`, "feed"));
  },
});

export const doors: Door[] = [
  {
    name: "Announcement of boards",
    past,
    open: ({ dispatch }) => {
      // The sheet takes a screen with it when it closes.
      navigate("BoardsScreen");
      dispatch(setShowCollaborateSheet(true));
    },
  },
  saving("bedroom"),
  saving("kitchen"),
];
