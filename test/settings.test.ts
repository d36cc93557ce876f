import { readFileSync } from "node:fs";
import { join } from "node:path";

const namesIn = (file: string, pattern: RegExp) =>
  Array.from(readFileSync(join(__dirname, "..", file), "utf8").matchAll(pattern), ([, name]) => name).sort();

test("the example file names every setting of a build, and no other but those of its tools", () => {
  const ofTools = ["PORT", "JOB_SECONDS", "SENTRY_AUTH_TOKEN"];
  const read = [...namesIn("app.config.ts", /\benv\(\s*"(\w+)"/g), ...ofTools];
  expect(namesIn(".env.example", /^(\w+)=/gm)).toEqual([...new Set(read)].sort());
});

const firebase = { FIREBASE_API_KEY: "key", FIREBASE_PROJECT_ID: "project" };
const googleServices = "scripts/android/madeUpGoogleServices.json";

test.each([
  [{ FIREBASE_API_KEY: "key" }, "also needs FIREBASE_PROJECT_ID"],
  [firebase, "also needs MAIN_API_HOST or FIREBASE_AUTH_EMULATOR_URL"],
  [{ MAIN_API_HOST: "https://api.example.com" }, "also needs IMAGE_PROXY_HOST"],
  [{ FACEBOOK_APP_ID: "1" }, "also needs FACEBOOK_CLIENT_TOKEN, and FIREBASE_API_KEY"],
  [{ BRANCH_KEY: "key", BRANCH_LINK_DOMAINS: "a.app.link" }, "also needs REFERRAL_LINK_BASE"],
  [{ KNOCK_PUBLIC_API_KEY: "key" }, "also needs KNOCK_INAPP_CHANNEL_ID, and KNOCK_PUSH_CHANNEL_ID"],
  [{ SENTRY_DSN: "dsn" }, "also needs SENTRY_ORG, and SENTRY_PROJECT, and SENTRY_AUTH_TOKEN"],
  [{ UPDATES_CHANNEL: "beta" }, "also needs UPDATES_URL"],
  [{ UPDATES_URL: "https://u.expo.dev/project" }, "also needs MAIN_API_HOST"],
  [{ MESSENGER_URL: "https://m.me/acme" }, "also needs MESSENGER_APP_LINK"],
  [{ GOOGLE_SERVICES_FILE: "nowhere.json" }, "nowhere.json, which is missing"],
  [{ GOOGLE_SERVICES_FILE: googleServices, APP_BUNDLE_ID: "app.other" }, "no app with the package app.other"],
])("half a configuration stops the build: %j", (settings, sentence) => {
  const environment = jest.replaceProperty(process, "env", { ...process.env, ...settings });
  try {
    expect(() => jest.isolateModules(() => jest.requireActual("../app.config"))).toThrow(sentence);
  } finally {
    environment.restore();
  }
});
