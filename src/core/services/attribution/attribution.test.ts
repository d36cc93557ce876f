import { incomingLinks } from "@/core/device/incomingLinks";
import { until } from "@test/account";
import { attribution } from "./attribution";

// Some networks block the service, and of a sign-in link it often says nothing.
jest.mock("../phoneAdapters", () => ({ phoneAdapters: { attribution: { tell: () => undefined } } }));

test("with an attribution service, sign-in links are still read by the app, the one that started it once", async () => {
  const signInLink = (code: number) => `plinthora://?mode=signIn&code=${code}`;
  jest.spyOn(incomingLinks, "startLink").mockResolvedValue(signInLink(1));
  const heard: unknown[] = [];
  const subscribe = () => attribution.subscribe({ onOpenComplete: ({ uri }) => heard.push(uri) });
  const leave = subscribe();
  await until(() => heard.length > 0);
  leave();
  subscribe();
  incomingLinks.receive("https://plinthora.app.link/friend");
  incomingLinks.receive(signInLink(2));
  expect(heard).toEqual([signInLink(1), signInLink(2)]);
});
