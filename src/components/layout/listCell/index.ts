import { View } from "react-native";

/** A `CellRendererComponent` for a `FlashList`. A phone's screen reader goes by what it sees: any view will do. */
export const ListCell = View;
