/*
 * Opens the menu of a forum post and carries out what is chosen there. A report is recorded as an
 * event and answered with thanks. Deletion is offered to admins, and passes through a second
 * dialog before the server is asked.
 */
import { deleteForumPost } from "@/core/api/forumApi";
import type { ForumPost } from "@/core/api/forumTypes";
import { type DialogButton, showActionSheet, showDialog, showFailure } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";

function report({ post_id }: ForumPost) {
  trackEvent("report_post", { post_id });
  showDialog({
    title: "Thank you for reporting this post",
    message: "Our team will review it and take necessary actions.",
  });
}

const askToDelete = (post: ForumPost, onDeleted: () => void) =>
  showDialog({
    title: "Delete Post",
    message: "Are you sure you want to delete this post?",
    buttons: [
      { text: "Cancel", style: "cancel" },
      {
        text: "Delete",
        style: "destructive",
        // onDeleted waits for the server's success. The failure handler is the second argument of
        // then, so an error thrown by onDeleted itself would not be shown as a failed deletion.
        onPress: () => deleteForumPost(post).then(onDeleted, () => showFailure("Post Not Deleted")),
      },
    ],
  });

export function showPostOptions(post: ForumPost, isAdmin: boolean, onDeleted: () => void) {
  const options: DialogButton[] = [
    { text: "Cancel", style: "cancel" },
    { text: "Report Post", style: "destructive", onPress: () => report(post) },
  ];
  if (isAdmin) options.push({ text: "Delete Post", onPress: () => askToDelete(post, onDeleted) });
  showActionSheet({ options });
}
