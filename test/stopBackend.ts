export default function stopBackend() {
  globalThis.testBackend?.kill();
}
