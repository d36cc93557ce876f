// The user's guidance, and the style ideas that the service made of it and of the photo.
import type { ComponentProps } from "react";
import { View } from "react-native";
import { ScrollView } from "react-native-gesture-handler";
import { ListItem } from "@/components/fields/ListItem";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { WorkspaceCustomInput } from "@/flows/workspace/guidance/WorkspaceCustomInput";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceCollectionGuidance } from "@/store/workspace/collectionSelectors";
import {
  selectWorkspaceImageAnalyzerStylesLoading,
  selectWorkspaceLoadingCreatingCustomStyle,
  selectWorkspaceOperationLoading,
  selectWorkspaceRenovationLoading,
} from "@/store/workspace/progressSelectors";
import {
  setWorkspaceCustomInputVisibility,
  setWorkspaceCustomStyleId,
} from "@/store/workspace/workspaceActions";
import {
  selectCollectionCustomStyles,
  selectWorkspaceCustomInputVisible,
  selectWorkspaceSelectedCustomStyle,
} from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { dark, RENDER_BLUR_HASH } from "../shared/dark";
import { askForStyleIdeas } from "../shared/workspaceSteps";

/**
 * Not real ideas: these two constants only fill ListItem tiles, and their ids are not written to
 * the store as a style.
 */
const newIdea = { id: "add-more", name: "Render New Idea", prompt: "add more" };
const comingIdea = { id: "loading", name: "Styling..", prompt: "loading" };

/**
 * Lays out one row: the guidance control on the left and the idea tiles beside it. While the user
 * writes, the input takes the place of the button and the tiles of single ideas give way to it.
 * The props go to the input unchanged.
 */
export function WorkspaceCustomStyleList(inputProps: ComponentProps<typeof WorkspaceCustomInput>) {
  const dispatch = useAppDispatch();
  const guidance = useAppSelector(selectWorkspaceCollectionGuidance);
  const isWriting = useAppSelector(selectWorkspaceCustomInputVisible);
  // Either this or `awaitsIdeas` fades the whole row and stops its presses, so no other style can
  // be picked while a request is under way.
  const isRequesting = useAppSelector(selectWorkspaceRenovationLoading);
  const awaitsIdeas = useAppSelector(selectWorkspaceImageAnalyzerStylesLoading);
  const name = guidance ? "Change Guidance" : "Guide the AI";

  // Only opens the input; closing it is not done here. The animation is requested first, since it
  // applies to the layout change that the dispatch causes.
  function write() {
    animateNextLayout();
    dispatch(setWorkspaceCustomInputVisibility(true));
  }

  return (
    <View style={styles.section}>
      {guidance ? (
        <Text numberOfLines={2} style={styles.guidance}>
          <Text style={styles.guidanceLabel}>Current Guidance:</Text> {guidance}
        </Text>
      ) : null}
      <View style={[styles.row, (isRequesting || awaitsIdeas) && styles.waiting]}>
        {isWriting ? (
          <View style={styles.input}>
            <WorkspaceCustomInput {...inputProps} />
          </View>
        ) : (
          <>
            <ListItem
              item={{ id: "custom", name, icon: "auto-fix", backgroundColor: Colors.blue[600] }}
              textColor={dark.ink}
              bold
              onPress={write}
            />
            <View style={styles.divider} />
          </>
        )}
        <StyleIdeas isWriting={isWriting} awaitsIdeas={awaitsIdeas} />
      </View>
    </View>
  );
}

/**
 * Shows an invitation, or a strip of tiles in a fixed order: ask for more, the idea that is
 * coming, then the ideas themselves. `awaitsIdeas` is passed in, so the row and its tiles follow
 * the same value.
 */
function StyleIdeas({ isWriting, awaitsIdeas }: { isWriting: boolean; awaitsIdeas: boolean }) {
  const dispatch = useAppDispatch();
  const ideas = useAppSelector(selectCollectionCustomStyles);
  const selectedId = useAppSelector(selectWorkspaceSelectedCustomStyle)?.id;
  // A running operation does not block the row by itself; it puts the loading state on the
  // selected tile. While ideas are awaited that mark is held back, and the "Styling.." tile shows
  // the wait instead.
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  // Two waits share one tile: a single custom style being created, and the analysis that brings
  // ideas. Only the second hides "Render New Idea". With three ideas and an analysis running, the
  // strip shows "Styling.." and the three ideas; with only a creation running, "Render New Idea"
  // comes before them.
  const isIdeaComing = useAppSelector(selectWorkspaceLoadingCreatingCustomStyle) || awaitsIdeas;

  // The tiles change twice, when the wait begins and when it ends, so the animation is requested
  // before and after. A failed request is reported by askForStyleIdeas, and the second animation
  // still covers the removal of the waiting tile.
  async function askForMore() {
    animateNextLayout();
    await dispatch(askForStyleIdeas());
    animateNextLayout();
  }

  // Only with no ideas and none coming is there nothing to scroll. While the user writes, the
  // input then has the row to itself and the invitation is left out.
  if (!ideas.length && !isIdeaComing) {
    return isWriting ? null : (
      <Text style={styles.invitation}>
        {
          "Customize your style and renovate the picture to perfection! Add guidance to tailor your unique style and achieve the ideal renovation, or simply hit the 'Renovate' button."
        }
      </Text>
    );
  }

  // Shared by the three kinds of tile and spread first, so a prop set on a single tile wins over
  // it.
  const tile = { textColor: dark.ink, placeHolder: RENDER_BLUR_HASH };
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={isWriting ? styles.besideInput : styles.ideas}
    >
      {ideas.length > 0 && !awaitsIdeas && (
        <ListItem {...tile} item={newIdea} icon="add" onPress={() => void askForMore()} />
      )}
      {isIdeaComing && <ListItem {...tile} item={comingIdea} loading />}
      {!isWriting &&
        ideas.map((idea) => (
          <ListItem
            {...tile}
            key={idea.id}
            item={idea}
            isSelected={idea.id === selectedId}
            loading={idea.id === selectedId && isRendering && !awaitsIdeas}
            enableActiveBorder
            disableOverlay
            onPress={(id) => dispatch(setWorkspaceCustomStyleId(id))}
          />
        ))}
    </ScrollView>
  );
}

/**
 * `ideas` fills what the row has left, while `besideInput` neither grows nor shrinks, so the input
 * takes the remaining width.
 */
const styles = createStyles(({ spacing, fontFamily, textVariants }) => ({
  section: view({ gap: spacing.sm }),
  guidance: text({ ...textVariants.xs, color: dark.softInk }),
  guidanceLabel: text({ ...textVariants.xs, fontFamily: fontFamily.bold, color: dark.ink }),
  // As high as a tile with two lines, so that nothing below moves when the tiles change.
  row: view({ flexDirection: "row", minHeight: 96 }),
  waiting: view({ opacity: 0.7, pointerEvents: "none" }),
  input: view({ flex: 1, borderWidth: 1, borderColor: dark.line, borderRadius: 17 }),
  divider: view({ width: 1, marginRight: spacing.sm, backgroundColor: dark.line }),
  ideas: view({ flex: 1 }),
  besideInput: view({ flexGrow: 0, flexShrink: 0, marginLeft: spacing.sm, marginRight: -spacing.sm }),
  invitation: text({ ...textVariants.xs, flex: 1, color: dark.softInk }),
}));
