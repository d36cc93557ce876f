// Makes the page behave like a phone. The entry imports this first: some modules measure the window as they load.
import { BackHandler } from "react-native";
import { addBackHandler } from "@/components/browser/backHandlers";
import { dragRowsWithMouse } from "./dragRowsWithMouse";
import { measureInColumn } from "./measureInColumn";

measureInColumn();
dragRowsWithMouse();
// React Native's own does nothing in a browser.
BackHandler.addEventListener = (_, handler) => ({ remove: addBackHandler(handler as () => boolean) });
