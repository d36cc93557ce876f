import { Circle, Defs, Pattern } from "react-native-svg";

const SPACING = 20;

/** The dots that mark a selected area, as a fill: `url(#id)`. */
export const DotTexture = ({ id }: { id: string }) => (
  <Defs>
    <Pattern id={id} width={SPACING} height={SPACING} patternUnits="userSpaceOnUse">
      <Circle cx={SPACING / 2} cy={SPACING / 2} r={1} fill="white" fillOpacity={0.5} />
    </Pattern>
  </Defs>
);
