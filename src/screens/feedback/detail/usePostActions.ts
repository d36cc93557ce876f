// What the user does to a post. But for the vote, nothing changes on the screen before the service has accepted it.
import { featureRequestAPI as api } from "@/core/api/featureRequestAPI";
import type { BoardId, PostTexts } from "@/core/api/feedbackTypes";
import { closeScreens, useOwnScreen } from "@/core/navigation";
import { type DialogOptions, showDialog, showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { confirmDeletion, failure } from "../shared/alerts";
import { admitMember } from "../shared/membership";
import { castVote } from "../shared/votes";
import type { PostDetails } from "./usePostDetails";

const nowWatching: DialogOptions = {
  title: "Now Watching!",
  message:
    "You are now watching this post. You will receive email notifications on comments from the Olvo Support Team and a weekly summary.",
  buttons: [{ text: "Got it!" }],
};
const stoppedWatching: DialogOptions = {
  title: "Stopped Watching",
  message: "You will no longer receive notifications for this post.",
};
const commentSubmitted: DialogOptions = {
  title: "Comment Submitted!",
  message: "We got your comment, and a member of the Olvo Support team will review it.",
};

/** A second try's toast takes the place of the first's. */
const SAVE_TOAST = "feedback-save";

/** Tells in a toast how an edit ended, and resolves with whether it was saved. */
const saving = (edit: Promise<unknown>, done: string, failed: string) =>
  edit.then(
    () => {
      // Both edits below chain their reload into the promise, so this toast waits until the reload
      // has ended too.
      showToast({ id: SAVE_TOAST, title: done, preset: "done" });
      return true;
    },
    (error) => {
      failure()(error);
      showToast({ id: SAVE_TOAST, title: failed, preset: "error" });
      // Turns the rejection into a plain answer, so a caller tests a boolean and needs no `catch`.
      return false;
    },
  );

/**
 * The actions are made anew with each render and see the `user`, `post` and `isAdmin` of that
 * render. Besides its data, `details` supplies the loaders that bring the page in line with the
 * service after a change.
 */
export function usePostActions(requestId: BoardId, details: PostDetails) {
  const { user, isAdmin, post, changePost, loadComments, loadWatchers, loadAuditTrail } = details;
  const { isRunning: isWatchBusy, run: runWatchChange } = useOneAtATime();
  const { isInFront } = useOwnScreen();
  /** Who has gone on to something else meanwhile is not disturbed by a success. */
  const confirm = (dialog: DialogOptions) => isInFront() && showDialog(dialog);

  return {
    isWatchBusy,

    vote: () => {
      // Past this line both are there, and the callback below uses `user.id` without asking again.
      if (!admitMember(user, "vote") || !post) return;
      castVote(user.id, post, ({ voted }) => {
        void loadWatchers();
        trackEvent("feature_request_voted", { requestId, voted, userId: user.id });
      });
    },

    toggleWatch: () => {
      if (!admitMember(user, "watch")) return;
      // The promise handed to `runWatchChange` covers the request and the reload of the watchers,
      // so the run lasts until both are through. `failure` is the second argument of `then` and so
      // handles only a refused request, not an error thrown in the steps after it.
      void runWatchChange(() =>
        api.toggleWatch(requestId).then(async ({ isWatching }) => {
          // In case the watchers cannot be loaded: the button must not contradict the alert.
          details.setWatching(isWatching);
          // Awaited so that the count and the button have had their chance to change before the
          // dialog speaks of the new state. The event afterwards is sent whether or not the dialog
          // was shown.
          await loadWatchers();
          confirm(isWatching ? nowWatching : stoppedWatching);
          trackEvent("feature_request_watch_toggled", { requestId, isWatching, userId: user.id });
        }, failure("Failed to update watch status. Please try again.")),
      );
    },

    editPost: (texts: PostTexts) =>
      saving(
        api.updateFeatureRequest(requestId, texts).then(() => {
          // Sent as soon as the service has accepted the texts, without waiting for the reload.
          // Returning that reload is what makes `saving` wait for it.
          trackEvent("feat_req_edited", { requestId });
          return details.loadPost();
        }),
        "Post successfully updated!",
        "Post Save Failed! Please try again later",
      ),

    changeStatus: (status: string) =>
      void api.updateFeatureRequestStatus(requestId, status).then(() => {
        // Patches the one field on the post already shown. `loadPost` would fetch the whole list
        // of posts for the same result.
        changePost({ status });
        showDialog({ title: "Success", message: "Post status updated!" });
        void loadAuditTrail();
      }, failure("Failed to update status")),

    // The request is handed over as a function, so that nothing is sent while the question is only
    // being put.
    deletePost: () =>
      confirmDeletion(
        "Delete Post",
        "Are you sure you want to delete this post? This action cannot be undone.",
        () =>
          api.deleteFeatureRequest(requestId).then(() => {
            showDialog({ title: "Success", message: "Post deleted!" });
            // Without a question about an edit of what is gone.
            if (isInFront()) closeScreens(["FeatureRequestDetailScreen"]);
          }, failure("Failed to delete post")),
      ),

    /** Resolves with whether the comment was posted. */
    submitComment: async (comment: string, isAdminNote: boolean) => {
      // False stands both for a user who was not admitted and for a request that failed; in
      // neither case has a comment been posted.
      if (!admitMember(user, "comment")) return false;
      // Success becomes true. After a failure `isPosted` is whatever the handler from `failure`
      // returns, which has to be falsy for the next line to stop here.
      const isPosted = await api
        .createComment(requestId, { comment, is_admin_note: isAdminNote })
        .then(() => true, failure("Failed to submit comment"));
      if (!isPosted) return false;
      trackEvent("feat_req_comment_submitted", { requestId, isAdminNote });
      // Awaited one after the other, so the caller hears of the success only after the reloads.
      await loadComments();
      await loadWatchers();
      // An admin note brings the history up to date and shows no dialog; any other comment gets
      // the dialog but leaves the history as it is.
      if (isAdminNote) await loadAuditTrail();
      else confirm(commentSubmitted);
      return true;
    },

    editComment: (commentId: BoardId, comment: string) =>
      saving(
        api.updateComment(requestId, commentId, comment).then(() => {
          trackEvent("feat_req_comment_edited", { commentId, requestId });
          return loadComments();
        }),
        "Comment successfully saved!",
        "Comment Save Failed! Please try again later",
      ),

    // The function is picked first and called afterwards, detached from `api`, so both must work
    // without `this`. They take the same arguments, and admin mode alone decides between them.
    deleteComment: (commentId: BoardId) =>
      void (isAdmin ? api.deleteComment : api.deleteOwnComment)(requestId, commentId).then(() => {
        trackEvent("feat_req_comment_deleted", { commentId, requestId, isAdmin });
        void loadComments();
      }, failure("Failed to delete comment")),
  };
}
