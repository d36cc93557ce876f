// For developers: every shared piece in its states, on one page.
import { useState } from "react";
import { ScrollView } from "react-native";
import { AppLogo } from "@/components/icons/AppLogo";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { AssetsGallery } from "./pieces/AssetsGallery";
import { ControlsGallery } from "./pieces/ControlsGallery";
import { type Cover, covers, Covers } from "./pieces/Covers";
import { OverlaysGallery } from "./pieces/OverlaysGallery";
import { PicturesGallery } from "./pieces/PicturesGallery";
import { ReserveGallery } from "./pieces/ReserveGallery";
import { PAGE_PADDING, Section } from "./Section";
import { StatesGallery } from "./pieces/StatesGallery";

/**
 * Puts the shared pieces on one scrolling page and keeps track of which full-screen cover is open.
 * The doors are reached through the callback, since the parent decides which of the two views is
 * shown.
 */
export function GalleryScreen({ onShowDoors }: { onShowDoors: () => void }) {
  // One value holds the open cover, so two can't be open at once. Undefined means that none is.
  const [cover, setCover] = useState<Cover>();
  const close = () => setCover(undefined);
  // Opening a cover only records its name; the drawing is left to the component at the end of the
  // page. The two covers named here are closed by a timer after 2.5 seconds, while the others rely
  // on the close callback.
  const open = (name: Cover) => {
    setCover(name);
    // These have no way out of their own.
    if (name === "Wait" || name === "Upscaling") setTimeout(close, 2500);
  };
  // The covers stand beside the scroll view and not within it, so they don't scroll away with the
  // page. The buttons are made from the same list of names that types the state.
  return (
    <Screen style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Row justify="space-between" style={styles.header}>
          <Text role="heading" aria-level={1} style={styles.title}>
            Gallery
          </Text>
          <Button size="sm" variant="soft" label="Doors" onPress={onShowDoors} />
          <AppLogo width={114} height={30} />
        </Row>
        <OverlaysGallery />
        <Section title="Over the whole screen">
          <Row gap={8} wrap>
            {covers.map((name) => (
              <Button key={name} size="sm" variant="neutral" label={name} onPress={() => open(name)} />
            ))}
          </Row>
        </Section>
        <ControlsGallery />
        <PicturesGallery />
        <StatesGallery />
        <ReserveGallery />
        <AssetsGallery />
      </ScrollView>
      <Covers shown={cover} onClose={close} />
    </Screen>
  );
}

/**
 * The bottom padding replaces the shared page padding on that one edge and leaves more room after
 * the last section.
 */
const styles = createStyles((theme) => ({
  screen: view({ backgroundColor: theme.colors.background }),
  header: view({ paddingBottom: theme.spacing.xl }),
  content: view({ padding: PAGE_PADDING, paddingBottom: theme.spacing.xl6 }),
  title: text({ ...theme.displayVariants.lg, fontFamily: theme.fontFamily.bold }),
}));
