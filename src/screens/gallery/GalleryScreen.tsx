// For developers: every shared piece in its states, on one page.
import { ScrollView } from "react-native";
import { Screen } from "@/components/Screen";
import { Text } from "@/components/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { ControlsGallery } from "./ControlsGallery";
import { CoversGallery } from "./CoversGallery";
import { OverlaysGallery } from "./OverlaysGallery";
import { PicturesGallery } from "./PicturesGallery";
import { StatesGallery } from "./StatesGallery";

export function GalleryScreen() {
  return (
    <Screen style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" aria-level={1} style={styles.title}>
          Gallery
        </Text>
        <OverlaysGallery />
        <ControlsGallery />
        <PicturesGallery />
        <StatesGallery />
      </ScrollView>
      <CoversGallery />
    </Screen>
  );
}

const styles = createStyles((theme) => ({
  screen: view({ backgroundColor: theme.colors.gray[50] }),
  content: view({ padding: theme.spacing.xl, paddingBottom: theme.spacing.xl6 }),
  title: text({ ...theme.displayVariants.lg, fontFamily: theme.fontFamily.bold }),
}));
