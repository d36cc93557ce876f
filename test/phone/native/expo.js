// `globalThis.expo`, as expo-modules-core installs it. A module has what its Kotlin sources define and nothing else: see
// expoModules.ts.
/* global host, phone */

class EventEmitter {
  #listeners = new Map();
  addListener(name, listener) {
    this.#listeners.set(name, new Set(this.#listeners.get(name)).add(listener));
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name, listener) {
    this.#listeners.get(name)?.delete(listener);
  }
  removeAllListeners(name) {
    this.#listeners.delete(name);
  }
  emit(name, ...args) {
    for (const listener of [...(this.#listeners.get(name) ?? [])])
      phone.guard(`event ${name}`, () => listener(...args));
  }
  listenerCount(name) {
    return this.#listeners.get(name)?.size ?? 0;
  }
}
class NativeModule extends EventEmitter {}
let nextId = 1;
class SharedObject extends EventEmitter {
  constructor() {
    super();
    Object.defineProperty(this, "__expo_shared_object_id__", { value: nextId++ });
  }
  release() {}
}
class SharedRef extends SharedObject {}

const permission = { status: "granted", granted: true, canAskAgain: true, accessPrivileges: "all" };
const kinds = {
  String: "string",
  Boolean: "boolean",
  Int: "number",
  Long: "number",
  Float: "number",
  Double: "number",
};

/** The phone refuses too many arguments, too few, and ones of another type. */
function checkArguments(name, args, types) {
  const isOptional = (type) => type.endsWith("?");
  const isMissing =
    args.length < types.length && args.length < types.filter((type) => !isOptional(type)).length;
  const isWrong = (type, value) => {
    if (value === null || value === undefined) return !isOptional(type);
    const kind = kinds[type.replace("?", "")];
    return kind && typeof value !== kind;
  };
  if (args.length > types.length || isMissing || types.some((type, index) => isWrong(type, args[index])))
    phone.fault(
      "native call",
      new Error(`${name} takes (${types.join(", ")}), and got ${host.describe(args)}`),
    );
}

function functionOf(name, kind, answer, types) {
  const isPermission = /PermissionsAsync$/.test(name);
  return (...args) => {
    // One that is defined elsewhere than in place has no types here.
    if (types) checkArguments(name, args, types);
    const ask = () => answer?.(...args) ?? (isPermission ? permission : undefined);
    if (kind === "sync") return ask();
    return new Promise((resolve) => host.setTimeout(resolve)).then(ask);
  };
}

function classOf(name, { functions, statics, parameters, constants }) {
  const known = phone.expoClasses[name] ?? {};
  class Made extends SharedRef {
    constructor(...args) {
      super();
      known.make?.(this, ...args);
    }
  }
  for (const [method, kind] of Object.entries(functions)) {
    const answer = known.functions?.[method];
    // The first parameter is the object itself.
    const types = parameters[method]?.slice(1);
    Made.prototype[method] = function (...args) {
      return functionOf(
        `${name}.${method}`,
        kind,
        answer && ((...given) => answer(this, ...given)),
        types,
      )(...args);
    };
  }
  for (const [method, kind] of Object.entries(statics))
    Made[method] = functionOf(
      `${name}.${method}`,
      kind,
      known.statics?.[method],
      parameters[`static ${method}`],
    );
  for (const property of constants)
    Object.defineProperty(Made.prototype, property, {
      get() {
        return known.properties?.[property]?.(this);
      },
      set(value) {
        Object.defineProperty(this, property, { value, writable: true });
      },
    });
  return Made;
}

function moduleOf(name, { functions, parameters, classes, views }) {
  const answers = phone.expoAnswers[name] ?? {};
  const module = Object.assign(new NativeModule(), { __expo_module_name__: name, ViewPrototypes: {} });
  // Some modules define their constants where the sources do not show it.
  for (const [constant, value] of Object.entries(answers))
    if (typeof value !== "function") module[constant] = value;
  for (const [method, kind] of Object.entries(functions))
    module[method] = functionOf(`${name}.${method}`, kind, answers[method], parameters[method]);
  for (const [inner, its] of Object.entries(classes)) module[inner] = classOf(inner, its);
  for (const [view, its] of Object.entries(views)) {
    const methods = Object.keys(its.functions).map((method) => [method, async () => undefined]);
    module.ViewPrototypes[`${name}_${view}`] = module.ViewPrototypes[name] ??= Object.fromEntries(methods);
  }
  return module;
}

const definitions = phone.expoDefinitions;
phone.expoModules = Object.fromEntries(
  Object.entries(definitions).map(([name, definition]) => [name, moduleOf(name, definition)]),
);

globalThis.expo = {
  EventEmitter,
  NativeModule,
  SharedObject,
  SharedRef,
  modules: phone.expoModules,
  uuidv4: host.uuid,
  uuidv5: host.uuid,
  getViewConfig(module, view) {
    const views = definitions[module]?.views ?? {};
    const found = view ? views[view] : Object.values(views)[0];
    if (!found) return null;
    const events = found.events.map((event) => [event.replace(/^on/, "top"), { registrationName: event }]);
    return {
      validAttributes: Object.fromEntries(found.props.map((prop) => [prop, true])),
      directEventTypes: Object.fromEntries(events),
    };
  },
  installOnUIRuntime() {},
};
