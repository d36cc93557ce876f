// Turns the picture of a blog link into a project, once, and then opens the canvas on top of the tabs.
import { closeScreens, navigate, useOwnScreen } from "@/core/navigation";
import { productAnalytics } from "@/core/services/analytics/productAnalytics";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import type { BlogDeepLink } from "@/store/session/sessionState";
import { clearBlogDeepLink } from "@/store/session/sessionSlice";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import { uploadImageAsyncThunk } from "@/store/workspace/uploadImageThunk";
import { setTellOlvoInputText, setWorkspaceStepsType } from "@/store/workspace/workspaceActions";

export function useBlogLinkProject(link: BlogDeepLink, finishProgress: (then: () => void) => void) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const { isInFront } = useOwnScreen();

  useOnMount(() => {
    // Not before: a sketch that the link would close is still being drawn until its user lets it go.
    dispatch(setWorkspaceStepsType("renovate"));
    const { imageUrl, tellOlvo, ref, article } = link;
    const origin = { ref: ref ?? "", article: article ?? "" };
    // Another blog link takes this landing away, and has one of its own.
    let isOpen = true;

    /** A finished upload has opened the canvas already. Whoever has gone on to another screen stays there. */
    function openWorkspace() {
      if (!isOpen) return;
      if (isInFront()) navigate("MobileWorkspaceScreen");
      closeScreens(["BlogDeepLinkLoadingScreen"]);
    }

    function leave() {
      dispatch(clearBlogDeepLink());
      openWorkspace();
    }

    async function createProject() {
      try {
        const { project } = await dispatch(uploadImageAsyncThunk({ imageUrl: imageUrl! })).unwrap();
        // An upload empties the prompt, so the prompt comes after it.
        if (tellOlvo && project?.project_id === selectWorkspaceCollectionId(getState()))
          dispatch(setTellOlvoInputText(tellOlvo));
        trackEvent("blog_deep_link_image_loaded", origin);
        productAnalytics.capture("$set", {
          $set: {
            blog_deep_link_source: ref || "blog",
            blog_deep_link_article: origin.article,
            last_blog_deep_link_at: new Date().toISOString(),
          },
        });
        finishProgress(leave);
      } catch (error) {
        const message = (error as { message?: string } | undefined)?.message ?? String(error);
        trackEvent("blog_deep_link_error", { ...origin, error: message });
        leave();
      }
    }

    if (imageUrl) void createProject();
    else openWorkspace();
    return () => void (isOpen = false);
  });
}
