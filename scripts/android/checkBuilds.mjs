// Makes the Android `project` or `bundle` and checks what it holds: `node scripts/android/checkBuilds.mjs project`. The
// project is made twice, with made-up keys for every outside service and with none, in folders of its own. The bundle is
// the same for both, and is left in dist/android for the walks of test/phone.
import assert from "node:assert/strict";
import { execFileSync } from "node:child_process";
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
} from "node:fs";
import { join, resolve } from "node:path";
import { launch } from "../processes.mjs";
import { checkStart } from "./checkStart.mjs";

const madeUpKeys = {
  MAIN_API_HOST: "https://api.example.com",
  IMAGE_PROXY_HOST: "https://images.example.com",
  GOOGLE_SERVICES_FILE: "./scripts/android/madeUpGoogleServices.json",
  FIREBASE_API_KEY: "made-up-firebase-key",
  FIREBASE_PROJECT_ID: "demo-plinthora",
  GOOGLE_SIGN_IN_CLIENT_ID: "made-up.apps.googleusercontent.com",
  FACEBOOK_APP_ID: "1234567890",
  FACEBOOK_CLIENT_TOKEN: "made-up",
  APPLE_SERVICE_ID: "app.plinthora.sign-in",
  APPLE_REDIRECT_URL: "https://example.com/apple",
  BRANCH_KEY: "key_live_made_up",
  BRANCH_LINK_DOMAINS: "plinthora.app.link, plinthora-alternate.app.link",
  REFERRAL_LINK_BASE: "https://plinthora.app.link/friend",
  CRISP_WEBSITE_ID: "made-up",
  SENTRY_DSN: "https://madeup@sentry.example.com/1",
  SENTRY_ORG: "made-up-organisation",
  SENTRY_PROJECT: "made-up-project",
  SENTRY_AUTH_TOKEN: "made-up-token",
  UPDATES_URL: "https://u.expo.dev/made-up-project",
  UPDATES_CHANNEL: "made-up-channel",
  KNOCK_PUBLIC_API_KEY: "pk_made_up",
  KNOCK_INAPP_CHANNEL_ID: "00000000-0000-4000-8000-000000000001",
  KNOCK_PUSH_CHANNEL_ID: "00000000-0000-4000-8000-000000000002",
  GEMINI_API_KEY: "made-up",
  PRODUCT_ANALYTICS_KEY: "phc_made_up",
};
const noKeys = Object.fromEntries(Object.keys(madeUpKeys).map((name) => [name, ""]));

const isOfService = (name) => /firebase|google-signin|fbsdk|apple-auth|branch|crisp|sentry/.test(name);
const read = (file) => (existsSync(file) ? readFileSync(file, "utf8") : "");

async function expo(args, keys, { output = "inherit", cwd = "." } = {}) {
  const env = { ...process.env, EXPO_NO_DOTENV: "1", EXPO_OFFLINE: "1", CI: "1", ...keys };
  const stdio = ["ignore", output, "inherit"];
  const child = launch(["node_modules/expo/bin/cli", ...args], { env, stdio, cwd });
  assert.equal(await new Promise((resolve) => child.on("close", resolve)), 0, `expo ${args[0]} failed`);
}

/** Everything but `android/`, which may hold a developer's own build. */
function layProject(folder) {
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  for (const entry of readdirSync(".", { withFileTypes: true })) {
    const [from, to] = [resolve(entry.name), join(folder, entry.name)];
    if (/^(android|dist|\..*)$/.test(entry.name)) continue;
    if (entry.isFile()) copyFileSync(from, to);
    else symlinkSync(from, to, "junction");
  }
}

/** Runs Gradle's two searches for native code, with the exclusions that settings.gradle gives each. */
function linkedPackages(android) {
  const settings = read(`${android}/settings.gradle`);
  const listAfter = (words) => JSON.parse(/\[.*\]/.exec(settings.slice(settings.indexOf(words)))[0]);
  const search = (command, options) =>
    JSON.parse(
      execFileSync(
        process.execPath,
        ["../node_modules/expo/bin/autolinking", command, "--platform", "android", "--json", ...options],
        { cwd: android },
      ),
    );
  const { dependencies } = search("react-native-config", listAfter("rnConfigCommand + "));
  const { modules } = search(
    "resolve",
    listAfter(".exclude = ").flatMap((name) => ["--exclude", name]),
  );
  return new Set([...Object.keys(dependencies), ...modules.map(({ packageName }) => packageName)]);
}

/** What a file of the project holds with keys, and only then. */
const signsOfKeys = [
  ["app/src/main/AndroidManifest.xml", "io.branch.sdk.BranchKey"],
  ["app/src/main/AndroidManifest.xml", "com.facebook.sdk.ClientToken"],
  ["app/src/main/AndroidManifest.xml", 'android:host="plinthora-alternate.app.link"'],
  ["app/src/main/AndroidManifest.xml", 'android:pathPrefix="/__/auth/links"'],
  ["app/src/main/assets/branch.json", '"deferInitForPluginRuntime":true'],
  ["app/google-services.json", "demo-plinthora"],
  ["app/build.gradle", "com.google.gms.google-services"],
  ["app/build.gradle", "com.google.firebase.crashlytics"],
  ["app/build.gradle", '"sentry.gradle"'],
  ["sentry.properties", "defaults.project=made-up-project"],
  ["app/src/main/AndroidManifest.xml", "{&quot;expo-channel-name&quot;:&quot;made-up-channel&quot;}"],
];

const alwaysThere = [
  ["AndroidManifest.xml", /android:scheme="https" android:host="plinthora\.app" android:path="\/chat"/],
  ["AndroidManifest.xml", /"android\.hardware\.camera" android:required="false"/],
  ["AndroidManifest.xml", /"android\.permission\.READ_MEDIA_IMAGES" tools:node="remove"/],
  ["AndroidManifest.xml", /"android\.permission\.READ_MEDIA_VISUAL_USER_SELECTED" tools:node="remove"/],
  [
    "AndroidManifest.xml",
    /configChanges="keyboard\|[^"]*fontScale\|density\|fontWeightAdjustment\|navigation"/,
  ],
  ["res/values/styles.xml", /name="AppTheme"[^]*?"android:forceDarkAllowed">false<[^]*?<\/style>/],
  ["res/values/strings.xml", /ExpoLocalization_supportsRTL"[^>]*>false</],
  ["java/app/plinthora/MainActivity.kt", /setIntent\(intent\)[^]*setIntent\(Intent\(Intent\.ACTION_MAIN\)\)/],
];

async function project(keys, hasKeys) {
  const folder = `.cache/project-${hasKeys ? "with" : "without"}-keys`;
  layProject(folder);
  await expo(["prebuild", "-p", "android", "--no-install"], keys, { cwd: folder });
  const android = `${folder}/android`;
  for (const [file, words] of signsOfKeys)
    assert.equal(
      read(`${android}/${file}`).includes(words),
      hasKeys,
      `${file} ${hasKeys ? "lacks" : "holds"} ${words}`,
    );
  for (const [file, words] of alwaysThere) assert.match(read(`${android}/app/src/main/${file}`), words);

  const linked = linkedPackages(android);
  const ofServices = Object.keys(JSON.parse(read("package.json")).dependencies).filter(
    // The accounts' SDK has no native code.
    (name) => isOfService(name) && name !== "firebase",
  );
  assert.deepEqual([...linked].filter(isOfService).sort(), hasKeys ? ofServices.sort() : []);
  for (const name of ["expo-notifications", "react-native-screens"])
    assert.ok(linked.has(name), `${name} is not linked`);
}

/** Imports that lead to two files of one installed package: its ES and its CommonJS form, each with its own state. */
function bundledTwice({ packageImports }) {
  const files = new Map();
  for (const [name, path] of packageImports) {
    // Firebase's own parts take these helpers in either form, and share no state through them.
    if (/^@firebase\/(component|logger)$/.test(name)) continue;
    const key = `${name} in ${path.slice(0, path.lastIndexOf("node_modules"))}`;
    files.set(key, (files.get(key) ?? new Set()).add(path));
  }
  return [...files].filter(([, paths]) => paths.size > 1).map(([key]) => key);
}

async function bundle() {
  const folder = "dist/android";
  const graphFile = ".cache/android-modules.json";
  mkdirSync(".cache", { recursive: true });
  // As a release build takes it, before Hermes compiles it.
  const plain = ["--no-bytecode", "--no-minify", "--source-maps"];
  const exporting = ["export", "-p", "android", "--output-dir", folder, ...plain];
  await expo(exporting, { ...madeUpKeys, MODULE_GRAPH_FILE: graphFile });
  // The build gives these to the app's native side.
  const settings = (name, keys) =>
    expo(["config", "--type", "public", "--json"], keys, { output: openSync(`${folder}/${name}.json`, "w") });
  await Promise.all([settings("settings", noKeys), settings("settings-with-keys", madeUpKeys)]);

  const graph = JSON.parse(read(graphFile));
  checkStart(graph, "dist/android-start.txt");
  assert.deepEqual(bundledTwice(graph), [], "See nonInlinedRequires in metro.config.js");
  const filesOf = (place) => graph.modules.filter(([path]) => path.replaceAll("\\", "/").includes(place));
  // The SDK comes in two module forms. With both bundled, accounts would register with one and be asked of the other.
  assert.equal(filesOf("/@firebase/app/dist/").length, 1, "Firebase is not bundled once");
  assert.ok(filesOf("/@firebase/auth/dist/rn/").length, "The accounts' SDK is not the one for phones");

  const scripts = `${folder}/_expo/static/js/android`;
  const [script] = readdirSync(scripts).filter((file) => file.endsWith(".js"));
  const code = read(`${scripts}/${script}`);
  assert.ok(code.includes("Renovation in progress"), "The bundle's texts cannot be read");
  assert.ok(
    !code.includes(madeUpKeys.FIREBASE_API_KEY),
    "The bundle holds settings: metro.config.js must cache by them",
  );
  const debugId = /sentry-dbid-([\w-]+)/.exec(code)?.[1];
  assert.ok(
    read(`${scripts}/${script}.map`).includes(`"debugId":"${debugId}"`),
    "Crash reports would not find the source map",
  );
  compile(`${scripts}/${script}`);
}

/** Hermes refuses some of what Node runs. */
function compile(script) {
  const system = { darwin: "osx-bin", win32: "win64-bin" }[process.platform] ?? "linux64-bin";
  const compiler = `node_modules/hermes-compiler/hermesc/${system}/hermesc`;
  execFileSync(compiler, ["-O0", "-w", "-emit-binary", "-out", ".cache/android.hbc", script]);
}

const checks = {
  bundle,
  async project() {
    await Promise.all([project(madeUpKeys, true), project(noKeys, false)]);
  },
};
await checks[process.argv[2]]();
