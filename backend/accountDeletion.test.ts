import { randomUUID } from "node:crypto";
import { addComment, addPost, posts } from "./feedback/board";
import { findPicture, storePicture } from "./pictures/pictureStore";
import { seedBoards, seedProjects } from "./seed";
import { forgetAccount } from "./stores/accountDeletion";
import { createAccount } from "./stores/accounts";
import { boardsOf } from "./stores/boards";
import { feedOf } from "./stores/notifications";
import { keepUpload, personOf } from "./stores/people";
import { projectsOf } from "./stores/projects";

test("a deleted account takes along all that it owns, and nothing of anybody else", async () => {
  const [leaving, staying] = [createAccount(), createAccount()];
  const room = (await findPicture("scene_kitchen_original"))!;
  const upload = await storePicture(room.data, randomUUID());
  keepUpload(leaving, upload);
  const written = [leaving, staying].map((author) =>
    addPost(author, { title: "Gardens", description: "", category: [], pictures: [] }),
  );
  for (const account of [leaving, staying]) {
    await seedProjects(account.uid, 1);
    seedBoards(account.uid, 1);
    for (const post of written) addComment(post, account, "[Yes](https://example.com)", false);
  }
  const owned = ({ uid }: { uid: string }) => [
    projectsOf(uid).length,
    boardsOf(uid).length - 1,
    feedOf(uid).length,
  ];
  expect(feedOf(staying.uid)[0]!.blocks[0]!.content).toBe("**Gardens**: Yes(https://example.com)");

  forgetAccount(leaving.uid);
  expect([owned(leaving), owned(staying)]).toEqual([
    [0, 0, 0],
    [1, 1, 1],
  ]);
  expect(written.map(({ id }) => posts.get(id)?.comments.length)).toEqual([undefined, 1]);
  expect(await findPicture(upload.id)).toBeUndefined();
  expect(await findPicture(personOf(staying).uploads[0]!.asset_id)).toBeDefined();
});
