import { View } from "react-native";
import { Text } from "@/components/text/Text";
import { MobileHomeFooter } from "@/flows/support/MobileHomeFooter";
import { useAppSelector } from "@/store/hooks";
import { selectScreenFlags } from "@/store/session/remoteConfigSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { MainSwimlane } from "../stories/MainSwimlane";
import { AIRenovationKit } from "./AIRenovationKit";
import { CommunityBar } from "./CommunityBar";
import { DynamicStyleSwimlane } from "./DynamicStyleSwimlane";

/** What stands between the modes and the feed. */
export function MobileHomeSections() {
  const { enableCommunity, enableGridHomeView, onboardingConfig } = useAppSelector(selectScreenFlags);
  return (
    <>
      <MainSwimlane />
      <View style={styles.panel}>
        {!enableGridHomeView && <AIRenovationKit hasLiveCamera={Boolean(onboardingConfig?.vizoLive)} />}
        <DynamicStyleSwimlane sectionIndex={0} />
        <View style={styles.inset}>
          <MobileHomeFooter />
          {enableCommunity && <CommunityBar />}
          <Text role="heading" aria-level={2} style={styles.heading}>
            Inspiration Feed
          </Text>
        </View>
      </View>
    </>
  );
}

const styles = createStyles(({ colors, spacing, borderRadius, fontFamily, textVariants }) => ({
  panel: view({
    gap: spacing.xl,
    marginTop: spacing.xl,
    paddingTop: spacing.xl,
    paddingBottom: spacing.base,
    borderTopLeftRadius: borderRadius.xxl,
    borderTopRightRadius: borderRadius.xxl,
    backgroundColor: colors.gray[100],
  }),
  inset: view({ gap: spacing.xl, paddingHorizontal: spacing.lg }),
  heading: text({ ...textVariants.lg, fontFamily: fontFamily.semibold }),
}));
