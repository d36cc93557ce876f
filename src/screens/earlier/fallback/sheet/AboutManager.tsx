// What the analysis wrote about the user's space, to be corrected and rendered again.
import { useState } from "react";
import { Keyboard, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { TextInput } from "@/components/fields/TextInput";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { iconAssets } from "@/assets/icons";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectInputImageId,
  selectWorkspaceImageAnalyzerDescription,
} from "@/store/workspace/projectSelectors";
import { selectAssetFromSteps } from "@/store/workspace/stepSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { ResultPicture } from "../grid/ResultPicture";
import { ManagerScrollView } from "./ManagerScrollView";
import { saveDescription } from "./saveProjectSettings";

/**
 * Edits a local draft of the description, which reaches the store and the server through
 * saveDescription. Closing the sheet by another way than Done or the keyboard's key drops what was
 * typed since the last save.
 */
export function AboutManager({ onClose }: { onClose: () => void }) {
  const dispatch = useAppDispatch();
  // The picture from the steps comes first and the stored input image second. The fallback applies
  // to null and undefined alone, and with neither the photo column is left out.
  const photo = useAppSelector((state) => selectAssetFromSteps(state)?.uri ?? selectInputImageId(state));
  // The selector is a hook and so runs at each render, but useState takes its value at the first
  // one only. A description that changes in the store later does not overwrite what the user is
  // typing; it shows when the page is mounted anew.
  const [description, setDescription] = useState(
    useAppSelector(selectWorkspaceImageAnalyzerDescription) ?? "",
  );

  // The shared path of the keyboard's done key and the Done button. It does not wait for the save,
  // and it leaves the sheet open, so closing is up to the button.
  const onSavePress = () => {
    Keyboard.dismiss();
    // Besides saving, the thunk renders the selected style again, so pressing Done on an unchanged
    // text also starts a render when a style is selected.
    void dispatch(saveDescription(description));
  };

  return (
    <ManagerScrollView>
      <Row gap={8}>
        <Picture source={iconAssets.Agent} style={styles.agent} />
        <Text role="heading" aria-level={2} style={styles.title}>
          Tell us more about your space
        </Text>
      </Row>
      <Text style={styles.intro}>
        {
          "Our AI has analyzed your image and has come up with a description. See if it's accurate and edit it by tapping the text box below."
        }
      </Text>
      <Row align="flex-start" gap={12}>
        {photo ? (
          <View style={styles.left}>
            <View style={styles.photo}>
              <ResultPicture source={photo} transition={250} />
            </View>
            <Text style={styles.caption}>Uploaded Image</Text>
          </View>
        ) : null}
        <View style={styles.right}>
          <TextInput
            multiline
            placeholder="Add a description of your space"
            returnKeyType="done"
            submitBehavior="blurAndSubmit"
            value={description}
            onChangeText={setDescription}
            onSubmitEditing={onSavePress}
            style={styles.field}
          />
        </View>
      </Row>
      <Press
        onPress={() => {
          // The text is handed to the thunk before the sheet closes, so the save does not depend
          // on this page staying mounted.
          onSavePress();
          onClose();
        }}
        style={styles.done}
      >
        <Text style={styles.doneLabel}>Done</Text>
      </Press>
    </ManagerScrollView>
  );
}

/**
 * The flex values share what the row has left after its gap: 270 points give the photo 120 (1.2
 * parts) and the text 150 (1.5 parts). Without a photo the text column takes the whole row. The
 * field has a fixed height, so a long description does not stretch the page.
 */
const styles = createStyles(({ spacing, borderRadius, colors, fontFamily, textVariants }) => ({
  agent: image({ width: 20, height: 20 }),
  title: text({ ...textVariants.base, fontFamily: fontFamily.bold, color: "black" }),
  intro: text({ fontSize: 13, lineHeight: 18, fontFamily: fontFamily.semibold }),
  left: view({ flex: 1.2, gap: spacing.xs }),
  photo: view({ height: 120, borderRadius: 15, overflow: "hidden" }),
  caption: text({
    ...textVariants.xs,
    fontFamily: fontFamily.semibold,
    color: colors.textSecondary,
    textAlign: "center",
  }),
  right: view({ flex: 1.5 }),
  field: text({
    ...textVariants.sm,
    height: 140,
    padding: spacing.sm,
    textAlignVertical: "top",
    borderWidth: 1,
    borderColor: colors.gray[300],
    borderRadius: borderRadius.base,
    backgroundColor: "white",
  }),
  done: view({
    width: "80%",
    height: 44,
    marginTop: spacing.sm,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.full,
    backgroundColor: colors.blue[800],
  }),
  doneLabel: text({ ...textVariants.xs, fontFamily: fontFamily.bold, color: "white" }),
}));
