import type { AppAnalytics } from "../analytics/types";
import type { Attribution } from "../attribution/types";
import type { ProviderAnswer } from "../auth/types";
import type { NativeCrashes } from "../crashReporting/types";
import type { InAppMessages } from "../inAppMessages/types";
import type { loadOnce } from "../loadOnce";
import type { RemoteConfigService } from "../remoteConfig/types";
import type { LiveChat } from "../support/types";

type Adapters = {
  appAnalytics: AppAnalytics;
  remoteConfig: RemoteConfigService;
  inAppMessages: InAppMessages;
  nativeCrashes: NativeCrashes;
  attribution: Attribution;
  liveChat: LiveChat;
  google: () => Promise<ProviderAnswer>;
  apple: () => Promise<ProviderAnswer>;
  facebook: () => Promise<ProviderAnswer>;
};

/** The adapters that stand on native code. One is absent where the build has not linked that code. */
export type PhoneAdapters = { [Name in keyof Adapters]?: ReturnType<typeof loadOnce<Adapters[Name]>> };
