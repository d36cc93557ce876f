import { useEffect, useEffectEvent, useState } from "react";
import { type Group, Mesh, MeshPhongMaterial } from "three";
import { OBJLoader } from "three/examples/jsm/loaders/OBJLoader.js";

const TIME_LIMIT_MS = 30_000;
/** The service finds the prop in the scene's picture by this colour. */
const RED = 0xff0000;

const meshesOf = (model: Group) => model.children.filter((part): part is Mesh => part instanceof Mesh);

async function loadModel(objUrl: string, signal: AbortSignal) {
  const answer = await fetch(objUrl, { signal });
  const model = new OBJLoader().parse(answer.ok ? await answer.text() : "");
  // The loader makes an empty model of any text that is none.
  if (!meshesOf(model).length) throw new Error(`No model at ${objUrl}`);
  for (const mesh of meshesOf(model)) {
    mesh.material = new MeshPhongMaterial({ color: RED });
    mesh.castShadow = true;
  }
  return model;
}

function release(model: Group) {
  for (const { geometry, material } of meshesOf(model)) {
    geometry.dispose();
    [material].flat().forEach((one) => one.dispose());
  }
}

/** The model of a Wavefront OBJ file, all in red; nothing while it loads. */
export function usePropModel(objUrl: string, onLoadFailed: () => void) {
  const [model, setModel] = useState<Group>();
  const fail = useEffectEvent(onLoadFailed);

  useEffect(() => {
    let isWanted = true;
    const request = new AbortController();
    const timer = setTimeout(() => request.abort(), TIME_LIMIT_MS);
    loadModel(objUrl, request.signal).then(
      (loaded) => isWanted && setModel(loaded),
      () => isWanted && fail(),
    );
    return () => {
      isWanted = false;
      clearTimeout(timer);
      request.abort();
    };
  }, [objUrl]);

  useEffect(() => model && (() => release(model)), [model]);
  return model;
}
