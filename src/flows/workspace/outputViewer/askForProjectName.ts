import { showDialog } from "@/core/overlays";

/** Favourites are listed under their project's name. A blank answer counts as none. */
export const askForProjectName = (onNamed: (name: string) => unknown) =>
  showDialog({
    title: "📝 Please Name Your Project",
    message: "Type a descriptive name for your project",
    input: {},
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "OK", onPress: (name) => name?.trim() && onNamed(name) },
    ],
  });
