// The screens that show something of the account, opened on what their callers would have fetched or chosen.
import { fetchConsultationById, fetchConsultations } from "@/core/api/consultationsApi";
import { loadSavedEstimates } from "@/core/api/costEstimates";
import { featureRequestAPI } from "@/core/api/featureRequestAPI";
import { getForumPage } from "@/core/api/forumApi";
import { createVirtualStagingProject } from "@/core/api/virtualStagingApi";
import { navigate } from "@/core/navigation";
import { imageUrl } from "@/core/utils/imageUrl";
import { required } from "@/core/utils/required";
import { toolIntro } from "@/flows/projectFlow/toolIntros";
import { setSelectedBoardId } from "@/store/board/boardSlice";
import { getBoardsAsyncThunk } from "@/store/board/boardThunks";
import { setDescribeModePrompt } from "@/store/describeMode/describeModeSlice";
import {
  describeModeCreate,
  getDescribeModeInspirationImages,
} from "@/store/describeMode/describeModeThunks";
import { setChatId } from "@/store/designerGpt/designerGptSlice";
import { getChats, getUserAssets } from "@/store/session/accountThunks";
import { selectGifs, selectUser, selectUserAssets } from "@/store/session/sessionSelectors";
import { setBlogDeepLink } from "@/store/session/sessionSlice";
import { selectPaintColorGroups } from "@/store/workspace/paintSelectors";
import { detectObjectsAsyncThunk } from "@/store/workspace/productSearchThunks";
import {
  setPanelPaintSelectedGroupId,
  setPanelSelectedToolId,
  setProductSearchImageId,
  setWorkspaceStepsType,
} from "@/store/workspace/workspaceActions";
import { selectInteriorStyles } from "@/store/workspace/workspaceOptionSelectors";
import type { Entry } from "../door";

/**
 * An undefined list and an empty one both end as undefined here, so `required` gets the same
 * message for either, such as "There is no estimate". The openers below lean on this instead of
 * checking their lists themselves.
 */
const first = <Item>(items: Item[] | undefined, what: string) => required(items?.[0], `There is no ${what}`);

const photoOf = ({ project }: Entry) => project.input.user_asset.asset_id;
/**
 * Takes the first output, so a door that opens on a result needs a past with at least one output.
 */
const resultOf = ({ project }: Entry) => first(project.outputs, "result").asset.asset_id;

export function openBlogLink(entry: Entry) {
  // The link and the steps type go into the store before the navigation, because the loading
  // screen is given no parameters to find them in.
  entry.dispatch(setBlogDeepLink({ imageUrl: imageUrl(photoOf(entry)), article: "a-calmer-living-room" }));
  entry.dispatch(setWorkspaceStepsType("renovate"));
  navigate("BlogDeepLinkLoadingScreen");
}

/**
 * `toolUsed` is left out on purpose of the parameters' meaning: without a tool, AfterSaveScreen
 * does not limit its cost card to the listed tools, so the remote setting alone decides.
 */
export const openAfterSave = (entry: Entry) =>
  navigate("AfterSaveScreen", { savedImageId: resultOf(entry), originalImageId: photoOf(entry) });

/**
 * The same pair as for the saved picture, but this screen calls the result `imageAssetId` and the
 * photo `inputImageId`.
 */
export const openFeedImage = (entry: Entry) =>
  navigate("MobileFeedImageScreen", { imageAssetId: resultOf(entry), inputImageId: photoOf(entry) });

export async function openEstimate({ project, getState }: Entry) {
  const projectId = project.project_id;
  // The user is read from the store at the moment of the call, so the account has to be loaded by
  // then.
  const costEstimate = first(await loadSavedEstimates(projectId, selectUser(getState())), "estimate");
  const { beforeImageUrl, afterImageUrl, afterImageId } = costEstimate;
  // The result travels by id and the photo by URL: `originalImageId` is null, and `beforeImageUrl`
  // is passed a second time as `originalBeforeImageUrl`.
  navigate("CostOverviewScreen", {
    ...{ costEstimate, projectId, beforeImageUrl, afterImageUrl },
    source: "saved_estimate",
    locationEnabled: true,
    savedImageId: afterImageId,
    originalImageId: null,
    originalBeforeImageUrl: beforeImageUrl,
  });
}

export function openPaints({ dispatch, getState }: Entry) {
  dispatch(setPanelSelectedToolId("paintInterior"));
  // The panel needs both a tool and a group. The first colour family is as good as any, but there
  // has to be one, as its id is read straight away.
  dispatch(setPanelPaintSelectedGroupId(first(selectPaintColorGroups(getState()), "colour family").id));
  navigate("ExploreColorScreen");
}

export async function openChat({ dispatch }: Entry) {
  // `unwrap` turns a failed request into an exception, so neither the chat id nor the screen is
  // set on a list that never came.
  dispatch(setChatId(first(await dispatch(getChats()).unwrap(), "chat").chat_id));
  navigate("DesignerGptChatScreen");
}

export function openDescribe({ dispatch }: Entry) {
  // Not awaited: the screen opens while the inspiration images are still on their way.
  void dispatch(getDescribeModeInspirationImages());
  navigate("DescribeScreen");
}

export const openToolIntro = ({ getState }: Entry) =>
  navigate("ToolIntroScreen", toolIntro("flooring", selectGifs(getState())));

export function openDescribedRooms({ dispatch }: Entry) {
  // The prompt has to be in the store before `describeModeCreate`, which is dispatched without any
  // argument to carry it. The creation is not awaited, so the results screen opens while it runs.
  dispatch(setDescribeModePrompt("A bright bedroom with plants"));
  void dispatch(describeModeCreate());
  navigate("DescribeResultsScreen");
}

export async function openStaging({ dispatch, getState }: Entry) {
  // The thunk's own answer is not used; the uploads are read back through the selector.
  // `getState()` therefore has to be called after the await, since a state taken earlier would
  // lack them.
  await dispatch(getUserAssets()).unwrap();
  const assetId = first(selectUserAssets(getState()), "upload").id;
  // The project is awaited inside the argument, so the navigation waits for it, and a failed
  // creation opens no screen.
  navigate("NewVirtualStagingScreen", {
    virtualStagingProject: await createVirtualStagingProject({ assetId }),
  });
}

/**
 * Styles that are not there yet become an empty list, so the screen gets an array either way.
 */
export const openLooks = ({ getState }: Entry) =>
  navigate("StyleLooksScreen", { title: "Interior looks", data: selectInteriorStyles(getState()) ?? [] });

export function openProductSearch(entry: Entry) {
  // The image id goes first, because the detection is dispatched with an empty object and is not
  // told which picture is meant. It is not awaited, so the screen opens before the objects are
  // known.
  entry.dispatch(setProductSearchImageId(photoOf(entry)));
  void entry.dispatch(detectObjectsAsyncThunk({}));
  navigate("VisualSearchScreen", { tempAspectRatio: 4 / 3 });
}

export async function selectBoard({ dispatch }: Entry) {
  const boards = await dispatch(getBoardsAsyncThunk()).unwrap();
  // Drops boards whose pins are missing or empty. Of three boards with no pins field, an empty
  // list and two pins, the third is selected. Nothing is opened here: the function ends with the
  // board chosen.
  const filled = boards.filter(({ pins }) => pins?.length);
  dispatch(setSelectedBoardId(first(filled, "board").board_id));
}

/**
 * The whole post goes along as the parameter, not just its id.
 */
export const openPost = async () =>
  navigate("PostDetail", { post: first((await getForumPage()).posts, "post") });

export async function openRequest() {
  // Finds the request by its words and takes the first match, so a request with that text has to
  // exist. The screen gets the id alone.
  const { id } = first(await featureRequestAPI.searchFeatureRequests("Kitchen window disappears"), "post");
  navigate("FeatureRequestDetailScreen", { id });
}

/**
 * Takes the first of the list, so it is the newest only as long as the service answers in that
 * order.
 */
const newestConsultationId = async () => first((await fetchConsultations()).consultations, "consultation").id;

export const openConsultation = async () =>
  navigate("DesignConsultationResultsScreen", { consultationId: await newestConsultationId() });

export async function openFollowUp() {
  // Two requests in turn: the list gives the id, then the consultation is fetched by it, because
  // this screen takes the object as well as the id.
  const consultation = await fetchConsultationById(await newestConsultationId());
  navigate("ConsultationFollowUpScreen", { consultationId: consultation.id, consultation });
}
