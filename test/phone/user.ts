// A user's eyes and hands: what is shown, presses, typing, gestures and the back button.
import type { Gesture, Phone, View } from "./startPhone";

/** A whole text or label, or a pattern of one. */
export type Sign = string | RegExp;
/** So many points to the right and down. */
type Way = [right: number, down: number];
type Shown = { view: View; parents: View[] };

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
/** The app takes a sooner press for the end of a double tap. */
const READING_TIME = 500;
/** React takes these as a touch's own events. */
const DISCRETE = 1;
/** A finger that comes down so near to the screen's edge makes Android's back gesture. */
const BACK_STRIP = 30;

export function userOf({ native, host, notes, faults, visit }: Phone) {
  const { ui } = native;

  function isHidden(view: View, parent?: View) {
    const props = ui.propsOf(view);
    if (props.display === "none" || props.opacity === 0 || props.activityState === 0) return true;
    return parent?.family.name === "RNSScreenStack" && parent.children.at(-1) !== view;
  }

  /** The last lies on top. */
  function shown() {
    const found: Shown[] = [];
    const hidden = new Set<View | undefined>();
    ui.walk((view, parents) => {
      const parent = parents.at(-1);
      if (hidden.has(parent) || isHidden(view, parent)) hidden.add(view);
      else found.push({ view, parents });
    });
    return found;
  }

  function wordsOf(view: View): string | undefined {
    if (view.props.accessibilityLabel) return view.props.accessibilityLabel;
    if (view.family.name === "RCTText") return ui.textOf(view);
    if (view.family.name === "AndroidTextInput") return view.props.placeholder;
  }
  const texts = () => shown().flatMap(({ view }) => wordsOf(view) ?? []);

  const findAll = (sign: Sign) => {
    const fits = (words: string) => (typeof sign === "string" ? words === sign : sign.test(words));
    // A sign can also be one line of a text.
    return shown().filter(({ view }) => {
      const words = wordsOf(view) ?? view.props.testID;
      return words && (fits(words) || words.split("\n").some(fits));
    });
  };
  const find = (sign: Sign) => findAll(sign).at(-1);

  /** Whether a screen reader comes to it. A window keeps it to itself. */
  function isReadOut(sign: Sign) {
    const window = shown().findLast(({ view }) => view.family.name === "RCTModalHostView")?.view;
    return findAll(sign).some(({ view, parents }) => {
      const path = [...parents, view];
      return (
        (!window || path.some(({ family }) => family === window.family)) &&
        view.props.importantForAccessibility !== "no" &&
        !path.some(({ props }) => props.importantForAccessibility === "no-hide-descendants")
      );
    });
  }

  async function until<Found>(look: () => Found, what: unknown): Promise<NonNullable<Found>> {
    // A fault fails the walk in any case.
    for (let looks = 0; looks < 600 && !faults.length; looks++) {
      const found = look();
      if (found) return found;
      await pause(100);
    }
    throw new Error(
      [
        `Waited in vain for ${what}, on: ${texts().join(" | ").slice(0, 1500)}`,
        ...notes.slice(-3),
        ...faults,
      ].join("\n"),
    );
  }
  const see = (sign: Sign) => until(() => find(sign), sign);

  const middleOf = (view: View) => {
    const { pageX, pageY, width, height } = ui.frameOf(view);
    return { pageX: pageX + width / 2, pageY: pageY + height / 2 };
  };

  /** A gesture from its first touch to its last. `isTaken`: Android takes the finger for a gesture of its own. */
  function play(
    gesture: Gesture,
    { pageX, pageY }: ReturnType<typeof middleOf>,
    [right, down]: Way = [60, 40],
    isTaken = false,
  ) {
    const view = shown().find(({ view: { family } }) => family.tag === gesture.view)?.view;
    if (!view) return;
    const frame = ui.frameOf(view);
    const send = (name: string, event: object) => {
      const full = host.toRealm({ handlerTag: gesture.tag, numberOfPointers: 1, pointerType: 0, ...event });
      if (gesture.action === 1) native.eventForWorklets(name, gesture.view, full);
      else native.emit(name, full);
    };
    const at = (part: number) => {
      const way = gesture.name.startsWith("Pan") ? part : 0;
      // No finger moves along a straight line.
      const [translationX, translationY] = [right * way, down * way ** 2];
      const [absoluteX, absoluteY] = [pageX + translationX, pageY + translationY];
      const [x, y] = [absoluteX - frame.pageX, absoluteY - frame.pageY];
      return {
        ...{ x, y, absoluteX, absoluteY, translationX, translationY },
        ...{ velocityX: right * 3, velocityY: down * 3, duration: 600 },
        ...{ focalX: x, focalY: y, scale: 1 + part, velocity: 0.1, rotation: 0, anchorX: x, anchorY: y },
      };
    };
    const touch = (eventType: number, part: number) => {
      if (!gesture.config?.needsPointerData) return;
      const touches = [{ id: 0, ...at(part) }];
      const event = { eventType, state: 4, numberOfTouches: 1, changedTouches: touches, allTouches: touches };
      send("onGestureHandlerEvent", event);
    };
    touch(1, 0);
    send("onGestureHandlerStateChange", { ...at(0), state: 2, oldState: 0 });
    send("onGestureHandlerStateChange", { ...at(0.1), state: 4, oldState: 2 });
    for (const part of [0.3, 0.7, 1]) {
      touch(2, part);
      send("onGestureHandlerEvent", { ...at(part), state: 4 });
    }
    touch(isTaken ? 4 : 3, 1);
    send("onGestureHandlerStateChange", { ...at(1), state: isTaken ? 3 : 5, oldState: 4 });
  }

  let lastPress = 0;
  const readFirst = () => pause(Math.max(0, lastPress + READING_TIME - host.now()));

  /** React's own pressables hear the touch, and gesture handlers around it a tap. */
  async function pressShown({ view, parents }: Shown) {
    lastPress = host.now();
    const { pageX, pageY } = middleOf(view);
    const touch = { identifier: 0, pageX, pageY, locationX: 0, locationY: 0, timestamp: host.now() };
    const send = (type: string, touches: object[]) =>
      ui.send(view.family, type, host.toRealm({ ...touch, touches, changedTouches: [touch] }), DISCRETE);
    send("topTouchStart", [touch]);
    await pause(60);
    send("topTouchEnd", []);
    const touched = new Set([...parents, view].map(({ family }) => family.tag));
    for (const gesture of [...native.gestures.values()])
      if (
        touched.has(gesture.view) &&
        gesture.name.startsWith("Tap") &&
        (gesture.config?.numberOfTaps ?? 1) === 1
      )
        play(gesture, { pageX, pageY });
  }

  /** An open window has the button to itself. */
  async function back() {
    await readFirst();
    lastPress = host.now();
    const window = shown().findLast(({ view }) => view.family.name === "RCTModalHostView");
    if (window) ui.send(window.view.family, "topRequestClose", {});
    else native.emit("hardwareBackPress");
  }

  return {
    texts,
    find,
    see,
    isReadOut,
    /** Waits until a screen reader has said it, or has been led to it. */
    hear: (words: string) =>
      until(
        () => notes.some((note) => note === `says "${words}"` || note === `reads "${words}"`),
        `"${words}" to be heard`,
      ),
    until,
    /** What stands in a field before and after the cursor. */
    aroundCursor(sign: Sign) {
      const { text, cursor } = find(sign)!.view.family.field!;
      return [text.slice(0, cursor), text.slice(cursor)];
    },
    frameOf: (sign: Sign) => ui.frameOf(find(sign)!.view),
    /** Waits until it can be pressed. */
    async press(sign: Sign) {
      const isOff = ({ view, parents }: Shown) =>
        [view, ...parents].some(({ props }) => props.accessibilityState?.disabled);
      const findEnabled = () => {
        const found = find(sign);
        return found && !isOff(found) ? found : undefined;
      };
      const found = await until(findEnabled, `"${sign}" to press`);
      await readFirst();
      await pressShown(findEnabled() ?? found);
    },
    async type(sign: Sign, text: string, cursor = text.length) {
      const { family } = (await see(sign)).view;
      ui.send(family, "topFocus", {});
      native.fill(family, text, cursor);
      ui.send(family, "topChange", { text, eventCount: 1 });
    },
    /** Brings a picture over from another app, by its address there, and lets go of it on what takes files. */
    async drop(uri: string) {
      const findTarget = () => shown().findLast(({ view }) => view.family.name.includes("DragDrop"));
      const { family } = (await until(findTarget, "a place for files")).view;
      const assets = [{ uri, type: "image/jpeg", fileName: "room.jpg" }];
      ui.send(family, "topDrop", host.toRealm({ assets }));
    },
    back,
    openLink: (link: string) => visit({ link }),
    /** Drags what the first gesture around the sign drags, by its middle or its left edge. */
    async drag(sign: Sign, by: Way, isAtEdge = false) {
      await see(sign);
      await readFirst();
      const { view, parents } = find(sign)!;
      const tags = [view, ...parents.toReversed()].map(({ family }) => family.tag);
      const pans = [...native.gestures.values()].filter(
        ({ name, view: tag }) => name.startsWith("Pan") && tags.includes(tag),
      );
      const [nearest] = pans.sort((one, other) => tags.indexOf(one.view) - tags.indexOf(other.view));
      const start = middleOf(view);
      if (isAtEdge) start.pageX = ui.frameOf(view).pageX + 5;
      const isBack = Math.min(start.pageX, native.window.width - start.pageX) < BACK_STRIP;
      play(nearest!, start, by, isBack);
      if (!isBack) return;
      await pause(100);
      await back();
    },
    /** Plays every gesture and moves every list of what is shown. */
    playAll() {
      const views = shown().map(({ view }) => view);
      for (const gesture of [...native.gestures.values()]) {
        const view = views.find(({ family }) => family.tag === gesture.view);
        if (view) play(gesture, middleOf(view));
      }
      for (const view of views) if (view.family.name.endsWith("ScrollView")) native.scroll(view, 0, 40);
    },
  };
}

export type User = ReturnType<typeof userOf>;
