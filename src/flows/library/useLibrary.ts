// The user's own uploads in the query cache. An edit or a deletion shows at once and is taken back when the service
// refuses it; an upload shows when the service lists it.
import { useMutation, useQuery } from "@tanstack/react-query";
import { forThisAccount } from "@/core/accountData";
import { queryClient } from "@/core/api/queryClient";
import {
  deleteUploadById,
  fetchMyUploads,
  type LibraryUpload,
  updateUploadAttributes,
  type UploadChange,
  uploadLibraryAsset,
} from "./libraryApi";

type LibraryOptions = { collection?: string };
type CachedUploads = LibraryUpload[] | { data?: LibraryUpload[] };
type Update = { id: string; payload: UploadChange };

/** Every collection's key begins with this one. */
const allUploads = ["library", "uploads"];

const reloadUploads = () => void queryClient.invalidateQueries({ queryKey: allUploads });

const listOf = (cached?: CachedUploads) => (Array.isArray(cached) ? cached : cached?.data);

/** The steps around a request that changes every cached list by `change` before it is answered. */
const shownAtOnce = <Input>(change: (list: LibraryUpload[], input: Input) => LibraryUpload[]) => ({
  async onMutate(input: Input) {
    await queryClient.cancelQueries({ queryKey: allUploads });
    const snapshots = queryClient.getQueriesData<CachedUploads>({ queryKey: allUploads });
    queryClient.setQueriesData<CachedUploads>({ queryKey: allUploads }, (cached) => {
      if (Array.isArray(cached)) return change(cached, input);
      return cached?.data ? { ...cached, data: change(cached.data, input) } : cached;
    });
    return forThisAccount(() => snapshots.forEach(([key, cached]) => queryClient.setQueryData(key, cached)));
  },
  onError: (_error: Error, _input: Input, takeBack?: () => void) => takeBack?.(),
  onSettled: reloadUploads,
});

const updated = (upload: LibraryUpload, { name, attributes }: UploadChange): LibraryUpload => ({
  ...upload,
  ...(name && { filename: name }),
  ...(attributes && { attributes: { ...upload.attributes, ...attributes } }),
});

const updating = {
  mutationFn: ({ id, payload }: Update) => updateUploadAttributes(id, payload),
  ...shownAtOnce<Update>((list, { id, payload }) =>
    list.map((one) => (one.id === id ? updated(one, payload) : one)),
  ),
};

const deleting = {
  mutationFn: deleteUploadById,
  ...shownAtOnce<string>((list, id) => list.filter((one) => one.id !== id)),
};

export function useLibrary(options: LibraryOptions = {}) {
  const collection = options.collection?.toLowerCase();
  const uploadsQuery = useQuery<CachedUploads>({
    queryKey: collection ? [...allUploads, collection] : allUploads,
    queryFn: () => fetchMyUploads(collection ? { collection } : undefined),
  });
  const upload = useMutation({ mutationFn: uploadLibraryAsset, onSuccess: reloadUploads });
  const update = useMutation(updating);
  const deletion = useMutation(deleting);

  return {
    uploads: (listOf(uploadsQuery.data) ?? []).filter(({ uploaderId }) => typeof uploaderId === "string"),
    uploadsQuery,
    isLoadingUploads: uploadsQuery.isLoading,
    isUploadsError: uploadsQuery.isError,
    refetchUploads: uploadsQuery.refetch,
    uploadAsset: upload.mutateAsync,
    uploadAssetStatus: upload.status,
    isUploading: upload.isPending,
    updateMaterial: update.mutateAsync,
    updateMaterialStatus: update.status,
    deleteUpload: deletion.mutateAsync,
    deleteUploadStatus: deletion.status,
  };
}

export function useLibraryUploads(options?: LibraryOptions) {
  const { uploads, isLoadingUploads, isUploadsError, refetchUploads } = useLibrary(options);
  return { uploads, isLoading: isLoadingUploads, isError: isUploadsError, refetch: refetchUploads };
}
