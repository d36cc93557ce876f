/*
 * Edits the description of a sketch and starts its render from the keyboard. Local state holds
 * what was typed, and each change is also sent to the store, where a text below the shortest
 * length is replaced by undefined. Submitting sends the text once more and then dispatches the
 * render.
 */
import { useState } from "react";
import { View } from "react-native";
import { TextInput } from "@/components/fields/TextInput";
import { Text } from "@/components/text/Text";
import { SHORTEST_GUIDANCE } from "@/flows/workspace/guidance/saveGuidance";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceCollectionGuidance } from "@/store/workspace/collectionSelectors";
import { renovateAsyncThunk } from "@/store/workspace/renovateThunk";
import { setCustomGuidance } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { dark } from "../shared/dark";

/** A sketch has one setting, its description, which the next render takes as it stands. Submitting it renders. */
export function SketchGuidance() {
  const dispatch = useAppDispatch();
  const saved = useAppSelector(selectWorkspaceCollectionGuidance);
  // Undefined means not edited yet, and the saved guidance shows. Once the user clears the field
  // this is "", which `??` keeps, so the saved text does not jump back in.
  const [typed, setTyped] = useState<string>();
  const guidance = typed ?? saved ?? "";

  const isLongEnough = (text: string) => text.length >= SHORTEST_GUIDANCE;

  function change(text: string) {
    setTyped(text);
    // The field still shows a text that is too short, but the store gets undefined, so a longer
    // text sent earlier does not linger there.
    dispatch(setCustomGuidance(isLongEnough(text) ? text : undefined));
  }

  function submit() {
    // The keyboard can submit at any length, so a short text ends here without a render.
    if (!isLongEnough(guidance)) return;
    // Saved guidance that was not edited has not passed through `change` yet. It is sent before
    // the render is dispatched, so that the store already holds it.
    change(guidance);
    void dispatch(renovateAsyncThunk());
  }

  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={2} style={styles.heading}>
        Sketch Guidance
      </Text>
      <TextInput
        multiline
        accessibilityLabel="Sketch Guidance"
        placeholder="Enter a guidance about the sketch, e.g transform this sketch of a room into a scandanavian style living room with a fireplace and a tv."
        returnKeyType="go"
        submitBehavior="blurAndSubmit"
        value={guidance}
        onChangeText={change}
        onSubmitEditing={submit}
        style={styles.field}
      />
    </View>
  );
}

const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants }) => ({
  section: view({ gap: spacing.sm }),
  heading: text({ ...textVariants.base, fontFamily: fontFamily.semibold, color: dark.ink }),
  field: text({
    ...textVariants.sm,
    height: 100,
    padding: spacing.base,
    borderRadius: borderRadius.lg,
    textAlignVertical: "top",
    color: dark.ink,
    backgroundColor: dark.raised,
  }),
}));
