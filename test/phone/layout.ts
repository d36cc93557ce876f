// Flexbox by the engine that React Native itself uses. A text is as wide as its letters are many.
import {
  Align,
  BoxSizing,
  Direction,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  MeasureMode,
  Overflow,
  PositionType,
  Wrap,
  loadYoga,
  type Node,
} from "yoga-layout/load";

type Text = [text: string, fontSize: number, lineHeight: number, numberOfLines: number];
/** A view's place in the list of its parent, its style, and its text if it has one. */
export type Box = [parent: number, style: Record<string, unknown>, text: Text | null];
type Setter = (node: Node, value: any) => void;

const edges = {
  "": Edge.All,
  Left: Edge.Left,
  Right: Edge.Right,
  Top: Edge.Top,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
};

/** "space-between" is called `SpaceBetween`. */
const pascal = (name: string) =>
  name.replace(/(^|-)(\w)/g, (_, dash, letter: string) => letter.toUpperCase());
const among =
  <Value>(values: object, set: (node: Node, value: Value) => void): Setter =>
  (node, name) =>
    set(node, (values as Record<string, Value>)[pascal(name)]!);

const setters: Record<string, Setter> = {
  flexDirection: among<FlexDirection>(FlexDirection, (node, value) => node.setFlexDirection(value)),
  justifyContent: among<Justify>(Justify, (node, value) => node.setJustifyContent(value)),
  alignItems: among<Align>(Align, (node, value) => node.setAlignItems(value)),
  alignSelf: among<Align>(Align, (node, value) => node.setAlignSelf(value)),
  alignContent: among<Align>(Align, (node, value) => node.setAlignContent(value)),
  flexWrap: among<Wrap>({ ...Wrap, Nowrap: Wrap.NoWrap }, (node, value) => node.setFlexWrap(value)),
  position: among<PositionType>(PositionType, (node, value) => node.setPositionType(value)),
  display: among<Display>(Display, (node, value) => node.setDisplay(value)),
  overflow: among<Overflow>(Overflow, (node, value) => node.setOverflow(value)),
  boxSizing: among<BoxSizing>(BoxSizing, (node, value) => node.setBoxSizing(value)),
  aspectRatio(node, value) {
    const [width, height = 1] = String(value).split("/").map(Number);
    if (width! / height > 0) node.setAspectRatio(width! / height);
  },
  gap: (node, value) => node.setGap(Gutter.All, value),
  rowGap: (node, value) => node.setGap(Gutter.Row, value),
  columnGap: (node, value) => node.setGap(Gutter.Column, value),
  flex: (node, value) => node.setFlex(value),
  flexGrow: (node, value) => node.setFlexGrow(value),
  flexShrink: (node, value) => node.setFlexShrink(value),
  flexBasis: (node, value) => node.setFlexBasis(value),
  width: (node, value) => node.setWidth(value),
  height: (node, value) => node.setHeight(value),
  minWidth: (node, value) => node.setMinWidth(value),
  minHeight: (node, value) => node.setMinHeight(value),
  maxWidth: (node, value) => node.setMaxWidth(value),
  maxHeight: (node, value) => node.setMaxHeight(value),
  inset: (node, value) => node.setPosition(Edge.All, value),
};
for (const [side, edge] of Object.entries(edges)) {
  setters[`margin${side}`] = (node, value) => node.setMargin(edge, value);
  setters[`padding${side}`] = (node, value) => node.setPadding(edge, value);
  setters[`border${side}Width`] = (node, value) => node.setBorder(edge, value);
  if (side) setters[side.toLowerCase()] = (node, value) => node.setPosition(edge, value);
}

/** Every part of a style that counts here. */
export const layoutKeys = new Set(Object.keys(setters));

function measure([text, size, lineHeight, numberOfLines]: Text) {
  const letter = size * 0.5;
  const lines = text.split("\n");
  return (width: number, mode: MeasureMode) => {
    const limit = mode === MeasureMode.Undefined ? Infinity : Math.max(width, letter);
    const rows = lines.map((line) => Math.max(1, Math.ceil((line.length * letter) / limit)));
    const count = Math.min(
      rows.reduce((sum, row) => sum + row),
      numberOfLines || Infinity,
    );
    const widest = Math.max(...lines.map((line) => Math.min(line.length * letter, limit)));
    return {
      width: mode === MeasureMode.Exactly ? width : widest,
      height: count * (lineHeight || size * 1.21),
    };
  };
}

const loading = loadYoga();

/** Where a language is written from right to left, React Native takes "left" for the start and "right" for the end. */
const mirrored = (name: string) =>
  name
    .replace(/^left$/, "start")
    .replace(/^right$/, "end")
    .replace("Left", "Start")
    .replace("Right", "End");

/** Answers with what lays out boxes: it gives back x, y, width and height of each in turn. */
export async function createLayout(isRTL: boolean, scale: number) {
  const yoga = await loading;
  const config = yoga.Config.create();
  config.setPointScaleFactor(scale);

  function nodeOf([, style, text]: Box) {
    const node = yoga.Node.create(config);
    for (const [name, value] of Object.entries(style)) {
      // Some views have a `top` of their own, which is true or false.
      if (!/^(number|string)$/.test(typeof value)) continue;
      const isNumber = typeof value === "string" && /^-?[\d.]+$/.test(value);
      setters[isRTL ? mirrored(name) : name]?.(node, isNumber ? Number(value) : value);
    }
    if (text) node.setMeasureFunc(measure(text));
    return node;
  }

  return (boxes: Box[]) => {
    const nodes = Array.from(boxes, nodeOf);
    boxes.forEach(([parent], index) => {
      const node = nodes[parent];
      node?.insertChild(nodes[index]!, node.getChildCount());
    });
    const root = nodes[0]!;
    root.calculateLayout(undefined, undefined, isRTL ? Direction.RTL : Direction.LTR);
    const frames = nodes.flatMap((node) => {
      const { left, top, width, height } = node.getComputedLayout();
      return [left, top, width, height];
    });
    root.freeRecursive();
    return frames;
  };
}
