// The one Firebase app, for every service that stands on it. It brings the SDK along: reach it by an `import()`, and
// only in a build that has its keys.
import { initializeApp } from "firebase/app";
import { config } from "@/core/config";

export const firebaseApp = initializeApp(config.firebase);
