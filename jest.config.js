const { getWebPreset } = require("jest-expo/config");

const webPreset = getWebPreset();

// Tests run what ships: the React Compiler keeps results that plain React would make anew.
const [, babel] = Object.values(webPreset.transform).find(([name]) => name === "babel-jest");
babel.caller.supportsReactCompiler = true;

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

module.exports = {
  ...webPreset,
  // Tests run what the browser runs: React Native's web side in a document. What a phone runs is walked in test/phone.
  testEnvironment: "<rootDir>/test/environment.ts",
  setupFilesAfterEnv: ["<rootDir>/test/setup.ts"],
  testMatch: ["<rootDir>/{src,backend,test,scripts}/**/*.test.{ts,tsx}"],
  modulePathIgnorePatterns: ["<rootDir>/dist", "<rootDir>/android", "<rootDir>/.cache"],
  transformIgnorePatterns: [`node_modules/(?!(${untranspiled.join("|")}))`],
  moduleNameMapper: {
    ...webPreset.moduleNameMapper,
    "^@/(.*)$": "<rootDir>/src/$1",
    "^@backend/(.*)$": "<rootDir>/backend/$1",
    "^@test/(.*)$": "<rootDir>/test/$1",
  },
  // Behind each stands a real local backend.
  globalSetup: "<rootDir>/test/startBackend.ts",
  globalTeardown: "<rootDir>/test/stopBackend.ts",
  // Only a test that hangs should meet this limit, also on a busy machine.
  testTimeout: 180_000,
};
