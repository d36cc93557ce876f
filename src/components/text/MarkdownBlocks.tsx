// Draws Markdown with the app's own texts. Callers use `MarkdownView`.
import { lexer, type MarkedToken, type Token, type Tokens } from "marked";
import { Fragment, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Picture } from "@/components/pictures/Picture";
import { hasScheme, openLink, WEB_SCHEMES } from "@/core/device/openLink";
import { markdownStyles, type MarkdownStyles } from "./markdownStyles";
import { Text, type TextProps } from "./Text";

export type MarkdownViewProps = {
  text: string;
  /** The web's by default. A link with any other is drawn as plain text. */
  schemes?: readonly string[];
  /** Opens an allowed link in place of `openLink`. */
  onLinkPress?: (address: string) => void;
  /** Without it a picture shows as its description: loading one tells its host who reads. */
  allowPictures?: boolean;
  selectable?: boolean;
  selectionColor?: string;
  /** Cuts each paragraph. */
  numberOfLines?: number;
  styles?: MarkdownStyles;
};

type Options = Omit<MarkdownViewProps, "text">;

/**
 * The lexer only yields tokens, which `blocks` and `block` turn into views and `inline` and `span`
 * into nested texts. No HTML string is ever built. The options travel whole through all of them,
 * so a quote or list item obeys the same link and picture rules as the top level.
 */
export function MarkdownBlocks({ text, ...options }: MarkdownViewProps) {
  // A line break that somebody typed is meant.
  return <View>{blocks(lexer(text, { gfm: true, breaks: true }), options)}</View>;
}

/**
 * The caller's entry comes second and so wins, property by property, over the default of the same
 * name.
 */
const styleOf = <Name extends keyof MarkdownStyles>(name: Name, { styles }: Options) => [
  markdownStyles[name],
  styles?.[name],
];

/** What holds the blocks says how much room follows the last. */
function blocks(tokens: Token[], options: Options) {
  // Dropped before the index is compared below. Otherwise a trailing "space" token would count as
  // the last block, and the last visible one would keep its bottom margin.
  const drawn = tokens.filter(({ type }) => !["space", "def", "checkbox"].includes(type));
  return drawn.map((token, index) => (
    <Fragment key={index}>
      {block(token as MarkedToken, options, index === drawn.length - 1 && layout.last)}
    </Fragment>
  ));
}

/**
 * `props` is spread after the shared options, so a caller can override them. `style` is taken out
 * first and laid over `body` instead of replacing it.
 */
function line(children: ReactNode, options: Options, { style, ...props }: TextProps = {}) {
  return (
    <Text
      selectable={options.selectable}
      selectionColor={options.selectionColor}
      numberOfLines={options.numberOfLines}
      {...props}
      style={[styleOf("body", options), style]}
    >
      {children}
    </Text>
  );
}

function block(token: MarkedToken, options: Options, ending: typeof layout.last | false): ReactNode {
  // `ending` stands last, so its zero margin beats the default and the caller's style alike.
  const look = <Name extends keyof MarkdownStyles>(name: Name) => [styleOf(name, options), ending];
  switch (token.type) {
    case "heading":
      // Levels are announced one deeper than typed, "#" as 2 and "#####" as 6, and the cap keeps
      // "######" at 6 as well. The look has three steps only: from "###" down it is `h3`.
      return line(inline(token.tokens, options), options, {
        role: "heading",
        "aria-level": Math.min(token.depth + 1, 6),
        style: look(token.depth === 1 ? "h1" : token.depth === 2 ? "h2" : "h3"),
      } as TextProps);
    case "paragraph": {
      // Looks at the paragraph's direct children only. A picture inside a link or emphasis, or one
      // with another scheme, stays among the words and shows as its description through `span`.
      const isPicture = (part: Token): part is Tokens.Image =>
        Boolean(options.allowPictures) && part.type === "image" && hasScheme(part.href, WEB_SCHEMES);
      // Pictures leave the run of words and are drawn below it, wherever they stood in the
      // paragraph. A paragraph of pictures alone draws no empty text.
      const words = token.tokens.filter((part) => !isPicture(part));
      return (
        <>
          {words.length > 0 && line(inline(words, options), options, { style: look("paragraph") })}
          {token.tokens.filter(isPicture).map(({ href, text }, index) => (
            <Picture key={index} source={href} alt={text} style={styleOf("picture", options)} />
          ))}
        </>
      );
    }
    case "code":
      // Goes in without `inline` or `withoutEntities`, so marks and entities inside a code block
      // are not interpreted.
      return line(token.text, options, { style: look("code") });
    case "blockquote":
      return <View style={look("blockquote")}>{blocks(token.tokens, options)}</View>;
    case "hr":
      return <View style={look("hr")} />;
    case "list":
      return (
        <View role="list" style={look("list")}>
          {token.items.map((item, index) => (
            <View key={index} role="listitem" style={styleOf("listItem", options)}>
              {line(markerOf(token, item, index), options, { style: styleOf("marker", options) })}
              <View style={layout.fill}>{blocks(item.tokens, options)}</View>
            </View>
          ))}
        </View>
      );
    case "table":
      // The header becomes row 0 of the same loop. Its cells are bold because of their own
      // `header` flag, not because of the row number.
      return (
        <View style={look("table")}>
          {[token.header, ...token.rows].map((cells, row) => (
            <View key={row} style={styleOf("tableRow", options)}>
              {cells.map(({ tokens, header, align }, column) => (
                <Fragment key={column}>
                  {line(inline(tokens, options), options, {
                    style: [
                      styleOf("tableCell", options),
                      header && styleOf("strong", options),
                      align && { textAlign: align },
                    ],
                  })}
                </Fragment>
              ))}
            </View>
          ))}
        </View>
      );
    default:
      // Takes what has no case above, such as the bare text of a list item or a block of HTML.
      // Wrapped as a single inline token, it reaches `span` and gets the body style alone.
      return line(inline([token], options), options);
  }
}

function markerOf(list: Tokens.List, item: Tokens.ListItem, index: number) {
  // Comes before the numbering, so a task in an ordered list shows its box and no number.
  if (item.task) return item.checked ? "☑" : "☐";
  // Only the list's first number counts: a list that starts at 3 gives index 1 the marker "4.",
  // whatever was typed there.
  return list.ordered ? `${Number(list.start) + index}.` : "•";
}

const inline = (tokens: Token[], options: Options): ReactNode =>
  tokens.map((token, index) => <Fragment key={index}>{span(token as MarkedToken, options)}</Fragment>);

function span(token: MarkedToken, options: Options): ReactNode {
  switch (token.type) {
    case "strong":
    case "em":
    case "del":
      return <Text style={styleOf(token.type, options)}>{inline(token.tokens, options)}</Text>;
    case "codespan":
      return <Text style={styleOf("codespan", options)}>{token.text}</Text>;
    case "link": {
      // The default opener gets the same `schemes` as the check below, so the two cannot disagree.
      const { schemes = WEB_SCHEMES, onLinkPress = (address) => void openLink(address, schemes) } = options;
      // A refused link still draws its inner tokens, with their emphasis but without role or press
      // handler.
      if (!hasScheme(token.href, schemes)) return inline(token.tokens, options);
      return (
        <Text role="link" style={styleOf("link", options)} onPress={() => onLinkPress(token.href)}>
          {inline(token.tokens, options)}
        </Text>
      );
    }
    case "br":
      return "\n";
    case "checkbox":
      // `markerOf` has already drawn the box. Without this case the default would print it a
      // second time as typed.
      return null;
    case "text":
      // A text token may hold tokens of its own, as in a list item; its emphasis would be lost if
      // `text` were used. Entities are decoded only at the leaves.
      return token.tokens ? inline(token.tokens, options) : withoutEntities(token.text);
    default:
      // Gives a picture's description and the typed characters of HTML.
      return "text" in token ? token.text : token.raw;
  }
}

const entities: Record<string, string> = {
  amp: "&",
  lt: "<",
  gt: ">",
  quot: '"',
  "#39": "'",
  nbsp: "\u00a0",
};
/**
 * One pass, so nothing is decoded twice: "&amp;lt;" becomes "&lt;", not "<". Entities that are not
 * in the table stay as typed.
 */
const withoutEntities = (text: string) =>
  text.replace(/&(amp|lt|gt|quot|#39|nbsp);/g, (_, name: string) => entities[name] ?? "");

/**
 * `fill` lets an item's content take the width beside its marker. Without the shrinking, a long
 * text would run out of the row instead of wrapping.
 */
const layout = StyleSheet.create({ fill: { flexShrink: 1, flexGrow: 1 }, last: { marginBottom: 0 } });
