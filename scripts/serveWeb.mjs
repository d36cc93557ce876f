// Serves an exported web build: `node scripts/serveWeb.mjs [folder] [port]`. Unknown paths get the page itself.
import { createReadStream } from "node:fs";
import { stat } from "node:fs/promises";
import { createServer } from "node:http";
import { extname, join, resolve, sep } from "node:path";
import { fileURLToPath } from "node:url";

const types = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript",
  ".json": "application/json",
  ".css": "text/css",
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".svg": "image/svg+xml",
  ".ico": "image/x-icon",
  ".ttf": "font/ttf",
  ".mp4": "video/mp4",
  ".mov": "video/quicktime",
  ".mp3": "audio/mpeg",
  ".wav": "audio/wav",
  ".map": "application/json",
};

export async function serveWeb(folder, port = 0) {
  const root = resolve(folder);
  const server = createServer(async (request, response) => {
    const path = decodeURIComponent(new URL(request.url, "http://localhost").pathname);
    let file = join(root, path);
    if (!`${file}${sep}`.startsWith(`${root}${sep}`)) return void response.writeHead(404).end();
    let found = await stat(file).catch(() => undefined);
    if (!found?.isFile()) {
      if (extname(path)) return void response.writeHead(404).end();
      file = join(root, "index.html");
      found = await stat(file);
    }
    const headers = {
      "content-type": types[extname(file)] ?? "application/octet-stream",
      "accept-ranges": "bytes",
    };
    // Browsers play a video only from a server that answers ranges.
    const range = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? "");
    const start = range ? Number(range[1]) : 0;
    const end = Math.min(range?.[2] ? Number(range[2]) : found.size - 1, found.size - 1);
    if (range) headers["content-range"] = `bytes ${start}-${end}/${found.size}`;
    response.writeHead(range ? 206 : 200, { ...headers, "content-length": end - start + 1 });
    createReadStream(file, { start, end }).pipe(response);
  });
  await new Promise((done) => server.listen(port, "127.0.0.1", done));
  return { url: `http://localhost:${server.address().port}`, close: () => server.close() };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const { url } = await serveWeb(process.argv[2] ?? "dist/web", Number(process.argv[3] ?? 8081));
  console.log(`Serving ${url}`);
}
