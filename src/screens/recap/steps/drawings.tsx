// The recap's illustrations.
import Svg, { Circle, G, Path, Rect } from "react-native-svg";

/**
 * Shapes are painted in the order written, so the folder's back comes first, then the two tilted
 * sheets, and the front last, covering their lower edges. The group turns the white sheet and the
 * house on it together.
 */
export const RecapProjectsCreated = () => (
  <Svg width={160} height={130} viewBox="0 0 160 130" aria-hidden>
    <Path d="M12 34a12 12 0 0 1 12-12h34l12 13h66a12 12 0 0 1 12 12v66H12Z" fill="#1570EF" />
    <Rect x={34} y={14} width={68} height={76} rx={8} fill="#D1E9FF" transform="rotate(-9 68 52)" />
    <G transform="rotate(7 98 50)">
      <Rect x={64} y={8} width={68} height={78} rx={8} fill="white" />
      <Path d="M79 38 98 21l19 17v24H79Z" fill="#FEC84B" />
      <Rect x={93} y={43} width={10} height={19} rx={2} fill="#DC6803" />
    </G>
    <Path
      d="M5 70a10 10 0 0 1 10-11h130a10 10 0 0 1 10 11l-6 46a12 12 0 0 1-12 11H23a12 12 0 0 1-12-11Z"
      fill="#53B1FD"
    />
    <Rect x={62} y={88} width={36} height={8} rx={4} fill="white" opacity={0.8} />
  </Svg>
);

/**
 * The frame is a white rectangle laid 9 units inside a purple one, not a stroke. The floor strip
 * repeats the inner radius of 14 in its lower corners so that it doesn't spill over the frame, and
 * the sofa's legs start at 99, where its body ends.
 */
export const RecapRenovationsMade = () => (
  <Svg width={150} height={130} viewBox="0 0 150 130" aria-hidden>
    <Rect x={2} y={2} width={146} height={126} rx={22} fill="#7F56D9" />
    <Rect x={11} y={11} width={128} height={108} rx={14} fill="white" />
    <Path d="M11 100h128v5a14 14 0 0 1-14 14H25a14 14 0 0 1-14-14Z" fill="#E9D7FE" />
    <Path d="M50 11v20" stroke="#53389E" strokeWidth={2.5} />
    <Path d="M37 43a13 13 0 0 1 26 0Z" fill="#FEC84B" />
    <Rect x={40} y={59} width={70} height={32} rx={10} fill="#B692F6" />
    <Path
      d="M29 79a7 7 0 0 1 14 0v4h64v-4a7 7 0 0 1 14 0v13a7 7 0 0 1-7 7H36a7 7 0 0 1-7-7Z"
      fill="#7F56D9"
    />
    <Path d="M41 99v7M109 99v7" stroke="#53389E" strokeWidth={4} strokeLinecap="round" />
  </Svg>
);

/**
 * Its four points lie 27 units from the centre at 28, 28. RenovationsMade spins the view around
 * it, and an off-centre star would wobble there.
 */
export const RecapRenovationsMadeStar = () => (
  <Svg width={56} height={56} viewBox="0 0 56 56" aria-hidden>
    <Path d="M28 1c3 17 10 24 27 27-17 3-24 10-27 27-3-17-10-24-27-27C18 25 25 18 28 1Z" fill="#FDB022" />
  </Svg>
);

/**
 * The two rows and three columns make six keys. Their middle column sits at 24, half of the width,
 * so the pad stays centred on the body.
 */
export const RecapCostEstimates = () => (
  <Svg width={48} height={48} viewBox="0 0 48 48" aria-hidden>
    <Rect x={8} y={2} width={32} height={44} rx={7} fill="#039855" />
    <Rect x={13} y={8} width={22} height={10} rx={3} fill="#ECFDF3" />
    {[26, 36].flatMap((y) =>
      [16, 24, 32].map((x) => <Circle key={`${x} ${y}`} cx={x} cy={y} r={2.8} fill="#A6F4C5" />),
    )}
  </Svg>
);

/**
 * One path holds two strokes: the closed outline and the separate bar below it, both spanning 16
 * to 64 at the base. Achievement's round glow is measured for this size of 80.
 */
export const Crown = () => (
  <Svg width={80} height={80} viewBox="0 0 80 80" aria-hidden>
    <Path
      d="M16 57 8 23l19 14 13-23 13 23 19-14-8 34ZM16 66h48"
      fill="none"
      stroke="#5552FF"
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
