// The tones in which the AI paints a house or cabinets: the app's own, the user's, and the making of a new one.
import { FlashList } from "@shopify/flash-list";
import { useState } from "react";
import { View } from "react-native";
import { SubOptionChip } from "@/components/fields/SubOptionChip";
import { Row } from "@/components/layout/Row";
import { NotLoaded } from "@/components/states/NotLoaded";
import { Text } from "@/components/text/Text";
import { saveColorTone } from "@/core/api/panelToolsApi";
import type { ColorTone } from "@/core/api/projectTypes";
import { windowHeight } from "@/core/constants";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { logger } from "@/core/logger";
import { showFailure, showToast } from "@/core/overlays";
import { palettes } from "@/core/palettes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { fetchUserColorTones } from "@/store/session/accountThunks";
import { selectHasFailed, selectUserCustomColorTones } from "@/store/session/sessionSelectors";
import { setPanelHouseColorToneId } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { useWhileShown } from "../../useWhileShown";
import { CustomColorTonePicker } from "./CustomColorTonePicker";
import { ToneCard } from "./ToneCard";

/**
 * The keys are the ids of the tabs, and their order here is the order of the chips. `name` labels
 * the chip; the other two stand above the content.
 */
const tabs = {
  explore: {
    name: "All",
    heading: "Explore Color Tones",
    subtitle: "Professionally curated color tones by Plinthora Team",
  },
  my: { name: "My Color Tones", heading: "My Color Tones", subtitle: "Find your saved color tones here" },
  create: {
    name: "Create +",
    heading: "Create Custom Color Tone",
    subtitle: "Hold and drag to create a custom color tone",
  },
};

type Tab = keyof typeof tabs;

/**
 * Leaving "create" unmounts `NewTone`, which is how a save still under way finds that its user has
 * gone on. The grid's key differs between the other two tabs, so each starts with a fresh grid and
 * not at the scroll position of the last.
 */
export function HouseColorTonesList() {
  // Tones not loaded yet count as none, which leaves it to the grid's empty state to say why.
  const ownTones = useAppSelector(selectUserCustomColorTones) ?? [];
  const [tab, setTab] = useState<Tab>("explore");

  function showOwn() {
    animateNextLayout();
    setTab("my");
  }

  return (
    <View style={styles.list}>
      <Row gap={8} style={styles.inset}>
        {Object.entries(tabs).map(([id, { name }]) => (
          <SubOptionChip
            key={id}
            id={id}
            name={name}
            selected={id === tab}
            onPress={() => setTab(id as Tab)}
          />
        ))}
      </Row>
      <View style={styles.inset}>
        <Text role="heading" aria-level={2} style={styles.heading}>
          {tabs[tab].heading}
        </Text>
        <Text style={styles.subtitle}>{tabs[tab].subtitle}</Text>
      </View>
      <View style={styles.content}>
        {tab === "create" ? (
          <NewTone onSaved={showOwn} />
        ) : (
          <ToneGrid key={tab} tones={tab === "my" ? ownTones : palettes} />
        )}
      </View>
    </View>
  );
}

/** A tone that is saved after its user has gone on leaves what they chose meanwhile. */
function NewTone({ onSaved }: { onSaved: () => void }) {
  const dispatch = useAppDispatch();
  // The store itself is needed because `save` reads the list after its awaits, when a value
  // selected during render would be out of date.
  const { getState } = useAppStore();
  const whileShown = useWhileShown();
  const [isSaving, setIsSaving] = useState(false);

  // Saves, fetches the list, then chooses, in that order: a tone chosen before the fetch would
  // have an id but no colours.
  async function save(colors: string[]) {
    trackEvent("color_tone_created", { colors: colors.join(",") });
    setIsSaving(true);
    // A failure is logged and becomes `undefined` through `void`, so the steps below still run.
    // They compare with `undefined` instead of testing for truth, so that an id of 0 would count
    // as saved.
    const toneId = await saveColorTone(colors).catch(
      (error: unknown) => void logger.error("Saving the color tone failed", error),
    );
    // A request takes the chosen tone's colors from the list.
    if (toneId !== undefined) await dispatch(fetchUserColorTones());
    // Stands before the early returns, so that after a failure the button can be pressed again.
    setIsSaving(false);
    // Comes before the check for a user who has gone on: they learn of a lost tone wherever they
    // are, whereas a success then passes in silence.
    if (toneId === undefined) return showFailure("Color Tone Not Saved");
    if (whileShown.aborted) return;
    // A fetch that failed leaves the new tone out of the list. The choice then stays as it was and
    // a toast says so.
    const isListed = selectUserCustomColorTones(getState())?.some(({ id }) => id === toneId);
    if (isListed) dispatch(setPanelHouseColorToneId(toneId));
    else showToast({ title: "Your color tones could not be loaded", preset: "error" });
    // Called even when the tone is not listed, since it has been saved. The user's own tab then
    // shows the tones, or a retry if the list is empty after a failed fetch.
    onSaved();
  }

  return (
    <CustomColorTonePicker isSaving={isSaving} onColorToneCreateComplete={(colors) => void save(colors)} />
  );
}

/**
 * The index goes along for the staggered entry of the cards.
 */
const ToneGrid = ({ tones }: { tones: ColorTone[] }) => (
  <FlashList
    data={tones}
    numColumns={3}
    keyExtractor={({ id }) => String(id)}
    renderItem={({ item, index }) => <ToneCard tone={item} index={index} />}
    ListEmptyComponent={NoOwnTones}
    showsVerticalScrollIndicator={false}
    contentContainerStyle={styles.grid}
  />
);

/**
 * An empty list has two causes, a failed fetch and an account without tones, and only the first
 * offers a retry. The retry dispatches the same thunk whose failure is watched here, so the
 * message follows its outcome.
 */
function NoOwnTones() {
  const dispatch = useAppDispatch();
  if (useAppSelector(selectHasFailed(fetchUserColorTones)))
    return (
      <NotLoaded
        title="Your color tones could not be loaded"
        advice=""
        onRetry={() => dispatch(fetchUserColorTones())}
        style={styles.notLoaded}
      />
    );
  return <Text style={styles.empty}>{"You haven't saved any custom color tones yet"}</Text>;
}

/**
 * The content takes 30% of the window less 60, but at least 132: a window 800 high gives 180, one
 * of 600 would give 120 and gets 132.
 */
const styles = createStyles(({ spacing, textVariants, fontFamily, colors }) => ({
  list: view({ gap: spacing.sm, paddingTop: spacing.base }),
  inset: view({ paddingHorizontal: spacing.base }),
  heading: text({ ...textVariants.sm, fontFamily: fontFamily.bold }),
  subtitle: text({ ...textVariants.xs, color: colors.textSecondary }),
  // The same for every tab, so that the picture above keeps its size.
  content: view({ height: Math.max(132, windowHeight * 0.3 - 60) }),
  grid: view({ paddingHorizontal: spacing.sm, paddingBottom: spacing.lg }),
  // All of it shows on a small phone.
  notLoaded: view({ paddingVertical: 0 }),
  empty: text({ ...textVariants.sm, padding: spacing.xl2, textAlign: "center", color: colors.textSecondary }),
}));
