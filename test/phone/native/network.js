// Requests and sockets. Expo's own `fetch` stands in expo.js.
/* global host, phone */

const requests = new Map();
const sockets = new Map();
const blobs = new Map();
const ignore = () => undefined;
const partOf = ({ blobId, offset, size }) => blobs.get(blobId).subarray(offset, offset + size);

phone.modules.Networking = {
  addListener: ignore,
  removeListeners: ignore,
  sendRequest(method, url, id, headers, data, responseType, isIncremental, timeout) {
    const body = data?.blob
      ? partOf(data.blob)
      : data?.string === undefined
        ? null
        : host.encode(data.string);
    const abort = host.request({ method, url, headers, timeout }, body, (error, answer, bytes) => {
      requests.delete(id);
      if (error) return phone.emit("didCompleteNetworkResponse", [id, error, false]);
      const received = Object.fromEntries(answer.headers);
      phone.emit("didReceiveNetworkResponse", [id, answer.status, received, answer.url]);
      let content = host.decode(bytes);
      if (responseType === "base64") content = host.toBase64(bytes);
      if (responseType === "blob") {
        content = { blobId: host.uuid(), offset: 0, size: bytes.length };
        blobs.set(content.blobId, bytes);
      }
      phone.emit("didReceiveNetworkData", [id, content]);
      phone.emit("didCompleteNetworkResponse", [id, null, false]);
    });
    requests.set(id, abort);
  },
  abortRequest: (id) => requests.get(id)?.(),
};

phone.modules.BlobModule = {
  getConstants: () => ({ BLOB_URI_SCHEME: "content", BLOB_URI_HOST: "app.plinthora.blobs" }),
  addNetworkingHandler: ignore,
  addWebSocketHandler: ignore,
  createFromParts(parts, id) {
    const bytes = parts.map(({ type, data }) => (type === "string" ? host.encode(data) : partOf(data)));
    blobs.set(id, host.concat(bytes));
  },
  release: (id) => blobs.delete(id),
};
phone.modules.FileReaderModule = {
  readAsText: async (blob) => host.decode(partOf(blob)),
  readAsDataURL: async (blob) =>
    `data:${blob.type || "application/octet-stream"};base64,${host.toBase64(partOf(blob))}`,
};

phone.modules.WebSocketModule = {
  addListener: ignore,
  removeListeners: ignore,
  connect(url, protocols, options, id) {
    const end = (event, payload) => sockets.delete(id) && phone.emit(event, { id, ...payload });
    const socket = host.socket(url, {
      open: () => phone.emit("websocketOpen", { id, protocol: "" }),
      message: (data) => phone.emit("websocketMessage", { id, type: "text", data }),
      close: (code, reason) => end("websocketClosed", { code, reason }),
      error: (message) => end("websocketFailed", { message }),
    });
    sockets.set(id, socket);
  },
  send: (text, id) => sockets.get(id)?.send(text),
  close: (code, reason, id) => sockets.get(id)?.close(),
};
