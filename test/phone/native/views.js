// What React Native's and the libraries' views do by themselves: they tell when they stand, appear or have loaded, and
// take commands.
/* global host, phone */

const told = new WeakMap();
/** True when `key` of this view has not had this value yet. */
const isNew = ({ family }, key, value = true) => {
  const known = told.get(family) ?? {};
  told.set(family, { ...known, [key]: value });
  return known[key] !== value;
};

/** By the view's name: what it tells after a commit. `event` sends it. */
const habits = {
  RNCSafeAreaProvider(node, event) {
    const { width, height } = phone.window;
    if (isNew(node, "insets"))
      event("topInsetsChange", { insets: phone.insets, frame: { x: 0, y: 0, width, height } });
  },
  RNSScreen(node, event) {
    if ((node.props.activityState ?? 2) !== 2 || !isNew(node, "appeared")) return;
    event("topWillAppear", {});
    host.setTimeout(() => phone.ui.send(node.family, "topAppear", {}), 350);
  },
  RCTModalHostView(node, event) {
    if (isNew(node, "shown")) event("topShow", {});
  },
  /** Its call for the keyboard comes before a window that is opening can have one. */
  AndroidTextInput(node, event) {
    if (isNew(node, "attached") && node.props.autoFocus) event("topFocus", {});
    const text = phone.ui.textOf(node);
    if (isNew(node, "text", text)) phone.fill(node.family, text);
  },
  RCTText(node, event) {
    if (!node.props.onTextLayout) return;
    const text = phone.ui.textOf(node);
    const { width, height } = phone.ui.frameOf(node);
    const line = node.props.lineHeight ?? (node.props.fontSize ?? 14) * 1.21;
    const count = Math.max(1, Math.round(height / line));
    const length = Math.ceil(text.length / count);
    if (!width || !isNew(node, "lines", `${text} ${count}`)) return;
    const lines = Array.from({ length: count }, (_, index) => ({
      text: text.slice(index * length, (index + 1) * length),
      ...{ x: 0, y: index * line, width, height: line },
    }));
    event("topTextLayout", { lines });
  },
  RCTImageView(node, event) {
    const source = node.props.src ?? node.props.source;
    loadPicture(node, source, event, (size, content) => {
      node.family.picture = content;
      return size;
    });
  },
  /** Reads a picture at the size that it is shown in, and again when that changes. */
  ViewManagerAdapter_ExpoImage(node, event) {
    const { source, contentFit = "cover" } = node.props;
    const { width, height } = phone.ui.frameOf(node);
    if (!width || !height) return;
    const isWhole = /^(fill|none)$/.test(contentFit);
    if (isWhole && /^file:/.test(source?.[0]?.uri) && isNew(node, "whole"))
      phone.fault("memory", new Error(`All pixels of a photo are read to show it in ${width} x ${height}`));
    const scaled = (size) => {
      const shares = [width / size.width, height / size.height].map((share) => share * phone.window.scale);
      const share = isWhole ? 1 : Math.min(1, Math[contentFit === "cover" ? "max" : "min"](...shares));
      return { width: Math.round(size.width * share), height: Math.round(size.height * share) };
    };
    loadPicture(node, source, event, scaled, isWhole ? "" : `${width} x ${height}`);
  },
};

/** `read` gives the size that the view tells of. */
function loadPicture(node, sources, event, read, shownSize = "") {
  const source = Array.isArray(sources) ? sources[0] : sources;
  const uri = source?.uri;
  const reading = uri + shownSize;
  if (!uri || !isNew(node, "source", reading)) return;
  const times = (node.family.readings ??= {});
  times[reading] = (times[reading] ?? 0) + 1;
  if (times[reading] === 4) phone.fault("picture", new Error(`Is read again and again: ${reading}`));
  const loaded = (size) => ({
    source: { url: uri, uri, ...size, mediaType: "image/jpeg", isAnimated: false },
    cacheType: "none",
  });
  if (!/^(https?|data|file|content):/.test(uri)) {
    // The app's own pictures are resources of the installed package.
    if (!phone.resources.has(uri)) phone.fault("missing asset", new Error(uri));
    return event("topLoad", loaded({ width: source.width ?? 100, height: source.height ?? 100 }));
  }
  phone.readPicture(uri).then(
    ({ size, content }) => phone.ui.send(node.family, "topLoad", loaded(read(size, content))),
    (error) => phone.ui.send(node.family, "topError", { error: error.message }),
  );
}

phone.onView = (node, event) => {
  const { name } = node.family;
  if (!/Text/.test(name))
    for (const child of node.children)
      if (child.family.name === "RCTRawText" && isNew(child, "stray"))
        phone.fault("text outside a <Text>", new Error(`"${child.props.text}" in ${name}`));
  habits[name]?.(node, event);
};

/** ReactTextInputManager.kt: under another text the cursor keeps its distance from the end. */
phone.fill = (family, text, cursor) => {
  const last = family.field ?? { text: "", cursor: 0 };
  const at = Math.max(0, Math.min(cursor ?? last.cursor + text.length - last.text.length, text.length));
  family.field = { text, cursor: at };
  const selection = { start: at, end: at };
  if (at !== last.cursor) host.setTimeout(() => phone.ui.send(family, "topSelectionChange", { selection }));
};

phone.command = (node, command, args) => {
  const { family } = node;
  if (/^(focus|requestFocus)$/.test(command)) {
    phone.note(`keyboard for "${node.props.placeholder}"`);
    phone.ui.send(family, "topFocus", {});
  } else if (/^(blur|clearFocus)$/.test(command)) phone.ui.send(family, "topBlur", {});
  else if (command === "setTextAndSelection") {
    family.animated.text = args[1] ?? family.animated.text;
    // MountItemDispatcher.kt: a command comes before the views of the same frame, so to the text that was there.
    if (args[2] >= 0 && family.field) phone.fill(family, family.field.text, args[2]);
  } else if (command === "scrollTo") host.setTimeout(() => phone.scroll(node, args[0], args[1]), 0);
};

phone.scroll = (node, x, y) => {
  const { family } = node;
  if (family.scroll?.x === x && family.scroll?.y === y) return;
  family.scroll = { x, y };
  const sizeOf = ({ width, height }) => ({ width, height });
  const frame = phone.ui.frameOf(node);
  const payload = {
    contentOffset: { x, y },
    contentSize: sizeOf(node.children[0] ? phone.ui.frameOf(node.children[0]) : frame),
    layoutMeasurement: sizeOf(frame),
    contentInset: { top: 0, left: 0, right: 0, bottom: 0 },
    zoomScale: 1,
    velocity: { x: 0, y: 0 },
  };
  phone.ui.send(family, "topScroll", payload);
  phone.eventForWorklets("onScroll", family.tag, payload);
};
