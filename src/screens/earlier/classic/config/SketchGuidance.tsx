import { useState } from "react";
import { View } from "react-native";
import { TextInput } from "@/components/fields/TextInput";
import { Text } from "@/components/text/Text";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceCollectionGuidance } from "@/store/workspace/collectionSelectors";
import { renovateAsyncThunk } from "@/store/workspace/renovateThunk";
import { setCustomGuidance } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { dark } from "../shared/dark";

const SHORTEST_GUIDANCE = 3;

/** A sketch has one setting, its description; submitting it renders. */
export function SketchGuidance() {
  const dispatch = useAppDispatch();
  const saved = useAppSelector(selectWorkspaceCollectionGuidance);
  const [typed, setTyped] = useState<string>();
  const guidance = typed ?? saved ?? "";

  function submit() {
    if (guidance.length < SHORTEST_GUIDANCE) return;
    dispatch(setCustomGuidance(guidance));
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
        onChangeText={setTyped}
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
