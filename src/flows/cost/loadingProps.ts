// What the progress window says and expects in each of its three uses.

const LOADING_MODAL_CONFIG = {
  DEFAULT_ESTIMATED_TIME: 60,
  PDF_GENERATION_ESTIMATED_TIME: 30,
  LOCATION_REFRESH_ESTIMATED_TIME: 10,
};

/**
 * The const assertion keeps "seconds" a literal type, where a plain object would widen it to
 * string.
 */
const inSeconds = { timeUnit: "seconds", showTimer: false } as const;

/**
 * The finalizing line stands last because loadingProgress keeps the last place of a list for the
 * end of the wait.
 */
const createLoadingMessages = (spaceName: string) => [
  "Analyzing image edits...",
  `Calculating material costs for your ${spaceName}...`,
  `Checking local-market prices for your ${spaceName}...`,
  "Finalizing cost estimate...",
];

/**
 * The only one of the three that takes a cancel handler; without one, onCancel is present but
 * undefined. By loadingProgress's two-second turns, 60 expected seconds bring the last message at
 * second 50.
 */
export const createCostEstimationLoadingProps = (spaceName = "space", onCancel?: () => void) => ({
  ...inSeconds,
  title: "Generating your cost estimate.",
  subtitle:
    "Hold tight. And don't worry. You can always make more edits until the estimate works with your budget.",
  estimatedTime: LOADING_MODAL_CONFIG.DEFAULT_ESTIMATED_TIME,
  loadingMessages: createLoadingMessages(spaceName),
  onCancel,
});

/**
 * With 30 expected seconds the same turns reach the last message at second 26.
 */
export const createPDFGenerationLoadingProps = () => ({
  ...inSeconds,
  title: "Generating PDF Report",
  subtitle: "Generating a PDF of your cost estimate, which you can share or save to a folder of your choice.",
  estimatedTime: LOADING_MODAL_CONFIG.PDF_GENERATION_ESTIMATED_TIME,
  loadingMessages: [
    "Preparing estimate data...",
    "Processing before and after images...",
    "Generating detailed cost breakdown...",
    "Finalizing PDF report...",
  ],
});

/**
 * With 10 expected seconds the last message comes only at second 10, when the expected time is
 * already over.
 */
export const createLocationRefreshLoadingProps = () => ({
  ...inSeconds,
  title: "Updating Location",
  subtitle: "Refreshing prices based on your new location. This helps provide accurate local market costs.",
  estimatedTime: LOADING_MODAL_CONFIG.LOCATION_REFRESH_ESTIMATED_TIME,
  loadingMessages: [
    "Updating location...",
    "Fetching local market prices...",
    "Recalculating material costs...",
    "Finalizing updated estimate...",
  ],
});
