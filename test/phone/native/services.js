// The native side of outside services, which a build has only with their keys. No service answers.
/* global phone */

const app = { name: "[DEFAULT]", automaticDataCollectionEnabled: true };
const options = {
  apiKey: "made-up",
  appId: "1:1:android:1",
  projectId: "demo-plinthora",
  messagingSenderId: "1",
};
const flags = {
  fetchTimeout: 60,
  minimumFetchInterval: 3600,
  lastFetchTime: -1,
  lastFetchStatus: "no_fetch_yet",
  values: {},
};

const constants = {
  NativeRNFBTurboApp: { NATIVE_FIREBASE_APPS: [{ appConfig: app, options }], FIREBASE_RAW_JSON: "{}" },
  NativeRNFBTurboConfig: flags,
};
const answers = { NativeRNFBTurboConfig: { result: false, constants: flags } };

for (const [name, functions] of Object.entries(phone.serviceModules)) {
  const module = (phone.modules[name] = { ...constants[name], getConstants: () => constants[name] ?? {} });
  for (const [method, kind] of Object.entries(functions))
    module[method] ??= kind === "async" ? async () => answers[name] ?? null : () => undefined;
}
