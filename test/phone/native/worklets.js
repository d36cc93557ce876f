// The native side of worklets. They run in a realm of their own, as on a phone: what they capture is copied, and a plain
// function among it can only be scheduled, not called. It follows react-native-worklets/Common/cpp/worklets.
/* global host, phone */

const app = globalThis;
const ui = host.newRealm("UI");

/** A "serializable" has `toJS`, which copies it into a realm. Scripts hold it by an empty object. */
const serializables = new WeakMap();
const refIn = (realm, serializable) => {
  const ref = Object.assign(new realm.Object(), { __serializableRef: true });
  serializables.set(ref, serializable);
  return ref;
};
function behind(ref) {
  if (ref === undefined) return constant(undefined);
  const found = serializables.get(ref);
  if (!found) throw new Error(`[Worklets] This is not serializable: ${host.describe(ref)}`);
  return found;
}

const constant = (value) => ({ toJS: () => value });

/** A view's node stays the same in both realms. */
function objectOf(source, origin = source) {
  const entries = Object.keys(source).map((key) => [key, behind(source[key])]);
  return {
    toJS(realm) {
      const object = new realm.Object();
      for (const [key, value] of entries) object[key] = value.toJS(realm);
      if (origin.family) Object.defineProperty(object, "family", { value: origin.family });
      if (serializables.has(origin)) serializables.set(object, serializables.get(origin));
      return object;
    },
  };
}

function arrayOf(items) {
  const list = Array.from(items, behind);
  return { list, toJS: (realm) => realm.Array.from(list, (item) => item.toJS(realm)) };
}

function workletOf(source) {
  const object = objectOf(source);
  return { isWorklet: true, toJS: (realm) => realm.__valueUnpacker(object.toJS(realm), "Worklet") };
}

function initializerOf(source) {
  const object = objectOf(source);
  const made = new Map();
  return {
    toJS(realm) {
      if (!made.has(realm)) made.set(realm, realm.__valueUnpacker(object.toJS(realm), "Handle"));
      return made.get(realm);
    },
  };
}

function remoteFunctionOf(home, run, name) {
  const self = {
    isRemote: true,
    toJS(realm) {
      if (realm === home) return run;
      const holder = realm.__remoteFunctionUnpacker(name || undefined);
      serializables.set(holder, self);
      return holder;
    },
  };
  return self;
}

function copyOf(value, source) {
  if (value === null || !/^(object|function)$/.test(typeof value)) return constant(value);
  if (value.__serializableRef) return behind(value);
  if (value.__workletHash !== undefined) return workletOf(value);
  if (value.__init !== undefined) return initializerOf(value);
  if (typeof value === "function")
    throw new Error(`[Worklets] A worklet cannot pass on the function "${value.name}"`);
  return Array.isArray(value) ? arrayOf(value) : objectOf(value, source);
}

function run(worklet, ...args) {
  if (!worklet.isWorklet) throw new Error("[Worklets] Only worklets can be executed on UI runtime.");
  return worklet.toJS(ui)(...args);
}
phone.runOnUI = (what, task) =>
  phone.guard(`UI thread, ${what}`, () => {
    task();
    ui.__callMicrotasks?.();
  });

function proxyFor(realm) {
  const make = (serializable) => refIn(realm, serializable);
  const makeConstant = (value) => make(constant(value));
  return {
    loadUnpackers(...codes) {
      for (let index = 0; index < codes.length; index += 3)
        host.evaluate(ui, `(${codes[index]})();`, "unpacker");
    },
    createSerializableString: makeConstant,
    createSerializableNumber: makeConstant,
    createSerializableBoolean: makeConstant,
    createSerializableBigInt: makeConstant,
    createSerializableNull: () => makeConstant(null),
    createSerializableUndefined: () => makeConstant(undefined),
    createSerializableHostObject: makeConstant,
    createSerializableObject: (object, isRetained, source) => make(objectOf(object, source)),
    createSerializableArray: (items) => make(arrayOf(items)),
    createSerializableWorklet: (worklet) => make(workletOf(worklet)),
    createSerializableInitializer: (object) => make(initializerOf(object)),
    createSerializableNonWorkletFunction: (fun, name) => make(remoteFunctionOf(realm, fun, name)),
    createSerializableSet: (values) =>
      make({ toJS: (to) => new to.Set(Array.from(values, (value) => behind(value).toJS(to))) }),
    createSerializableRegExp: (pattern, flags) => make({ toJS: (to) => new to.RegExp(pattern, flags) }),
    createSerializableLEGACY: (value, source) => make(copyOf(value, source)),
    registerCustomSerializable() {},
    scheduleOnRN(fun, args) {
      const target = serializables.get(fun);
      if (!target?.isRemote)
        throw new Error(`[Worklets] A worklet schedules "${fun?.name}", which is no function of the app`);
      const given = args === undefined ? [] : behind(args).toJS(app);
      host.setTimeout(() => phone.guard("call from a worklet", () => target.toJS(app)(...given)));
    },
    scheduleOnUI(worklets) {
      const { list } = behind(worklets);
      host.setTimeout(() =>
        phone.runOnUI("scheduled worklet", () => list.forEach((worklet) => run(worklet))),
      );
    },
    runOnUISync: (worklet) => behind(run(behind(worklet))).toJS(app),
    reportFatalErrorOnJS: (message, stack, name) => phone.fault("UI thread", { message, stack, name }),
    getStaticFeatureFlag: (name) => Boolean(phone.workletFlags[name]),
    setDynamicFeatureFlag() {},
    createSynchronizable(value) {
      const self = { current: behind(value), toJS: (to) => to.__synchronizableUnpacker(refIn(to, self)) };
      return make(self);
    },
    synchronizableGetDirty: (ref) => behind(ref).current.toJS(realm),
    synchronizableGetBlocking: (ref) => behind(ref).current.toJS(realm),
    synchronizableSetBlocking: (ref, value) => void (behind(ref).current = behind(value)),
    createShareable(hostId, initial, isAtOnce, decorateHost, decorateGuest) {
      const home = hostId === 2 ? ui : app;
      const [first, forHost, forGuest] = [initial, decorateHost, decorateGuest].map(behind);
      let value;
      const self = {
        toJS: (to) =>
          to === home
            ? (value ??= home.__shareableHostUnpacker(first.toJS(home), forHost.toJS(home)))
            : to.__shareableGuestUnpacker(hostId, refIn(to, self), forGuest.toJS(to)),
      };
      if (isAtOnce) self.toJS(home);
      return make(self);
    },
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  };
}

phone.modules.WorkletsModule = {
  installTurboModule() {
    Object.assign(app, { __RUNTIME_KIND: 1, __RUNTIME_NAME: "RN", _WORKLET: false });
    app.__workletsModuleProxy = proxyFor(app);

    const proxy = proxyFor(ui);
    const frames = [];
    for (const [name, make] of Object.entries(proxy)) if (name.startsWith("create")) ui[`_${name}`] = make;
    Object.assign(ui, {
      ...{ global: ui, __RUNTIME_KIND: 2, __RUNTIME_NAME: "UI", _WORKLET: true, __DEV__: false },
      __workletsModuleProxy: proxy,
      performance: { now: host.now },
      _toString: host.describe,
      __nativeRequestAnimationFrame: (callback) => void frames.push(callback),
    });
    host.setInterval(() => {
      for (const callback of frames.splice(0)) phone.runOnUI("animation frame", () => callback(host.now()));
    }, 16);
    return true;
  },
  start() {},
};

const handlers = new Map();
phone.addWorkletHandler = (worklet, name, tag) => {
  const id = handlers.size ? Math.max(...handlers.keys()) + 1 : 1;
  handlers.set(id, { worklet: behind(worklet), name, tag });
  return id;
};
phone.removeWorkletHandler = (id) => void handlers.delete(id);

/** Gives a view's event to the worklets that listen for it. */
phone.eventForWorklets = (name, tag, payload) => {
  for (const handler of [...handlers.values()])
    if (handler.name === name && (handler.tag === tag || handler.tag === -1))
      phone.runOnUI(`${name} on ${tag}`, () => {
        const event = Object.assign(new ui.Object(), payload, { eventName: name });
        ui.__frameTimestamp = host.now();
        run(handler.worklet, host.now(), event);
        ui.__frameTimestamp = undefined;
      });
};
phone.uiRealm = ui;
