/*
 * Runs `admits` over one made-up answer and checks that the list is trimmed in place, while
 * `sentLength` still gives its length on arrival.
 */
import { logger } from "@/core/logger";
import { admits, keepGood, keepGoodParts, optional, sentLength } from "./shape";

const post = { title: "text", pictures: optional(keepGoodParts({ id: "text" })) } as const;

test("a list of things that stand for themselves loses only what cannot be read", () => {
  jest.spyOn(logger, "warn").mockReturnValue();
  const answer = {
    posts: [
      null,
      { title: "Hall", pictures: [{ id: "a" }, {}] },
      { id: 7 },
      { title: "Attic", pictures: [{}] },
    ],
  };
  expect(admits(answer, { posts: keepGood(post) })).toBe(true);
  expect(answer.posts).toEqual([
    { title: "Hall", pictures: [{ id: "a" }] },
    { title: "Attic", pictures: [] },
  ]);
  // Null and `{ id: 7 }` were taken out, so two of the four entries remain.
  expect(sentLength(answer.posts)).toBe(4);
  for (const posts of ["none", [{}]]) expect(admits({ posts }, { posts: keepGood(post) })).toBe(false);
});
