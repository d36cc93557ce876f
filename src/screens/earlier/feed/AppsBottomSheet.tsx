// The tools for one result. It is open for as long as the workspace has a focused picture.
import { type BottomSheetBackdropProps } from "@gorhom/bottom-sheet";
import { useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { asDialog } from "@/components/overlays/asDialog";
import { BareSheet } from "@/components/overlays/sheets/BareSheet";
import { PressableBackdrop } from "@/components/overlays/sheets/Sheet";
import { Text } from "@/components/text/Text";
import { ToolkitTiles } from "@/screens/earlier/classic/shared/ToolkitTiles";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectFocusedImage,
  selectFocusedImageIndex,
  selectWorkspaceOutputImages,
} from "@/store/workspace/projectSelectors";
import { setWorkspaceFocusedImageIndex } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/** What the handle, the title and the tiles take. */
const LEAST_HEIGHT = 130;

/** The focus is a position, which a new result shifts: this stays with the picture that was focused. */
function useChosenImage() {
  // Keeps the index together with the id of the picture it pointed at when it was set. If position
  // 2 held picture A and a new result moves B there, the index is still 2, so A stays chosen.
  const index = useAppSelector(selectFocusedImageIndex);
  const outputId = useAppSelector(selectFocusedImage)?.outputId;
  const [chosen, setChosen] = useState({ index, outputId });
  // Setting state during the render makes React render again at once, before anything is shown. It
  // happens when the index changes, or when the id arrives after its index. The condition is false
  // on the next pass, which is what ends the loop.
  if (chosen.index !== index || (outputId && !chosen.outputId)) setChosen({ index, outputId });
  // Looked up by id in the current outputs, so a picture that has been deleted is no longer found
  // and the sheet closes.
  return useAppSelector(selectWorkspaceOutputImages).find((image) => image.outputId === chosen.outputId);
}

export function AppsBottomSheet() {
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const image = useChosenImage();
  // The sheet has no visibility of its own: closing it means clearing the index in the store,
  // which then empties the chosen picture. Clearing it a second time from onClosed sets the same
  // value again.
  const clearFocus = () => void dispatch(setWorkspaceFocusedImageIndex(undefined));

  // The single snap point is 22% of the window but never less than the content and the bottom
  // inset need. A height of 700 with an inset of 34 compares 154 with 164 and takes 164; a height
  // of 800 takes 176.
  return (
    <BareSheet
      visible={Boolean(image)}
      onClose={clearFocus}
      onClosed={clearFocus}
      snapPoints={[Math.max(height * 0.22, LEAST_HEIGHT + bottom)]}
      backdropComponent={Backdrop}
    >
      <View {...asDialog("AI Toolkit")} style={styles.content}>
        <Text role="heading" aria-level={2} style={styles.title}>
          AI Toolkit
        </Text>
        <ToolkitTiles image={image} ink={Colors.text} onUpscaleEnd={clearFocus} />
      </View>
    </BareSheet>
  );
}

/**
 * Kept outside the component so that its identity is the same at each render; a new function each
 * time would make React mount the backdrop anew.
 */
const Backdrop = (props: BottomSheetBackdropProps) => <PressableBackdrop {...props} opacity={0.5} />;

const styles = createStyles(({ spacing, fontFamily, textVariants }) => ({
  content: view({ gap: spacing.base }),
  title: text({ ...textVariants.lg, fontFamily: fontFamily.bold, textAlign: "center" }),
}));
