// The native side of Reanimated and of the gesture handler. The latter's gestures are kept, and played by user.ts.
/* global host, phone */

const ignore = () => undefined;

phone.modules.ReanimatedModule = {
  installTurboModule() {
    const others = [
      ...["setShouldAnimateExitingForTag", "setDynamicFeatureFlag", "configureLayoutAnimationBatch"],
      ...["subscribeForKeyboardEvents", "unsubscribeFromKeyboardEvents", "markNodeAsRemovable"],
      ...["unmarkNodeAsRemovable", "setViewStyle", "registerCSSKeyframes", "unregisterCSSKeyframes"],
      ...["applyCSSAnimations", "unregisterCSSAnimations", "runCSSTransition", "unregisterCSSTransition"],
      ...["registerPseudoStyles", "unregisterPseudoStyles"],
    ];
    globalThis._REANIMATED_IS_REDUCED_MOTION = false;
    globalThis.__reanimatedModuleProxy = {
      ...Object.fromEntries(others.map((name) => [name, ignore])),
      registerEventHandler: phone.addWorkletHandler,
      unregisterEventHandler: phone.removeWorkletHandler,
      getStaticFeatureFlag: (name) => Boolean(phone.workletFlags[name]),
      getSettledUpdates: () => [],
    };
    Object.assign(phone.uiRealm, {
      _updateProps(operations) {
        for (const { shadowNodeWrapper, updates } of Array.from(operations))
          phone.ui.animate(shadowNodeWrapper.family.tag, { ...updates });
      },
      _dispatchCommand: ({ family }, command, args) =>
        phone.command(phone.ui.nodeOf(family.tag), command, args),
      _measure: (node) => Object.assign(new phone.uiRealm.Object(), phone.ui.frameOf(node)),
      _getAnimationTimestamp: host.now,
      _notifyAboutProgress: ignore,
      _notifyAboutEnd: ignore,
      _setGestureState: ignore,
      _maybeFlushUIUpdatesQueue: ignore,
    });
    return true;
  },
};

const gestures = (phone.gestures = new Map());
const change = (tag, changes) => void Object.assign(gestures.get(tag) ?? {}, changes);

phone.modules.RNGestureHandlerModule = {
  install: () => true,
  createGestureHandler: (name, tag, config) => void gestures.set(tag, { name, tag, config }),
  attachGestureHandler: (tag, view, action) => change(tag, { view, action }),
  updateGestureHandler: (tag, config) => change(tag, { config }),
  setGestureHandlerConfig: (tag, config) => change(tag, { config }),
  dropGestureHandler: (tag) => void gestures.delete(tag),
  configureRelations: ignore,
  handleSetJSResponder: ignore,
  handleClearJSResponder: ignore,
  flushOperations: ignore,
};
globalThis.isViewFlatteningDisabled = () => false;
