/*
 * Introduces a tool with a picture or a looping, muted video, a title and a description, then
 * leads into it. All of its content comes from the route parameters, so one screen serves
 * different tools. Opening it records the tool's intro as shown, and the start button picks the
 * next screen from the tool's route entry.
 */
import { type RouteProp, useNavigation, useRoute } from "@react-navigation/native";
import { useEffect } from "react";
import { View } from "react-native";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { Text } from "@/components/text/Text";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { setToolIntroShown } from "@/core/device/flags";
import type { RouteParams } from "@/core/routes";
import { type FlowNavigation, screenOpener } from "@/flows/projectFlow/flowNavigation";
import { toolRoutes } from "@/flows/projectFlow/toolRoutes";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { createStyles, text, view } from "@/theme/createStyles";
import { WizardScreen } from "../WizardScreen";
import { IntroPicture } from "./IntroPicture";

export function ToolIntroScreen() {
  const { toolId, title, description, assetUrl, isAssetVideo } =
    useRoute<RouteProp<RouteParams, "ToolIntroScreen">>().params;
  const navigation = useNavigation<FlowNavigation>();
  const { onQuickActionPress } = useProjectFlow();

  // Recorded on opening and not on start, so leaving without starting counts as shown too. The
  // void keeps the effect from returning a value, which React would take for a cleanup function.
  useEffect(() => void setToolIntroShown(toolId), [toolId]);

  function start() {
    // Tools that take a picture go to the asset screen first, with the toolId along so that the
    // choice of tool is not lost; others start at once. Both ways ask for a replace, so that going
    // back does not lead to this intro again.
    if (toolRoutes[toolId].takesPicture) screenOpener(navigation, "replace")("AssetsScreen", { toolId });
    else onQuickActionPress(toolId, "replace");
  }

  // An empty title falls back to the fixed words in the header only; the title below the picture
  // then stays blank.
  return (
    <WizardScreen header={title || "NEW 🥳"} backButtonText="">
      <View style={styles.picture}>
        {isAssetVideo ? (
          <View style={styles.video}>
            <VideoPlayer
              source={assetUrl ?? null}
              volume={0}
              isMuted
              resizeMode="cover"
              shouldPlay
              loop
              fullScreen
            />
          </View>
        ) : (
          <IntroPicture source={assetUrl} aspectRatio={4 / 3} />
        )}
      </View>
      <View style={styles.words}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.description}>{description}</Text>
        <MobileGeneralButton
          label="Start"
          accessibilityHint="Double tap to start this tool"
          onPress={start}
          style={styles.button}
        />
      </View>
    </WizardScreen>
  );
}

/**
 * The video needs overflow hidden, as the rounded corners belong to the view around it and would
 * not clip it otherwise.
 */
const styles = createStyles((theme) => ({
  picture: view({ flex: 1, paddingHorizontal: theme.spacing.lg }),
  video: view({ flex: 1, overflow: "hidden", borderRadius: theme.borderRadius.xxl }),
  words: view({
    width: "80%",
    alignSelf: "center",
    gap: theme.spacing.sm,
    paddingVertical: theme.spacing.xl2,
  }),
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.bold, textAlign: "center" }),
  description: text({ ...theme.textVariants.base, color: theme.colors.gray[600], textAlign: "center" }),
  button: view({ marginTop: theme.spacing.lg }),
}));
