/*
 * Opens the workspace drawer, or shows on the stage a footer put together from four lazily loaded
 * pieces. The footer component owns the prompt, the selected picture and the vertical offset, and
 * the pieces share them only through its props. Its two actions answer with a toast instead of
 * generating or opening anything.
 */
import { useState } from "react";
import Animated, { useAnimatedStyle, useSharedValue } from "react-native-reanimated";
import { Screen } from "@/components/layout/Screen";
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { showToast } from "@/core/overlays";
import { setShowWorkspaceDrawer } from "@/store/workspace/workspaceActions";
import type { Door } from "../door";
import { showOnStage } from "../stage";

const Handle = lazyComponent(
  () => import("@/screens/canvas/footerPieces/ControlFooterHandle"),
  "ControlFooterHandle",
);
const Results = lazyComponent(
  () => import("@/screens/canvas/footerPieces/RenovationTempOutputs"),
  "RenovationTempOutputs",
);
const Prompt = lazyComponent(() => import("@/screens/canvas/footerPieces/OverrideInput"), "OverrideInput");
const Actions = lazyComponent(
  () => import("@/screens/canvas/footerPieces/ControlFooterActions"),
  "ControlFooterActions",
);

/** What an earlier footer of the canvas was made of. */
function EarlierFooter() {
  const [prompt, setPrompt] = useState("");
  const [picture, setPicture] = useState<string>();
  // The handle receives this value and the wrapper's style reads it, so a change to it moves the
  // whole footer and not just the handle: at 40, all four pieces sit 40 points lower.
  const pulled = useSharedValue(0);
  const style = useAnimatedStyle(() => ({ transform: [{ translateY: pulled.get() }] }));
  return (
    <Screen>
      <Animated.View style={style}>
        <Handle translateY={pulled} />
        <Results viewingImage={picture} onSelectImage={setPicture} />
        <Prompt inputText={prompt} onChangeInputText={setPrompt} />
        <Actions
          inputText={prompt}
          loading={false}
          librarySheetActions={{ open: () => showToast({ title: "The library" }) }}
          handleGeneratePress={() => showToast({ title: prompt || "No prompt" })}
        />
      </Animated.View>
    </Screen>
  );
}

export const doors: Door[] = [
  {
    name: "Drawer",
    past: { projects: 4 },
    from: "canvas",
    open: ({ dispatch }) => dispatch(setShowWorkspaceDrawer(true)),
  },
  { name: "Earlier footer", from: "project", open: () => showOnStage(EarlierFooter) },
];
