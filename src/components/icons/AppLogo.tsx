import Svg, { G, Path, Text } from "react-native-svg";
import { mark, markColors } from "@/assets/mark";

const MarkShapes = () => (
  <>
    <Path d={mark.house} fill={markColors.house} />
    <Path d={mark.door} fill={markColors.door} />
    <Path d={mark.plinth} fill={markColors.plinth} />
  </>
);

/** The mark alone, as an ornament. */
export const AppMark = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 32 32" aria-hidden>
    <MarkShapes />
  </Svg>
);

type AppLogoProps = { width: number; height: number; centred?: boolean };

/** The app's mark with its name, fitted into the box at its left or in its middle. */
export function AppLogo({ width, height, centred }: AppLogoProps) {
  return (
    <Svg
      width={width}
      height={height}
      viewBox={centred ? "-11 0 152 40" : "0 0 152 40"}
      preserveAspectRatio={centred ? "xMidYMid meet" : "xMinYMid meet"}
      role="img"
      aria-label="Plinthora logo"
    >
      <G transform="translate(1 3)">
        <MarkShapes />
      </G>
      <Text x={39} y={28} fontSize={22} fontFamily="Inter_600SemiBold" letterSpacing={-0.6} fill="#111827">
        Plinthora
      </Text>
    </Svg>
  );
}
