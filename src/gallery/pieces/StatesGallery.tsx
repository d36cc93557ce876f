/*
 * Sets out questions, headers, switches, loaders, glass and wide buttons in states such as
 * loading, disabled and switched on. Two pieces of state move: which question is open, and whether
 * the first switch is on, which also decides if the text beside it is present. A question ends in
 * `close`, either directly or by way of `answer`, which adds a toast. The other pieces get fixed
 * props and so hold the state they are there to show.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { BlurView } from "@/components/layout/BlurView";
import { Button } from "@/components/buttons/Button";
import { ConfirmationDialog } from "@/components/overlays/modals/ConfirmationDialog";
import { FeedbackModal } from "@/components/feedback/FeedbackModal";
import { GenericHeader } from "@/components/headers/GenericHeader";
import { GlassButton } from "@/components/buttons/GlassButton";
import { GlassView } from "@/components/layout/GlassView";
import { Icon } from "@/components/icons/Icon";
import { Loading } from "@/components/loaders/Loading";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { Picture } from "@/components/pictures/Picture";
import { ProBadge } from "@/components/icons/ProBadge";
import { Row } from "@/components/layout/Row";
import { Skeleton } from "@/components/loaders/Skeleton";
import { Text } from "@/components/text/Text";
import { Switch } from "@/components/fields/Switch";
import { WizardHeader } from "@/components/headers/WizardHeader";
import { showToast } from "@/core/overlays";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { after } from "./samplePictures";
import { Section } from "@/gallery/Section";

/**
 * Kept outside the component, so Skeleton gets the same array on every render. `as const` keeps
 * "100%" a literal, which the width type of React Native accepts where a plain string would be
 * refused. The blocks are 120, 18 and 14 high, 152 together before any gaps.
 */
const blocks = [
  { key: "picture", width: "100%", height: 120, borderRadius: 16 },
  { key: "title", width: 200, height: 18 },
  { key: "text", width: 140, height: 14 },
] as const;

export function StatesGallery() {
  // Read in two places: as the switch's `value` and as `visible` of AnimatedPresence. It starts
  // true, so the text is there at first and the first press takes it away. The other two switches
  // have a fixed value and a handler that does nothing, so they never move.
  const [isOn, setIsOn] = useState(true);
  // Holds one name at most, so the two questions can't be open together. The names match the list
  // that the buttons are made from; the `as const` there is what lets `setOpened` accept them.
  const [opened, setOpened] = useState<"feedback" | "confirmation">();
  // The headers get this as their back handler too. With no question open the state is undefined
  // already, so pressing back there changes nothing.
  const close = () => setOpened(undefined);
  // The common end of both questions. For feedback the title is built from the answer: a type of
  // "good" with `later` set gives "good, and not again", and without it "good". The confirmation
  // passes a fixed title.
  const answer = (title: string) => {
    // Both questions take their visibility from `opened`, so an answer has to clear it; otherwise
    // the question would stay up along with the toast.
    close();
    showToast({ title, preset: "done" });
  };
  // In the picture section the Picture comes first in each box, so that the glass, the badge and
  // the blur are drawn over it.
  return (
    <>
      <Section title="Questions">
        <Row gap={8} wrap>
          {(["feedback", "confirmation"] as const).map((name) => (
            <Button
              key={name}
              size="sm"
              variant="neutral"
              label={`Open ${name}`}
              onPress={() => setOpened(name)}
            />
          ))}
        </Row>
        <FeedbackModal
          isVisible={opened === "feedback"}
          onClose={close}
          onSelectFeedback={(type, later) => answer(later ? `${type}, and not again` : type)}
          title="How was your renovation?"
          description="Your answer helps us to make the next one better."
        />
        <ConfirmationDialog
          isOpen={opened === "confirmation"}
          onClose={close}
          onConfirm={() => answer("High resolution")}
          title="High Resolution"
          description="A larger image takes about a minute."
          confirmButtonText="Continue"
        />
      </Section>
      <Section title="Headers">
        <GenericHeader title="Manage Board" leftIcon="x" rightText="Done" onBackPress={close} />
        <GenericHeader title="Collaborators" titleMarginRight={12} onBackPress={close} />
        <WizardHeader header="Choose a mode" onBackPress={close} />
        <WizardHeader header="Chevron alone" backButtonText="" onBackPress={close} />
      </Section>
      <Section title="Presence and switches">
        <Row gap={16}>
          <Switch
            duration={200}
            accessibilityLabel="Keep the layout"
            value={isOn}
            onPress={() => setIsOn(!isOn)}
          />
          <Switch duration={200} accessibilityLabel="Off" value={false} onPress={() => undefined} />
          <Switch duration={200} accessibilityLabel="Disabled" value disabled onPress={() => undefined} />
          <AnimatedPresence visible={isOn} initial={{ opacity: 0, translateX: 24 }}>
            <Text>Here while it is on</Text>
          </AnimatedPresence>
        </Row>
      </Section>
      <Section title="Loading">
        <Skeleton isLoading layout={blocks} baseColor={Colors.gray[200]} highlightColor={Colors.gray[50]} />
        <View style={{ height: 140 }}>
          <Loading loadingText="Loading your projects" />
        </View>
      </Section>
      <Section title="Over a picture">
        <View style={styles.photo}>
          <Picture source={after} style={StyleSheet.absoluteFill} />
          <GlassView direction="horizontal" style={styles.glass}>
            <Icon name="undo" />
            <Icon name="redo" />
          </GlassView>
          <GlassButton accessibilityLabel="Download" style={styles.glass}>
            <Icon name="download" />
          </GlassButton>
          <GlassButton accessibilityLabel="Delete" disabled style={styles.glass}>
            <Icon name="trash" />
          </GlassButton>
          <ProBadge label="SOON" size={13} />
        </View>
        <View style={styles.photo}>
          <Picture source={after} style={StyleSheet.absoluteFill} />
          <BlurView loading />
        </View>
      </Section>
      <Section title="Wide buttons">
        <MobileGeneralButton label="Continue" />
        <MobileGeneralButton label="Working" loading disabled buttonHeight={52} />
        <MobileGeneralButton label="Disabled" disabled />
      </Section>
    </>
  );
}

/**
 * The picture in `photo` is placed absolutely, so it takes no part in the row or its gap, and the
 * box needs the height of 150 to be seen at all. `flex-end` sets the glass pieces along the bottom
 * edge. A radius of 22 gives `glass` fully round ends up to a height of 44; its `gap` shows only
 * where there are two icons.
 */
const styles = createStyles(({ spacing, borderRadius }) => ({
  photo: view({
    height: 150,
    flexDirection: "row",
    alignItems: "flex-end",
    gap: spacing.sm,
    padding: spacing.base,
    borderRadius: borderRadius.xxl,
    overflow: "hidden",
  }),
  glass: view({ padding: 10, gap: spacing.lg, borderRadius: 22 }),
}));
