/*
 * Draws the page on which a post is written, and sends it. useWriting holds the text, the
 * pictures, the anonymous choice and the sending state; this component supplies the request and
 * what follows it. A press on Post runs through draft.send to createForumPost and ends in onSent
 * or onFailed. Meanwhile isSending locks the text, the anonymous choice and the pictures. Closing
 * is not locked, and it does not call the request off.
 */
import { type RouteProp, useNavigation, useRoute } from "@react-navigation/native";
import { ScrollView, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { Switch } from "@/components/fields/Switch";
import { TextInput } from "@/components/fields/TextInput";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon } from "@/components/icons/Icon";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { createForumPost } from "@/core/api/forumApi";
import { runHaptic } from "@/core/device/haptics";
import { useOwnScreen } from "@/core/navigation";
import { showDialog, showFailure } from "@/core/overlays";
import type { RouteParams } from "@/core/routes";
import { useOnMount } from "@/core/useOnMount";
import { useAppSelector } from "@/store/hooks";
import { selectUser } from "@/store/session/sessionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { Avatar } from "../post/Avatar";
import { nameOr } from "../post/PostAuthor";
import { tellOfOwnPost } from "../post/news";
import { postStyles } from "../post/postStyles";
import { DraftPictures } from "./DraftPictures";
import { useWriting } from "./useWriting";

/** Lets this screen arrive before the chooser covers it. */
const CHOOSER_DELAY = 300;

/**
 * `as const` keeps the icon names as literal types, since plain strings would be too wide for a
 * fixed set of names. The labels also serve as React keys, so they must differ.
 */
const sources = [
  { label: "Photo", icon: "image" },
  { label: "Camera", icon: "camera" },
] as const;

const failure = {
  title: "Error",
  message: "An error occurred while creating the post. Please try again later.",
};

export function CreatePost() {
  const navigation = useNavigation();
  const screen = useOwnScreen();
  const { params } = useRoute<RouteProp<RouteParams, "CreatePost">>();
  // The name "new post" is what the draft is kept under. With enableAnonymousPost true the page
  // starts anonymous whatever the kept draft says; false or missing leaves the draft's own choice
  // in force.
  const draft = useWriting("new post", params?.enableAnonymousPost);
  const { isAnonymous, isSending } = draft;
  // The switch and the chip beside the avatar share this handler, so they cannot drift apart.
  const onAnonymousPress = draft.toggleAnonymous;

  // Opens the chooser by itself when the route asks for it. The returned function clears the
  // timer: without that, a page closed within the 300 ms would still bring the chooser up over
  // whatever is shown by then.
  useOnMount(() => {
    if (!params?.enableAddPhoto) return;
    const timer = setTimeout(draft.choosePicture, CHOOSER_DELAY);
    return () => clearTimeout(timer);
  });

  // Runs after useWriting has emptied the draft, so the page closes with nothing left to keep.
  // tellOfOwnPost raises a counter, which calls back those who registered through onOwnPost.
  function onSent() {
    runHaptic();
    tellOfOwnPost();
    screen.close();
  }
  // Leaving by the close button drops the draft, unlike moving on to another screen. If a post is
  // still on its way and then fails, its text is expected back on the next visit.
  function onClose() {
    draft.discard();
    navigation.goBack();
  }
  // Asks where the user is when the failure arrives, not when Post was pressed. The full dialog is
  // for this page; over another one a notice names what failed.
  const onFailed = () => (screen.isInFront() ? showDialog(failure) : showFailure("Post Not Sent"));

  // isAnonymous is the value from the render in which Post was pressed. It cannot go stale during
  // the request, because the switch and the chip are disabled until that ends. The text, the files
  // and the picture ids are put together by draft.send.
  const onCreatePost = () =>
    draft.send((writing) => createForumPost(writing, isAnonymous), { onSent, onFailed });

  // Post depends on draft.canSend, which looks at the trimmed text alone: blanks, or pictures
  // without a word, leave it disabled. The two source rows stay outside DraftPictures, so they are
  // there before the first picture is chosen.
  return (
    <Screen>
      <View style={postStyles.column}>
        <HeaderRow
          title="Create Post"
          backIcon="close"
          onBack={onClose}
          right={
            <Button
              label="Post"
              size="sm"
              haptic={false}
              disabled={!draft.canSend}
              loading={isSending}
              onPress={onCreatePost}
              style={styles.post}
            />
          }
        />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <Row justify="space-between" style={styles.anonymous}>
            <Text style={styles.label}>Post anonymously</Text>
            <View>
              <Switch
                duration={200}
                accessibilityLabel="Post anonymously"
                value={isAnonymous}
                disabled={isSending}
                onPress={onAnonymousPress}
              />
            </View>
          </Row>
          <Author isAnonymous={isAnonymous} disabled={isSending} onChipPress={onAnonymousPress} />
          <TextInput
            multiline
            placeholder="Ask or share information about your design!"
            readOnly={isSending}
            value={draft.content}
            onChangeText={draft.setContent}
            style={styles.input}
          />
          {isAnonymous && (
            <Text style={styles.note}>Your name and profile picture will be hidden from this post.</Text>
          )}
          <DraftPictures draft={draft} />
          {sources.map(({ label, icon }) => (
            <Press
              key={label}
              highlight
              disabled={isSending}
              onPress={draft.choosePicture}
              style={styles.source}
            >
              <Icon name={icon} color={Colors.secondary} />
              <Text style={styles.label}>{label}</Text>
            </Press>
          ))}
        </ScrollView>
      </View>
      <KeyboardSpacer />
    </Screen>
  );
}

/**
 * disabled concerns the chip only, as nothing else in the row takes a press.
 */
type AuthorProps = { isAnonymous: boolean; disabled: boolean; onChipPress: () => void };

/**
 * Shows how the writer will be named, using the same Avatar and the same "Visitor" substitute as a
 * published post. Without a user in the store, or with a blank name, that substitute appears; an
 * anonymous draft overrides both name and picture.
 */
function Author({ isAnonymous, disabled, onChipPress }: AuthorProps) {
  const user = useAppSelector(selectUser);
  return (
    <Row gap={10} style={styles.author}>
      <Avatar picture={user?.dbData?.profile_picture} isAnonymous={isAnonymous} />
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {isAnonymous ? "Anonymous" : nameOr("Visitor", user?.displayName)}
        </Text>
        <Press disabled={disabled} onPress={onChipPress} style={styles.chip}>
          <Icon name="earth" size={12} color={Colors.gray[700]} />
          <Text variant="xs">Plinthora Community</Text>
        </Press>
      </View>
    </Row>
  );
}

/**
 * content grows to at least the height of the scroll view and input grows within it, so the free
 * room belongs to the text field and a tap there starts writing. Once the other rows use that room
 * up, the field keeps its 96 points and the page scrolls.
 */
const styles = createStyles(({ spacing, colors, fontFamily }) => ({
  post: view({ borderRadius: 18, marginRight: spacing.sm }),
  content: view({ flexGrow: 1 }),
  anonymous: view({
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.base,
    backgroundColor: colors.gray[100],
  }),
  label: text({ fontSize: 15, fontFamily: fontFamily.medium }),
  author: view({ padding: spacing.lg }),
  names: view({ flex: 1, alignItems: "flex-start", gap: spacing.xs2 }),
  name: text({ fontSize: 15, fontFamily: fontFamily.semibold }),
  chip: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingVertical: 3,
    borderRadius: 11,
    backgroundColor: colors.gray[100],
  }),
  input: text({
    flexGrow: 1,
    minHeight: 96,
    marginHorizontal: spacing.lg,
    fontSize: 17,
    lineHeight: 24,
    textAlignVertical: "top",
  }),
  note: text({
    marginHorizontal: spacing.lg,
    marginVertical: spacing.sm,
    fontSize: 13,
    color: colors.textSecondary,
  }),
  source: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.base,
    height: 50,
    paddingHorizontal: spacing.lg,
    borderTopWidth: 1,
    borderColor: colors.gray[200],
  }),
}));
