// What the native modules of outside services offer: Firebase's by their specifications, Branch's by its Java source.
import { readdirSync, readFileSync } from "node:fs";

export type Functions = Record<string, "sync" | "async">;

const firebase = "node_modules/@react-native-firebase";
const branch =
  "node_modules/react-native-branch/android/src/main/java/io/branch/rnbranch/RNBranchModule.java";

const functionsIn = (text: string, pattern: RegExp): Functions =>
  Object.fromEntries(
    Array.from(text.matchAll(pattern), ([whole, name]) => [
      name,
      /\bPromise\b/.test(whole) ? "async" : "sync",
    ]),
  );

export function readServiceModules() {
  const specifications = readdirSync(firebase).flatMap((name) =>
    readdirSync(`${firebase}/${name}/specs`).map((file) =>
      readFileSync(`${firebase}/${name}/specs/${file}`, "utf8"),
    ),
  );
  return Object.fromEntries([
    ...specifications.map((text) => [
      /TurboModuleRegistry\.\w+<Spec>\('(\w+)'/.exec(text)?.[1],
      functionsIn(text, /^ {2}(\w+)\([^;]*?\): [^;]*;/gm),
    ]),
    ["RNBranch", functionsIn(readFileSync(branch, "utf8"), /@ReactMethod\s+public void (\w+)\([^)]*\)/g)],
  ]) as Record<string, Functions>;
}
