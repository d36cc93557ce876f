// It brings the SDK along: reach it by an `import()`.
import { config } from "@/core/config";
import { firebaseApp } from "../firebase/firebaseApp";
import { createFirebaseAuth } from "./createFirebaseAuth";

export const firebaseAuth = createFirebaseAuth(firebaseApp, config.authEmulatorUrl);
