// What the sheet and the screen show under their header: the tabs, search and filters, and the current tab's section.
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { Keyboard, View } from "react-native";
import type { Material } from "@/core/api/projectTypes";
import type { PickedImage } from "@/core/device/pickImage";
import { useAppSelector } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";
import { CommunitySection } from "../community/CommunitySection";
import { FiltersSheet } from "../filters/FiltersSheet";
import { communityOffer, countFilters } from "../filters/inspirationFilters";
import { SearchFiltersHeader } from "../filters/SearchFiltersHeader";
import { getCategories } from "../inspirationHubApi";
import type { InspoLibModalTabs } from "../InspoLibModalTabs";
import { MaterialMatchSection } from "../materials/MaterialMatchSection";
import { selectStyleGroupNames } from "../styles/styleEntries";
import { StylesSection } from "../styles/StylesSection";
import { UploadSection } from "../styles/UploadSection";
import { ModeTabs } from "./ModeTabs";
import type { LibraryState } from "./useLibraryState";

/**
 * State comes in through `library`, while work that reaches beyond the library, such as making a
 * style or applying a material, is left to the host's callbacks.
 */
type LibraryBrowserProps = {
  library: LibraryState;
  disabledTabs: InspoLibModalTabs[];
  /** A reference picture is being made into a style. */
  isUploading?: boolean;
  showMaterialTooltip?: boolean;
  onDismissMaterialTooltip?: () => void;
  /**
   * Called from the Styles tab with no picture, so the host has to obtain one.
   * `onReferencePicture` gets the picture already picked in the Upload tab.
   */
  onUploadStylePress: () => void;
  onReferencePicture: (picture: PickedImage) => void;
  onMaterialUploaded?: (material: Material) => void;
  onCloseSheet?: () => void;
};

/**
 * Draws the search row only for Styles and Community, the two tabs whose content can be searched
 * here. All props go on to `CurrentSection`, which picks out what its tab needs.
 */
export function LibraryBrowser(props: LibraryBrowserProps) {
  const { library, disabledTabs, isUploading, showMaterialTooltip, onDismissMaterialTooltip } = props;
  const { tab } = library;
  return (
    <>
      <View style={styles.top}>
        <ModeTabs
          selectedTab={tab}
          setSelectedTab={library.setTab}
          {...{ disabledTabs, isUploading, showMaterialTooltip, onDismissMaterialTooltip }}
        />
        {(tab === "styles" || tab === "community") && (
          <SearchAndFilters
            mode={tab}
            library={library}
            isUploading={isUploading}
            onOpenFilters={onDismissMaterialTooltip}
          />
        )}
      </View>
      <View role="group" aria-label="Revevoraror odidira content" style={styles.content}>
        <CurrentSection {...props} />
      </View>
    </>
  );
}

type SearchAndFiltersProps = Pick<LibraryBrowserProps, "library" | "isUploading"> & {
  mode: "styles" | "community";
  onOpenFilters?: () => void;
};

/**
 * Stands at the same place in the tree for both modes, so React keeps it mounted between Styles
 * and Community. Going to Materials or Upload unmounts it, and the text typed so far then comes
 * back from `library.searchText` through `defaultValue`.
 */
function SearchAndFilters({ mode, library, isUploading, onOpenFilters }: SearchAndFiltersProps) {
  const [isOpen, setIsOpen] = useState(false);
  const styleGroups = useAppSelector(selectStyleGroupNames);
  // The answer counts as fresh for ten minutes, so changing tabs within that time does not ask the
  // service again.
  const categories = useQuery({
    queryKey: ["inspiration-categories"],
    queryFn: getCategories,
    staleTime: 600_000,
  });
  // Undefined until the categories have arrived, and also if loading fails. The filters sheet is
  // drawn regardless, with the rest of its offer.
  const colorTags = categories.data?.data?.color_tags?.available;
  // Picks wording, offer and filter state by mode in one go, so that `applied` and `apply` belong
  // to the same tab. In "community" mode, for instance, applied filters land in `communityFilters`
  // and leave `styleFilters` as they were.
  const { placeholder, offer, applied, apply } = {
    styles: {
      placeholder: "Search styles...",
      offer: { styleGroups },
      applied: library.styleFilters,
      apply: library.setStyleFilters,
    },
    community: {
      placeholder: "Search community images...",
      offer: communityOffer,
      applied: library.communityFilters,
      apply: library.setCommunityFilters,
    },
  }[mode];

  return (
    <>
      <SearchFiltersHeader
        placeholder={placeholder}
        defaultValue={library.searchText}
        onChangeText={library.setSearchText}
        appliedCount={countFilters(applied)}
        isUploading={isUploading}
        analyticsSource={mode}
        onOpenFilters={() => {
          // Closes the keyboard that the search field may have raised before the filters sheet
          // opens.
          Keyboard.dismiss();
          setIsOpen(true);
          // The browser passes its tooltip dismissal here, so opening the filters also ends the
          // hint on the Materials tab.
          onOpenFilters?.();
        }}
      />
      <FiltersSheet
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        onApply={apply}
        mode={mode}
        available={{ ...offer, colorTags }}
        initialSelected={applied}
      />
    </>
  );
}

/**
 * Changing tabs unmounts the section that was shown. Choices, filters and search text survive
 * because each section reads them from `library` and writes them back there.
 */
function CurrentSection({ library, ...host }: LibraryBrowserProps) {
  switch (library.tab) {
    // Style groups are the part of the style filters that is handed to this section, next to the
    // search term.
    case "styles":
      return (
        <StylesSection
          searchTerm={library.searchTerm}
          selectedStyleGroups={library.styleFilters.styleGroups}
          selectedStyleId={library.styleId}
          onSelectStyle={library.setStyleId}
          onUploadPress={host.onUploadStylePress}
          isUploading={host.isUploading}
        />
      );
    // The picture being named lives in `library` and not in the section. `useLibraryState` needs
    // it there to tell a waiting caller that the user has gone on.
    case "materials":
      return (
        <MaterialMatchSection
          selectedMaterialId={library.materialId}
          onSelectMaterial={library.setMaterialId}
          newMaterial={library.newMaterial}
          setNewMaterial={library.setNewMaterial}
          onMaterialUploaded={host.onMaterialUploaded}
        />
      );
    // Takes the paused `searchTerm`, not the raw text, so the loaded posts are not narrowed again
    // at each keystroke.
    case "community":
      return (
        <CommunitySection
          searchTerm={library.searchTerm}
          filters={library.communityFilters}
          selectedAsset={library.selectedAsset}
          setSelectedAsset={library.setSelectedAsset}
        />
      );
    // There is no selection to keep here: a picked picture goes straight to the host, reduced to
    // its `localAsset`.
    case "upload":
      return (
        <UploadSection
          onAssetSelected={({ localAsset }) => host.onReferencePicture(localAsset)}
          onCloseSheet={host.onCloseSheet}
        />
      );
  }
}

const styles = createStyles(({ spacing }) => ({
  top: view({ gap: spacing.base, paddingHorizontal: spacing.lg, paddingBottom: spacing.base }),
  content: view({ flex: 1 }),
}));
