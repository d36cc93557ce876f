// What stands on the Firebase app, behind one `import()`: from two, the part of the SDK that they share would land in
// the file that a browser loads for most screens, with keys or without.
import { config } from "@/core/config";
import { createFirebaseAuth } from "../auth/createFirebaseAuth";
import { firebaseApp } from "./firebaseApp";

export const firebaseAuth = createFirebaseAuth(firebaseApp, config.authEmulatorUrl);

/** The database's large SDK is not run before it is needed: accounts are, at every start. */
export const loadCollections = (): typeof import("../liveCollections/firestoreCollections") =>
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  require("../liveCollections/firestoreCollections");
