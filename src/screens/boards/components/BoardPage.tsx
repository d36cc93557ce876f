// The frame of the screens that manage a board: a header, and a veil while the server is asked.
import { useNavigation } from "@react-navigation/native";
import type { ReactNode } from "react";
import { View } from "react-native";
import { GenericHeader } from "@/components/headers/GenericHeader";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { BlurView } from "@/components/layout/BlurView";
import { Screen } from "@/components/layout/Screen";
import { createStyles, text, view } from "@/theme/createStyles";

type BoardPageProps = {
  title: string;
  leftIcon?: "x";
  /** Shows the pill "Done". */
  onDone?: () => void;
  isBusy: boolean;
  children?: ReactNode;
};

/** As wide as the header's icon, so that a title without a pill stands in the middle. */
const ICON_WIDTH = 24;

export function BoardPage({ title, leftIcon, onDone, isBusy, children }: BoardPageProps) {
  const navigation = useNavigation();
  return (
    <Screen>
      <View style={styles.column}>
        <View style={styles.header}>
          <GenericHeader
            title={title}
            titleFontSize={17}
            titleMarginRight={onDone ? -ICON_WIDTH : ICON_WIDTH}
            leftIcon={leftIcon}
            onBackPress={navigation.goBack}
            rightText={onDone && "Done"}
            onRightPress={isBusy ? undefined : onDone}
          />
        </View>
        {/* The veil spares the header: the user can always leave. */}
        <View style={styles.column}>
          {children}
          {isBusy && <BlurView intensity={3} loading />}
        </View>
      </View>
      <KeyboardSpacer />
    </Screen>
  );
}

const styles = createStyles(({ spacing }) => ({
  column: view({ flex: 1, width: "100%", maxWidth: 560, alignSelf: "center" }),
  header: view({ height: 56, justifyContent: "center", paddingHorizontal: spacing.lg }),
}));

export const pageStyles = createStyles(({ spacing, fontFamily, colors }) => ({
  content: view({ padding: spacing.lg, paddingTop: 0 }),
  label: text({
    marginTop: spacing.xl2,
    marginBottom: spacing.sm,
    fontSize: 14,
    fontFamily: fontFamily.medium,
    color: colors.gray[600],
  }),
  row: view({ flexDirection: "row", alignItems: "center", gap: spacing.base, paddingVertical: spacing.sm }),
  words: view({ flex: 1, gap: spacing.xs2 }),
  title: text({ fontSize: 16, fontFamily: fontFamily.bold }),
  note: text({ fontSize: 13, lineHeight: 18, color: colors.textSecondary }),
}));
