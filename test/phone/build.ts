// What `node scripts/android/checkBuilds.mjs bundle` has left: the app's script, its modules and the build's settings.
import { readdirSync, readFileSync } from "node:fs";
import { SourceMap } from "node:module";
import { resolve } from "node:path";

const folder = "dist/android";
const scripts = `${folder}/_expo/static/js/android`;
const [scriptFile] = readdirSync(scripts).filter((file) => file.endsWith(".js"));

export const script = readFileSync(`${scripts}/${scriptFile}`, "utf8");

/** The settings that the build gives to the native side. Their backend is the one that `npm start` would start. */
export function settingsFor(backendUrl: string, authEmulatorUrl?: string) {
  const text = readFileSync(`${folder}/settings${authEmulatorUrl ? "-with-keys" : ""}.json`, "utf8");
  const settings = JSON.parse(text.replaceAll("http://localhost:4400", backendUrl));
  if (authEmulatorUrl) {
    settings.extra.authEmulatorUrl = authEmulatorUrl;
    settings.extra.hosts.main = `${backendUrl}/main`;
    settings.extra.hosts.imageProxy = `${backendUrl}/images`;
    settings.extra.hosts.knock = backendUrl;
  }
  return settings;
}

type Graph = { ids: Record<string, number>; packageImports: [name: string, path: string][] };
const graph = JSON.parse(readFileSync(".cache/android-modules.json", "utf8")) as Graph;

export const packageFiles = new Map(graph.packageImports);
export const idOf = (path: string) => graph.ids[path];
const paths = new Map(Object.entries(graph.ids).map(([path, id]) => [id, path]));
export const pathOf = (id: number) => paths.get(id) ?? "";

let map: SourceMap | undefined;

/** Rewrites a stack's places in the script as places in the sources. */
export const locate = (stack: string) =>
  stack
    .split("\n")
    .slice(0, 20)
    .map((line) =>
      line.replace(/bundle\.js:(\d+):(\d+)/, (place, row, column) => {
        map ??= new SourceMap(JSON.parse(readFileSync(`${scripts}/${scriptFile}.map`, "utf8")));
        const entry = map.findEntry(Number(row) - 1, Number(column) - 1);
        if (!("originalSource" in entry)) return place;
        return `${entry.originalSource.replace(`${resolve(".")}/`, "")}:${entry.originalLine + 1}`;
      }),
    )
    // How the bundle and the walk came there tells nothing.
    .filter((line) => !/metro-runtime|test\/phone\/\w+\.ts/.test(line))
    .join("\n");

type Asset = { httpServerLocation: string; name: string; type: string };

/** The names under which the app's own pictures and files are installed. */
function readResources() {
  const places = new Map<string, string>();
  for (const [, text] of script.matchAll(/registerAsset\((\{[^}]*?\})\)/g)) {
    const asset = Function(`return ${text}`)() as Asset;
    const path = `${asset.httpServerLocation}/${asset.name}`;
    const name = path
      .toLowerCase()
      .replace(/\W/g, (sign) => (sign === "/" ? "_" : ""))
      .replace(/^_?assets_/, "");
    const place = `${path}.${asset.type}`;
    const other = places.get(name) ?? place;
    if (other !== place) throw new Error(`Gradle refuses two resources of one name: ${place} and ${other}`);
    places.set(name, place);
  }
  return new Set(places.keys());
}
export const resources = readResources();
