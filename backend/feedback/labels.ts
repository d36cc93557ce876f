// The categories and statuses that the feedback board starts with.
import type { FeedbackCategory, FeedbackStatus } from "@/core/api/sessionTypes";

/**
 * Takes a colour's name and pairs a light ground with dark text: "blue" gives "blue.100" and
 * "blue.700".
 */
const shade = (name: string) => ({ bg: `${name}.100`, color: `${name}.700` });

/**
 * The position in the array sets `sort_order`, counted from 1, so a row inserted in the middle
 * moves all later ones up by one. "question", the fourth category, gets 4.
 */
const inOrder = <Row>(rows: Row[]) =>
  rows.map((row, index) => ({ ...row, is_active: true, sort_order: index + 1 }));

/** A category's value is its id, too. */
export const categories: FeedbackCategory[] = inOrder([
  { value: "general_feedback", label: "General Feedback", icon: "chatbubble-ellipses", color: shade("blue") },
  { value: "feature_request", label: "Feature Request", icon: "bulb", color: shade("green") },
  { value: "bug", label: "Bug Report", icon: "bug", iconColor: "#DC2626", color: shade("red") },
  { value: "question", label: "Question", icon: "help-circle", color: shade("cyan") },
]);

/**
 * The value is what posts store, and the label is only for show: "approved" appears as "Planned".
 * New posts start as "submitted", so that value has to stay in step with `addPost`.
 */
export const statuses: FeedbackStatus[] = inOrder([
  { value: "submitted", label: "Submitted", color: shade("gray") },
  { value: "new", label: "New", color: { bg: "#1462FF", color: "white" } },
  { value: "under_review", label: "Under Review", color: shade("orange") },
  { value: "approved", label: "Planned", color: shade("amber") },
  { value: "in_progress", label: "In Progress", color: shade("blue") },
  { value: "closed_done", label: "Done", color: shade("green") },
  { value: "closed_cancelled", label: "Not Planned", color: shade("gray") },
  { value: "rejected", label: "Rejected", color: shade("red") },
]);
