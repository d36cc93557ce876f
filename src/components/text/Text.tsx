// Every text of the app: Inter, and no growth with the system's font size.
import { createContext, type Ref, use } from "react";
import { Text as NativeText, type TextProps as NativeTextProps } from "react-native";
import { Colors } from "@/theme/tokenColors";
import { textVariants } from "@/theme/tokens";
import { liveRegionOf } from "./spokenAs";
import { textFace } from "./textFace";

export type TextProps = NativeTextProps & {
  ref?: Ref<NativeText>;
  /** A size with its line height. */
  variant?: keyof typeof textVariants;
};

/** A text inside a text takes over what its own style leaves open. */
const InsideText = createContext(false);

export function Text({ variant, style, children, ...props }: TextProps) {
  const nested = use(InsideText);
  const plain = typeof children === "string" || typeof children === "number";
  return (
    <NativeText
      allowFontScaling={false}
      accessibilityLiveRegion={liveRegionOf(props.role, props["aria-live"])}
      {...props}
      style={[!nested && base, variant && textVariants[variant], style, textFace(style, nested)]}
    >
      {plain || nested ? children : <InsideText value>{children}</InsideText>}
    </NativeText>
  );
}

const base = { color: Colors.text };
