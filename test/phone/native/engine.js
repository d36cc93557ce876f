// What Hermes has of its own, and what it lacks of what Node's engine has; and what the other files here share.
/* global host, phone */

globalThis.HermesInternal = { hasPromise: () => true, getRuntimeProperties: () => ({}) };

globalThis.TextEncoder = class TextEncoder {
  encoding = "utf-8";
  encode = (text = "") => host.encode(String(text));
};
globalThis.btoa = (text) => host.toBase64(Uint8Array.from(String(text), (letter) => letter.charCodeAt(0)));
globalThis.atob = (text) => Array.from(host.fromBase64(text), (byte) => String.fromCharCode(byte)).join("");

delete Array.prototype.toSorted;
for (const type of [Object, Map]) delete type.groupBy;
for (const name of ["PluralRules", "RelativeTimeFormat", "ListFormat", "Segmenter"]) delete Intl[name];

/** Hermes reads "2024-01-02" and what a date says of itself, but not "Jan 2, 2024". */
const readable = (given) => (/^[A-Z][a-z]{2,} \d/.test(given) ? NaN : given);
const { parse } = Date;
Date.parse = (text) => parse(readable(text));
globalThis.Date = new Proxy(Date, {
  construct: (date, given, target) =>
    Reflect.construct(date, given.length === 1 ? [readable(given[0])] : given, target),
});

phone.now = host.now;
phone.guard = (what, task) => {
  try {
    return task();
  } catch (error) {
    phone.fault(what, error);
  }
};

/** The device's own files, by address. */
phone.files = new Map();
phone.bytesOf = async (address) => {
  const uri = String(address);
  if (phone.files.has(uri)) return phone.files.get(uri);
  if (uri.startsWith("data:")) return host.fromBase64(uri.split(",")[1]);
  if (!/^https?:/.test(uri)) throw new Error(`No such file: ${uri}`);
  return new Promise((resolve, reject) =>
    host.request({ method: "GET", url: uri }, null, (error, answer, bytes) =>
      error ? reject(new Error(error)) : resolve(bytes),
    ),
  );
};
const pictures = new Map();
/** What has been loaded once is there. */
phone.readPicture = (uri) => {
  const read = async () => {
    const content = await phone.bytesOf(uri);
    return new Promise((resolve) =>
      host.pictureSize(content, (width, height) => resolve({ content, size: { width, height } })),
    );
  };
  if (!pictures.has(uri)) pictures.set(uri, read());
  pictures.get(uri).catch(() => pictures.delete(uri));
  return pictures.get(uri);
};
phone.pictureSize = async (uri) => (await phone.readPicture(uri)).size;
