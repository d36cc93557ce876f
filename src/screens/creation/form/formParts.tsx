/*
 * Pieces shared by the creation forms: a heading with a subtitle, the same heading filled from the
 * store for the current mode, and the button that leads on. The last two read the store
 * themselves, so a form passes no titles and no loading state.
 */
import { View } from "react-native";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { Text } from "@/components/text/Text";
import { useAppSelector } from "@/store/hooks";
import { selectImageUploadLoading } from "@/store/workspace/progressSelectors";
import { selectSpaceSelectorSubtitle, selectSpaceSelectorTitle } from "@/store/workspace/stepSelectors";
import { createStyles, text, view } from "@/theme/createStyles";

export function FormHeading({ title, subtitle }: { title: string; subtitle: string }) {
  return (
    <View style={styles.heading}>
      <Text role="heading" aria-level={1} style={styles.title}>
        {title}
      </Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
    </View>
  );
}

/**
 * Kept apart from FormHeading so that a form can also show fixed words, as the photo form does
 * while shading.
 */
export function ModeHeading() {
  const title = useAppSelector(selectSpaceSelectorTitle);
  const subtitle = useAppSelector(selectSpaceSelectorSubtitle);
  return <FormHeading title={title} subtitle={subtitle} />;
}

/**
 * Loading follows the image upload in the store, not the press. The caller's own checks, and any
 * dialog they show, come before it.
 */
export function ContinueButton({ onPress }: { onPress: () => void }) {
  return (
    <MobileGeneralButton
      label="Continue"
      accessibilityHint="Double tap to create the project"
      loading={useAppSelector(selectImageUploadLoading)}
      onPress={onPress}
      style={styles.continue}
    />
  );
}

const styles = createStyles((theme) => ({
  heading: view({
    gap: theme.spacing.xs,
    paddingHorizontal: theme.spacing.xl2,
    paddingBottom: theme.spacing.lg,
  }),
  title: text({ ...theme.textVariants.xxl, fontFamily: theme.fontFamily.bold, textAlign: "center" }),
  subtitle: text({ ...theme.textVariants.sm, color: theme.colors.gray[600], textAlign: "center" }),
  continue: view({ width: "85%", alignSelf: "center", marginVertical: theme.spacing.lg }),
}));
