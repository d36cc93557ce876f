// The SDK's code loads when reporting starts, so a build without a key never runs it. What is reported meanwhile
// waits for it; if it cannot be started, the app goes on without.
import type { Event } from "@sentry/react-native";
import Constants from "expo-constants";
import { lazy, Suspense } from "react";
import { logger } from "@/core/logger";
import { navigationRef } from "@/core/navigation";
import { redacted } from "@/core/utils/withoutSecrets";
import { isWorthReporting } from "./isWorthReporting";
import type { CrashReporting } from "./types";

type LoadSdk = () => Promise<typeof import("@sentry/react-native")>;

/** Not the whole report: its user is named on purpose, and its stack frames are to stay as they are. */
function fitToLeave<Report extends Event>(report: Report): Report {
  const { request, extra, message, spans, breadcrumbs } = report;
  for (const exception of report.exception?.values ?? []) exception.value = redacted(exception.value);
  return { ...report, ...redacted({ request, extra, message, spans, breadcrumbs }) };
}

async function load(dsn: string, loadSdk: LoadSdk) {
  logger.log("Initializing crash reporting");
  const sdk = await loadSdk();
  const version = Constants.expoConfig?.version ?? "unknown";
  const navigation = sdk.reactNavigationIntegration({ enableTimeToInitialDisplay: true });
  sdk.init({
    dsn,
    environment: "production",
    release: `plinthora@${version}`,
    dist: version,
    tracesSampleRate: 0.2,
    profilesSampleRate: 0.1,
    enableAutoPerformanceTracing: true,
    enableAutoSessionTracking: true,
    enableNativeCrashHandling: true,
    sendDefaultPii: false,
    debug: false,
    maxBreadcrumbs: 100,
    integrations: [navigation],
    initialScope: {
      tags: {
        platform: "react-native",
        app_version: version,
        expo_version: Constants.expoConfig?.sdkVersion ?? "unknown",
      },
    },
    beforeBreadcrumb: (breadcrumb) => redacted(breadcrumb),
    beforeSend: (event, hint) =>
      event.exception && !isWorthReporting(hint.originalException) ? null : fitToLeave(event),
    beforeSendTransaction: fitToLeave,
  });
  logger.log("Crash reporting initialized");
  return { sdk, navigation };
}

type Client = Awaited<ReturnType<typeof load>>;

export function createSentry(dsn: string, loadSdk: LoadSdk): CrashReporting {
  let client: Promise<Client | undefined> | undefined;
  const started = () =>
    (client ??= load(dsn, loadSdk).catch(
      (error) => void logger.error("Failed to initialize crash reporting:", error),
    ));
  const tell = (use: (loaded: Client) => unknown) => void started().then((loaded) => loaded && use(loaded));

  return {
    start: () => void started(),
    wrap: (Root) => {
      // The first render waits for the SDK, which so sees its errors too.
      const Wrapped = lazy(async () => ({ default: (await started())?.sdk.wrap(Root) ?? Root }));
      return function ReportingRoot() {
        return (
          <Suspense>
            <Wrapped />
          </Suspense>
        );
      };
    },
    followNavigation: () => tell(({ navigation }) => navigation.registerNavigationContainer(navigationRef)),
    setUser: (user) => tell(({ sdk }) => sdk.setUser(user)),
    captureMessage: (message, level) => tell(({ sdk }) => sdk.captureMessage(message, level)),
    captureException: (error, details) => tell(({ sdk }) => sdk.captureException(error, details)),
  };
}
