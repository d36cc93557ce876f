// What the made-up phone takes from this machine: timers, requests, random bytes, pictures and flexbox. Whatever the app
// gets is made of its own realm's objects: a foreign array or promise would not pass for one.
import { createHash, randomFillSync, randomUUID } from "node:crypto";
import { inspect } from "node:util";
import vm from "node:vm";
import sharp, { type Sharp } from "sharp";
import { WebSocket } from "ws";
import { createLayout, layoutKeys } from "./layout";

export type Realm = ReturnType<typeof newRealm>;

export function newRealm(name: string) {
  const context = vm.createContext({}, { name, codeGeneration: { strings: true, wasm: false } });
  return { context, global: vm.runInContext("globalThis", context) as typeof globalThis };
}

type Request = { method: string; url: string; headers?: [string, string][]; timeout?: number };
type Answer = { status: number; headers: [string, string][]; url: string };
type PictureStep = [name: string, options: never];

const isOnThisMachine = (address: string) => /^(localhost|127\.0\.0\.1)$/.test(new URL(address).hostname);
const noWayOut = "No way out of this machine";

const PIECE = 64 * 1024;

/** For `fetch`: a body that leaves bit by bit, each as soon as the other side has taken the last. */
function inPieces(body: Blob, headers: Record<string, string>, onSent: (sent: number) => void) {
  let sent = 0;
  const pull = async (controller: ReadableStreamDefaultController) => {
    if (sent) onSent(Math.min(sent, body.size));
    if (sent >= body.size) return controller.close();
    controller.enqueue(new Uint8Array(await body.slice(sent, (sent += PIECE)).arrayBuffer()));
  };
  return {
    headers: { ...headers, "Content-Length": String(body.size) },
    body: new ReadableStream({ pull }),
    duplex: "half",
  } as RequestInit;
}

type Screen = { isRTL: boolean; scale: number };

export async function createHost({ context, global }: Realm, { isRTL, scale }: Screen) {
  const realms = new Map([[global, context]]);
  const running = new Map<number, () => void>();
  let isStopped = false;
  let nextId = 1;
  const toRealm = <Value>(value: Value): Value => global.JSON.parse(JSON.stringify(value));
  const bytes = (buffer: ArrayLike<number>) => new global.Uint8Array(buffer);

  /** Remembers what has to end with the phone, or ends it when the phone has been stopped already. */
  function keep(stop: () => void) {
    if (isStopped) stop();
    const id = nextId++;
    running.set(id, stop);
    return id;
  }
  const end = (id: number) => {
    running.get(id)?.();
    running.delete(id);
  };

  const requests: string[] = [];
  const host = {
    /** Each request so far, as its address and body. */
    requests,
    /** Requests fail while it is set. Nobody tells the app. */
    isOffline: false,
    stop() {
      isStopped = true;
      [...running.keys()].forEach(end);
    },
    toRealm,
    now: () => performance.now(),
    setTimeout(callback: () => void, ms = 0) {
      const timer = setTimeout(() => {
        running.delete(id);
        callback();
      }, ms);
      const id = keep(() => clearTimeout(timer));
      return id;
    },
    setInterval(callback: () => void, ms: number) {
      const timer = setInterval(callback, ms);
      return keep(() => clearInterval(timer));
    },
    clearTimer: end,
    queueMicrotask,

    newRealm(name: string) {
      const realm = newRealm(name);
      realms.set(realm.global, realm.context);
      return realm.global;
    },
    evaluate: (realm: typeof globalThis, code: string, filename: string) =>
      vm.runInContext(code, realms.get(realm)!, { filename }),
    layOut: await createLayout(isRTL, scale),
    layoutKeys,

    describe: (value: unknown) => inspect(value, { depth: 1, breakLength: Infinity }).slice(0, 200),
    uuid: () => randomUUID(),
    random: (array: Uint8Array) => {
      randomFillSync(new Uint8Array(array.buffer, array.byteOffset, array.byteLength));
      return array;
    },
    sha: (text: string) => createHash("sha256").update(text).digest("hex"),
    encode: (text: string) => bytes(Buffer.from(text)),
    decode: (array?: Uint8Array) => Buffer.from(array ?? []).toString(),
    fromBase64: (text: string) => bytes(Buffer.from(text, "base64")),
    toBase64: (array: Uint8Array) => Buffer.from(array).toString("base64"),
    concat: (parts: Uint8Array[]) => bytes(Buffer.concat(Array.from(parts, (part) => Buffer.from(part)))),
    bufferOf: (array: Uint8Array) => bytes(array).buffer,

    request(
      { method, url, headers = [], timeout }: Request,
      body: Uint8Array | null,
      callback: (error: string | null, answer?: Answer, content?: Uint8Array) => void,
      onSent: (sent: number) => void = () => undefined,
    ) {
      if (host.isOffline || !isOnThisMachine(url)) {
        setTimeout(() => callback(noWayOut), 0);
        return () => undefined;
      }
      const controller = new AbortController();
      const id = keep(() => controller.abort());
      const limit = timeout ? setTimeout(() => controller.abort(), timeout) : undefined;
      const hasBody = !/^(GET|HEAD)$/.test(method);
      requests.push(`${url} ${Buffer.from(body ?? []).toString()}`);
      const given = Object.fromEntries(
        Array.from(headers, ([name, value]) => [name, value]).filter(
          ([name]) => hasBody || name !== "Content-Type",
        ),
      );
      const ask = async () => {
        const answer = await fetch(url, {
          method,
          headers: given,
          ...(body && hasBody ? inPieces(new Blob([Buffer.from(body)]), given, onSent) : {}),
          signal: controller.signal,
        });
        const content = bytes(Buffer.from(await answer.arrayBuffer()));
        return [
          toRealm({ status: answer.status, headers: [...answer.headers], url: answer.url }),
          content,
        ] as const;
      };
      void ask()
        .finally(() => {
          clearTimeout(limit);
          // A phone that has been stopped is told of nothing more.
          if (!running.delete(id)) callback = () => undefined;
        })
        .then(
          (answer) => callback(null, ...answer),
          (error: Error) => callback(error.message),
        );
      return () => controller.abort();
    },

    socket(
      url: string,
      on: {
        open: () => void;
        message: (text: string) => void;
        close: (code: number, reason: string) => void;
        error: (text: string) => void;
      },
    ) {
      if (!isOnThisMachine(url)) {
        setTimeout(() => on.error(noWayOut), 0);
        return { send() {}, close() {} };
      }
      const socket = new WebSocket(url);
      const id = keep(() =>
        socket
          .removeAllListeners()
          .on("error", () => undefined)
          .terminate(),
      );
      socket.on("open", on.open).on("message", (data) => on.message(String(data)));
      socket.on("close", (code, reason) => {
        running.delete(id);
        on.close(code, String(reason));
      });
      socket.on("error", ({ message }) => on.error(message));
      return socket;
    },

    pictureSize(array: Uint8Array, callback: (width: number, height: number) => void) {
      sharp(Buffer.from(array))
        .metadata()
        .then(
          ({ autoOrient: { width, height } }) => callback(width, height),
          () => callback(0, 0),
        );
    },
    transformPicture(
      array: Uint8Array,
      steps: PictureStep[],
      format: string,
      callback: (array: Uint8Array) => void,
    ) {
      const rounded = (value?: number) => (value ? Math.round(value) : null);
      const ways: Record<string, (picture: Sharp, options: any) => Sharp> = {
        resize: (picture, { width, height }) =>
          picture.resize(rounded(width), rounded(height), { fit: "fill" }),
        crop: (picture, { originX, originY, width, height }) =>
          picture.extract({
            left: Math.round(originX),
            top: Math.round(originY),
            width: Math.round(width),
            height: Math.round(height),
          }),
        rotate: (picture, angle) => picture.rotate(angle),
      };
      const picture = Array.from(steps).reduce(
        (done, [name, options]) => ways[name]?.(done, options) ?? done,
        sharp(Buffer.from(array)).autoOrient(),
      );
      void (format === "png" ? picture.png() : picture.jpeg())
        .toBuffer()
        .then((buffer) => callback(bytes(buffer)));
    },
  };

  // The app knows an error by its realm too.
  for (const [name, act] of Object.entries(host)) {
    if (typeof act !== "function") continue;
    const passOn = (...given: unknown[]) => {
      try {
        return (act as (...given: unknown[]) => unknown)(...given);
      } catch (error) {
        const { message, stack } = error as Error;
        throw Object.assign(new global.Error(message), { stack });
      }
    };
    Object.assign(host, { [name]: passOn });
  }
  return host;
}

export type Host = Awaited<ReturnType<typeof createHost>>;
