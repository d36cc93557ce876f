// The tokens in the shape of a navigation container's theme. The app's container keeps its default look.
import { Colors } from "./tokenColors";

const system = <Weight extends string>(fontWeight: Weight) => ({ fontFamily: "System", fontWeight });
const fonts = { regular: system("400"), medium: system("500"), bold: system("700"), heavy: system("800") };

export const LightTheme = { dark: false, colors: { ...Colors }, fonts };
export const DarkTheme = { dark: true, colors: { ...Colors }, fonts };
