// The signed-in account's own data, and the few changes that the session sends back.
import { service } from "@/core/api/clients";
import { deleteAllProjectEstimates } from "@/core/api/costEstimates";
import type { Collection, ColorTone, Project } from "@/core/api/projectTypes";
import type {
  DbUser,
  DesignerChat,
  ReferralResult,
  UserAsset,
  UserUpdateRequest,
  VirtualStagingProject,
  YearRecap,
} from "@/core/api/sessionTypes";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { required } from "@/core/utils/required";
import { createAccountThunk } from "../createAppThunk";
import { selectIsLoggedIn, selectUser } from "./sessionSelectors";

export const myProjectsAsyncThunk = createAccountThunk("session/myProjects", async () => {
  const [projects, virtualStaging] = await Promise.all([
    service.get<{ projects?: Project[] }>("properties"),
    service.get<VirtualStagingProject[]>("virtual-staging/projects"),
  ]);
  return { projects: required(projects.data?.projects), virtualStagingProjects: virtualStaging.data };
});

export const myCollectionsAsyncThunk = createAccountThunk("session/myCollections", async () => {
  const { data } = await service.get<{ collections?: Collection[] }>("mycollections");
  return required(data?.collections);
});

export const getDbUserThunk = createAccountThunk("session/getDbUser", async () => {
  const { data } = await service.get<DbUser>("user");
  return data;
});

export const updateUser = createAccountThunk("session/updateUser", async (changes: UserUpdateRequest) => {
  try {
    const { data } = await service.post<{ user?: DbUser }>("user/update", changes);
    return { user: required(data?.user) };
  } catch (error) {
    logger.error("Failed to update user", error);
    throw error;
  }
});

export const getUserAssets = createAccountThunk("session/getUserAssets", async () => {
  const { data } = await service.get<{ assets: UserAsset[]; recentRenovationAssets: UserAsset[] }>(
    "account/assets",
  );
  return data;
});

export const getChats = createAccountThunk("chats", async () => {
  const { data } = await service.get<DesignerChat[]>("designergpt/chats");
  return data;
});

export const fetchUserColorTones = createAccountThunk("fetchUserColorTones", async () => {
  const { data } = await service.get<{ colorTones?: ColorTone[] }>("user/colorTones");
  return data;
});

export const getYearRecapDataThunk = createAccountThunk(
  "session/getYearRecapData",
  async (_: void, { getState }) => {
    if (!selectIsLoggedIn(getState())) return undefined;
    try {
      const { data } = await service.get<YearRecap>("user/year-recap/2025");
      return data;
    } catch (error) {
      logger.error("Failed to fetch year recap data", error);
      return undefined;
    }
  },
);

type ProjectDeletionRequest = { projectId?: string; project_ids?: string[] };

export const deleteProject = createAccountThunk(
  "session/deleteProject",
  async ({ projectId, project_ids }: ProjectDeletionRequest, { getState, dispatch }) => {
    await service.post("project/delete", { project_id: projectId, project_ids });
    const user = selectUser(getState());
    const deleteEstimates = (id: string) => deleteAllProjectEstimates(id, user, id);
    try {
      if (projectId) await deleteEstimates(projectId);
      if (project_ids) await Promise.all(project_ids.map(deleteEstimates));
    } catch (error) {
      crashReporting.captureException(error);
    }
    void dispatch(myProjectsAsyncThunk());
  },
);

export const applyReferralCode = createAccountThunk(
  "session/applyReferralCode",
  async ({ referralCode }: { referralCode: string }) => {
    const { data } = await service.post<ReferralResult | undefined>("/referral/apply", { referralCode });
    return data;
  },
);

export async function deleteAccount() {
  try {
    const { data } = await service.post("user/deleteAccount");
    return data;
  } catch (cause) {
    showDialog({ title: "Something went wrong. Please try again" });
    throw new Error("Something went wrong while deleting account", { cause });
  }
}
