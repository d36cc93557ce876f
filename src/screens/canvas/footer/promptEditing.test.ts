/*
 * Tests how edits of the shown text, where a mention is just its name, are carried back to the
 * stored prompt. The cases cover the edit itself, the keyword after an "@", and the exchange of
 * that keyword for a mention.
 */
import { withoutMentions, writeMention } from "@/core/utils/mentions";
import { editPrompt, replaceKeyword, typedKeyword } from "./promptEditing";

const oak = { id: "m1", name: "Light Oak" };
const marked = writeMention(oak);
const prompt = `Lay ${marked} here`;

// What the field showed is turned into the second text; the cursor ends at "|".
test.each([
  ["typing after it", "Lay Light Oak here!|", `${prompt}!`],
  ["typing before it", "Lay a|Light Oak here", `Lay a${marked} here`],
  ["its own first letter typed before it", "Lay L|Light Oak here", `Lay L${marked} here`],
  ["its own last letter typed after it", "Lay Light Oakk| here", `Lay ${marked}k here`],
  ["its last letter taken away", "Lay Light Oa here", "Lay | here"],
  ["text taken away on both sides of its end", "Lay Light Ohere", "Lay |here"],
  ["writing into it", "Lay Lightred| Oak here", "Lay Lightred Oak here"],
  ["everything replaced", "Paint it|", "Paint it"],
  ["everything deleted", "|", ""],
])("%s", (_, shown, expected) => {
  const edited = editPrompt(prompt, shown.replace("|", ""));
  expect(edited.prompt).toBe(expected.replace("|", ""));
  // The bar stands in the shown text where the cursor can be read from it. Where a damaged mention
  // goes whole, it stands in the expected prompt instead: "Lay | here" means 4.
  const marker = shown.includes("|") ? shown : withoutMentions(expected);
  expect(edited.cursor).toBe(marker.indexOf("|"));
});

// No keyword arises when the "@" is inside a word, is followed by a space, or has a line break
// after it.
test.each([
  ["@", ""],
  ["wall in @light oa", "light oa"],
  ["write to me@home", undefined],
  ["price @ shop", undefined],
  ["@oak\nand", undefined],
])("the keyword of %j is %j", (shown, keyword) => {
  expect(typedKeyword(shown, shown.length)).toBe(keyword);
});

test("a chosen material takes the place of the keyword", () => {
  expect(replaceKeyword("Use @oa on the floor", 7, oak)).toEqual({
    prompt: `Use ${marked} on the floor`,
    cursor: 14,
  });
});
