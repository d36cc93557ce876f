// In a wide window the page's style makes its body a phone-sized column. To the app that column is the window: its
// size is what `Dimensions` tells, and its corner is where `measureInWindow` counts from.
import { Dimensions, UIManager } from "react-native";

function column() {
  const box = document.body.getBoundingClientRect();
  return box.left > 0 ? box : undefined;
}

function fitDimensions() {
  const box = column();
  if (!box) return;
  for (const kind of ["window", "screen"] as const)
    Object.assign(Dimensions.get(kind), { width: Math.round(box.width), height: Math.round(box.height) });
}

export function measureInColumn() {
  fitDimensions();
  // As the first listener, it corrects the new sizes before any other hears of them.
  Dimensions.addEventListener("change", fitDimensions);

  const measureInPage = UIManager.measureInWindow.bind(UIManager);
  UIManager.measureInWindow = (view, report) =>
    measureInPage(view, (x, y, width, height) => {
      const { left = 0, top = 0 } = column() ?? {};
      report(x - left, y - top, width, height);
    });
}
