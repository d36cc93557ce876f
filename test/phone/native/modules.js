// The globals that React Native's C++ installs before the bundle runs, and the native modules of React Native and of the
// libraries.
/* global host, phone */

const global = globalThis;
global.global = global;
const ignore = () => undefined;

// TimerManager.cpp
const later =
  (start) =>
  (callback, ms, ...args) =>
    start(() => phone.guard("timer", () => callback(...args)), Number(ms) || 0);
global.setTimeout = later(host.setTimeout);
global.setInterval = later(host.setInterval);
global.requestAnimationFrame = (callback) =>
  host.setTimeout(() => phone.guard("animation frame", () => callback(host.now())), 16);
for (const name of ["clearTimeout", "clearInterval", "cancelAnimationFrame"])
  global[name] = (id) => host.clearTimer(id);
global.nativePerformanceNow = host.now;
global.nativeLoggingHook = ignore;

// ReactInstance.cpp
const callable = new Map();
Object.assign(global, {
  RN$Bridgeless: true,
  RN$inExceptionHandler: () => false,
  RN$handleException(error, isFatal) {
    if (!phone.isReady) phone.fault(isFatal ? "fatal" : "exception", error);
    return !phone.isReady;
  },
  RN$registerExceptionListener: ignore,
  RN$registerCallableModule: (name, make) => void callable.set(name, make),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => [],
  __blobCollectorProvider: () => ({}),
});
phone.emit = (event, ...args) =>
  phone.guard(`event ${event}`, () =>
    callable
      .get("RCTDeviceEventEmitter")()
      .emit(event, ...args),
  );

const { width, height, scale } = phone.window;
const windowPhysicalPixels = {
  width: Math.round(width * scale),
  height: Math.round(height * scale),
  scale,
  densityDpi: scale * 160,
};
const screenSizes = (fontScale) => {
  const pixels = { ...windowPhysicalPixels, fontScale };
  return { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels };
};
phone.enlargeFonts = () => phone.emit("didUpdateDimensions", screenSizes(1.3));
const events = { addListener: ignore, removeListeners: ignore };
const constants = (values) => ({ getConstants: () => values });
/** Functions that do nothing. */
const mute = (...names) => Object.fromEntries(names.map((name) => [name, ignore]));
const answering = (value, ...names) => Object.fromEntries(names.map((name) => [name, (done) => done(value)]));
const soon = (done, ...args) => void host.setTimeout(() => phone.guard("storage", () => done(...args)));

/** A stack that JavaScript has taken apart. */
const stackText = (frames) =>
  Array.from(
    frames ?? [],
    ({ file, methodName, lineNumber, column }) =>
      `    at ${methodName} (${file}:${lineNumber}:${(column ?? 0) + 1})`,
  ).join("\n");

const sockets = new Map();

/** By the request's id: what ends it. */
const calls = new Map();

/** NetworkingModule.kt: what a request may hold, and how its files are read. */
async function contentOf({ string, uri, formData, base64 }, type) {
  if (!type && !formData) throw new Error("Payload is set but no content-type header specified");
  if (string !== undefined) return host.encode(string);
  if (uri) return phone.bytesOf(uri);
  if (base64) return host.fromBase64(base64);
  const parts = [];
  for (const { headers, ...part } of formData) {
    const lines = headers.map(([name, value]) => `${name}: ${value}\r\n`).join("");
    if (part.uri && !/content-type/i.test(lines))
      throw new Error("Binary FormData part needs a content-type header.");
    const content = part.uri ? await phone.bytesOf(part.uri) : host.encode(part.string);
    parts.push(host.encode(`--${boundary}\r\n${lines}\r\n`), content, host.encode("\r\n"));
  }
  return host.concat([...parts, host.encode(`--${boundary}--\r\n`)]);
}
const boundary = "made-up-phone";

function sendRequest(method, url, id, headers, data, responseType) {
  const tell = (event, ...values) => phone.emit(event, [id, ...values]);
  const end = (error) => calls.delete(id) && tell("didCompleteNetworkResponse", error);
  const type = headers.find(([name]) => name === "content-type")?.[1];
  const hasBody = ["string", "uri", "formData", "base64"].some((key) => data[key] !== undefined);
  if (data.formData) headers = [...headers, ["content-type", `multipart/form-data; boundary=${boundary}`]];
  calls.set(id, () => calls.delete(id));

  const send = (body) => {
    if (!calls.has(id)) return;
    const stop = host.request(
      { method, url, headers },
      body,
      (error, answer, bytes) => {
        if (error) return end(error);
        tell("didReceiveNetworkResponse", answer.status, Object.fromEntries(answer.headers), answer.url);
        tell("didReceiveNetworkData", responseType === "text" ? host.decode(bytes) : host.toBase64(bytes));
        end(null);
      },
      (sent) => tell("didSendNetworkData", sent, body.length),
    );
    calls.set(id, () => calls.delete(id) && stop());
  };
  if (hasBody) contentOf(data, type).then(send, (error) => end(error.message));
  else send(null);
}

let appState = "active";
function setAppState(state) {
  appState = state;
  phone.emit("appStateDidChange", { app_state: state });
}
/** Another app's screen lies over this one until the user is done there. */
phone.leaveFor = async (doThere) => {
  phone.branch?.onStop();
  setAppState("background");
  phone.note("is away");
  await new Promise((resolve) => phone.endsWhenLeft || host.setTimeout(resolve, 100));
  const answer = await doThere();
  phone.branch?.onResume(phone.getIntent());
  setAppState("active");
  return answer;
};

/** Draws a view once more without the graphics card, which alone can read expo-image's pictures. */
async function captureView(tag, { format, result }) {
  const views = [phone.ui.nodeOf(tag)].filter(Boolean);
  for (const view of views) views.push(...view.children);
  const refuse = (why) => {
    throw Object.assign(new Error(why), { code: "E_UNABLE_TO_SNAPSHOT" });
  };
  if (!views.length) refuse(`No view found with reactTag: ${tag}`);
  if (views.some(({ family, props }) => family.name === "ViewManagerAdapter_ExpoImage" && props.source))
    refuse("Failed to capture view snapshot: Software rendering doesn't support hardware bitmaps");
  const picture = views.findLast(({ family }) => family.picture);
  if (!picture) phone.fault("capture", new Error("The captured view shows no picture yet"));
  const drawn = await new Promise((resolve) =>
    host.transformPicture(picture.family.picture, [["resize", phone.ui.frameOf(picture)]], format, resolve),
  );
  if (result === "base64") return host.toBase64(drawn);
  const uri = `file:///data/user/0/app.plinthora/cache/ReactNative-snapshot-image${host.uuid()}.${format}`;
  phone.files.set(uri, drawn);
  return uri;
}

/** RNShareImpl.java: the apps that it knows. */
const shareTargets = [
  ...["facebook", "facebookstories", "generic", "pagesmanager", "twitter", "whatsapp", "whatsappbusiness"],
  ...["instagram", "instagramstories", "googleplus", "email", "pinterest", "messenger", "snapchat", "sms"],
  ...["linkedin", "telegram", "viber", "discord"],
];

Object.assign(phone.modules, {
  PlatformConstants: constants({
    isTesting: false,
    reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
    Version: 35,
    Release: "15",
    Model: "Made-up phone",
    uiMode: "normal",
  }),
  DeviceInfo: constants({
    Dimensions: screenSizes(1),
    isEdgeToEdge: true,
  }),
  SourceCode: constants({ scriptURL: "assets://index.android.bundle" }),
  AppState: {
    ...events,
    ...constants({ initialAppState: "active" }),
    getCurrentAppState: (done) => done({ app_state: appState }),
  },
  Appearance: { ...events, getColorScheme: () => "light", setColorScheme: ignore },
  I18nManager: constants({
    isRTL: phone.isRTL,
    doLeftAndRightSwapInRTL: true,
    localeIdentifier: phone.language,
  }),
  StatusBarManager: {
    ...constants({ HEIGHT: phone.insets.top }),
    ...mute("setColor", "setTranslucent", "setHidden"),
    setStyle: (style) => phone.note(`status bar: ${style}`),
  },
  ImageLoader: {
    getSize: phone.pictureSize,
    getSizeWithHeaders: phone.pictureSize,
    abortRequest: ignore,
  },
  ExceptionsManager: {
    reportException: ({ message, originalMessage, name, stack, isFatal }) =>
      phone.fault(isFatal ? "fatal" : "reported", {
        message: originalMessage ?? message,
        name,
        stack: stackText(stack),
      }),
  },
  AccessibilityInfo: {
    ...events,
    ...answering(
      false,
      ...["isReduceMotionEnabled", "isInvertColorsEnabled", "isHighTextContrastEnabled"],
      "isGrayscaleEnabled",
    ),
    ...answering(phone.hasScreenReader, "isTouchExplorationEnabled", "isAccessibilityServiceEnabled"),
    announceForAccessibility(words) {
      if (phone.hasScreenReader) phone.note(`says "${words}"`);
    },
    ...mute("setAccessibilityFocus"),
    getRecommendedTimeoutMillis: (time, answer) => answer(time),
  },
  IntentAndroid: {
    getInitialURL: async () => phone.getIntent().link ?? null,
    canOpenURL: async () => true,
    openURL: async (url) => phone.note(`opens ${url}`),
    openSettings: async () => phone.note("opens the settings"),
  },
  DeviceEventManager: { invokeDefaultBackPressHandler: () => phone.note("leaves the app") },
  NativeMicrotasksCxx: {
    queueMicrotask: (callback) => host.queueMicrotask(() => phone.guard("microtask", callback)),
  },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (callback) =>
      host.setTimeout(
        () => phone.guard("idle callback", () => callback({ didTimeout: false, timeRemaining: () => 20 })),
        1,
      ),
    cancelIdleCallback: (id) => host.clearTimer(id),
  },
  NativeDOMCxx: phone.dom,
  NativeReactNativeFeatureFlagsCxx: Object.fromEntries(
    Object.entries(phone.reactFlags).map(([name, value]) => [name, () => value]),
  ),
  Networking: { ...events, sendRequest, abortRequest: (id) => calls.get(id)?.() },
  BlobModule: { ...constants({}), ...mute("addNetworkingHandler", "addWebSocketHandler") },
  FileReaderModule: {},
  WebSocketModule: {
    ...events,
    connect(url, protocols, options, id) {
      const end = (event, payload) => sockets.delete(id) && phone.emit(event, { id, ...payload });
      const socket = host.socket(url, {
        open: () => phone.emit("websocketOpen", { id, protocol: "" }),
        message: (data) => phone.emit("websocketMessage", { id, type: "text", data }),
        close: (code, reason) => end("websocketClosed", { code, reason }),
        error: (message) => end("websocketFailed", { message }),
      });
      sockets.set(id, socket);
    },
    send: (text, id) => sockets.get(id)?.send(text),
    close: (code, reason, id) => sockets.get(id)?.close(),
  },
  Vibration: mute("vibrate", "vibrateByPattern", "cancel"),
  SoundManager: mute("playTouchSound"),
  KeyboardObserver: events,
  PermissionsAndroid: { checkPermission: async () => true, requestPermission: async () => "granted" },
  ShareModule: { share: async () => ({ action: "sharedAction" }) },
  NativeAnimatedModule: {
    ...events,
    ...mute(
      ...["startOperationBatch", "finishOperationBatch", "createAnimatedNode", "updateAnimatedNodeConfig"],
      ...["startListeningToAnimatedNodeValue", "stopListeningToAnimatedNodeValue", "connectAnimatedNodes"],
      ...["disconnectAnimatedNodes", "stopAnimation", "setAnimatedNodeValue", "setAnimatedNodeOffset"],
      ...["flattenAnimatedNodeOffset", "extractAnimatedNodeOffset", "connectAnimatedNodeToView"],
      ...["disconnectAnimatedNodeFromView", "restoreDefaultValues", "dropAnimatedNode"],
      ...["addAnimatedEventToView", "removeAnimatedEventFromView"],
    ),
    getValue: (tag, done) => done(0),
    /** Each animation is at its end after its time. */
    startAnimatingNode: (id, node, { toValue, frames }, done) =>
      void host.setTimeout(
        () => phone.guard("animation", () => done({ finished: true, value: toValue })),
        (frames?.length ?? 20) * 16,
      ),
  },
  RNCSafeAreaContext: constants({
    initialWindowMetrics: { insets: phone.insets, frame: { x: 0, y: 0, width, height } },
  }),
  RNSModule: {},
  KeyboardController: {
    ...events,
    ...constants({ keyboardBorderRadius: 0 }),
    ...mute("setInputMode", "setDefaultMode", "preload", "dismiss", "setFocusTo"),
  },
  RNCAsyncStorage: {
    multiGet: (keys, done) =>
      soon(
        done,
        null,
        keys.map((key) => [key, phone.storage.get(key) ?? null]),
      ),
    multiSet(pairs, done) {
      for (const [key, value] of pairs) {
        if (typeof value !== "string") phone.fault("storage", new Error(`"${key}" is given no text`));
        phone.storage.set(key, value);
      }
      soon(done, null);
    },
    multiRemove(keys, done) {
      keys.forEach((key) => phone.storage.delete(key));
      soon(done, null);
    },
  },
  RNViewShot: { captureRef: captureView, releaseCapture: ignore },
  RNShare: {
    ...constants(Object.fromEntries(shareTargets.map((name) => [name.toUpperCase(), name]))),
    isBase64File: async (url) => url.startsWith("data:"),
    /** Few apps tell that they have taken something. The others count as cancelled. */
    open: ({ url, urls, message }) =>
      phone.leaveFor(() => {
        phone.note(`shares ${[url, urls, message].flat().filter(Boolean).join(" ")}`);
        return { success: false, message: "CANCELED" };
      }),
    isPackageInstalled: async () => false,
  },
  RNCWebViewModule: mute("shouldStartLoadWithLockIdentifier"),
  RNSVGRenderableModule: {},
  RNSVGSvgViewModule: {},
  ExpoModulesCore: { installModules: ignore },
});

const find = (name) => phone.modules[name] ?? null;
global.__turboModuleProxy = find;
global.nativeModuleProxy = new Proxy({}, { get: (_, name) => find(name) });
