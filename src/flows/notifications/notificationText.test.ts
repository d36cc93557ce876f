import type { NotificationFeedItem } from "@/core/services/notifications/types";
import {
  extractActionButtons,
  extractNotificationBody,
  extractNotificationTitle,
  extractToastBody,
  formatNotificationTime,
  getNotificationConfig,
} from "./notificationText";

const DAY = 86_400;
const noBody = "You have a new notification";

test.each([
  [-60, "Just now"],
  [59, "Just now"],
  [60, "1 minute ago"],
  [7 * DAY, "1 week ago"],
  [29 * DAY, "4 weeks ago"],
  [30 * DAY, "1 month ago"],
  [359 * DAY, "11 months ago"],
  [720 * DAY, "2 years ago"],
])("an item of %i seconds ago is %s", (seconds, age) => {
  expect(formatNotificationTime(new Date(0).toISOString(), seconds * 1000)).toBe(age);
});

test.each<[Omit<NotificationFeedItem, "id">, string, string, string]>([
  [{ data: null }, "Notification", noBody, noBody],
  [
    { data: { feature_name: "Boards", data: { title: "Shared", body: " Inner " } } },
    "Shared",
    "Inner",
    noBody,
  ],
  [
    { blocks: [{ name: "body", type: "markdown", content: "A **new**\n\nlook " }] },
    "Notification",
    "A **new**\n\nlook",
    "A new look",
  ],
  [
    { blocks: [{ content: ["Ready", { to: "SEE", count: 2 }] }], data: { body: "Own" } },
    "Notification",
    "ready see",
    "Own",
  ],
])("title, body and toast of %j", (fields, ...texts) => {
  const item = { id: "1", ...fields };
  expect(
    [extractNotificationTitle, extractNotificationBody, extractToastBody].map((read) => read(item)),
  ).toEqual(texts);
});

test("buttons come from sets, from lists and from blocks that are one, in order", () => {
  const blocks = [
    { name: "body", content: "Text" },
    { buttons: [{ label: "a" }, { label: "b" }] },
    { label: "c" },
    { content: ["Text", null, { label: "d" }] },
  ];
  expect(extractActionButtons(blocks).map(({ label }) => label)).toEqual(["a", "b", "c", "d"]);
});

test("an unknown kind is plain information", () => {
  expect(getNotificationConfig({ type: "constructor" }).type).toBe("info");
});
