// The signed-in account's own data, and the few changes that the session sends back.
import { service } from "@/core/api/clients";
import { deleteAllProjectEstimates } from "@/core/api/costEstimates";
import { getProjects } from "@/core/api/projectApi";
import { stagingProjectShape } from "@/core/api/projectShapes";
import type { Collection, ColorTone } from "@/core/api/projectTypes";
import type {
  DbUser,
  DesignerChat,
  ReferralResult,
  UserAsset,
  UserUpdateRequest,
  VirtualStagingProject,
  YearRecap,
} from "@/core/api/sessionTypes";
import { keepGood, optional } from "@/core/api/shape";
import { setHasTies } from "@/core/device/flags";
import { downloadImageAsBase64 } from "@/core/device/pictures";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { createAccountThunk } from "../createAppThunk";
import { selectIsLoggedIn, selectUser } from "./sessionSelectors";

/**
 * Both requests run side by side, and if either fails the whole load fails, so the session never
 * takes one list without the other.
 */
export async function loadMyProjects() {
  const [projects, virtualStaging] = await Promise.all([
    getProjects(),
    service.get<VirtualStagingProject[]>("virtual-staging/projects", {
      expect: keepGood(stagingProjectShape),
    }),
  ]);
  return { projects, virtualStagingProjects: virtualStaging.data };
}

export const myProjectsAsyncThunk = createAccountThunk("session/myProjects", loadMyProjects);

export const myCollectionsAsyncThunk = createAccountThunk("session/myCollections", async () => {
  const { data } = await service.get<{ collections: Collection[] }>("mycollections", {
    expect: { collections: keepGood({ id: "text" }) },
  });
  return data.collections;
});

export const getDbUserThunk = createAccountThunk("session/getDbUser", async () => {
  const { data } = await service.get<DbUser>("user", { expect: "record" });
  return data;
});

/** A new picture is named by its local file: its content has no place in an action. */
type UserChanges = Omit<UserUpdateRequest, "base64Image"> & { pictureUri?: string };

export const updateUser = createAccountThunk(
  "session/updateUser",
  async ({ pictureUri, ...changes }: UserChanges) => {
    try {
      // Without a pictureUri nothing is downloaded. A failed download throws here, before anything
      // is posted.
      const base64Image = pictureUri && (await downloadImageAsBase64(pictureUri));
      const { data } = await service.post<{ user: DbUser }>(
        "user/update",
        { ...changes, base64Image },
        { expect: { user: "record" } },
      );
      return { user: data.user };
    } catch (error) {
      logger.error("Failed to update user", error);
      // Thrown again so that the operation ends as rejected; the fulfilled case, which overwrites
      // dbData and the display name, then doesn't run.
      throw error;
    }
  },
);

/**
 * The const assertion keeps "text" a literal type instead of widening it to string. Both asset
 * lists are checked against this one shape.
 */
const asset = { asset_id: "text" } as const;

export const getUserAssets = createAccountThunk("session/getUserAssets", async () => {
  const { data } = await service.get<{ assets: UserAsset[]; recentRenovationAssets: UserAsset[] }>(
    "account/assets",
    { expect: { assets: keepGood(asset), recentRenovationAssets: keepGood(asset) } },
  );
  return data;
});

/**
 * A plain function beside its thunk, so that it can also be called without dispatching. Only
 * chat_id must be present; a chat without a last message or preview images is still accepted.
 */
export async function loadChats() {
  const { data } = await service.get<DesignerChat[]>("designergpt/chats", {
    expect: keepGood({
      chat_id: "text",
      last_message: optional("text"),
      preview_images: optional(["text"]),
    }),
  });
  return data;
}

export const getChats = createAccountThunk("chats", loadChats);

export const fetchUserColorTones = createAccountThunk("fetchUserColorTones", async () => {
  const { data } = await service.get<{ colorTones?: ColorTone[] }>("user/colorTones", {
    expect: { colorTones: optional(keepGood("record")) },
  });
  return data;
});

export const getYearRecapDataThunk = createAccountThunk(
  "session/getYearRecapData",
  async (_: void, { getState }) => {
    // Signed out, no request is made, and the operation still ends as fulfilled, with undefined.
    if (!selectIsLoggedIn(getState())) return undefined;
    try {
      const { data } = await service.get<YearRecap>("user/year-recap/2025", {
        expect: { project_count: "number", renovation_grid: optional(keepGood("record")) },
      });
      return data;
    } catch (error) {
      logger.error("Failed to fetch year recap data", error);
      // The failure is logged and ends here: the operation is fulfilled with undefined, and its
      // caller sees no rejection.
      return undefined;
    }
  },
);

/**
 * Takes one id, a list of ids, or both; the estimates of each id given are deleted.
 */
type ProjectDeletionRequest = { projectId?: string; project_ids?: string[] };

export const deleteProject = createAccountThunk(
  "session/deleteProject",
  async ({ projectId, project_ids }: ProjectDeletionRequest, { getState, dispatch }) => {
    // Comes first and stands outside the try: if the deletion fails, the estimates stay, no reload
    // starts and the operation is rejected.
    await service.post("project/delete", { project_id: projectId, project_ids });
    const user = selectUser(getState());
    const deleteEstimates = (id: string) => deleteAllProjectEstimates(id, user, id);
    try {
      if (projectId) await deleteEstimates(projectId);
      if (project_ids) await Promise.all(project_ids.map(deleteEstimates));
    } catch (error) {
      // The projects are already deleted at this point, so leftover estimates are reported without
      // turning the operation into a failure. With several ids, Promise.all gives up at the first
      // error, but the other deletions already started run on.
      crashReporting.captureException(error);
    }
    // Not awaited: the deletion ends at once, and the list in the session changes when the reload
    // answers.
    void dispatch(myProjectsAsyncThunk());
  },
);

/**
 * The flag is set after success and after failure alike, and the caller waits for it. Its own
 * error is swallowed, so what comes out is the result or the error of the request itself.
 */
export async function sendReferralCode(referralCode: string) {
  const expect = { success: "boolean", message: "text" } as const;
  const { data } = await service
    .post<ReferralResult>("/referral/apply", { referralCode }, { expect })
    // Without an answer it may have been applied, and a refusal can mean that another one was.
    .finally(() => setHasTies().catch(() => undefined));
  return data;
}

export const applyReferralCode = createAccountThunk(
  "session/applyReferralCode",
  ({ referralCode }: { referralCode: string }) => sendReferralCode(referralCode),
);

/**
 * The user has already seen the dialog when this throws. The new error carries the first one as
 * its cause, and a caller must still handle the rejection.
 */
export async function deleteAccount() {
  try {
    const { data } = await service.post("user/deleteAccount");
    return data;
  } catch (cause) {
    showDialog({ title: "Something went wrong. Please try again" });
    throw new Error("Something went wrong while deleting account", { cause });
  }
}
