// The native side of worklets, Reanimated and the gesture handler. Worklets run in a realm of their own, as on a phone:
// what they capture is copied, and a plain function among it can only be scheduled, not called.
// It follows react-native-worklets/Common/cpp/worklets (SharedItems, NativeModules) step by step.
/* global host, phone */

const rn = { global: globalThis, kind: 1 };
const ui = { global: host.newRealm("UI"), kind: 2 };
const states = new WeakMap();
const shown = (value) => {
  try {
    return typeof value === "function" ? `function ${value.name}` : JSON.stringify(value)?.slice(0, 300);
  } catch {
    return String(value);
  }
};

const refTo = (rt, serializable) => {
  const ref = new rt.global.Object();
  states.set(ref, serializable);
  ref.__serializableRef = true;
  return ref;
};
const stateOf = (ref) => {
  if (ref === undefined) return scalar(undefined);
  const state = ref && states.get(ref);
  if (!state) throw new Error(`[Worklets] not a serializable: ${shown(ref)}`);
  return state;
};
const scalar = (value) => ({ toJS: () => value });
const objectOf = (source, nativeStateSource) => {
  const entries = Object.keys(source).map((key) => [key, stateOf(source[key])]);
  const origin = nativeStateSource ?? source;
  const family = origin?.family;
  const state = states.get(origin);
  return {
    entries,
    toJS(rt) {
      const object = new rt.global.Object();
      for (const [key, value] of entries) object[key] = value.toJS(rt);
      if (family)
        Object.defineProperties(object, {
          family: { value: family },
          props: { get: () => origin.props },
          children: { get: () => origin.children },
        });
      if (state) states.set(object, state);
      return object;
    },
  };
};
const arrayOf = (items) => {
  const list = Array.from(items, stateOf);
  return {
    list,
    toJS(rt) {
      const array = new rt.global.Array();
      for (const item of list) array.push(item.toJS(rt));
      return array;
    },
  };
};
const workletOf = (source) => {
  const object = objectOf(source);
  return { isWorklet: true, toJS: (rt) => rt.global.__valueUnpacker(object.toJS(rt), "Worklet") };
};
const initializerOf = (source) => {
  const object = objectOf(source);
  const made = new Map();
  return {
    toJS(rt) {
      if (!made.has(rt)) made.set(rt, rt.global.__valueUnpacker(object.toJS(rt), "Handle"));
      return made.get(rt);
    },
  };
};
const remoteFunction = (home, fun, name) => {
  const self = {
    isRemote: true,
    toJS(rt) {
      if (rt === home) return fun;
      const holder = rt.global.__remoteFunctionUnpacker(name || undefined);
      states.set(holder, self);
      return holder;
    },
  };
  return self;
};

function run(rt, worklet, ...args) {
  if (!worklet.isWorklet) throw new Error("[Worklets] Only worklets can be executed on UI runtime.");
  return worklet.toJS(rt)(...args);
}
const uiTask = (what, task) => {
  try {
    task();
    ui.global.__callMicrotasks?.();
  } catch (error) {
    phone.fault(`UI thread, ${what}`, error);
  }
};

function proxyFor(rt) {
  const make = (state) => refTo(rt, state);
  const proxy = {
    loadUnpackers(...codes) {
      for (let index = 0; index < codes.length; index += 3)
        host.evaluate(ui.global, `(${codes[index]})();`, "unpacker");
    },
    createSerializableString: (value) => make(scalar(value)),
    createSerializableNumber: (value) => make(scalar(value)),
    createSerializableBoolean: (value) => make(scalar(value)),
    createSerializableBigInt: (value) => make(scalar(value)),
    createSerializableNull: () => make(scalar(null)),
    createSerializableUndefined: () => make(scalar(undefined)),
    createSerializableObject: (object, isRetained, source) => make(objectOf(object, source)),
    createSerializableArray: (items) => make(arrayOf(items)),
    createSerializableWorklet: (worklet) => make(workletOf(worklet)),
    createSerializableInitializer: (object) => make(initializerOf(object)),
    createSerializableNonWorkletFunction: (fun, name) => make(remoteFunction(rt, fun, name)),
    createSerializableHostObject: (object) => make(scalar(object)),
    createSerializableTurboModuleLike: (props) => make(objectOf(props)),
    createSerializableMap: (keys, values) =>
      make({
        toJS: (to) =>
          new to.global.Map(
            Array.from(keys, (key, index) => [stateOf(key).toJS(to), stateOf(values[index]).toJS(to)]),
          ),
      }),
    createSerializableSet: (values) =>
      make({ toJS: (to) => new to.global.Set(Array.from(values, (value) => stateOf(value).toJS(to))) }),
    createSerializableRegExp: (pattern, flags) =>
      make({ toJS: (to) => new to.global.RegExp(pattern, flags) }),
    createSerializableError: (name, message, stack) =>
      make({ toJS: (to) => Object.assign(new to.global.Error(message), { name, stack }) }),
    createSerializableArrayBuffer: (buffer) => make({ toJS: () => buffer.slice(0) }),
    createSerializableArrayBufferView: (type, buffer, offset, length) =>
      make({ toJS: (to) => new to.global[type](buffer.slice(0), offset, length) }),
    createSerializableImport: () => make(scalar(undefined)),
    createSerializableLEGACY: (value, source) => make(cloneOf(rt, value, source)),
    createCustomSerializable: (data, type) =>
      make({ toJS: (to) => to.global.__customSerializableUnpacker(stateOf(data).toJS(to), type) }),
    registerCustomSerializable: (determine, pack, unpack, type) => {
      const registry = (ui.global.__customSerializationRegistry ??= new ui.global.Array());
      registry[type] = {
        determine: stateOf(determine).toJS(ui),
        pack: stateOf(pack).toJS(ui),
        unpack: stateOf(unpack).toJS(ui),
      };
    },
    scheduleOnRN(fun, args) {
      const state = states.get(fun);
      if (!state?.isRemote)
        throw new Error(`[Worklets] Locally defined function passed to scheduleOnRN (${fun?.name}).`);
      const list = args === undefined ? null : stateOf(args);
      host.setTimeout(
        () => phone.guard("call from a worklet", () => state.toJS(rn)(...(list ? list.toJS(rn) : []))),
        0,
      );
    },
    scheduleOnUI: (worklets) => {
      const { list } = stateOf(worklets);
      host.setTimeout(
        () => uiTask("scheduled worklet", () => list.forEach((worklet) => run(ui, worklet))),
        0,
      );
    },
    runOnUISync(worklet) {
      const result = run(ui, stateOf(worklet));
      return stateOf(result).toJS(rn);
    },
    runOnRuntimeSyncWithId: (id, worklet) => stateOf(run(ui, stateOf(worklet))).toJS(rt),
    scheduleOnRuntimeWithId: (id, worklet) =>
      void host.setTimeout(() => uiTask("worklet", () => run(ui, stateOf(worklet))), 0),
    createWorkletRuntime: (name) => phone.note(`worklet runtime ${name}`) ?? {},
    handlePromise(settle, value) {
      const state = states.get(settle);
      const result = stateOf(value);
      host.setTimeout(() => phone.guard("promise of a worklet", () => state.toJS(rn)(result.toJS(rn))), 0);
    },
    reportFatalErrorOnJS: (message, stack, name) => phone.fault("UI thread", { message, stack, name }),
    getStaticFeatureFlag: (name) => Boolean(phone.workletFlags[name]),
    setDynamicFeatureFlag() {},
    createSynchronizable: (value) => {
      let current = stateOf(value);
      const self = {
        get: () => current,
        set: (next) => void (current = next),
        toJS: (to) => to.global.__synchronizableUnpacker(refTo(to, self)),
      };
      return make(self);
    },
    createShareable(hostId, initial, isAtOnce, decorateHost, decorateGuest) {
      const home = hostId === 2 ? ui : rn;
      const [first, forHost, forGuest] = [initial, decorateHost, decorateGuest].map(stateOf);
      let value;
      const self = {
        toJS(to) {
          if (to !== home)
            return to.global.__shareableGuestUnpacker(hostId, refTo(to, self), forGuest.toJS(to));
          return (value ??= home.global.__shareableHostUnpacker(first.toJS(home), forHost.toJS(home)));
        },
      };
      if (isAtOnce) self.toJS(home);
      return make(self);
    },
    synchronizableGetDirty: (ref) => stateOf(ref).get().toJS(rt),
    synchronizableGetBlocking: (ref) => stateOf(ref).get().toJS(rt),
    synchronizableSetBlocking: (ref, value) => void stateOf(ref).set(stateOf(value)),
    synchronizableLock() {},
    synchronizableUnlock() {},
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  };
  return proxy;
}

function cloneOf(rt, value, source) {
  if (value === null || (typeof value !== "object" && typeof value !== "function")) return scalar(value);
  if (states.has(value) && value.__serializableRef) return states.get(value);
  if (value.__workletHash !== undefined) return workletOf(value);
  if (value.__init !== undefined) return initializerOf(value);
  if (typeof value === "function")
    throw new Error(
      "[Worklets] Cloning remote functions from Worklet Runtimes is only available in Bundle Mode.",
    );
  return Array.isArray(value) ? arrayOf(value) : objectOf(value, source);
}

function decorateUI() {
  const to = ui.global;
  const proxy = proxyFor(ui);
  const frames = [];
  Object.assign(to, {
    global: to,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: "UI",
    _WORKLET: true,
    __DEV__: false,
    __workletsModuleProxy: proxy,
    performance: { now: host.now },
    _log: (value) => host.log("ui", shown(value)),
    _toString: shown,
    _beginSection() {},
    _endSection() {},
    _createSerializableString: proxy.createSerializableString,
    _createSerializableNumber: proxy.createSerializableNumber,
    _createSerializableBoolean: proxy.createSerializableBoolean,
    _createSerializableBigInt: proxy.createSerializableBigInt,
    _createSerializableUndefined: proxy.createSerializableUndefined,
    _createSerializableNull: proxy.createSerializableNull,
    _createSerializableArray: proxy.createSerializableArray,
    _createSerializableObject: proxy.createSerializableObject,
    _createSerializableWorklet: proxy.createSerializableWorklet,
    _createSerializableInitializer: proxy.createSerializableInitializer,
    _createSerializableHostObject: proxy.createSerializableHostObject,
    _createSerializableSynchronizable: (value) => refTo(ui, stateOf(value)),
    __nativeRequestAnimationFrame: (callback) => void frames.push(callback),
  });
  // Sixty times a second, while anything can still move.
  host.setInterval(() => {
    const now = host.now();
    for (const callback of frames.splice(0)) uiTask("animation frame", () => callback(now));
  }, 16);
}

const eventHandlers = new Map();
let nextId = 1;

phone.modules.WorkletsModule = {
  installTurboModule() {
    globalThis.__RUNTIME_KIND = 1;
    globalThis.__RUNTIME_NAME = "RN";
    globalThis._WORKLET = false;
    globalThis.__workletsModuleProxy = proxyFor(rn);
    decorateUI();
    return true;
  },
  start() {},
  toggleSlowAnimationsOnUIRuntime: () => false,
};

phone.modules.ReanimatedModule = {
  installTurboModule() {
    globalThis._REANIMATED_IS_REDUCED_MOTION = false;
    globalThis._WORKLET_RUNTIME = new ArrayBuffer(8);
    const known = {
      registerEventHandler(handler, name, tag) {
        const id = nextId++;
        eventHandlers.set(id, { worklet: stateOf(handler), name, tag });
        return id;
      },
      unregisterEventHandler: (id) => void eventHandlers.delete(id),
      getViewProp: () => undefined,
      registerSensor: () => -1,
      subscribeForKeyboardEvents: () => 1,
      getStaticFeatureFlag: (name) => Boolean(phone.workletFlags[name]),
      getSettledUpdates: () => [],
      configureLayoutAnimationBatch: () => undefined,
    };
    const others = [
      "setShouldAnimateExitingForTag",
      "setDynamicFeatureFlag",
      "unsubscribeFromKeyboardEvents",
      "unregisterSensor",
      "setViewStyle",
      "markNodeAsRemovable",
      "unmarkNodeAsRemovable",
      "registerCSSKeyframes",
      "unregisterCSSKeyframes",
      "applyCSSAnimations",
      "unregisterCSSAnimations",
      "runCSSTransition",
      "unregisterCSSTransition",
      "registerPseudoStyles",
      "unregisterPseudoStyles",
    ];
    globalThis.__reanimatedModuleProxy = {
      ...Object.fromEntries(others.map((name) => [name, () => undefined])),
      ...known,
    };
    const rectOf = (node) => {
      const { x, y, width, height, pageX, pageY } = phone.ui.frameOf(node);
      return Object.assign(new ui.global.Object(), { x, y, width, height, pageX, pageY });
    };
    Object.assign(ui.global, {
      _updateProps: (operations) => {
        for (const { shadowNodeWrapper, updates } of Array.from(operations)) {
          if (!shadowNodeWrapper?.family) throw new Error("_updateProps: not a shadow node");
          phone.ui.animate(shadowNodeWrapper.family.tag, { ...updates });
        }
      },
      _dispatchCommand: (node, command, args) => phone.command(node, command, args),
      _measure: (node) => (node?.family?.frame ? rectOf(node) : null),
      _getAnimationTimestamp: host.now,
      _notifyAboutProgress() {},
      _notifyAboutEnd() {},
      _setGestureState() {},
      _obtainProp: () => undefined,
      _maybeFlushUIUpdatesQueue() {},
    });
    return true;
  },
};

/** Gives a view's event to the worklets that listen for it. */
phone.eventForWorklets = (name, tag, payload) => {
  for (const handler of [...eventHandlers.values()])
    if (handler.name === name && (handler.tag === tag || handler.tag === -1))
      uiTask(`${name} on ${tag}`, () => {
        const event = Object.assign(new ui.global.Object(), payload, { eventName: name });
        ui.global.__frameTimestamp = host.now();
        run(ui, handler.worklet, host.now(), event);
        ui.global.__frameTimestamp = undefined;
      });
};

// Gesture handlers: kept, and played by phone.gesture().
const gestures = new Map();
phone.gestures = gestures;
globalThis.isViewFlatteningDisabled = () => false;
phone.modules.RNGestureHandlerModule = {
  handleSetJSResponder() {},
  handleClearJSResponder() {},
  createGestureHandler: (name, tag, config) => void gestures.set(tag, { name, tag, config }),
  attachGestureHandler: (tag, view, action) => void Object.assign(gestures.get(tag) ?? {}, { view, action }),
  updateGestureHandler: (tag, config) => void Object.assign(gestures.get(tag) ?? {}, { config }),
  setGestureHandlerConfig: (tag, config) => void Object.assign(gestures.get(tag) ?? {}, { config }),
  configureRelations() {},
  dropGestureHandler: (tag) => void gestures.delete(tag),
  install: () => true,
  flushOperations() {},
};
