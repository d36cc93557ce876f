// The Materials tab: the user's own materials above the built-in ones. It chooses by id and leaves the workspace to
// its host.
import { useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { View } from "react-native";
import { NotLoaded } from "@/components/states/NotLoaded";
import { Text } from "@/components/text/Text";
import type { Material } from "@/core/api/projectTypes";
import type { PickedImage } from "@/core/device/pickImage";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text, view } from "@/theme/createStyles";
import { UploadTile } from "../grid/LibraryTile";
import { LoadingBlock, TileGrid } from "../grid/TileGrid";
import type { MaterialCatalog } from "../libraryApi";
import { useLibrary } from "../useLibrary";
import { materialsQuery } from "../useMaterials";
import { AddMaterialModal } from "./AddMaterialModal";
import { ALL_MATERIALS, CatalogChips } from "./CatalogChips";
import { narrowMaterials } from "./materialItems";
import { MaterialTile } from "./MaterialTile";
import { handleMaterialUpload, pickMaterialPicture } from "./materialUpload";

type MaterialMatchSectionProps = {
  searchTerm?: string;
  selectedMaterialGroups?: string[];
  selectedMaterialId?: string;
  /** With none when the selected material is pressed again. */
  onSelectMaterial?: (id: string | undefined) => void;
  /**
   * Held by the host. A defined picture opens the dialog, and setting it back to undefined closes
   * it.
   */
  newMaterial: PickedImage | undefined;
  setNewMaterial: (picture: PickedImage | undefined) => void;
  onMaterialUploaded?: (material: Material) => void;
};

/**
 * `more` is spread last, so a `source` or `catalog` in it would replace the ones set here.
 */
const trackFilter = (catalog: MaterialCatalog | undefined, more?: object) =>
  trackEvent("workspace_inspo_asset_filter_changed", {
    source: "materials",
    catalog: catalog ?? ALL_MATERIALS,
    ...more,
  });

/**
 * Two lists feed the grid: `uploads` from `useLibrary`, and the entries of `materialsQuery` that
 * have no uploader. A picked picture goes round through the host: `pick` gives it to
 * `setNewMaterial`, it comes back as `newMaterial`, and that opens the dialog whose save starts
 * the upload.
 */
export function MaterialMatchSection({
  searchTerm,
  selectedMaterialGroups: groups,
  selectedMaterialId,
  onSelectMaterial,
  newMaterial,
  setNewMaterial,
  onMaterialUploaded,
}: MaterialMatchSectionProps) {
  // `isLoading` is true only while there is no data yet, so a background refetch leaves the grid
  // on the screen.
  const { data: library, isLoading, refetch } = useQuery(materialsQuery);
  const { uploads, isUploadsError, refetchUploads, uploadAsset, isUploading } = useLibrary();
  const [catalog, setCatalog] = useState<MaterialCatalog>();

  // The array of groups is compared by reference, so the host should pass the same one between
  // renders; a new array with equal contents runs the effect again.
  useEffect(() => {
    // An empty array of groups counts as no filter. On mount with nothing set, no event is sent.
    if (catalog || groups?.length || searchTerm)
      trackFilter(catalog, { material_groups: groups ?? [], ...(searchTerm && { search_term: searchTerm }) });
  }, [catalog, groups, searchTerm]);

  // This return has to stay below the hooks, which must run in the same order on every render.
  if (isLoading) return <LoadingBlock label="Loading materials" text="Loading materials..." />;

  // One filter for both sections, so a chip, a group or a search term narrows the user's own and
  // the built-in materials alike.
  const filter = { catalog, groups, searchTerm };
  // Entries with an `uploaderId` are left out, since the first section takes the user's own from
  // `uploads`. Without data the list is empty, and the missing `library` brings up the notice with
  // its retry.
  const builtIn = (library?.data ?? []).filter(({ uploaderId }) => !uploaderId);
  // A cancelled or too large pick gives undefined, which is passed on as it is and leaves the
  // dialog closed.
  const pick = async () => setNewMaterial(await pickMaterialPicture());

  // The dialog is rendered also while there is no picture, which is why `onSave` checks
  // `newMaterial` before it uploads.
  return (
    <>
      <TileGrid
        label="Material selection grid"
        header={
          <>
            <Text variant="xs" style={styles.tip}>
              {"Tip: Tap & hold a panel for its full name. Tap a card and click “✔”."}
            </Text>
            <CatalogChips
              chosen={catalog}
              onChoose={(chosen) => {
                setCatalog(chosen);
                // Takes `chosen`, because `catalog` still holds the previous value until the next
                // render.
                trackFilter(chosen);
              }}
            />
          </>
        }
        sections={[
          {
            heading: (
              <Heading
                title="MY MATERIALS"
                line="Upload a photo to add it to the Revevoraror Odidira. Photos are private to you."
              />
            ),
            leading: <UploadTile kind="material" isUploading={isUploading} onPress={pick} />,
            items: narrowMaterials(uploads, filter),
            notice: isUploadsError && (
              <NotLoaded title="Your materials could not be loaded" onRetry={refetchUploads} />
            ),
          },
          {
            heading: <Heading title="OLVO CATALOG" />,
            items: narrowMaterials(builtIn, filter),
            emptyText: searchTerm ? "No materials found matching your search" : "No materials available",
            notice: !library && <NotLoaded title="No materials available" onRetry={refetch} />,
          },
        ]}
        renderTile={(item) => (
          <MaterialTile {...item} isSelected={item.id === selectedMaterialId} onSelect={onSelectMaterial} />
        )}
      />
      <AddMaterialModal
        visible={newMaterial !== undefined}
        pendingUploadAsset={newMaterial}
        onClose={() => setNewMaterial(undefined)}
        onSave={(form) =>
          newMaterial && handleMaterialUpload(newMaterial, form, { uploadAsset, onMaterialUploaded })
        }
      />
    </>
  );
}

/**
 * Without `line`, as above the built-in materials, only the title is drawn.
 */
const Heading = ({ title, line }: { title: string; line?: string }) => (
  <View style={styles.heading}>
    <Text role="heading" aria-level={3} variant="xs" style={styles.title}>
      {title}
    </Text>
    {line && (
      <Text variant="xs" style={styles.line}>
        {line}
      </Text>
    )}
  </View>
);

const styles = createStyles(({ colors, spacing, fontFamily }) => ({
  tip: text({ paddingHorizontal: spacing.lg, paddingBottom: spacing.base, color: colors.textSecondary }),
  heading: view({
    gap: spacing.xs,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.lg,
    paddingBottom: spacing.base,
  }),
  title: text({ letterSpacing: 0.6, fontFamily: fontFamily.semibold }),
  line: text({ color: colors.textSecondary }),
}));
