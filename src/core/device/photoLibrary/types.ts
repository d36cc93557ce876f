// The photos on the device.

export type PhotoAccess = {
  isGranted: boolean;
  /** The user lets the app see only some photos. */
  isLimited: boolean;
  isDenied: boolean;
  canAskAgain: boolean;
};

export type PhotoLibrary = {
  /** Without asking the user. */
  getAccess(): Promise<PhotoAccess>;
  requestAccess(): Promise<PhotoAccess>;
};
