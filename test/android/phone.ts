// Stand-ins for what a phone gives and the presets do not. Everything in JavaScript stays the real thing.
import "react-native-gesture-handler/jestSetup";
import { dropWarnings, logger } from "@/core/logger";
import { phoneNetwork } from "./files";

// Defined, not assigned: assigning fails on a global that has only a getter.
for (const [name, value] of Object.entries(phoneNetwork)) Object.defineProperty(globalThis, name, { value });
// Changes the shared object itself, so modules that already hold the logger fall silent too. Its
// other methods stay as they are.
Object.assign(logger, { log: () => undefined, info: () => undefined, debug: () => undefined });
// No view has a native handle here.
dropWarnings(/scrollable node handle/);

// A document takes its timers along when it closes; here they would keep the run alive.
const timers = [jest.spyOn(globalThis, "setTimeout"), jest.spyOn(globalThis, "setInterval")];
// The spies have kept the handles. Node's `clearTimeout` ends intervals as well and ignores timers
// that have fired.
afterAll(() => timers.flatMap(({ mock }) => mock.results).forEach(({ value }) => clearTimeout(value)));

// Babel lifts the `jest.mock` calls above the imports, so a factory can use no import of this file
// and calls `jest.requireActual` instead.
jest.mock("@/core/config", () => ({ config: jest.requireActual("../../app.config").extra }));

jest.mock("@react-native-async-storage/async-storage", () =>
  jest.requireActual("@react-native-async-storage/async-storage/jest/async-storage-mock"),
);
jest.mock("react-native-keyboard-controller", () =>
  jest.requireActual("react-native-keyboard-controller/jest"),
);
// The mock's components lie in its default export, which has to stand for the whole module.
jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);
// The list draws rows only once it has sizes. Each measure gives 400 by 400; the rest of the
// module stays real.
jest.mock("@shopify/flash-list/dist/recyclerview/utils/measureLayout", () => {
  const measure = () => ({ x: 0, y: 0, width: 400, height: 400 });
  return {
    ...jest.requireActual("@shopify/flash-list/dist/recyclerview/utils/measureLayout"),
    ...{ measureParentSize: measure, measureFirstChildLayout: measure, measureItemLayout: measure },
  };
});

// The preset's still takes a callback, where Android's answers with a promise.
jest.mock("react-native/Libraries/Image/NativeImageLoaderAndroid", () => ({
  __esModule: true,
  default: { getSize: async () => ({ width: 320, height: 240 }) },
}));

jest.mock("expo-constants", () => ({ expoConfig: jest.requireActual("../../app.config").default }));
jest.mock("expo-crypto", () => {
  const crypto = jest.requireActual("node:crypto");
  // Node has the same function under the name `randomBytes`.
  return { ...crypto, getRandomBytes: crypto.randomBytes };
});
jest.mock("expo-intent-launcher", () => ({ openApplication: jest.fn() }));
jest.mock("expo-media-library", () => ({ getPermissionsAsync: async () => ({ granted: false }) }));
jest.mock("expo-screen-capture", () => ({ requestPermissionsAsync: async () => ({ granted: false }) }));
jest.mock("expo-updates", () => ({ isEnabled: false }));
jest.mock("expo-video", () => {
  const player = { play() {}, pause() {}, addListener: () => ({ remove() {} }) };
  return { VideoView: "VideoView", useVideoPlayer: () => player };
});
jest.mock("expo-notifications", () => {
  // One mock for the whole run: its recorded calls are how a test gets at the app's listener and
  // taps a message.
  const listen = jest.fn(() => ({ remove() {} }));
  return {
    getPermissionsAsync: async () => ({ granted: true }),
    requestPermissionsAsync: async () => ({ granted: true }),
    getDevicePushTokenAsync: async () => ({ data: "device-token" }),
    subscribeToTopicAsync: async () => null,
    getLastNotificationResponse: () => null,
    clearLastNotificationResponse() {},
    addPushTokenListener: () => ({ remove() {} }),
    addNotificationResponseReceivedListener: listen,
  };
});
// An empty module can be imported, but whatever is read from it is undefined.
jest.mock("expo-audio", () => ({}));
jest.mock("expo-contacts", () => ({}));
jest.mock("react-native-share", () => ({}));
// A plain string is drawn as a host view of that name.
jest.mock("react-native-webview", () => ({ WebView: "WebView" }));
