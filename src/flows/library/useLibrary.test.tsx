import { onlineManager, QueryClientProvider } from "@tanstack/react-query";
import { logger } from "@/core/logger";
import { act, renderHook, waitFor } from "@testing-library/react";
import { appendFile } from "@/core/api/filePart";
import { getCatalogFromLibraryMaterial } from "@/core/api/libraryMaterial";
import { queryClient } from "@/core/api/queryClient";
import { askForFault, signInAnew } from "@test/account";
import { dot } from "@test/openNewProject";
import {
  DEFAULT_MATERIAL_CATALOGS,
  deleteUploadById,
  fetchAllMaterials,
  fetchMaterialCatalogOptions,
  uploadLibraryAsset,
} from "./libraryApi";
import { useLibrary } from "./useLibrary";

async function formOf(name: string) {
  const form = new FormData();
  await appendFile(form, "file", dot);
  form.append("name", name);
  return form;
}

async function libraryWith(name: string) {
  const { result } = renderHook(() => useLibrary({ collection: "Materials" }), {
    wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
  });
  await waitFor(() => expect(result.current.isLoadingUploads).toBe(false));
  await act(async () => result.current.uploadAsset(await formOf(name)));
  await waitFor(() => expect(result.current.uploads).toHaveLength(1));
  return { result, id: result.current.uploads[0]!.id };
}

beforeEach(signInAnew);
afterEach(() => {
  queryClient.clear();
  onlineManager.setOnline(true);
});

test("a deletion shows at once, and is taken back when the service refuses it", async () => {
  const { result, id } = await libraryWith("Oak");
  await askForFault({ method: "DELETE", status: 500, delayMs: 400 });
  await askForFault({ path: "uploads/me", status: 500, times: 0 });

  const refused = expect(result.current.deleteUpload(id)).rejects.toThrow();
  await waitFor(() => expect(result.current.uploads).toEqual([]));
  await act(() => refused);
  await waitFor(() => expect(result.current.uploads).toHaveLength(1));
});

test("offline an upload fails, and does not wait for the network", async () => {
  const { result } = await libraryWith("Oak");
  const form = await formOf("Ash");
  onlineManager.setOnline(false);
  const network = jest.spyOn(globalThis, "fetch").mockRejectedValue(new TypeError("Failed to fetch"));
  await act(() => expect(result.current.uploadAsset(form)).rejects.toThrow());
  network.mockRestore();
});

test("a new catalogue keeps the name", async () => {
  const { result, id } = await libraryWith("Oak");
  await act(() =>
    result.current.updateMaterial({ id, payload: { name: "", attributes: { catalog: "WOOD" } } }),
  );
  const { data } = await act(() => fetchAllMaterials());
  for (const material of [result.current.uploads[0]!, data!.find((one) => one.id === id)!])
    expect([material.attributes?.name, getCatalogFromLibraryMaterial(material)]).toEqual(["Oak", "WOOD"]);
});

test("an upload is its owner's alone", async () => {
  const { id } = (await uploadLibraryAsset(await formOf("Oak")))!;
  await signInAnew();
  expect((await fetchAllMaterials()).data?.map((material) => material.id)).not.toContain(id);
  await expect(deleteUploadById(id)).rejects.toMatchObject({ response: { status: 404 } });
});

test("a refused upload carries the service's answer", async () => {
  await askForFault({ path: "upload", status: 413, body: { message: "Too large" } });
  await expect(uploadLibraryAsset(await formOf("Oak"))).rejects.toMatchObject({
    message: "Upload failed",
    response: { status: 413, data: { message: "Too large" } },
  });
});

test.each([{ status: 500 }, { status: 200, body: { attributes: { catalog: { values: [] } } } }])(
  "the built-in catalogues stand in for the answer %j",
  async (fault) => {
    jest.spyOn(logger, "warn").mockReturnValue();
    await askForFault({ path: "materials/attributes", ...fault });
    expect(await fetchMaterialCatalogOptions()).toEqual(DEFAULT_MATERIAL_CATALOGS);
  },
);
