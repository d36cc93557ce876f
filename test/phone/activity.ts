// The app's activity, as Android and a release build treat it. There is one (`singleTask`): a link to an open app comes
// through `onNewIntent`. When Android builds it anew, it has an old intent, and a new link comes before the app listens.
import { addTo } from "../../scripts/android/withLinksOnce";
import { takenChanges } from "../../scripts/android/withSystemSettings";

/** What a user comes with: a link, a tapped notification, or nothing. */
export type Visit = { link?: string; notification?: object };
export type Intent = Visit & { action: string; flags: number };

const Intent = Object.assign((action: string): Intent => ({ action, flags: 0 }), {
  ACTION_MAIN: "android.intent.action.MAIN",
  ACTION_VIEW: "android.intent.action.VIEW",
  FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY: 0x00100000,
});

export const intentOf = (visit: Visit): Intent => ({
  ...Intent(visit.link ? Intent.ACTION_VIEW : Intent.ACTION_MAIN),
  ...visit,
});
export const fromRecents = (intent: Intent): Intent => ({
  ...intent,
  flags: Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY,
});

type Filter = { data: { host: string; path?: string; pathPrefix?: string }[] };

/** Whether Android gives a link to the app, by what its manifest asks for. */
export function isForApp(link: string, settings: { scheme: string; android: { intentFilters: Filter[] } }) {
  const { protocol, hostname, pathname } = new URL(link);
  return (
    protocol === `${settings.scheme}:` ||
    settings.android.intentFilters.some(({ data }) =>
      data.some(
        ({ host, path = pathname, pathPrefix = "" }) =>
          host === hostname && path === pathname && pathname.startsWith(pathPrefix),
      ),
    )
  );
}

/** Whether the activity stays when the user changes this setting of the system. */
export const takesChange = (setting: string, plugins: unknown[]) =>
  plugins.includes("./scripts/android/withSystemSettings") && takenChanges.includes(setting);

/** Expo's template, as far as it matters here. */
const template = `\
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(null)
  }`;

const toJavaScript = (kotlin: string) =>
  kotlin
    .replaceAll("private var ", "let ")
    .replaceAll("val ", "const ")
    .replaceAll(" and Intent.", " & Intent.")
    .replaceAll("super.", "base.")
    .replace(/override fun (\w+)\((\w*).*\) \{/g, "function $1($2) {");

type Lifecycle = {
  onCreate: (savedInstanceState: object | null) => void;
  onResume: () => void;
  onNewIntent: (intent: Intent) => void;
};

type App = {
  /** Tells a loaded app of a new intent. */
  onNewIntent: (intent: Intent) => void;
  /** Keeps a tapped notification for an app that is starting. */
  keep: (notification: object) => void;
};

/** `plugins` are those that the project is generated with. */
export function createActivity(first: Intent, plugins: unknown[], app: App) {
  let held = first;
  const listener = { onCreate: () => held.notification && app.keep(held.notification) };
  const base: Lifecycle = {
    onCreate: listener.onCreate,
    onResume: () => undefined,
    onNewIntent: app.onNewIntent,
  };
  const scope = {
    ...{ base, Intent, onResume: base.onResume, onNewIntent: base.onNewIntent },
    getIntent: () => held,
    setIntent: (intent: Intent) => void (held = intent),
    ExpoNotificationLifecycleListener: () => listener,
  };
  const source = plugins.includes("./scripts/android/withLinksOnce") ? addTo(template) : template;
  const code = `${toJavaScript(source)}\nreturn { onCreate, onResume, onNewIntent };`;
  const build = Function(...Object.keys(scope), code) as (...given: unknown[]) => Lifecycle;
  return { ...build(...Object.values(scope)), getIntent: scope.getIntent };
}
