/*
 * Opens the image tools on the project's input photo. Some doors put the photo and its size in the
 * store before they navigate, one passes them as route params, and the highlight viewer fills the
 * panel and appears as an overlay.
 */
import { navigate } from "@/core/navigation";
import { imageUrl } from "@/core/utils/imageUrl";
import { pause } from "@/core/utils/pause";
import { HighlightViewer } from "@/flows/workspace/highlight/HighlightViewer";
import { setEditorImage } from "@/store/editor/editorSlice";
import {
  setPanelBeforeImageId,
  setPanelImageDimensions,
  setPanelSelectedToolId,
  setSelectedTranformationOption,
  setTransformPropsId,
} from "@/store/workspace/workspaceActions";
import type { Door, Entry } from "../door";

const photoOf = ({ project }: Entry) => project.input.user_asset.asset_id;

/**
 * Number turns a text such as "1024" into 1024, so the store and the routes receive numbers.
 */
function sizeOf({ project }: Entry) {
  const { formatted_width, formatted_height } = project.input;
  return { width: Number(formatted_width), height: Number(formatted_height) };
}

function fillPanel(entry: Entry) {
  entry.dispatch(setPanelBeforeImageId(photoOf(entry)));
  entry.dispatch(setPanelImageDimensions(sizeOf(entry)));
}

/**
 * The photo, its size and the tool are in the store before the viewer opens, since the navigation
 * itself carries no params.
 */
function openTransform(entry: Entry) {
  fillPanel(entry);
  entry.dispatch(setPanelSelectedToolId("transform"));
  navigate("ImageViewerScreen");
}

/** The tool starts on "Custom", and its own "Props" is switched off. */
async function openProps(entry: Entry) {
  // A function and not a value: each call reads the current state, without which the loop below
  // would never see a change.
  const workspace = () => entry.getState().workspace;
  openTransform(entry);
  // Checks every 20 milliseconds until the tool has made its own first choice, which would
  // otherwise replace the one dispatched next. It also stops when no tool is selected any more.
  while (workspace().panel.selectedToolId && !workspace().panel.transform.selectedOption) await pause(20);
  entry.dispatch(setSelectedTranformationOption("props"));
  entry.dispatch(setTransformPropsId(workspace().props.models[0]?.id));
}

export const doors: Door[] = [
  {
    name: "Image editor",
    from: "canvas",
    open(entry) {
      entry.dispatch(setEditorImage({ uri: imageUrl(photoOf(entry), "public"), ...sizeOf(entry) }));
      navigate("ImageEditorScreen");
    },
  },
  { name: "Transform an area", open: openTransform },
  { name: "Place a prop", open: openProps },
  { name: "Enhance a photo", open: () => navigate("MobileOneShotUploadImageScreen", {}) },
  {
    name: "Enhance a stored picture",
    open: (entry) =>
      navigate("MobileOneShotUploadImageScreenModal", { imageId: photoOf(entry), ...sizeOf(entry) }),
  },
  {
    name: "Highlight viewer",
    open: fillPanel,
    Overlay: ({ onClose }) => <HighlightViewer isVisible onClose={onClose} />,
  },
];
