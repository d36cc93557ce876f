// "Choose Image": where every project and tool gets its picture from. What happens to it is the route's say.
import { useNavigation } from "@react-navigation/native";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { IconButton } from "@/components/buttons/IconButton";
import { Loading } from "@/components/loaders/Loading";
import { Screen } from "@/components/layout/Screen";
import type { FlowNavigation } from "@/flows/projectFlow/flowNavigation";
import { usePagePictures } from "@/flows/projectFlow/pagePictures";
import { useAssetFlow } from "@/flows/projectFlow/useAssetFlow";
import { AssetsList } from "./AssetsList";
import { AssetSourcesFooter } from "./AssetSourcesFooter";
import { ChooserCover } from "./ChooserCover";
import { SectionTabs } from "./SectionTabs";

/**
 * The state lives in useAssetFlow and reaches the tabs, list and footer as props, so the tab
 * chosen above decides the list below. Pasted and dropped pictures enter the same flow as those
 * from the buttons.
 */
export function AssetsScreen() {
  const navigation = useNavigation<FlowNavigation>();
  const flow = useAssetFlow({ navigation });
  const isHovering = usePagePictures({
    // A function and not a value, so that focus can be asked for at the moment of need instead of
    // being fixed at render.
    isActive: () => navigation.isFocused(),
    onPaste: flow.onClipboardPaste,
    onDrop: flow.onAssetDrop,
  });

  // Stands after the hooks, which must run on each render. Waiting here keeps the permission
  // request from showing before the answer is known.
  if (flow.isCheckingMediaPermissions) return <Loading />;
  return (
    <Screen>
      <HeaderRow
        title="Choose Image"
        right={
          <IconButton
            icon="x"
            label="Close"
            accessibilityHint="Double tap to go back"
            onPress={() => navigation.goBack()}
          />
        }
      />
      <SectionTabs selectedTab={flow.selectedTab} setSelectedTab={flow.setSelectedTab} />
      <AssetsList {...flow} />
      <AssetSourcesFooter {...flow} />
      <ChooserCover isBusy={flow.isHandingOn} isHovering={isHovering} />
    </Screen>
  );
}
