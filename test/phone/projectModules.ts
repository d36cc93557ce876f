// The project's modules as the running app has them, for walks that reach past its controls. One that the bundle lacks,
// as it does the gallery, is compiled from its source and shares the others with the app.
import { existsSync, readFileSync } from "node:fs";
import { dirname, join, resolve } from "node:path";
import vm from "node:vm";
import ts from "typescript";
import { idOf, packageFiles } from "./build";
import type { Phone } from "./startPhone";

const endings = [".ts", ".tsx", "/index.ts", ".js"];
const folders = { "@/": "src/", "@test/": "test/", "@backend/": "backend/" };

const compilerOptions = {
  module: ts.ModuleKind.CommonJS,
  target: ts.ScriptTarget.ES2022,
  jsx: ts.JsxEmit.ReactJSX,
  esModuleInterop: true,
};

function fileOf(name: string, importer: string) {
  const [alias, folder] = Object.entries(folders).find(([start]) => name.startsWith(start)) ?? [];
  if (!alias && !name.startsWith(".")) return packageFiles.get(name);
  const path = alias ? resolve(folder!, name.slice(alias.length)) : join(dirname(importer), name);
  return endings.map((ending) => path + ending).find(existsSync);
}

export function projectModules({ requireModule, realm }: Phone) {
  const compiled = new Map<string, { exports: object }>();

  function load(name: string, importer = ""): object {
    const file = fileOf(name, importer);
    if (!file) throw new Error(`The phone has no module ${name}, which ${importer} imports`);
    if (idOf(file) !== undefined) return requireModule(file) as object;
    const known = compiled.get(file);
    if (known) return known.exports;
    const module = { exports: new realm.global.Object() };
    compiled.set(file, module);
    const { outputText } = ts.transpileModule(readFileSync(file, "utf8"), {
      compilerOptions,
      fileName: file,
    });
    const run = vm.compileFunction(outputText, ["require", "exports", "module"], {
      parsingContext: realm.context,
      filename: file,
    });
    run((inner: string) => load(inner, file), module.exports, module);
    return module.exports;
  }

  return <Module>(name: string) => load(name) as Module;
}
