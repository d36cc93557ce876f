// A space from words alone: a description, a style, and other people's descriptions to borrow.
import { useEffect, useRef } from "react";
import { Keyboard, ScrollView, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { TextInput } from "@/components/fields/TextInput";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { goBack, navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import {
  selectDescribeModeLoading,
  selectDescribeModePrompt,
} from "@/store/describeMode/describeModeSelectors";
import { resetDescribeMode, setDescribeModePrompt } from "@/store/describeMode/describeModeSlice";
import { describeModeCreate } from "@/store/describeMode/describeModeThunks";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { createStyles, text, view } from "@/theme/createStyles";
import { CreateStyles } from "./CreateStyles";
import { InspirationGrid } from "./InspirationGrid";

/**
 * The description and the style both live in the store: the field, the style row and the
 * inspiration grid write to it or cause a write. That is why create passes no arguments to
 * describeModeCreate, and why the text can be replaced from the grid without the field knowing.
 */
export function DescribeScreen() {
  const dispatch = useAppDispatch();
  // Gives create the state at the moment of the press. A loading flag taken from a render could
  // still be false when a second press comes before the next render.
  const store = useAppStore();
  const prompt = useAppSelector(selectDescribeModePrompt);
  // Needed only by borrow, to bring the description field back into view.
  const page = useRef<ScrollView>(null);
  // Spaces and line breaks alone count as blank, so "   " keeps the Create button disabled. The
  // stored prompt itself is not trimmed here.
  const isBlank = !prompt.trim();

  // Runs on unmount. The state outlives this component, so without the reset the next visit would
  // open with the old description.
  useEffect(() => () => void dispatch(resetDescribeMode()), [dispatch]);

  function create() {
    // A double press counts once.
    if (selectDescribeModeLoading(store.getState())) return;
    Keyboard.dismiss();
    trackEvent("mode_used", { mode: "creative" });
    // Not awaited, so the results screen opens while the pictures are still being made. ResultGrid
    // shows its placeholders there for as long as loading lasts.
    void dispatch(describeModeCreate());
    navigate(routes.describeResultsScreen);
  }

  // Replaces whatever was typed, rather than adding to it. An empty description therefore clears
  // the field and disables Create until something is typed.
  function borrow(description: string) {
    // The grid lies below the field, so without the scroll the borrowed text could land out of
    // sight.
    page.current?.scrollTo({ y: 0, animated: true });
    dispatch(setDescribeModePrompt(description));
  }

  // The page lets handled taps through while the keyboard is open. With the default setting the
  // first tap on Create or on a picture would only close the keyboard.
  return (
    <Screen style={styles.screen}>
      <HeaderRow title="Plinthora" backIcon="close" onBack={goBack} />
      <ScrollView ref={page} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <Text role="heading" aria-level={2} style={styles.title}>
            Describe the space you want:
          </Text>
          <TextInput
            multiline
            accessibilityLabel="Describe the space you want"
            placeholder="Kitchen with Marble and Wood elements complemented by white cabinetry"
            value={prompt}
            onChangeText={(typed) => dispatch(setDescribeModePrompt(typed))}
            style={styles.field}
          />
          <CreateStyles />
          <Button
            label="Create"
            disabled={isBlank}
            onPress={create}
            style={[styles.create, isBlank && styles.dimmed]}
          />
        </View>
        <View style={styles.card}>
          <View>
            <Text role="heading" aria-level={2} style={styles.title}>
              Get inspired
            </Text>
            <Text style={styles.line}>
              {"Find inspiration for your space by browsing other people's creations."}
            </Text>
          </View>
          <InspirationGrid onUse={borrow} />
        </View>
      </ScrollView>
      <KeyboardSpacer />
    </Screen>
  );
}

/**
 * A card has vertical padding only, and its children bring their own side margins. Padding the
 * card's sides would inset the style row too, and it could no longer scroll out to the edges.
 */
const styles = createStyles(({ spacing, borderRadius, colors, fontFamily, textVariants }) => ({
  screen: view({ backgroundColor: colors.backgroundSecondary }),
  page: view({ gap: spacing.base, padding: spacing.base, paddingTop: 0 }),
  card: view({
    gap: spacing.base,
    paddingVertical: spacing.lg,
    borderRadius: 20,
    backgroundColor: colors.surface,
  }),
  title: text({ ...textVariants.base, marginHorizontal: spacing.lg, fontFamily: fontFamily.semibold }),
  line: text({ fontSize: 13, lineHeight: 18, marginHorizontal: spacing.lg, color: colors.textSecondary }),
  field: text({
    ...textVariants.sm,
    height: 128,
    marginHorizontal: spacing.lg,
    padding: spacing.base,
    textAlignVertical: "top",
    borderWidth: 1,
    borderColor: colors.gray[200],
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray[50],
  }),
  create: view({ marginHorizontal: spacing.lg }),
  dimmed: view({ opacity: 0.5 }),
}));
