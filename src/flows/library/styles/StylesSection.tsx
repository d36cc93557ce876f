import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceStylesCatalogLoading } from "@/store/workspace/workspaceOptionSelectors";
import { LibraryTile, UploadTile } from "../grid/LibraryTile";
import { LoadingBlock, TileGrid } from "../grid/TileGrid";
import { narrowStyles, selectStyleEntries } from "./styleEntries";

type StylesSectionProps = {
  searchTerm?: string;
  /** None means all. */
  selectedStyleGroups?: string[];
  selectedStyleId?: string;
  /** With the empty text when the selected style is pressed again. */
  onSelectStyle?: (id: string) => void;
  /** Without it there is no upload tile. */
  onUploadPress?: () => void;
  isUploading?: boolean;
};

export function StylesSection({
  searchTerm = "",
  selectedStyleGroups,
  selectedStyleId,
  onSelectStyle,
  onUploadPress,
  isUploading = false,
}: StylesSectionProps) {
  const isLoading = useAppSelector(selectWorkspaceStylesCatalogLoading);
  const entries = useAppSelector(selectStyleEntries);
  if (isLoading) return <LoadingBlock label="Loading styles" text="Loading styles..." />;

  const section = {
    leading: onUploadPress && <UploadTile kind="style" isUploading={isUploading} onPress={onUploadPress} />,
    items: narrowStyles(entries, selectedStyleGroups ?? [], searchTerm),
    emptyText: searchTerm ? "No styles found matching your search" : "No styles available",
  };
  return (
    <TileGrid
      label="Style selection grid"
      sections={[section]}
      narrowedBy={JSON.stringify([searchTerm, selectedStyleGroups])}
      renderTile={({ id, name, style_name, previewImage }) => (
        <LibraryTile
          kind="style"
          name={name || style_name || "Unnamed style"}
          picture={previewImage}
          isSelected={id === selectedStyleId}
          disabled={isUploading}
          onPress={() => onSelectStyle?.(id === selectedStyleId ? "" : id)}
        />
      )}
    />
  );
}
