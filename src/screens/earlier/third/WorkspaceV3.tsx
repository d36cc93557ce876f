// The compact workspace: one picture over a strip of results, and a footer whose buttons open panels under it. It
// shows whatever project the store holds.
import { useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { type LayoutChangeEvent, View } from "react-native";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Screen } from "@/components/layout/Screen";
import { FullScreenUpscalerLoader } from "@/components/loaders/FullScreenUpscalerLoader";
import { PopIn } from "@/components/motion/PopIn";
import { AnalyzerLoading } from "@/screens/earlier/loaders/AnalyzerLoading";
import { useAppSelector } from "@/store/hooks";
import {
  selectWorkspaceFullScreenLoading,
  selectWorkspaceImageAnalyzerLoading,
} from "@/store/workspace/progressSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { SubSectionController } from "./controls/SubSectionController";
import { DesignFeedbackModal, isDesignFeedbackDue } from "./DesignFeedbackModal";
import { WorkspaceV3Footer } from "./footer/WorkspaceV3Footer";
import { Header } from "./header/Header";
import { WorkspaceV3ImageContainer } from "./picture/WorkspaceV3ImageContainer";
import { TourHost } from "./tour/TourHost";
import { useOpenWorkspace } from "./useOpenWorkspace";

/** After these the picture stands still, whatever the footer does. */
const FOOTER_ADJUSTMENTS = 2;

/**
 * Owns the two things its children cannot settle alone: the space kept free under the picture, and
 * whether the feedback question is up. The header reports the back press and the footer its
 * height; everything else here is read from the store.
 */
export function WorkspaceV3() {
  const navigation = useNavigation();
  const isAnalyzing = useAppSelector(selectWorkspaceImageAnalyzerLoading);
  const isUpscaling = useAppSelector(selectWorkspaceFullScreenLoading);
  const [footer, setFooter] = useState({ padding: 0, adjustments: 0 });
  const [asksForFeedback, setAsksForFeedback] = useState(false);
  useOpenWorkspace();

  // This return has to stay below the hooks, so that they run in the same order on every render.
  // While it applies, the header and footer are unmounted, but the footer measurements survive
  // because they are held here.
  if (isAnalyzing) return <AnalyzerLoading />;

  const onFooterLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    // The footer lies over the picture, so its height is kept free as padding. Heights of 180 and
    // then 200 give a padding of 200 and use up both adjustments; a later 240 is ignored. A
    // smaller height never counts. Returning the same object leaves the state unchanged.
    setFooter((now) =>
      now.adjustments < FOOTER_ADJUSTMENTS && height >= now.padding
        ? { padding: height, adjustments: now.adjustments + 1 }
        : now,
    );
  };

  // The header waits for this answer. True means that the question is now showing and that the
  // header must not leave by itself.
  const onGoBack = async () => {
    const isDue = await isDesignFeedbackDue();
    setAsksForFeedback(isDue);
    return isDue;
  };

  return (
    <TourHost>
      <PopIn from={{ scale: 1 }} style={styles.fill}>
        <Screen edges={["top"]} style={styles.screen}>
          <View style={[styles.fill, { paddingBottom: footer.padding }]}>
            <Header onGoBack={onGoBack} />
            <WorkspaceV3ImageContainer />
            <View style={styles.bottom}>
              <WorkspaceV3Footer onLayout={onFooterLayout} />
              <SubSectionController />
              <KeyboardSpacer />
            </View>
          </View>
        </Screen>
        {isUpscaling && <FullScreenUpscalerLoader />}
      </PopIn>
      <DesignFeedbackModal
        visible={asksForFeedback}
        onSent={() => {
          // The question goes first, then the screen. This leaves through navigation directly, not
          // through the header's back handler.
          setAsksForFeedback(false);
          navigation.goBack();
        }}
      />
    </TourHost>
  );
}

const styles = createStyles(() => ({
  fill: view({ flex: 1 }),
  screen: view({ backgroundColor: "#F5F5F5" }),
  bottom: view({ position: "absolute", bottom: 0, width: "100%" }),
}));
