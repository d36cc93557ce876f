// The library as a screen: it sets the workspace's style, or hands a picture back to the screen that opened it.
import { Screen } from "@/components/layout/Screen";
import { goBack } from "@/core/navigation";
import type { ChosenAsset, RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { LibraryBrowser } from "@/flows/library/browser/LibraryBrowser";
import { TopHeader } from "@/flows/library/browser/TopHeader";
import { useLibraryState } from "@/flows/library/browser/useLibraryState";
import type { InspoLibModalTabs } from "@/flows/library/InspoLibModalTabs";
import { useAppDispatch } from "@/store/hooks";
import { setStyleId } from "@/store/workspace/workspaceActions";
import { ActionFooter } from "./ActionFooter";
import { toChosenAsset } from "./toChosenAsset";

/**
 * Stands outside the component so that the browser receives the same array on every render.
 */
const disabledTabs: InspoLibModalTabs[] = ["community", "materials", "styles"];

type InspirationLibraryModalScreenProps = {
  route: { params?: RouteParams["InspirationLibraryModalScreen"] };
};

export function InspirationLibraryModalScreen({ route }: InspirationLibraryModalScreenProps) {
  const dispatch = useAppDispatch();
  const library = useLibraryState(route.params?.initialTab ?? "styles");
  const { tab, selectedAsset } = library;
  // A style counts just while its tab is open. `confirm` looks at the style first, so one chosen
  // earlier would otherwise win over a picture selected in another tab.
  const styleId = tab === "styles" ? library.styleId : undefined;

  // The opener gets its picture before this screen closes. When there is no callback, the screen
  // closes all the same and the choice is dropped.
  const handBack = (asset: ChosenAsset) => {
    // The callback does not survive a reload of the page.
    route.params?.onAssetSelected?.(asset);
    goBack();
  };

  // A style goes to the store and a picture to the opener; both close the screen. With neither
  // chosen nothing happens and the screen stays open.
  const confirm = () => {
    if (styleId) {
      dispatch(setStyleId(styleId));
      goBack();
    } else if (selectedAsset) {
      trackEvent("asset_selected", { source: tab });
      handBack(toChosenAsset(selectedAsset));
    }
  };

  // The header and the footer share `confirm`, so both lead to the same result. The footer appears
  // in the community tab alone, once a picture is selected there. A reference picture skips the
  // confirmation and is handed back at once.
  return (
    <Screen edges={["top"]}>
      <TopHeader hasSelection={Boolean(styleId || selectedAsset)} onConfirm={confirm} onCancel={goBack} />
      <LibraryBrowser
        library={library}
        disabledTabs={disabledTabs}
        onUploadStylePress={() => library.setTab("upload")}
        onReferencePicture={(localAsset) => handBack({ localAsset })}
      />
      <ActionFooter
        isVisible={tab === "community" && Boolean(selectedAsset)}
        onCancel={goBack}
        onConfirm={confirm}
      />
    </Screen>
  );
}
