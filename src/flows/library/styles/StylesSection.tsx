/*
 * Shows the styles from the store as a single grid section, narrowed by groups and search term.
 * Selectors supply the entries and the state of their loading, and the retry dispatches the thunk
 * that fetches them again. Selecting and uploading go to the parent through callbacks.
 */
import { NotLoaded } from "@/components/states/NotLoaded";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectHasFailed } from "@/store/session/sessionSelectors";
import { getStylesAsyncThunk } from "@/store/workspace/catalogueThunks";
import { selectWorkspaceStylesCatalogLoading } from "@/store/workspace/workspaceOptionSelectors";
import { LibraryTile, UploadTile } from "../grid/LibraryTile";
import { LoadingBlock, TileGrid } from "../grid/TileGrid";
import { narrowStyles, selectIsCatalogueThere, selectStyleEntries } from "./styleEntries";

type StylesSectionProps = {
  searchTerm?: string;
  /** None means all. */
  selectedStyleGroups?: string[];
  selectedStyleId?: string;
  /** With the empty text when the selected style is pressed again. */
  onSelectStyle?: (id: string) => void;
  /** Without it there is no upload tile. */
  onUploadPress?: () => void;
  /**
   * Marks the upload tile as busy and disables the style tiles meanwhile.
   */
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
  const hasFailed = useAppSelector(selectHasFailed(getStylesAsyncThunk));
  const isCatalogueThere = useAppSelector(selectIsCatalogueThere);
  const entries = useAppSelector(selectStyleEntries);
  const dispatch = useAppDispatch();
  // After a failure the grid is shown even if the loading flag is set, so that the notice and its
  // retry can be reached.
  if (isLoading && !hasFailed) return <LoadingBlock label="Loading styles" text="Loading styles..." />;

  // The notice depends on whether the catalogue is there, not on `hasFailed`: styles already held
  // stay without a notice when a later fetch fails.
  const section = {
    leading: onUploadPress && <UploadTile kind="style" isUploading={isUploading} onPress={onUploadPress} />,
    items: narrowStyles(entries, selectedStyleGroups ?? [], searchTerm),
    emptyText: searchTerm ? "No styles found matching your search" : "No styles available",
    notice: !isCatalogueThere && (
      <NotLoaded title="The styles could not be loaded" onRetry={() => dispatch(getStylesAsyncThunk())} />
    ),
  };
  // `narrowedBy` is a string, so equal filters give an equal value even if the array of groups is
  // a new one. The term "oak" without groups gives ["oak",null].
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
