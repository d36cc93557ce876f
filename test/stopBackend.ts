export default function stopBackend() {
  globalThis.testBackends?.forEach((backend) => backend.kill());
}
