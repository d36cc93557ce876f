// Turns the picture of a blog link into a project, once, and then opens the canvas on top of the tabs.
import { useEffect, useRef } from "react";
import { navigationRef, resetTo } from "@/core/navigation";
import { productAnalytics } from "@/core/services/analytics/productAnalytics";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch } from "@/store/hooks";
import type { BlogDeepLink } from "@/store/session/sessionState";
import { clearBlogDeepLink } from "@/store/session/sessionSlice";
import { uploadImageAsyncThunk } from "@/store/workspace/uploadImageThunk";
import { setTellOlvoInputText } from "@/store/workspace/workspaceActions";

/** A finished upload has opened the canvas over the landing already: that one stays. */
function openWorkspace() {
  const name = "MobileWorkspaceScreen";
  const key = navigationRef.getRootState()?.routes.find((route) => route.name === name)?.key;
  resetTo({ name: "BottomTabNavigator" }, key ? { name, key } : { name });
}

export function useBlogLinkProject(link: BlogDeepLink, finishProgress: (then: () => void) => void) {
  const dispatch = useAppDispatch();
  const started = useRef(false);
  // Another link can take the user elsewhere while the picture is uploaded.
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  useEffect(() => {
    if (started.current) return;
    started.current = true;
    const { imageUrl, tellOlvo, ref, article } = link;
    if (!imageUrl) return openWorkspace();
    const origin = { ref: ref ?? "", article: article ?? "" };
    const leave = () => {
      dispatch(clearBlogDeepLink());
      if (isShown.current) openWorkspace();
    };

    async function createProject() {
      try {
        await dispatch(uploadImageAsyncThunk({ imageUrl: imageUrl! })).unwrap();
        // An upload empties the prompt, so the prompt comes after it.
        if (tellOlvo && isShown.current) dispatch(setTellOlvoInputText(tellOlvo));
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
    void createProject();
  }, [dispatch, finishProgress, link]);
}
