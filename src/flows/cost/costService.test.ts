// The cost service, through the calls that the app makes of it.
import { askForFault, seed, signInAnew } from "@test/account";
import { logger } from "@/core/logger";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { myProjectsAsyncThunk } from "@/store/session/accountThunks";
import { selectMyProjects } from "@/store/session/sessionSelectors";
import { store } from "@/store/store";
import {
  deleteCostEstimate,
  estimateRenovationCost,
  generateCostReportPDF,
  hasSavedEstimates,
  loadCostEstimate,
  loadSavedEstimates,
  refreshPricesWithLocation,
  saveCostEstimate,
} from "@/core/api/costEstimates";
import type { SavedEstimateEntry } from "@/core/api/costTypes";

/**
 * Both are filled anew before each test, from an account of its own, so no test depends on what
 * another one saved or deleted.
 */
let projectId: string;
let entry: SavedEstimateEntry;

// The order matters: the seed belongs to the account just signed in, and the store knows the
// project only after the thunk has run. The seed makes one project with estimates, which is why
// the first items are taken without a check.
beforeEach(async () => {
  // Silences the logger and the crash reports, since some tests cause failures on purpose.
  for (const level of ["debug", "info", "error"] as const) jest.spyOn(logger, level).mockImplementation();
  jest.spyOn(crashReporting, "captureException").mockImplementation();
  await signInAnew();
  await seed({ projects: 1, outputs: 1, estimates: true });
  await store.dispatch(myProjectsAsyncThunk());
  projectId = selectMyProjects(store.getState())[0]!.project_id;
  entry = (await loadSavedEstimates(projectId))[0]!;
});

// Raising the permits by 5 has to raise the total by 5, which shows that the total is worked out
// again and not just kept. The list still holding exactly one entry shows that the save replaced
// the first.
test("a second save takes the first one's place, for its owner only", async () => {
  const estimate = { ...entry, permits: entry.permits + 5 };
  const saved = { projectId, estimate, afterImageId: entry.afterImageId };
  await saveCostEstimate(saved);
  const expected = { ...estimate, calculatedTotal: entry.calculatedTotal + 5 };
  expect(await loadSavedEstimates(projectId)).toEqual([expected]);
  expect(await loadCostEstimate(entry.id, projectId)).toEqual(expected);
  await deleteCostEstimate(entry.id);
  expect(await hasSavedEstimates(projectId)).toBe(false);

  // A new account sends the very same save for a project that is not its own, and has to be
  // refused.
  await signInAnew();
  await expect(saveCostEstimate(saved)).rejects.toThrow("Failed to save cost estimate");
});

// Both bounds are strict: a total equal to the minimum or the maximum fails too.
test("an estimate comes to a sum within its own range", () => {
  const { calculatedTotal, totalCost } = entry;
  expect(calculatedTotal).toBeGreaterThan(totalCost.min);
  expect(calculatedTotal).toBeLessThan(totalCost.max);
});

// Converts the materials to another place and then converts the result back, so a loss on either
// way would show. In the last line the entry is the object under test, because it has more fields
// than a refresh returns; only the returned ones are compared.
test("prices and currency follow the place, there and back", async () => {
  const away = await refreshPricesWithLocation(entry.materials, "Oviedo, Asturias");
  expect(away).toMatchObject({ currency: "€", location: { country: "ES", city: "Oviedo" } });
  expect(away.totalCost).not.toEqual(entry.totalCost);
  expect(entry).toMatchObject(await refreshPricesWithLocation(away.materials, "Sacramento, California"));
});

// Each body arrives with status 200, so a successful status alone must not count as an estimate, a
// report or new prices. The fault is set for three times, as three calls follow.
test.each([null, {}, "", "bm8gUERG", { materials: [null] }])("the answer %j is a failure", async (body) => {
  await askForFault({ method: "POST", status: 200, body, times: 3 });
  await expect(estimateRenovationCost({ beforeImage: "a", afterImage: "b" })).rejects.toThrow();
  await expect(generateCostReportPDF(entry, null, {})).rejects.toThrow("Failed to generate PDF report");
  await expect(refreshPricesWithLocation([], "Ceuta")).rejects.toThrow("Failed to refresh prices");
});
