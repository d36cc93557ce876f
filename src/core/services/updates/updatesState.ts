export const UpdatesBuildStatus = {
  UP_TO_DATE: "up_to_date",
  CHECKING: "checking",
  MANDATORY: "mandatory",
  DOWNLOADING: "downloading",
  DEFAULT: "default",
  SILENT_PENDING: "silent_pending",
  ERROR: "error",
} as const;
export type UpdatesBuildStatus = (typeof UpdatesBuildStatus)[keyof typeof UpdatesBuildStatus];

export const OTAUpdateStrategy = {
  /** Restarts the app as soon as the update is in. */
  SILENT: "silent",
  /** Holds the app until the user has continued into the update. */
  MANDATORY: "mandatory",
  /** Takes effect at the next launch. */
  SILENT_PENDING: "silent_pending",
} as const;
export type OTAUpdateStrategy = (typeof OTAUpdateStrategy)[keyof typeof OTAUpdateStrategy];

export type UpdateInfo = { manifest: unknown; isNew: boolean; isRollBack: boolean };

export type UpdatesState = {
  status: UpdatesBuildStatus;
  /** 0 to 100. */
  progress: number;
  updateInfo: UpdateInfo | null;
  error: string | null;
  /** A downloaded mandatory update waits for "Continue". */
  hasPendingUpdate: boolean;
};

export const initialUpdatesState: UpdatesState = {
  status: UpdatesBuildStatus.UP_TO_DATE,
  progress: 0,
  updateInfo: null,
  error: null,
  hasPendingUpdate: false,
};

type UpdatesAction =
  | { type: "SET_STATUS"; payload: UpdatesBuildStatus }
  | { type: "SET_PROGRESS"; payload: number }
  | { type: "SET_UPDATE_INFO"; payload: UpdateInfo | null }
  | { type: "SET_ERROR"; payload: string | null }
  | { type: "SET_PENDING_UPDATE"; payload: boolean }
  | { type: "RESET_ERROR" };

export function updatesReducer(state: UpdatesState, action: UpdatesAction): UpdatesState {
  switch (action.type) {
    case "SET_STATUS":
      return { ...state, status: action.payload };
    case "SET_PROGRESS":
      return { ...state, progress: action.payload };
    case "SET_UPDATE_INFO":
      return { ...state, updateInfo: action.payload };
    case "SET_ERROR":
      return { ...state, error: action.payload };
    case "SET_PENDING_UPDATE":
      return { ...state, hasPendingUpdate: action.payload };
    case "RESET_ERROR":
      return { ...state, error: null };
    default:
      return state;
  }
}

export const rawStrategyOf = (manifest: unknown) =>
  (manifest as Manifest | undefined)?.extra?.expoClient?.extra?.otaStrategy;

/** The strategy that an update was published with; none when it names no known one. */
export function parseUpdateStrategyFromManifest(manifest: unknown): OTAUpdateStrategy | undefined {
  return Object.values(OTAUpdateStrategy).find((strategy) => strategy === rawStrategyOf(manifest));
}

type Manifest = { extra?: { expoClient?: { extra?: { otaStrategy?: unknown } } } };

let lastStatus: UpdatesBuildStatus = UpdatesBuildStatus.UP_TO_DATE;

/** For code outside the update overlay, which is the one that notes each change. */
export const getUpdatesStatus = () => lastStatus;
export const noteUpdatesStatus = (status: UpdatesBuildStatus) => void (lastStatus = status);
export const isMandatoryUpdateActive = () => lastStatus === UpdatesBuildStatus.MANDATORY;
