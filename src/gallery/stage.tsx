// A place in the root stack for a screen that has no route. There it has parameters, opens other screens above
// itself and goes back, like any other.
import { type ComponentType, useState } from "react";
import { navigate } from "@/core/navigation";

let next: ComponentType<any> = () => null;

export function showOnStage(Screen: ComponentType<any>, params?: object) {
  next = Screen;
  navigate("GalleryStage", params);
}

export function Stage(props: object) {
  const [Screen] = useState(() => next);
  return <Screen {...props} />;
}
