import type { NotificationActionButton } from "@/core/services/notifications/types";
import { formatUrl, parseButtonUrl } from "./buttonActions";

test.each<[NotificationActionButton, string | undefined]>([
  [{ href: "a.example", action: "https://b.example" }, "https://a.example"],
  [{ action: '{"action_buttons":[{"url":"plinthora://home"}]}' }, "plinthora://home"],
  [{ action: "mailto:help@example.com" }, "mailto:help@example.com"],
  [{ action: { link: "tel:123" } }, "tel:123"],
  [{ action: "dismiss" }, undefined],
  [{ action: "null" }, undefined],
  [{ action: {}, onClick: "https://a.example" }, undefined],
  [{ action: true, onClick: "https://a.example" }, "https://a.example"],
])("the button %j leads to %s", (button, address) => {
  const target = parseButtonUrl(button);
  expect(target && formatUrl(target)).toBe(address);
});
