// The 3D scene over the picture. This folder alone imports three.js, and takes all else as props.
// A frame is drawn only when something has changed.
/* eslint-disable react/no-unknown-property -- these elements are three.js objects, and no elements of a page */
import { Canvas, useFrame, useThree } from "@react-three/fiber";
import { useEffect, useRef } from "react";
import { type SharedValue, useAnimatedReaction } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import type { Group } from "three";
import type { TransformRefs } from "../transformRefs";
import { followFingers } from "./followFingers";
import { usePropModel } from "./usePropModel";

type ObjectSceneProps = {
  onLoadFailed: () => void;
  translationX: SharedValue<number>;
  translationY: SharedValue<number>;
  doubleTouch: SharedValue<boolean>;
  scale: SharedValue<number>;
};

type Transform3DSceneProps = ObjectSceneProps &
  Pick<TransformRefs, "threeDSceneStateRef"> & { objUrl: string | undefined };

/** From a little above, as rooms are photographed, and far enough for a sofa to fit. */
const camera = { position: [0, 2, 8], fov: 45 } as const;
/** The scene's picture is taken between frames. */
const renderer = { preserveDrawingBuffer: true };

export function Transform3DScene({ threeDSceneStateRef, objUrl, ...prop }: Transform3DSceneProps) {
  useEffect(
    () => () => {
      threeDSceneStateRef.current = null;
    },
    [threeDSceneStateRef],
  );

  return (
    <Canvas
      shadows="percentage"
      frameloop="demand"
      camera={camera}
      gl={renderer}
      onCreated={(state) => {
        threeDSceneStateRef.current = state;
      }}
    >
      <ambientLight intensity={0.3} />
      <directionalLight castShadow position={[0, 7, 13]} intensity={0.5} shadow-mapSize={[2048, 2048]} />
      {objUrl && <ObjectScene key={objUrl} objUrl={objUrl} {...prop} />}
    </Canvas>
  );
}

function ObjectScene({ objUrl, onLoadFailed, ...values }: ObjectSceneProps & { objUrl: string }) {
  const { translationX, translationY, doubleTouch, scale } = values;
  const model = usePropModel(objUrl, onLoadFailed);
  const prop = useRef<Group>(null);
  const last = useRef({ x: 0, y: 0 });

  const invalidate = useThree((state) => state.invalidate);
  const redraw = () => invalidate();
  useAnimatedReaction(
    () => [translationX.get(), translationY.get(), scale.get()],
    () => scheduleOnRN(redraw),
  );

  useFrame(() => {
    const translation = { x: translationX.get(), y: translationY.get() };
    const fingers = { translation, doubleTouch: doubleTouch.get(), scale: scale.get() };
    if (prop.current) followFingers(prop.current, fingers, last.current);
    last.current = translation;
  });

  if (!model) return null;
  return (
    <group ref={prop} name="prop">
      <primitive object={model} scale={2} />
    </group>
  );
}
