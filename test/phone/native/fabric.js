// React Native's renderer without a screen: `nativeFabricUIManager` over plain objects. Runs inside the app's engine.
// A view's clones share a `family`, as in React Native's own C++: its tag, frame and what animations have set.
/* global host, phone */

const surfaces = new Map();
/** Where dispatched events go: the renderer registers it. */
let dispatch;
let priority = 0;
const families = new Map();
let isLayoutDue = false;

/** To the app a node is an object without properties: worklets copy what they can see of it. */
const make = (family, props, children) =>
  Object.defineProperties(
    {},
    { family: { value: family }, props: { value: props }, children: { value: children } },
  );
const merged = (props, changes) => {
  const all = { ...props };
  for (const name in changes) {
    if (changes[name] === null || changes[name] === undefined) delete all[name];
    else all[name] = changes[name];
  }
  return all;
};

const propsOf = (node) => ({ ...node.props, ...node.family.animated });

const textOf = (node) =>
  node.family.name === "RCTRawText" ? (node.props.text ?? "") : node.children.map(textOf).join("");

/** The text that a view is measured by, in the order that host.layOut takes. */
function measuredText(node, props) {
  const { name } = node.family;
  const { fontSize = 14, lineHeight = 0 } = props;
  if (name === "AndroidTextInput")
    return [props.text ?? props.placeholder ?? "", fontSize, lineHeight, props.multiline ? 0 : 1];
  if (name !== "RCTText" && name !== "RCTVirtualText") return null;
  const inner = node.children.find((child) => child.props.fontSize);
  return [textOf(node), props.fontSize ?? inner?.props.fontSize ?? 14, lineHeight, props.numberOfLines ?? 0];
}

function styleOf({ family: { name } }, props) {
  const style = {};
  for (const key in props) if (host.layoutKeys.has(key)) style[key] = props[key];
  if (name === "RCTModalHostView" || name === "RNSFullWindowOverlay")
    Object.assign(style, { position: "absolute", left: 0, top: 0, ...windowSize });
  if (name === "RNCSafeAreaView") addInsets(style, props);
  if (name.endsWith("ScrollView")) style.overflow = "scroll";
  return style;
}

function addInsets(style, { edges, mode = "padding" }) {
  for (const side of ["top", "right", "bottom", "left"]) {
    if (edges?.[side] === "off") continue;
    const key = mode + side[0].toUpperCase() + side.slice(1);
    style[key] = (Number(style[key]) || 0) + phone.insets[side];
  }
}

const { width, height } = phone.window;
const windowSize = { width, height };

function layOut() {
  if (!isLayoutDue) return;
  isLayoutDue = false;
  for (const children of surfaces.values()) {
    const boxes = [[-1, windowSize, null]];
    const families = [null];
    const add = (node, parent) => {
      const props = propsOf(node);
      const text = measuredText(node, props);
      const index = boxes.push([parent, styleOf(node, props), text]) - 1;
      families.push(node.family);
      if (!text) node.children.forEach((child) => add(child, index));
    };
    children.forEach((child) => add(child, 0));
    const frames = host.layOut(boxes);
    families.forEach((family, index) => {
      if (!family) return;
      const [x, y, width, height] = frames.slice(index * 4, index * 4 + 4);
      const parent = families[boxes[index][0]];
      const pageX = (parent?.frame.pageX ?? 0) + x - (parent?.scroll?.x ?? 0);
      const pageY = (parent?.frame.pageY ?? 0) + y - (parent?.scroll?.y ?? 0);
      const before = family.frame;
      family.frame = { x, y, width, height, pageX, pageY };
      family.isFrameNew ||=
        !before || ["x", "y", "width", "height"].some((key) => before[key] !== family.frame[key]);
    });
  }
}

const frameOf = (node) => {
  layOut();
  return node?.family.frame ?? { x: 0, y: 0, width: 0, height: 0, pageX: 0, pageY: 0 };
};

const walk = (visit) => {
  const go = (node, parents) => {
    visit(node, parents);
    for (const child of node.children) go(child, [...parents, node]);
  };
  for (const children of surfaces.values()) for (const child of children) go(child, []);
};

function send(family, type, payload, eventPriority = 0) {
  priority = eventPriority;
  phone.guard(`event ${type} to ${family.name}`, () =>
    dispatch(family.handle, type, { target: family.tag, timeStamp: host.now(), ...payload }),
  );
  priority = 0;
}

/** What views tell after a commit: their layout, and what views.js knows. */
function settle() {
  layOut();
  const events = [];
  const isShown = new Set();
  walk((node) => {
    const { family } = node;
    isShown.add(family);
    family.wasShown = true;
    const event = (type, payload) => events.push([family, type, payload]);
    if (family.isFrameNew && node.props.onLayout) {
      const { x, y, width, height } = family.frame;
      event("topLayout", { layout: { x, y, width, height } });
    }
    family.isFrameNew = false;
    phone.onView(node, event);
  });
  for (const family of families.values())
    if (family.wasShown && !isShown.has(family)) families.delete(family.tag);
  for (const [family, type, payload] of events) send(family, type, payload);
}

let isSettling = false;
function settleSoon() {
  isLayoutDue = true;
  if (isSettling) return;
  isSettling = true;
  host.setTimeout(() => {
    isSettling = false;
    settle();
  });
}

/** Native animations and styles that are set past React. */
function animate(family, props) {
  if (!family) return;
  Object.assign(family.animated, props);
  if (Object.keys(props).some((key) => host.layoutKeys.has(key))) settleSoon();
}

const find = (isWanted) => {
  let found;
  walk((node, parents) => {
    if (isWanted(node)) found = { node, parent: parents[parents.length - 1] };
  });
  return found;
};
const nodeOf = (tag) => find(({ family }) => family.tag === tag)?.node;
const rectOf = (node) => {
  const { pageX, pageY, width, height } = frameOf(node);
  return [pageX, pageY, width, height];
};
const placeIn = (node, other) => {
  const [x, y, width, height] = rectOf(node);
  const [left, top] = rectOf(other);
  return [x - left, y - top, width, height];
};

globalThis.nativeFabricUIManager = {
  createNode(tag, name, rootTag, props, handle) {
    const family = { tag, name, handle, frame: null, animated: {} };
    families.set(tag, family);
    return make(family, merged({}, props), []);
  },
  cloneNodeWithNewChildren: (node, children = []) => make(node.family, node.props, [...children]),
  cloneNodeWithNewProps: (node, props) => make(node.family, merged(node.props, props), node.children),
  cloneNodeWithNewChildrenAndProps: (node, ...given) =>
    make(node.family, merged(node.props, given.pop()), [...(given[0] ?? [])]),
  appendChild: (parent, child) => void parent.children.push(child),
  createChildSet: () => [],
  appendChildToSet: (set, child) => void set.push(child),
  completeRoot(rootTag, children) {
    surfaces.set(rootTag, children);
    settleSoon();
  },
  registerEventHandler: (handler) => void (dispatch = handler),
  dispatchCommand: (node, command, args) => phone.command(node, command, args),
  setNativeProps: (node, props) => animate(node.family, props),
  measure(node, callback) {
    const { x, y, width, height, pageX, pageY } = frameOf(node);
    callback(x, y, width, height, pageX, pageY);
  },
  measureInWindow: (node, callback) => callback(...rectOf(node)),
  measureLayout: (node, other, onFail, onSuccess) => onSuccess(...placeIn(node, other)),
  sendAccessibilityEvent({ props, family }, type) {
    if (phone.hasScreenReader && type === "focus")
      phone.note(`reads "${props.accessibilityLabel ?? family.name}"`);
  },
  configureNextLayoutAnimation: ({ duration }, onEnd) => void host.setTimeout(() => onEnd(), duration),
  setIsJSResponder() {},
  findShadowNodeByTag_DEPRECATED: (tag) => nodeOf(tag) ?? null,
  unstable_getCurrentEventPriority: () => priority,
  unstable_DefaultEventPriority: 0,
  unstable_DiscreteEventPriority: 1,
  unstable_ContinuousEventPriority: 2,
  unstable_IdleEventPriority: 3,
};

const root = {
  tag: 1,
  name: "RootView",
  frame: { x: 0, y: 0, ...windowSize, pageX: 0, pageY: 0 },
  animated: {},
};

/** What refs read, which act like elements of a document. */
phone.dom = {
  ...globalThis.nativeFabricUIManager,
  linkRootNode: (rootTag, handle) => make(Object.assign(root, { handle }), {}, []),
  getBoundingClientRect: rectOf,
  getBorderWidth: () => [0, 0, 0, 0],
  getInnerSize: (node) => rectOf(node).slice(2),
  getScrollPosition: ({ family: { scroll } }) => [scroll?.x ?? 0, scroll?.y ?? 0],
  getScrollSize: (node) => rectOf(node).slice(2),
  getTextContent: textOf,
  getTagName: ({ family }) => `RN:${family.name.replace(/^RCT/, "")}`,
  getOffset: (node) => [null, frameOf(node).y, frameOf(node).x],
  getParentNode: (node) => find(({ family }) => family === node.family)?.parent?.family.handle ?? root.handle,
  getChildNodes: (node) => (nodeOf(node.family.tag)?.children ?? []).map(({ family }) => family.handle),
  isConnected: ({ family }) => family === root || Boolean(nodeOf(family.tag)),
};

phone.ui = {
  walk,
  send,
  textOf,
  propsOf,
  frameOf,
  nodeOf,
  removeSurface: (rootTag) => surfaces.delete(rootTag),
  animate: (tag, props) => animate(families.get(tag), props),
};
