import { narrowStyles, selectStyleEntries } from "./styleEntries";

const style = (name: string) => ({ id: name, name });
const entries = selectStyleEntries.resultFunc(
  [{ id: "own", name: "", style_name: "Holiday" }],
  [
    { id: "a", name: "trending", styles: [style("Oak")] },
    { id: "b", name: "Calm", styles: [style("Oak"), style("Zen"), { ...style("Photo"), type: "image" }] },
  ],
  [style("Zen"), style("Loft")],
);

test.each<[string[], string, string[]]>([
  [[], "", ["own", "Oak", "Oak", "Zen", "Photo", "Loft"]],
  [["Other"], "", ["Loft"]],
  [["Trending"], "", ["Oak"]],
  [["Calm"], "OAK", ["Oak"]],
  [[], "created", ["own"]],
  [[], "holi", ["own"]],
  [[], "oak ", []],
])("the groups %j and the search %j list %j", (groups, term, ids) => {
  expect(narrowStyles(entries, groups, term).map(({ id }) => id)).toEqual(ids);
});
