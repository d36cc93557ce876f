const { getWebPreset } = require("jest-expo/config");

const { displayName: _, ...webPreset } = getWebPreset();

const untranspiled = [
  "((jest-)?react-native|@react-native(-community)?)",
  "expo(nent)?",
  "@expo(nent)?/.*",
  "@expo-google-fonts/.*",
  "react-navigation",
  "@react-navigation/.*",
  "@gorhom/.*",
  "@shopify/.*",
  "react-redux",
  "@reduxjs/toolkit",
  "immer",
  "lottie-.*",
];

// Tests run what the browser runs: React Native's web side in a document, with a real local backend behind it.
module.exports = {
  ...webPreset,
  testEnvironment: "<rootDir>/test/environment.ts",
  globalSetup: "<rootDir>/test/startBackend.ts",
  globalTeardown: "<rootDir>/test/stopBackend.ts",
  setupFilesAfterEnv: ["<rootDir>/test/setup.ts"],
  // Only a test that hangs should meet this limit, also on a busy machine.
  testTimeout: 60_000,
  testMatch: ["<rootDir>/{src,backend,test,scripts}/**/*.test.{ts,tsx}"],
  modulePathIgnorePatterns: ["<rootDir>/dist", "<rootDir>/android"],
  transformIgnorePatterns: [`node_modules/(?!(${untranspiled.join("|")}))`],
  moduleNameMapper: {
    ...webPreset.moduleNameMapper,
    "^@/(.*)$": "<rootDir>/src/$1",
    "^@backend/(.*)$": "<rootDir>/backend/$1",
    "^@test/(.*)$": "<rootDir>/test/$1",
  },
};
