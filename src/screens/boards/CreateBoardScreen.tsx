// A new board that starts with the picture being saved. It lies on the "Save to" screen, and closes together with it.
import { type RouteProp, StackActions, useNavigation, useRoute } from "@react-navigation/native";
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { BlurView } from "@/components/layout/BlurView";
import { Button } from "@/components/buttons/Button";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { PopIn } from "@/components/motion/PopIn";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { TextInput } from "@/components/fields/TextInput";
import { Switch } from "@/components/fields/Switch";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import {
  selectBoardLoading,
  selectSelectedAssetId,
  selectSuggestedNames,
} from "@/store/board/boardSelectors";
import { setInviteBoardId } from "@/store/board/boardSlice";
import { createBoardAsyncThunk } from "@/store/board/boardThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, text, view } from "@/theme/createStyles";
import { confirmOnBoard, succeeds } from "./boardNotices";
import { BoardImage } from "./components/BoardImage";

/**
 * create sends the name and privacy, and on success leaves both screens and raises the invite for
 * the new board. The selected asset is read here only for the preview; it is not among the thunk's
 * arguments.
 */
export function CreateBoardScreen() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // params is missing when the "Create Board" button opened the screen, and the field starts
  // empty; a suggested row sends its name along.
  const { params } = useRoute<RouteProp<RouteParams, "CreateBoardScreen">>();
  const isLoading = useAppSelector(selectBoardLoading);
  // Used as keys for the chips, so they must differ. Pressing a chip replaces whatever has been
  // typed. The first chip waits 1 * 100 + 300 = 400 ms, the next 500.
  const suggestedNames = useAppSelector(selectSuggestedNames);
  const assetId = useAppSelector(selectSelectedAssetId);
  const [name, setName] = useState(params?.name ?? "");
  const [isSecret, setIsSecret] = useState(false);

  async function create() {
    trackEvent("create_board_clicked");
    // Kept in a variable because it is used twice: succeeds waits for its outcome, and unwrap
    // takes the new board from it below.
    const creation = dispatch(createBoardAsyncThunk({ name, privacy: isSecret ? "private" : "public" }));
    // A failure stops here with the screen open and the name and switch as they were, for another
    // press.
    if (!(await succeeds(creation, "Board Not Created"))) return;
    // Comes before the focus check, so a user who has gone back still learns that the picture was
    // saved. The name is the one at the press, even if the field has been edited since.
    confirmOnBoard(`Saved to ${name}`);
    // Whoever went back meanwhile would lose two other screens, and is asked nothing about this board.
    if (!navigation.isFocused()) return;
    // Takes off this screen and the one beneath it: a stack of tabs, "Save to" and this screen is
    // left with the tabs. The count is right only while this screen is on top, hence the check
    // above.
    navigation.dispatch(StackActions.pop(2));
    // BoardSheets mounts its sheets once this id is not empty. It is set after the pop, so the
    // invite does not come up while the two screens are still in place. unwrap reads the settled
    // result and sends no second request.
    dispatch(setInviteBoardId((await creation.unwrap()).board_id));
  }

  // Create is disabled without a name and while the store is loading, which keeps a second press
  // from making a second board.
  return (
    <Screen>
      <View style={styles.column}>
        <HeaderRow
          title="Create board"
          onBack={navigation.goBack}
          right={
            <Button
              label="Create"
              size="sm"
              disabled={!name || isLoading}
              onPress={create}
              style={styles.create}
            />
          }
        />
        <ScrollView keyboardShouldPersistTaps="handled">
          <View style={styles.preview}>
            <BoardImage width={150} height={100} images={[assetId]} />
          </View>
          <Text style={styles.label}>Board Name</Text>
          <TextInput
            accessibilityLabel="Board Name"
            placeholder="Give your board a title"
            value={name}
            onChangeText={setName}
            style={styles.name}
          />
          {suggestedNames.length > 0 && <Text style={styles.label}>Or pick one of these:</Text>}
          <ScrollView
            horizontal
            keyboardShouldPersistTaps="handled"
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.chips}
          >
            {suggestedNames.map((suggested, index) => (
              <PopIn key={suggested} from={{}} delay={(index + 1) * 100 + 300}>
                <Button
                  label={suggested}
                  variant="neutral"
                  size="sm"
                  onPress={() => setName(suggested)}
                  style={styles.pill}
                />
              </PopIn>
            ))}
          </ScrollView>
        </ScrollView>
        <Text style={styles.label}>Privacy</Text>
        <Row style={styles.privacy}>
          <View style={styles.words}>
            <Text style={styles.secret}>Make this board secret</Text>
            <Text style={styles.note}>Only you will see this board</Text>
          </View>
          <View>
            <Switch
              duration={200}
              accessibilityLabel="Make this board secret"
              value={isSecret}
              onPress={() => setIsSecret(!isSecret)}
            />
          </View>
        </Row>
      </View>
      {isLoading && <BlurView intensity={10} loading />}
    </Screen>
  );
}

const styles = createStyles(({ spacing, fontFamily, colors }) => ({
  column: view({ flex: 1, width: "100%", maxWidth: 560, alignSelf: "center" }),
  create: view({ borderRadius: 18, marginRight: spacing.sm }),
  pill: view({ borderRadius: 18 }),
  preview: view({ alignItems: "center", paddingVertical: spacing.lg }),
  label: text({
    marginHorizontal: spacing.lg,
    marginTop: spacing.lg,
    fontSize: 14,
    fontFamily: fontFamily.medium,
  }),
  name: text({
    marginHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    fontSize: 24,
    fontFamily: fontFamily.bold,
  }),
  chips: view({ gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.base }),
  privacy: view({ margin: spacing.lg, marginTop: spacing.sm }),
  words: view({ flex: 1 }),
  secret: text({ fontSize: 16, fontFamily: fontFamily.bold }),
  note: text({ fontSize: 13, color: colors.textSecondary }),
}));
