// The build's configuration: this file reads the environment, `src/core/config.ts` hands it on, typed.
// A key that is missing means the local backend, so that a fresh clone is a whole app.
import type { ExpoConfig } from "expo/config";
import { version } from "./package.json";
import { readGoogleAppId, requireWholeSettings } from "./scripts/android/checkSettings";

const env = (key: string, fallback = ""): string => process.env[key] || fallback;

const localBackend = env("LOCAL_BACKEND_URL", `http://localhost:${env("BACKEND_PORT", "4400")}`);
const imageBucket = env("IMAGE_BUCKET", "plinthora-images");
const updatesUrl = env("UPDATES_URL");
const bundleId = env("APP_BUNDLE_ID", "app.plinthora");
const googleServicesFile = env("GOOGLE_SERVICES_FILE");

/** A setting, and those without which it is of no use. Of names with a "|" between them, one will do. */
requireWholeSettings({
  // Where an uploaded picture goes, there it is looked for.
  MAIN_API_HOST: ["IMAGE_PROXY_HOST"],
  IMAGE_PROXY_HOST: ["MAIN_API_HOST"],
  FIREBASE_API_KEY: ["FIREBASE_PROJECT_ID", "MAIN_API_HOST|FIREBASE_AUTH_EMULATOR_URL"],
  FIREBASE_PROJECT_ID: ["FIREBASE_API_KEY"],
  FIREBASE_AUTH_EMULATOR_URL: ["FIREBASE_API_KEY"],
  GOOGLE_SIGN_IN_CLIENT_ID: ["FIREBASE_API_KEY"],
  FACEBOOK_APP_ID: ["FACEBOOK_CLIENT_TOKEN", "FIREBASE_API_KEY"],
  FACEBOOK_CLIENT_TOKEN: ["FACEBOOK_APP_ID"],
  APPLE_SERVICE_ID: ["APPLE_REDIRECT_URL", "FIREBASE_API_KEY"],
  APPLE_REDIRECT_URL: ["APPLE_SERVICE_ID"],
  // A code in any other link than the attribution service's would be lost.
  BRANCH_KEY: ["BRANCH_LINK_DOMAINS", "REFERRAL_LINK_BASE"],
  BRANCH_LINK_DOMAINS: ["BRANCH_KEY"],
  KNOCK_PUBLIC_API_KEY: ["KNOCK_INAPP_CHANNEL_ID", "KNOCK_PUSH_CHANNEL_ID"],
  KNOCK_HOST: ["KNOCK_PUBLIC_API_KEY"],
  // Without the source maps, a report names no line of the code.
  SENTRY_DSN: ["SENTRY_ORG", "SENTRY_PROJECT", "SENTRY_AUTH_TOKEN"],
  PRODUCT_ANALYTICS_HOST: ["PRODUCT_ANALYTICS_KEY"],
  UPDATES_CHANNEL: ["UPDATES_URL"],
  // The tool that publishes an update does not read `.env` by itself, and would send every phone to its own localhost.
  UPDATES_URL: ["MAIN_API_HOST"],
  // On Android the app's link is tried first: the other one's default would lead to a stranger.
  MESSENGER_URL: ["MESSENGER_APP_LINK"],
  MESSENGER_APP_LINK: ["MESSENGER_URL"],
});

export const extra = {
  localBackend,
  hosts: {
    main: env("MAIN_API_HOST", `${localBackend}/main`),
    public: env("PUBLIC_API_HOST", `${localBackend}/public`),
    vision: env("VISION_API_HOST", `${localBackend}/vision`),
    audience: env("AUDIENCE_SERVICE_HOST", `${localBackend}/audience`),
    releaseNotes: env("RELEASE_NOTES_SERVICE_HOST", `${localBackend}/release-notes`),
    feedback: env("FEEDBACK_API_BASE_URL", `${localBackend}/feedback`),
    cost: env("COST_SERVICE_HOST", `${localBackend}/cost`),
    inspirationHub: env("INSPIRATION_HUB_HOST", `${localBackend}/inspiration-hub`),
    knock: env("KNOCK_HOST", env("KNOCK_PUBLIC_API_KEY") ? "https://api.knock.app" : localBackend),
    imageProxy: env("IMAGE_PROXY_HOST", `${localBackend}/images`),
    video: env("VIDEO_HOST", `${localBackend}/media`),
  },
  imageBucket,
  libraryBucket: env("LIBRARY_BUCKET", `${imageBucket}-library`),
  remoteConfigUrl: env("REMOTE_CONFIG_URL"),
  keys: {
    sentryDsn: env("SENTRY_DSN"),
    googleSignInClientId: env("GOOGLE_SIGN_IN_CLIENT_ID"),
    facebookAppId: env("FACEBOOK_APP_ID"),
    appleServiceId: env("APPLE_SERVICE_ID"),
    branch: env("BRANCH_KEY"),
    knockPublicApiKey: env("KNOCK_PUBLIC_API_KEY", "local-public-key"),
    knockInAppChannelId: env("KNOCK_INAPP_CHANNEL_ID", "00000000-0000-4000-8000-000000000001"),
    knockPushChannelId: env("KNOCK_PUSH_CHANNEL_ID", "00000000-0000-4000-8000-000000000002"),
    gemini: env("GEMINI_API_KEY"),
    crispWebsiteId: env("CRISP_WEBSITE_ID"),
    productAnalytics: env("PRODUCT_ANALYTICS_KEY"),
  },
  speechModel: env("GEMINI_MODEL", "gemini-3.5-flash-lite"),
  firebase: {
    apiKey: env("FIREBASE_API_KEY"),
    projectId: env("FIREBASE_PROJECT_ID"),
    appId: env("FIREBASE_APP_ID"),
  },
  productAnalyticsHost: env("PRODUCT_ANALYTICS_HOST"),
  authEmulatorUrl: env("FIREBASE_AUTH_EMULATOR_URL"),
  appleRedirectUrl: env("APPLE_REDIRECT_URL"),
  hasGoogleServices: Boolean(googleServicesFile),
  appAnalyticsId: env(
    "APP_ANALYTICS_ID",
    googleServicesFile && readGoogleAppId(googleServicesFile, bundleId),
  ),
  bundleId,
  storeUrl: env("STORE_LISTING_URL", `https://play.google.com/store/apps/details?id=${bundleId}`),
  webUrl: env("WEB_ADDRESS", "https://plinthora.app"),
  supportEmail: env("SUPPORT_EMAIL", "support@plinthora.app"),
  pages: {
    terms: env("TERMS_URL", `${localBackend}/pages/terms`),
    privacy: env("PRIVACY_URL", `${localBackend}/pages/privacy`),
    feedbackForm: env("FEEDBACK_FORM_URL", `${localBackend}/pages/feedback`),
    instagram: env("INSTAGRAM_URL", "https://www.instagram.com/plinthora"),
    facebook: env("FACEBOOK_URL", "https://www.facebook.com/plinthora"),
    messenger: env("MESSENGER_URL", "https://m.me/plinthora"),
  },
  messengerAppLink: env("MESSENGER_APP_LINK", "fb-messenger://user-thread/plinthora"),
  referralLinkBase: env("REFERRAL_LINK_BASE"),
  supportAgentIds: env("SUPPORT_AGENT_IDS", "designer_amara,designer_teodor,designer_linnea").split(","),
  recapPhotos: env(
    "RECAP_PHOTOS",
    "scene_living_room_style_modern,scene_kitchen_style_industrial,scene_bedroom_style_japandi,scene_living_room_style_scandinavian,scene_dining_room_style_farmhouse",
  ).split(","),
  heroPictures: env(
    "HERO_PICTURES",
    "scene_living_room_style_modern,scene_kitchen_style_industrial,scene_bedroom_style_japandi",
  ).split(","),
  designerAvatarId: env("DESIGNER_AVATAR_ID", "designer_olvo"),
  emptyChatPicture: env("EMPTY_CHAT_PICTURE", "scene_living_room_style_japandi"),
  maskingIntroAnimationUrl: env("MASKING_INTRO_ANIMATION_URL"),
  /** How an update published from this build takes effect: "silent", "silent_pending" or "mandatory". */
  otaStrategy: env("OTA_STRATEGY"),
  developerAccessCode: env("SECRET_USERNAME"),
};

/** Made by art/drawings. */
const drawing = (name: string) => `./src/assets/app/${name}.png`;

/** Android slants only a face that is built into the app: for one loaded later it takes the system's own italic. */
const builtInFaces = ["400Regular", "500Medium", "600SemiBold", "700Bold"].map((face) => ({
  fontFamily: `Inter_${face}`,
  fontDefinitions: [
    { path: `./node_modules/@expo-google-fonts/inter/${face}/Inter_${face}.ttf`, weight: parseInt(face) },
  ],
}));

type Plugins = NonNullable<ExpoConfig["plugins"]>;

/** A service's native code is linked only with its key: several of these crash at launch when they have none. */
const nativeServices: { key: string; packages: string[]; plugins?: Plugins }[] = [
  {
    key: googleServicesFile,
    packages: ["app", "analytics", "remote-config", "in-app-messaging", "crashlytics"].map(
      (name) => `@react-native-firebase/${name}`,
    ),
    plugins: ["@react-native-firebase/app", "@react-native-firebase/crashlytics"],
  },
  { key: extra.keys.googleSignInClientId, packages: ["@react-native-google-signin/google-signin"] },
  { key: extra.keys.appleServiceId, packages: ["@invertase/react-native-apple-authentication"] },
  {
    key: extra.keys.facebookAppId,
    packages: ["react-native-fbsdk-next"],
    plugins: [
      [
        "react-native-fbsdk-next",
        {
          appID: extra.keys.facebookAppId,
          clientToken: env("FACEBOOK_CLIENT_TOKEN"),
          displayName: "Plinthora",
        },
      ],
    ],
  },
  {
    key: extra.keys.branch,
    packages: ["react-native-branch", "@config-plugins/react-native-branch"],
    plugins: [
      ["@config-plugins/react-native-branch", { apiKey: extra.keys.branch }],
      "./scripts/android/withDeferredBranch",
    ],
  },
  { key: extra.keys.crispWebsiteId, packages: ["crisp-sdk-react-native"] },
  {
    key: extra.keys.sentryDsn,
    packages: ["@sentry/react-native"],
    // Has a release build send its source maps, as the SENTRY_AUTH_TOKEN allows.
    plugins: [
      ["@sentry/react-native/expo", { organization: env("SENTRY_ORG"), project: env("SENTRY_PROJECT") }],
    ],
  },
];

const pageOf = ({ hostname: host, pathname: path }: URL) => ({ host, path });

/**
 * The https links that open the app: the pages of the web site that it acts on, the attribution service's, and the one
 * in a sign-in mail. All others are the browser's.
 */
const linkTargets = [
  pageOf(new URL("/chat", extra.webUrl)),
  pageOf(new URL("/livechat", extra.webUrl)),
  ...(extra.referralLinkBase.startsWith("https:") ? [pageOf(new URL(extra.referralLinkBase))] : []),
  ...(env("BRANCH_LINK_DOMAINS").match(/[^,\s]+/g) ?? []).map((host) => ({ host })),
  ...(extra.firebase.projectId
    ? [{ host: `${extra.firebase.projectId}.firebaseapp.com`, pathPrefix: "/__/auth/links" }]
    : []),
];

const config: ExpoConfig = {
  name: "Plinthora",
  slug: "plinthora",
  scheme: "plinthora",
  version,
  orientation: "default",
  userInterfaceStyle: "light",
  platforms: ["android", "web"],
  icon: drawing("icon"),
  android: {
    package: extra.bundleId,
    // A store takes only a higher one than before: 1.2.3 is 10203.
    versionCode: version.split(".").reduce((code, part) => code * 100 + Number(part), 0),
    googleServicesFile: googleServicesFile || undefined,
    // One filter each: within a filter, every path counts for every host.
    intentFilters: linkTargets.map((target) => ({
      action: "VIEW",
      autoVerify: true,
      category: ["BROWSABLE", "DEFAULT"],
      data: [{ scheme: "https", ...target }],
    })),
    // The packages ask for what they use; these come along unasked. The store keeps the ones for all photos to apps that
    // cannot do without: here the system's own picker lends a photo, and saving one needs no permission. Only
    // development builds may talk plain HTTP, which is how they reach the local backend.
    blockedPermissions: [
      "WRITE_CONTACTS",
      "SYSTEM_ALERT_WINDOW",
      "READ_MEDIA_IMAGES",
      "READ_MEDIA_VISUAL_USER_SELECTED",
    ],
    adaptiveIcon: {
      foregroundImage: drawing("adaptive-foreground"),
      backgroundImage: drawing("adaptive-background"),
      monochromeImage: drawing("adaptive-monochrome"),
    },
  },
  web: { bundler: "metro", output: "single", favicon: drawing("favicon") },
  plugins: [
    ["expo-splash-screen", { image: drawing("splash"), imageWidth: 160, backgroundColor: "#FFFFFF" }],
    ["expo-font", { android: { fonts: builtInFaces } }],
    // No translation is written from right to left. Mirrored, marks would move away from the finger that places them.
    ["expo-localization", { supportsRTL: false, allowDynamicLocaleChangesAndroid: false }],
    ["expo-notifications", { icon: drawing("notification"), color: "#5552FF" }],
    ["expo-media-library", { granularPermissions: [] }],
    ["expo-audio", { enableBackgroundPlayback: false }],
    "./scripts/android/withLinksOnce",
    "./scripts/android/withSystemSettings",
    [
      "./scripts/android/withAndroidAccess",
      {
        schemes: ["googlegmail", "ms-outlook", "whatsapp", "instagram", "tg", "sms"],
        packages: ["com.google.android.gm"],
      },
    ],
    ...nativeServices.flatMap(({ key, plugins = [] }) => (key ? plugins : [])),
    [
      "./scripts/android/withoutPackages",
      nativeServices.flatMap(({ key, packages }) => (key ? [] : packages)),
    ],
  ],
  runtimeVersion: { policy: "appVersion" },
  updates: updatesUrl
    ? {
        url: updatesUrl,
        requestHeaders: { "expo-channel-name": env("UPDATES_CHANNEL", "production") },
        checkAutomatically: "ON_ERROR_RECOVERY",
      }
    : { enabled: false },
  experiments: { reactCompiler: true },
  // Expo's own update service has the project's id in its address. The command that publishes there reads it here.
  extra: { ...extra, eas: { projectId: /^https:\/\/u\.expo\.dev\/([\w-]+)/.exec(updatesUrl)?.[1] } },
};

export default config;
