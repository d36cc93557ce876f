// A browser's document with Node's own network and data classes: jsdom has no fetch, and its Blob and FormData
// cannot be sent by Node's.
import { TestEnvironment } from "jest-environment-jsdom";

const fromNode = {
  fetch,
  Request,
  Response,
  Headers,
  FormData,
  Blob,
  File,
  ReadableStream,
  TextEncoder,
  TextDecoder,
  AbortController,
  AbortSignal,
  structuredClone,
  URL,
  URLSearchParams,
  Uint8Array,
  ArrayBuffer,
};

/** jsdom lays nothing out, so nothing comes into sight or changes its size. */
class IntersectionObserver {
  observe() {}
  unobserve() {}
  disconnect() {}
}

/** jsdom knows no media queries: none matches. React Native's web side still listens by the older names. */
class MediaQuery extends EventTarget {
  matches = false;
  addListener() {}
  removeListener() {}
}

export default class BrowserEnvironment extends TestEnvironment {
  override async setup() {
    await super.setup();
    Object.assign(this.global, fromNode, {
      IntersectionObserver,
      ResizeObserver: IntersectionObserver,
      matchMedia: (media: string) => Object.assign(new MediaQuery(), { media }),
    });
  }
}
