// A grid of pictures that loads page by page. Search and filters act on the pages loaded so far.
import { type QueryKey, useInfiniteQuery } from "@tanstack/react-query";
import { ActivityIndicator } from "react-native";
import { theme } from "@/theme/tokens";
import { LibraryTile } from "../grid/LibraryTile";
import { GridMessage, LoadingBlock, TileGrid } from "../grid/TileGrid";
import { captionOf, type ImageRecord, narrowRecords, pictureOf, type RecordSearch } from "./imageRecords";

/**
 * What a section passes through from the library: how to narrow the pictures, and which one is
 * ticked.
 */
export type ImageChoice = Pick<RecordSearch, "searchTerm" | "filters"> & {
  selectedAsset?: ImageRecord;
  setSelectedAsset?: (record: ImageRecord) => void;
};

type InfiniteImageGridProps<Page> = ImageChoice &
  RecordSearch & {
    /**
     * Pages are cached under this key alone. Search and filters are not part of it, so changing
     * them narrows the loaded pages without a new request.
     */
    queryKey: QueryKey;
    queryFn: (page: number) => Promise<Page>;
    /** None after the last page. */
    getNextPageParam: (last: Page) => number | undefined;
    initialPageParam?: number;
    staleTime?: number;
    emptyText?: string;
    errorText?: string;
  };

/**
 * Loads pages, flattens them into one list and narrows that list on the device. Pages stay fresh
 * for five minutes by default, and unused ones are kept for ten.
 */
export function InfiniteImageGrid<Page extends { data?: ImageRecord[]; posts?: ImageRecord[] }>({
  queryKey,
  queryFn,
  getNextPageParam,
  initialPageParam = 1,
  staleTime = 300_000,
  selectedAsset,
  setSelectedAsset,
  emptyText,
  errorText = "Failed to load items",
  ...search
}: InfiniteImageGridProps<Page>) {
  const { data, isLoading, isError, hasNextPage, isFetchingNextPage, fetchNextPage } = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => queryFn(pageParam),
    getNextPageParam,
    initialPageParam,
    staleTime,
    gcTime: 600_000,
    refetchOnMount: false,
  });
  // True only for the first load. Later pages show a spinner in the footer and leave the grid in
  // place.
  if (isLoading) return <LoadingBlock label="Loading images" />;
  if (isError) return <GridMessage role="alert" message={errorText} />;

  // A page may carry its records as `data` or as `posts`, and `data` wins. A page with neither
  // adds nothing.
  const records = data?.pages.flatMap((page) => page.data ?? page.posts ?? []) ?? [];
  const section = {
    items: narrowRecords(records, search),
    emptyText:
      emptyText ?? (search.searchTerm ? "No items found matching your search" : "No items available"),
  };
  // `narrowedBy` is text, so it changes with the content of the search and filters and not with
  // the identity of their objects. Reaching the end asks for a page only if there is one and none
  // is on its way. The tick is matched by id, so it holds for a record that has been loaded anew.
  return (
    <TileGrid
      label="Community images grid"
      sections={[section]}
      narrowedBy={JSON.stringify([search.searchTerm, search.filters])}
      renderTile={(item) => (
        <ImageGridCard item={item} isSelected={item.id === selectedAsset?.id} onSelect={setSelectedAsset} />
      )}
      onEndReached={() => hasNextPage && !isFetchingNextPage && fetchNextPage()}
      footer={
        isFetchingNextPage && (
          <ActivityIndicator aria-label="Loading more images" color={theme.colors.primary} />
        )
      }
    />
  );
}

type ImageGridCardProps = { item: ImageRecord; isSelected: boolean; onSelect?: (item: ImageRecord) => void };

/**
 * A record with neither name nor title gets an empty name.
 */
const ImageGridCard = ({ item, isSelected, onSelect }: ImageGridCardProps) => (
  <LibraryTile
    kind="image"
    name={captionOf(item) ?? ""}
    picture={pictureOf(item)}
    isSelected={isSelected}
    onPress={() => onSelect?.(item)}
  />
);
