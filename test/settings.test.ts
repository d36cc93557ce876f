import { readFileSync } from "node:fs";
import { join } from "node:path";

const namesIn = (file: string, pattern: RegExp) =>
  Array.from(readFileSync(join(__dirname, "..", file), "utf8").matchAll(pattern), ([, name]) => name).sort();

test("the example file names every setting of a build, and no other but those of `npm start`", () => {
  const read = [...namesIn("app.config.ts", /\benv\(\s*"(\w+)"/g), "PORT", "BACKEND_PORT", "JOB_SECONDS"];
  expect(namesIn(".env.example", /^(\w+)=/gm)).toEqual([...new Set(read)].sort());
});
