/*
 * Checks which addresses openLink passes to the system and what the user sees otherwise.
 * `Linking.openURL` is replaced by a spy, so nothing really opens, and the open dialogs are read
 * for the message. A refused address must never reach the spy.
 */
import { Linking } from "react-native";
import { logger } from "@/core/logger";
import { hideDialog, openDialogs } from "@/core/overlays";
import { openLink, WEB_SCHEMES } from "./openLink";

const openURL = jest.spyOn(Linking, "openURL");
const messages = () => openDialogs.get().map(({ message }) => message);

beforeEach(() => {
  openURL.mockReset().mockResolvedValue(true);
  // Open dialogs outlive a test, and would be counted in the next one.
  openDialogs.get().forEach(({ id }) => hideDialog(id));
});

test.each([
  ["https://example.com/a", true],
  [" HTTP://example.com", true],
  ["javascript:alert(1)", false],
  ["java\nscript:alert(1)//https://example.com", false],
  ["intent://scan#Intent;scheme=https;end", false],
  ["//example.com", false],
])("%j opens as a web link: %s", async (address, opens) => {
  expect(await openLink(address, WEB_SCHEMES)).toBe(opens);
  expect(openURL).toHaveBeenCalledTimes(opens ? 1 : 0);
  // A refusal is not silent: it leaves exactly one dialog.
  expect(messages()).toHaveLength(opens ? 0 : 1);
});

test("the user is told when no app takes the link", async () => {
  jest.spyOn(logger, "warn").mockImplementation();
  openURL.mockRejectedValue(new Error("No activity"));
  expect(await openLink("tel:123", ["tel"])).toBe(false);
  expect(messages()).toEqual(["No app on this device can open this link."]);
});
