import { readFileSync } from "node:fs";
import { join } from "node:path";

const namesIn = (file: string, pattern: RegExp) =>
  Array.from(readFileSync(join(__dirname, "..", file), "utf8").matchAll(pattern), ([, name]) => name).sort();

test("the example file names every setting of a build, and no other but those of `npm start`", () => {
  const read = [...namesIn("app.config.ts", /\benv\(\s*"(\w+)"/g), "PORT", "BACKEND_PORT", "JOB_SECONDS"];
  expect(namesIn(".env.example", /^(\w+)=/gm)).toEqual([...new Set(read)].sort());
});

const firebase = { FIREBASE_API_KEY: "key", FIREBASE_PROJECT_ID: "project" };
const googleServices = "scripts/android/madeUpGoogleServices.json";

test.each([
  [{ FIREBASE_API_KEY: "key" }, "also needs FIREBASE_PROJECT_ID"],
  [firebase, "also needs MAIN_API_HOST or FIREBASE_AUTH_EMULATOR_URL"],
  [{ FACEBOOK_APP_ID: "1" }, "also needs FACEBOOK_CLIENT_TOKEN, and FIREBASE_API_KEY"],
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
