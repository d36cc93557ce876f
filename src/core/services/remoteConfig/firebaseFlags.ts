import { activate, fetchConfig, getAll, getRemoteConfig } from "@react-native-firebase/remote-config";
import { pause } from "@/core/utils/pause";
import type { RemoteConfigService } from "./types";

const flags = getRemoteConfig();

export const firebaseFlags: RemoteConfigService = {
  async fetch({ minimumFetchInterval, fetchTimeout }) {
    flags.settings = { minimumFetchIntervalMillis: minimumFetchInterval, fetchTimeoutMillis: fetchTimeout };
    // The setter hands its values over a moment later, and a fetch would overtake them.
    await pause(0);
    await fetchConfig(flags);
  },
  async activate() {
    await activate(flags);
    return Object.fromEntries(Object.entries(getAll(flags)).map(([key, value]) => [key, value.asString()]));
  },
};
