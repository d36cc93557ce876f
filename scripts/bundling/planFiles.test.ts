/*
 * Plans files for a small made-up graph and compares the whole plan, names and order included.
 */
import { planFiles } from "./planFiles";

const row = (size: number, imports: string[] = [], lazyImports: string[] = []) => ({
  size,
  imports,
  lazyImports,
});

test("an import() gets all that it needs and nothing else; only what is large is shared", () => {
  const { start, files } = planFiles(
    "app",
    new Map([
      ["app", row(1, ["theme"], ["canvas", "editor", "help", "theme"])],
      ["theme", row(50_000)],
      ["canvas", row(1, ["theme", "list", "chip"])],
      ["editor", row(1, ["list", "scene"])],
      ["help", row(1, ["chip"])],
      ["list", row(6000, ["rows"])],
      ["rows", row(6000)],
      ["scene", row(90_000)],
      ["chip", row(500)],
    ]),
  );
  expect(start).toEqual(["app", "theme"]);
  // `list` and `rows` weigh 12,000 together, over the limit of 10,000, so they are shared; `chip`,
  // at 500, goes out twice. `theme` is in the start already, so its `import()` leaves no file.
  expect(files).toMatchObject([
    { name: "shared", paths: ["list", "rows"], neededBy: ["canvas", "editor"] },
    { name: "canvas", paths: ["canvas", "chip"], neededBy: ["canvas"] },
    { name: "editor", paths: ["editor", "scene"], neededBy: ["editor"] },
    { name: "help", paths: ["help", "chip"], neededBy: ["help"] },
  ]);
});
