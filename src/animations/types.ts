import type { StyleProp, ViewStyle } from "react-native";

/** A vector animation document. The player reads inside it, the app never does. */
export type AnimationDocument = {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  nm?: string;
  ddd?: number;
  assets: unknown[];
  layers: unknown[];
  markers?: unknown[];
};

export type AnimationViewProps = {
  source: AnimationDocument;
  /** Multiplier of the document's own frame rate. It may change while the animation plays on. */
  speed?: number;
  loop?: boolean;
  autoPlay?: boolean;
  /** The box. The whole frame is drawn inside it, centred, with its aspect ratio kept. */
  style?: StyleProp<ViewStyle>;
};
