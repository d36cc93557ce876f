// What each installed Expo module offers on Android, read from its Kotlin sources: a call to anything else fails on a
// phone, so it must fail here.
import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";

type Kind = "sync" | "async";

class Definition {
  name?: string;
  functions: Record<string, Kind> = {};
  statics: Record<string, Kind> = {};
  /** The types that a function takes, where it is defined in place. */
  parameters: Record<string, string[]> = {};
  constants: string[] = [];
  events: string[] = [];
  /** What a view takes. */
  props: string[] = [];
  classes: Record<string, Definition> = {};
  views: Record<string, Definition> = {};
}

/** The end of the bracket that opens at `from`. */
function closing(text: string, from: number) {
  const open = text[from];
  const close = open === "(" ? ")" : "}";
  let depth = 0;
  for (let at = from; at < text.length; at++) {
    if (text.startsWith('"""', at)) at = text.indexOf('"""', at + 3) + 2;
    else if (text[at] === '"') at = text.indexOf('"', at + 1);
    else if (text[at] === open) depth++;
    else if (text[at] === close && --depth === 0) return at;
  }
  return text.length;
}

/** The types of a lambda's parameters, `{ name: String, options: Options? -> …`. Its promise is not an argument. */
function parametersOf(lambda: string) {
  const head = /^\s*((?:\w+\s*:\s*[^-{}]+?,?\s*)+)->/.exec(lambda)?.[1] ?? "";
  // A comma within a type's own brackets separates none.
  const parameters = head.split(/,(?=\s*\w+\s*:)/);
  return parameters
    .map((one) => one.replace(/^[^:]*:?/, "").trim())
    .filter((type) => type && type !== "Promise");
}

const members =
  /\b(Name|(?:Static)?(?:Async)?Function|Property|Constants?|Events|Prop|PropGroup|Class|View)(?:<[^(]*?>)?(?=\s*[({])/g;

function readBlock(text: string, wholeFile: string) {
  const found = new Definition();
  const member = new RegExp(members);
  for (let match; (match = member.exec(text));) {
    const word = match[1]!;
    let at = text.slice(match.index).search(/[({]/) + match.index;
    let given = "";
    if (text[at] === "(") {
      const end = closing(text, at);
      given = text.slice(at + 1, end);
      at = end + 1;
    }
    // The body is a lambda behind the arguments.
    let body = "";
    const gap = /^\s*(Coroutine\s*)?\{/.exec(text.slice(at, at + 60));
    if (gap) {
      const start = at + gap[0].length - 1;
      at = closing(text, start) + 1;
      body = text.slice(start + 1, at - 1);
    }
    member.lastIndex = at;

    const names = [...given.matchAll(/"([^"]+)"/g)].map(([, text]) => text!);
    const [name] = names;
    const type = /(\w+)::class/.exec(given)?.[1];
    if (word === "Name")
      found.name ??=
        name ?? new RegExp(`\\b${given.trim()}\\s*(?::\\s*String\\s*)?=\\s*"(\\w+)"`).exec(wholeFile)?.[1];
    else if (word.endsWith("Function") && name) {
      const isStatic = word.startsWith("Static");
      found[isStatic ? "statics" : "functions"][name] = word.includes("Async") ? "async" : "sync";
      if (body) found.parameters[isStatic ? `static ${name}` : name] = parametersOf(body);
    } else if (word === "Constants")
      found.constants.push(...[...`${given}${body}`.matchAll(/"(\w+)"\s+to\b/g)].map(([, key]) => key!));
    else if (word === "Property" || word === "Constant") found.constants.push(name!);
    else if (word === "Events") found.events.push(...names);
    else if (word.startsWith("Prop")) found.props.push(...names);
    else if (word === "Class" || word === "View") {
      const inner = readBlock(body, wholeFile);
      found[word === "Class" ? "classes" : "views"][(word === "Class" ? name : inner.name) ?? type!] = inner;
    }
  }
  return found;
}

export function readExpoModules() {
  const modules: Record<string, Definition> = {};
  const packages = readdirSync("node_modules").filter((name) => name.startsWith("expo"));
  const folders = packages
    .map((name) => `node_modules/${name}/android/src/main`)
    .filter((folder) => existsSync(folder));
  for (const folder of folders)
    for (const file of readdirSync(folder, { recursive: true, encoding: "utf8" })) {
      const text = file.endsWith(".kt")
        ? readFileSync(join(folder, file), "utf8").replace(/^\s*\/\/.*$/gm, "")
        : "";
      const start = text.indexOf("ModuleDefinition {");
      if (start < 0) continue;
      const open = text.indexOf("{", start);
      const definition = readBlock(text.slice(open + 1, closing(text, open)), text);
      const name = definition.name ?? /class (\w+)\s*:\s*Module\(\)/.exec(text)?.[1];
      if (name) modules[name] = definition;
    }
  return modules;
}
