// Runs the exported Android bundle, in its own order, on a made-up native side. Of JavaScript everything is the real
// thing: React Native's renderer, worklets in a realm of their own, every library.
import { readFileSync } from "node:fs";
import vm from "node:vm";
import {
  createActivity,
  fromRecents,
  type Intent,
  intentOf,
  isForApp,
  takesChange,
  type Visit,
} from "./activity";
import { idOf, locate, pathOf, resources, script, settingsFor } from "./build";
import { readExpoModules } from "./expoModules";
import { createHost, newRealm } from "./host";
import { photoDetails, takePhoto } from "./photo";
import { readServiceModules } from "./serviceModules";

export type Device = {
  language?: string;
  /** What the app has stored on the device before. */
  storage?: Record<string, string>;
  /** The files that it has left, by address. */
  files?: Iterable<[uri: string, content: Uint8Array]>;
  /** What the user starts the app with. */
  visit?: Visit;
  /** Android had ended the app, or the user had left it for good, after a start with this. */
  earlier?: Visit & { wasLeft?: boolean };
  /** Nobody comes back to the app that opens the photos or the camera: Android ends it meanwhile. */
  endsWhenLeft?: boolean;
  /** The user has chosen or taken a photo then. */
  hasLostPhoto?: boolean;
  /** How often an update has started the app's scripts anew. The activity stays, with what it was opened with. */
  restartCount?: number;
  /** An earlier run has left its copy of a photo. */
  hasOldPhoto?: boolean;
  /** The user has the screen read out. */
  hasScreenReader?: boolean;
  /** What the user has answered to the question for notifications. */
  mayNotify?: boolean;
  /** Builds the app with made-up keys for the outside services. Accounts are kept at this address. */
  authEmulatorUrl?: string;
  /** A fault that the walk provokes. */
  expected?: RegExp;
};

export type Frame = { x: number; y: number; width: number; height: number; pageX: number; pageY: number };
export type View = {
  family: { tag: number; name: string; field?: { text: string; cursor: number } };
  props: Record<string, any>;
  children: View[];
};
export type Gesture = {
  tag: number;
  view: number;
  action: number;
  name: string;
  config?: Record<string, any>;
};

/** What the files in `native` share, as far as the user's hands and eyes need it. */
type Native = {
  ui: {
    walk: (visit: (view: View, parents: View[]) => void) => void;
    send: (family: View["family"], type: string, payload: object, priority?: number) => void;
    textOf: (view: View) => string;
    propsOf: (view: View) => View["props"];
    frameOf: (view: View) => Frame;
    removeSurface: (rootTag: number) => void;
  };
  gestures: Map<number, Gesture>;
  scroll: (view: View, x: number, y: number) => void;
  /** Puts a text into a field, and its cursor at a place. */
  fill: (field: View["family"], text: string, cursor?: number) => void;
  eventForWorklets: (name: string, tag: number, payload: object) => void;
  emit: (name: string, payload?: object) => void;
  enlargeFonts: () => void;
  branch?: { onNewIntent: (intent: Intent) => void; onResume: (intent: Intent) => void; onStop: () => void };
  tappedNotification?: object;
  /** Until the app has asked for it. */
  hasLostPhoto?: boolean;
  storage: Map<string, string>;
  guard: (what: string, task: () => void) => void;
  window: { width: number; height: number };
  /** The device's own files, by address. */
  files: Map<string, Uint8Array>;
  expoModules: Record<
    string,
    { emit: (event: string, payload: object) => void; listenerCount: (event: string) => number }
  >;
  isReady: boolean;
};

const scripts = [
  ...["engine", "fabric", "views", "modules", "services", "branch"],
  ...["worklets", "motion", "expoAnswers", "expo"],
].map((name): [string, string] => [name, readFileSync(`test/phone/native/${name}.js`, "utf8")]);

const readPackage = (file: string) => readFileSync(`node_modules/${file}`, "utf8");
const flagsOf = (name: string) => JSON.parse(readPackage(`${name}/src/featureFlags/staticFlags.json`));
const reactFlags = readPackage("react-native/src/private/featureflags/ReactNativeFeatureFlags.js").matchAll(
  /createNativeFlagGetter\('(\w+)', (\w+)\)/g,
);

/** What every phone is, in plain data. */
const kind = {
  window: { width: 1080 / 2.625, height: 2400 / 2.625, scale: 2.625 },
  insets: { top: 24, right: 0, bottom: 24, left: 0 },
  fonts: ["Inter_400Regular", "Inter_500Medium", "Inter_600SemiBold", "Inter_700Bold"],
  workletFlags: { ...flagsOf("react-native-worklets"), ...flagsOf("react-native-reanimated") },
  reactFlags: Object.fromEntries([...reactFlags].map(([, name, value]) => [name, value === "true"])),
  expoDefinitions: readExpoModules(),
};

export async function startPhone(backendUrl: string, device: Device = {}) {
  const { language = "en-US", storage = {}, files = [], visit, earlier, ...others } = device;
  const { authEmulatorUrl, expected, ...rest } = others;
  const settings = settingsFor(backendUrl, authEmulatorUrl);
  const realm = newRealm("app");
  const { global, context } = realm;
  // Where a language is written from right to left, Android mirrors an app that has not opted out.
  const [, localization] = settings.plugins.find(([name]: string[]) => name === "expo-localization") ?? [];
  const isRTL = /^(ar|fa|he|ur)\b/.test(language) && localization?.supportsRTL !== false;
  const host = await createHost(realm, { isRTL, scale: kind.window.scale });
  const faults: string[] = [];
  const notes: string[] = [];
  const evaluated = new Set<string>();

  const fault = (what: string, error: { name?: string; message: string; stack?: string }) => {
    const stack = locate(error.stack ?? "");
    const message = stack.includes(error.message) ? "" : `${error.name ?? "Error"}: ${error.message}\n`;
    const text = `${what}: ${message}${stack}`;
    if (!expected?.test(text) && !faults.includes(text)) faults.push(text);
  };

  const native = Object.assign(host.toRealm({ ...kind, ...rest, language, settings }), {
    isRTL,
    storage: new Map(Object.entries(storage)),
    photo: new global.Uint8Array(await takePhoto()),
    photoDetails: host.toRealm(photoDetails),
    resources,
    modules: new global.Object(),
    serviceModules: authEmulatorUrl ? readServiceModules() : {},
    isReady: false,
    fault,
    note: (text: string) => void notes.push(text),
    getIntent: () => activity.getIntent(),
  }) as unknown as Native;

  for (const [name, code] of scripts)
    vm.compileFunction(code, ["host", "phone"], { parsingContext: context, filename: `native/${name}.js` })(
      host,
      native,
    );

  for (const [uri, content] of files) native.files.set(uri, new global.Uint8Array(content));

  // Follows which modules run.
  let define: (factory: (...given: unknown[]) => void, id: number, ...rest: unknown[]) => void;
  Object.defineProperty(global, "__d", {
    get:
      () =>
      (factory: (...given: unknown[]) => void, id: number, ...rest: unknown[]) =>
        define(
          (...given) => {
            evaluated.add(pathOf(id));
            factory(...given);
          },
          id,
          ...rest,
        ),
    set: (given) => void (define = given),
  });
  new vm.Script(script, { filename: "bundle.js" }).runInContext(context);
  native.isReady = true;

  let rootTag = 1;
  const app = global as unknown as {
    RN$AppRegistry: { runApplication: (name: string, parameters: object, mode: number) => void };
    RN$stopSurface: (rootTag: number) => void;
    __r: (id: number) => unknown;
  };

  let isLoaded = false;
  let activity: ReturnType<typeof createActivity>;
  const plugins = settings.plugins as unknown[];
  const keep = (notification: object) => void (native.tappedNotification = host.toRealm(notification));

  function onNewIntent(intent: Intent) {
    if (!isLoaded) return;
    native.branch?.onNewIntent(intent);
    if (intent.link) native.emit("url", host.toRealm({ url: intent.link }));
    if (intent.notification)
      native.expoModules.ExpoNotificationsEmitter!.emit(
        "onDidReceiveNotificationResponse",
        host.toRealm(intent.notification),
      );
  }

  /** `savedInstanceState` is what Android has of one that it builds anew. */
  function openActivity(intent: Intent, savedInstanceState: object | null, next?: Intent) {
    activity = createActivity(intent, plugins, { onNewIntent, keep });
    activity.onCreate(savedInstanceState);
    if (next) activity.onNewIntent(next);
    activity.onResume();
    isLoaded = true;
    native.branch?.onResume(activity.getIntent());
    native.guard("starting the activity", () =>
      app.RN$AppRegistry.runApplication("main", host.toRealm({ rootTag, initialProps: {}, fabric: true }), 0),
    );
  }
  if (earlier?.wasLeft) openActivity(fromRecents(intentOf(earlier)), null);
  else if (earlier) openActivity(intentOf(earlier), {}, visit && intentOf(visit));
  else openActivity(intentOf(visit ?? {}), null);

  /**
   * Android ends the activity and starts another in the same process, as after a change of language. With a visit, the
   * user had ended it by the back button, and comes again.
   */
  function rebuildActivity(next?: Visit) {
    native.branch?.onStop();
    native.guard("ending the activity", () => app.RN$stopSurface(rootTag));
    native.ui.removeSurface(rootTag);
    rootTag += 10;
    isLoaded = false;
    if (next) openActivity(intentOf(next), null);
    else openActivity(activity.getIntent(), {});
  }

  return {
    native,
    host,
    realm,
    faults,
    notes,
    evaluated,
    requireModule: (path: string) => app.__r(idOf(path)!),
    /** The user comes from another app to this one, which is open. */
    visit(next: Visit) {
      if (next.link && !isForApp(next.link, settings))
        return void notes.push(`the browser opens ${next.link}`);
      native.branch?.onStop();
      activity.onNewIntent(intentOf(next));
      activity.onResume();
      native.branch?.onResume(activity.getIntent());
    },
    rebuildActivity,
    /** The user comes back from the system's settings, where they have chosen larger fonts. */
    enlargeFonts() {
      if (takesChange("fontScale", plugins)) native.enlargeFonts();
      else rebuildActivity();
    },
    stop: host.stop,
  };
}

export type Phone = Awaited<ReturnType<typeof startPhone>>;
