// One of the project's images on black, to be zoomed, with all that can be done with it.
import { useIsFocused } from "@react-navigation/native";
import { StatusBar } from "expo-status-bar";
import { useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { IconButton } from "@/components/buttons/IconButton";
import { ActionMenu, type ActionMenuItem } from "@/components/overlays/menus/ActionMenu";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { Zoomable } from "@/components/pictures/zoom/Zoomable";
import { containedSize, type Size } from "@/core/utils/geometry";
import { CostLoadingModal } from "@/flows/cost/CostLoadingModal";
import { WorkspaceLayer } from "@/flows/workspace/layers/WorkspaceLayer";
import { ShareButton } from "@/flows/workspace/menu/ShareButton";
import { useAppSelector } from "@/store/hooks";
import {
  selectWorkspaceSavedImageId,
  selectWorkspaceSavedImageOutput,
} from "@/store/workspace/projectSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { useSavedImageActions } from "./useSavedImageActions";
import { useSavedImageCost } from "./useSavedImageCost";

/**
 * The id in the store decides whether there is anything to show: clearing it unmounts the view,
 * which is all that closing takes. The id is also the key, so going from one image straight to
 * another mounts a fresh view, and neither the saving state nor the measured size of the former
 * picture carries over.
 */
export function SavedImageView() {
  const imageId = useAppSelector(selectWorkspaceSavedImageId);
  return imageId ? <EnlargedImage key={imageId} imageId={imageId} /> : null;
}

/**
 * Joins two hooks for one image: one supplies the actions, the other the cost entries and the
 * state of the estimate they start. The close button and the layer itself share the same close
 * action, so both ways out clear the id in the store.
 */
function EnlargedImage({ imageId }: { imageId: string }) {
  const insets = useSafeAreaInsets();
  // The light status bar is mounted only while this screen has focus. A screen opened on top would
  // otherwise sit under a bar meant for a black background.
  const isFocused = useIsFocused();
  // This is undefined when the store has no output for the image, which counts as not saved, so
  // the menu then still offers to save it.
  const isSaved = useAppSelector((state) => selectWorkspaceSavedImageOutput(state)?.is_saved);
  const actions = useSavedImageActions(imageId);
  const cost = useSavedImageCost(imageId);

  const saveToProject = { key: "save_to_project", text: "Save to Project", onSelect: actions.saveToProject };
  // An image that is already saved gets no entry for saving it to the project. The cost entries
  // come last, and their list may be empty.
  const items: ActionMenuItem[] = [
    ...(isSaved ? [] : [saveToProject]),
    { key: "copy", text: "Copy", onSelect: actions.copy },
    { key: "save", text: "Save to Photos", onSelect: actions.saveToPhotos },
    { key: "save_to_board", text: "Save to Board", onSelect: actions.saveToBoard },
    ...cost.menuItems,
  ];

  // The bars follow the picture so that they lie above it. Edit is disabled while a save runs and
  // shows the spinner in its place.
  return (
    <WorkspaceLayer name="image" label="Enlarged image" onClose={actions.close} style={styles.layer}>
      {isFocused && <StatusBar style="light" />}
      <ZoomablePicture imageId={imageId} />
      <View style={[styles.bar, styles.top, { top: insets.top + 4 }]}>
        <ActionMenu items={items} />
        <IconButton icon="x" label="Close" tone="soft" size={32} iconSize={20} onPress={actions.close} />
      </View>
      <View style={[styles.bar, styles.bottom, { bottom: insets.bottom + 4 }]}>
        <ShareButton picture={imageId} tone="dark" size={44} />
        <AnimatedPresence visible initial={{ opacity: 0 }} animate={{ transition: { delay: 100 } }}>
          <Press disabled={actions.isSaving} onPress={actions.edit} style={styles.edit}>
            {actions.isSaving && <AnimationView source={Animations.SmallSpinner} style={styles.spinner} />}
            <Text style={styles.editText}>{actions.isSaving ? "Saving..." : "Edit"}</Text>
          </Press>
        </AnimatedPresence>
      </View>
      <CostLoadingModal {...cost.estimation} />
    </WorkspaceLayer>
  );
}

/**
 * The picture view fills the window, but the image inside is fitted without cropping and usually
 * leaves empty bands. Zooming therefore needs the size of the drawn image: a square picture of
 * 1000 by 1000 in a window of 400 by 800 covers only 400 by 400.
 */
function ZoomablePicture({ imageId }: { imageId: string }) {
  const window = useWindowDimensions();
  // The window's size stands in until the picture has loaded and reports its own dimensions.
  const [loaded, setLoaded] = useState<Size>(window);
  return (
    <Zoomable contentSize={containedSize(loaded, window)}>
      <Picture
        source={imageId}
        accessibilityLabel="Generated image"
        contentFit="contain"
        placeholderContentFit="contain"
        onLoad={({ source }) => setLoaded(source)}
        style={{ width: window.width, height: window.height }}
      />
    </Zoomable>
  );
}

/**
 * Both bars span the full width over the picture. Their box-none setting lets touches between the
 * buttons reach the zoomable picture below. The edit button's height of 44 equals the size given
 * to the share button beside it.
 */
const styles = createStyles((theme) => ({
  layer: view({
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    backgroundColor: "black",
  }),
  bar: view({
    position: "absolute",
    left: 0,
    right: 0,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.base,
    paddingHorizontal: theme.spacing.lg,
    paddingVertical: theme.spacing.sm,
    pointerEvents: "box-none",
  }),
  top: view({ justifyContent: "flex-end" }),
  bottom: view({ justifyContent: "space-between" }),
  edit: view({
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.sm,
    height: 44,
    paddingHorizontal: theme.spacing.xl2,
    borderRadius: theme.borderRadius.full,
    backgroundColor: "white",
  }),
  editText: text({ fontSize: 15, fontFamily: theme.fontFamily.bold, color: "black" }),
  spinner: view({ width: 16, height: 16 }),
}));
