// Every text of the create-post flow that depends on what the post is: one row for each kind.
import { useCategories } from "../shared/useCategories";

/**
 * The short fields are fragments that go into the middle of a sentence, so they carry no closing
 * punctuation and, apart from `name`, start in lower case.
 */
type Wording = {
  /**
   * Becomes the title of `dynamicHeading`, with `purpose` as its subtitle.
   */
  heading: string;
  purpose: string;
  /** In "Title of Your …". */
  name: string;
  /** In "Enter a clear title for your …". */
  titleOf: string;
  descriptionPlaceholder: string;
  tipsTitle: string;
  /**
   * Each entry starts with its own bullet, because `Tips` joins them with line breaks and adds
   * none.
   */
  tips: string[];
  /** In "Screenshots can help illustrate …". */
  illustrates: string;
  /** In "… aren't needed for your …". */
  skipFor: string;
  /** In "Your … will be visible to the community for … and discussion". */
  visibleAs: string;
  /**
   * Follows "for" in the review note. Among the rows below, `question` alone changes it, to
   * "answers"; the others keep "voting".
   */
  openTo: string;
  /**
   * The review step's button shows it until submitting starts.
   */
  submitLabel: string;
};

/**
 * Used as it stands when there is no category, and otherwise the bottom layer under the other
 * wordings. It therefore has to fill every field, since the rows laid over it may leave some out.
 */
const plainPost: Wording = {
  heading: "Create New Post",
  purpose: "Help us improve by sharing your thoughts, ideas, and suggestions.",
  name: "Post",
  titleOf: "post",
  descriptionPlaceholder:
    "Describe your feedback in detail. What would you like to share? What improvements or ideas do you have?",
  tipsTitle: "Include details about:",
  tips: [
    "• What you'd like to see improved",
    "• Your suggestions or ideas",
    "• How it would benefit users",
    "• Any specific examples or use cases",
  ],
  illustrates: "your feedback and provide visual context",
  skipFor: "feedback",
  visibleAs: "post",
  openTo: "voting",
  submitLabel: "Submit Post",
};

/**
 * Makes a full wording from a label alone, which serves a category without a row of its own.
 * "Praise" gives "Create New Praise", "Include details about your praise:" and "Submit Praise".
 * The purpose, the tips, the placeholder, `titleOf` and `openTo` stay those of the plain post.
 */
function labelled(label: string): Wording {
  // For use inside a sentence; headings and the button keep the label as written.
  const small = label.toLowerCase();
  return {
    ...plainPost,
    heading: `Create New ${label}`,
    name: label,
    tipsTitle: `Include details about your ${small}:`,
    illustrates: `your ${small} and provide visual context`,
    skipFor: small,
    visibleAs: small,
    submitLabel: `Submit ${label}`,
  };
}

/** Laid over the wording by label. */
const ownWordings: Record<string, Partial<Wording>> = {
  question: {
    heading: "Ask a Question",
    purpose: "Get help and answers from our community and support team.",
    name: "Question",
    titleOf: "question",
    descriptionPlaceholder:
      "Describe your question in detail. What do you need help with? Provide context and specific details.",
    illustrates: "your question and provide visual context",
    skipFor: "question",
    visibleAs: "question",
    openTo: "answers",
    submitLabel: "Submit Question",
  },
  bug: {
    heading: "Report an Issue",
    purpose: "Help us fix issues by providing detailed information about the problem you encountered.",
    name: "Issue Report",
    titleOf: "issue report",
    descriptionPlaceholder:
      "Describe the issue in detail. What happened? What did you expect? Include steps to reproduce the issue.",
    tipsTitle: "Include details about your issue:",
    tips: [
      "• Steps to reproduce the issue",
      "• What you expected to happen vs. what actually happened",
      "• When and where the issue occurs",
      "• Any error messages or screenshots",
    ],
    illustrates: "the issue and provide visual evidence",
    skipFor: "issue report",
    visibleAs: "bug report",
    submitLabel: "Report an Issue",
  },
  feature: {
    heading: "Request Feature",
    purpose: "Help us build better experiences by sharing new functionality you'd like to see.",
    name: "Feature Request",
    titleOf: "feature request",
    descriptionPlaceholder:
      "Describe the feature you'd like to see. What functionality should it have? How would it benefit users?",
    tips: [
      "• What functionality you'd like to see added",
      "• How this feature would benefit users",
      "• Where in the app this feature should be",
      "• Any examples or references from other apps",
    ],
    illustrates: "your feature idea and provide visual examples",
    skipFor: "feature request",
    visibleAs: "feature request",
    submitLabel: "Submit Feature Request",
  },
  enhancement: {
    heading: "Suggest Enhancement",
    purpose: "Help us improve existing features by sharing your suggestions and ideas.",
    name: "Enhancement",
    titleOf: "enhancement",
    descriptionPlaceholder:
      "Describe the improvement you'd like to see. What should work differently? How would it be better?",
    tips: [
      "• What current feature needs improvement",
      "• How you'd like it to work differently",
      "• Why this change would be beneficial",
      "• Specific improvements you'd suggest",
    ],
    illustrates: "your enhancement idea and provide visual context",
    skipFor: "enhancement",
    visibleAs: "enhancement idea",
    submitLabel: "Submit Enhancement",
  },
};

/**
 * Builds all texts anew on each render from the category's key and its label. The results are
 * finished sentences, so callers such as the review step show them without adding words.
 */
export function useDynamicFeedbackText(category: string | undefined) {
  // Called with an empty key when there is no category, because a hook has to run on every render.
  // The label also feeds `continueButtonText` directly, so a row of `ownWordings` does not change
  // that text; an empty label gives "Continue with my post".
  const label = useCategories().getCategoryLabel(category ?? "");
  // Later layers win: plain post, then label, then the category's own row. The row is found by the
  // category's key, not its label. For `question` the row sets no `tipsTitle` or `tips`, so the
  // first comes from the label and the second from the plain post. A key without a row yields
  // undefined, and spreading that adds nothing.
  const words = category ? { ...labelled(label), ...ownWordings[category] } : plainPost;
  // For `bug` the review note starts "Your bug report will be visible to the community for voting
  // and discussion": `visibleAs` comes from the row and `openTo` from the plain post.
  return {
    dynamicHeading: { title: words.heading, subtitle: words.purpose },
    dynamicFieldLabels: {
      title: `Title of Your ${words.name}`,
      description: `Details of Your ${words.name}`,
    },
    dynamicPlaceholders: {
      title: `Enter a clear title for your ${words.titleOf}`,
      description: words.descriptionPlaceholder,
    },
    descriptionTips: { title: words.tipsTitle, tips: words.tips },
    continueButtonText: `Continue with my ${label.toLowerCase() || "post"}`,
    screenshotsSubtitle: `Screenshots can help illustrate ${words.illustrates}.`,
    skipNote: `You can skip this step if screenshots aren't needed for your ${words.skipFor}.`,
    reviewNote: `Your ${words.visibleAs} will be visible to the community for ${words.openTo} and discussion, subject to review by our team.`,
    submitLabel: words.submitLabel,
  };
}
