/*
 * Checks where a link leads by comparing the navigation stack it leaves behind, once for the link
 * that starts the app and once for links that come while it runs. Before each test the listeners
 * are attached, and after it they are removed again. A test then shows a small stack of screens
 * and puts a link into the page's address, which the listeners pick up and turn into navigation.
 * The order of these two steps matters: one test sends the link first, to prove that it waits for
 * the screens. The session store and the analytics calls are read where the stack alone doesn't
 * tell enough.
 */
import { act } from "@testing-library/react";
import { incomingLinks } from "@/core/device/incomingLinks";
import { beginLaunch } from "@/core/device/incomingLinks/launch";
import { productAnalytics } from "@/core/services/analytics/productAnalytics";
import { store } from "@/store/store";
import { renderStack, stack } from "@test/renderStack";
import { setPendingConsultationDeeplinkSource } from "./consultationLinks";
import { stateOfStartLink } from "./linkingConfig";
import { listenForLinks } from "./listenForLinks";

const results = "DesignConsultationResultsScreen";
const tabs = { name: "BottomTabNavigator" };

/**
 * The stack opens on `first`; the other three are the screens that the links here can lead to.
 */
const showScreens = (first = tabs.name) =>
  renderStack([first, results, "FeedbackBoardScreen", "BlogDeepLinkLoadingScreen"]);

const open = (link: string) =>
  act(async () => {
    // `replaceState` changes the address without firing `hashchange`, so the event is sent by
    // hand. The asynchronous `act` lets the promises of the link handling settle before a test
    // looks at the stack.
    history.replaceState(null, "", `#${link}`);
    dispatchEvent(new Event("hashchange"));
  });

const consultation = (consultationId: string, entryPoint = "email_deeplink") => ({
  name: results,
  params: { consultationId, entryPoint },
});
/**
 * Where a link leads that was taken up but names no screen. The bare `tabs` in the tables below
 * means something else: nothing was opened at all.
 */
const home = { ...tabs, params: { screen: "Home" } };
/**
 * Carries a picture and a consultation at once: the picture has to win. Its empty `tell_olvo` must
 * come out as no value.
 */
const blogLink = "https://link.example/?image_url=https://blog.example/room.jpg&tell_olvo=&consultationId=c1";

let stopListening: () => void;
beforeEach(() => {
  stopListening = listenForLinks();
});
afterEach(() => stopListening());

// Undefined means that the link gives no start state. In the first row the identifier in the path
// counts, and the `..` in the query is ignored.
test.each<[string, object[] | undefined]>([
  ["plinthora://consultations/c_1?consultationId=..", [tabs, consultation("c_1")]],
  ["plinthora://renovate/upload?mode=x", [tabs, { name: "AssetsScreen" }]],
  ["plinthora://consultations/..", undefined],
  ["plinthora://consultations/a%2Fb", undefined],
  ["https://elsewhere.example/feedback", undefined],
  ["plinthora://?mode=signIn&code=1", undefined],
])("the start link %s", (link, expected) => {
  // Only name and params are compared, as route objects can hold more, such as keys. `toEqual`
  // takes params that are undefined for absent ones, so a bare name in the table is enough.
  expect(stateOfStartLink(link)?.routes.map(({ name, params }) => ({ name, params }))).toEqual(expected);
});

// `constructor` is a name that plain objects inherit, and must lead home like an unknown path.
// `a%252Fb` becomes `a%2Fb` when decoded once, so an encoded slash is still refused then. The
// `file:` picture opens nothing, since a blog link needs http or https.
test.each<[string, object[]]>([
  ["plinthora://feedback", [tabs, { name: "FeedbackBoardScreen" }]],
  ["plinthora://feedback?from=mail", [home]],
  ["plinthora://constructor", [home]],
  ["plinthora://?utm_source=mail", [tabs]],
  ["plinthora://mail/Consultations/c-2/results", [tabs, consultation("c-2")]],
  ["plinthora://consultations/..", [home]],
  ["https://link.example/?consultationId=c3", [tabs, consultation("c3")]],
  ["https://link.example/?consultationId=a%252Fb", [home]],
  ["https://link.example/?image_url=file:///data/secret", [tabs]],
  [blogLink, [{ name: "BlogDeepLinkLoadingScreen" }]],
])("the link %s while the app runs", async (link, expected) => {
  showScreens();
  await open(link);
  expect(stack()).toEqual(expected);
});

test("the start link is opened once in a launch, and the next launch's too", async () => {
  const startLink = jest
    .spyOn(incomingLinks, "startLink")
    .mockResolvedValue("plinthora://?consultationId=c9");
  // `beforeEach` has already listened once in this launch, so listening again must open nothing,
  // although `startLink` now resolves to a link. Only after `beginLaunch` may the same link open.
  const listenAgain = () =>
    act(async () => {
      stopListening();
      stopListening = listenForLinks();
    });
  showScreens();
  await listenAgain();
  expect(stack()).toEqual([tabs]);
  beginLaunch();
  await listenAgain();
  expect(stack()).toEqual([tabs, consultation("c9")]);
  startLink.mockRestore();
});

test("a notification is the source of one consultation link only", async () => {
  showScreens();
  // The pending source is used up by the first consultation link; the second falls back to
  // `email_deeplink`.
  setPendingConsultationDeeplinkSource("push_notification");
  await open("plinthora://consultations/a");
  expect(stack().at(-1)).toEqual(consultation("a", "push_notification"));
  await open("plinthora://consultations/b");
  expect(stack().at(-1)).toEqual(consultation("b"));
});

test.each([
  [tabs.name, "BlogDeepLinkLoadingScreen"],
  ["OnboardingNavigator", "OnboardingNavigator"],
])("a blog link waits for the first screen, and from %s leads to %s", async (first, shown) => {
  // The link arrives while no screen is shown yet. From the tabs it replaces the stack; from the
  // onboarding the stack stays as it is, and the link is only kept in the session.
  await open(blogLink);
  showScreens(first);
  expect(stack()).toEqual([{ name: shown }]);
  expect(store.getState().session.blogDeepLink).toMatchObject({ isActive: true, tellOlvo: null });
});

test("no report holds what stands behind a link's path", async () => {
  const capture = jest.spyOn(productAnalytics, "capture");
  showScreens();
  await open("https://link.example/?deep_link=plinthora://consultations/a?code=SECRET");
  expect(stack().at(-1)).toEqual(consultation("a"));
  // Makes sure that the redirect was reported at all; without this the next check would also pass
  // on an empty list of calls.
  expect(JSON.stringify(capture.mock.calls)).toContain("design_consultation_deep_link_redirected");
  expect(JSON.stringify(capture.mock.calls)).not.toContain("SECRET");
});
