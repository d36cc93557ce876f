// What covers a screen or the whole app without a window of its own: a sheet, a picture viewer, a loader. It is drawn
// beside what it covers, which neither a screen reader nor a browser's keyboard can reach meanwhile.
import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { createContext, Fragment, type ReactNode, use, useId, useLayoutEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { createWatchedList, useWatched } from "@/core/watched";
import { coveredIf } from "./coveredIf";
import { useFocusReturn } from "./useFocusReturn";

type Drawn = { id: string; isOpen: boolean; isSheet?: boolean; content?: ReactNode };

const createCovers = () => createWatchedList<Drawn>();
const Covers = createContext(createCovers());

type CoverableProps = {
  /** It lies behind the sheets of the provider that it stands in, too. */
  isUnderSheets?: boolean;
  children: ReactNode;
};

/** A screen, with room over it for what covers it. */
export function Coverable({ isUnderSheets = false, children }: CoverableProps) {
  const [own] = useState(createCovers);
  const around = use(Covers);
  const covers = isUnderSheets ? around : own;
  const drawn = useWatched(covers);
  return (
    <Covers value={covers}>
      {/* Always a view of its own: on Android it would take all others out and in again to become one. */}
      <View {...coveredIf(drawn.some(({ isOpen }) => isOpen))} collapsable={false} style={{ flex: 1 }}>
        {children}
      </View>
      {drawn.map(({ id, content }) => (
        <Fragment key={id}>{content}</Fragment>
      ))}
    </Covers>
  );
}

/** A screen with its own sheets: what lies over it lies over them, too. */
export function SheetLayer({ children }: { children: ReactNode }) {
  const [covers] = useState(createCovers);
  return (
    <Covers value={covers}>
      <BottomSheetModalProvider>
        <Coverable isUnderSheets>{children}</Coverable>
      </BottomSheetModalProvider>
    </Covers>
  );
}

type CoverProps = {
  /** False once it leaves, and can be looked past. */
  isOpen?: boolean;
  children: ReactNode;
};

/** Draws its children over the screen that it stands on. */
export function Cover({ isOpen = true, children }: CoverProps) {
  const id = useId();
  const covers = use(Covers);
  useLayoutEffect(() => covers.put({ id, isOpen, content: children }), [covers, id, isOpen, children]);
  useLayoutEffect(() => () => covers.remove(id), [covers, id]);
  return isOpen && <FocusReturn />;
}

function FocusReturn() {
  useFocusReturn();
  return null;
}

/** Stands around a sheet, which its library draws beside the provider's children. Another one may open above it. */
export function SheetCover({ children }: { children?: ReactNode }) {
  const id = useId();
  const covers = use(Covers);
  const sheets = useWatched(covers).filter(({ isSheet }) => isSheet);
  useFocusReturn();
  useLayoutEffect(() => {
    covers.put({ id, isOpen: true, isSheet: true });
    return () => covers.remove(id);
  }, [covers, id]);
  const isCovered = sheets.some((sheet) => sheet.id === id) && sheets.at(-1)?.id !== id;
  return (
    <View
      {...coveredIf(isCovered)}
      collapsable={false}
      style={[StyleSheet.absoluteFill, { pointerEvents: "box-none" }]}
    >
      {children}
    </View>
  );
}
