const { getAndroidPreset, getWebPreset } = require("jest-expo/config");

const { watchPlugins, ...webPreset } = getWebPreset();
const { watchPlugins: _, ...androidPreset } = getAndroidPreset();

const untranspiled = [
  "((jest-)?react-native|@react-native(-community)?)",
  "expo(nent)?",
  "@expo(nent)?/.*",
  "@expo-google-fonts/.*",
  "react-navigation",
  "@react-navigation/.*",
  "@gorhom/.*",
  "@knocklabs/.*",
  "nanoid",
  "@shopify/.*",
  "react-redux",
  "@reduxjs/toolkit",
  "immer",
  "marked",
  "lottie-.*",
  "reanimated-color-picker",
];

const shared = {
  modulePathIgnorePatterns: ["<rootDir>/dist", "<rootDir>/android", "<rootDir>/.cache"],
  transformIgnorePatterns: [`node_modules/(?!(${untranspiled.join("|")}))`],
};

const aliases = {
  "^@/(.*)$": "<rootDir>/src/$1",
  "^@backend/(.*)$": "<rootDir>/backend/$1",
  "^@test/(.*)$": "<rootDir>/test/$1",
};

// Most tests run what the browser runs: React Native's web side in a document.
const browser = {
  ...webPreset,
  ...shared,
  testEnvironment: "<rootDir>/test/environment.ts",
  setupFilesAfterEnv: ["<rootDir>/test/setup.ts"],
  testMatch: ["<rootDir>/{src,backend,test,scripts}/**/*.test.{ts,tsx}", "!**/test/android/**"],
  moduleNameMapper: { ...webPreset.moduleNameMapper, ...aliases },
};

const scripts = "\\.[jt]sx?$";
const [babel, babelOptions] = androidPreset.transform[scripts];

// A few run what a phone runs, with stand-ins for its native modules.
const android = {
  ...androidPreset,
  ...shared,
  resolver: "react-native-worklets/jest/resolver",
  setupFiles: ["<rootDir>/test/android/network.ts", ...androidPreset.setupFiles],
  setupFilesAfterEnv: ["<rootDir>/test/android/phone.ts"],
  testMatch: ["<rootDir>/test/android/*.test.{ts,tsx}"],
  transform: {
    ...androidPreset.transform,
    [scripts]: [babel, { ...babelOptions, plugins: [require.resolve("./test/android/importAsRequire")] }],
  },
  moduleNameMapper: {
    ...androidPreset.moduleNameMapper,
    ...aliases,
    // As in the app's bundle: its CommonJS build would hand all of React Native to its worklets.
    "^@gorhom/bottom-sheet$": "@gorhom/bottom-sheet/src/index.ts",
  },
};

module.exports = {
  projects: [browser, android],
  watchPlugins,
  // Behind each stands a real local backend.
  globalSetup: "<rootDir>/test/startBackend.ts",
  globalTeardown: "<rootDir>/test/stopBackend.ts",
  // Only a test that hangs should meet this limit, also on a busy machine.
  testTimeout: 60_000,
};
