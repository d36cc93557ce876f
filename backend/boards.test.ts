import type { Board } from "@/core/api/boardTypes";
import type { ForumPage, ForumPost } from "@/core/api/forumTypes";
import type { UserAsset } from "@/core/api/sessionTypes";
import type { ProviderPerson } from "@/core/services/auth/wire";
import { newTestAccount, type TestAccount } from "./testAccount";

const PICTURE = "scene_kitchen_original";

async function newMember(name: string) {
  const account = await newTestAccount();
  const { body } = await account.post<ProviderPerson>("accounts/providers/google/people", {
    name,
    email: `${name}-${account.session.account.uid}@example.com`,
  });
  await account.post("accounts/link", { provider: "google", token: body.token });
  return { ...account, key: `google:${body.id}`, uid: account.session.account.uid };
}

describe("a shared board", () => {
  async function share() {
    const [owner, guest] = await Promise.all([newMember("Olga"), newMember("Gil")]);
    const made = await owner.post<{ board: Board }>("main/board/create", { name: "Hall", asset_id: PICTURE });
    const { board_id, pins } = made.body.board;
    const invitation = await owner.post<{ invitationId: string }>(`main/boards/${board_id}/invite`);
    const link = /http\S+/.exec(invitation.body.invitationId)![0];
    const join = () => fetch(link, { method: "POST", body: new URLSearchParams({ person: guest.key }) });
    await join();
    /** Looking, pinning, unpinning, renaming, inviting, deleting. */
    const tryAll = async (who: TestAccount) =>
      [
        await who.get(`main/board/${board_id}`),
        await who.post("main/board/pin/create", { board_id, asset_id: PICTURE }),
        await who.post("main/board/pins/delete", { pin_ids: [pins![0]!.pin_id] }),
        await who.post("main/boards/update", { board_id, name: "Mine" }),
        await who.post(`main/boards/${board_id}/invite`),
        await who.post("main/boards/delete", { board_ids: [board_id] }),
      ].map(({ status }) => status);
    return { owner, guest, board_id, join, tryAll };
  }

  test.each([
    ["editor", [200, 200, 200, 403, 403, 403]],
    ["viewer", [200, 403, 403, 403, 403, 403]],
  ])("lets a collaborator who is %s do no more than that", async (collaboratorPermission, statuses) => {
    const { owner, guest, board_id, tryAll } = await share();
    await owner.post("main/boards/update", { board_id, collaboratorPermission });
    expect(await tryAll(guest)).toEqual(statuses);
  });

  test("is gone for a removed member, whose link has ended", async () => {
    const { owner, guest, board_id, join, tryAll } = await share();
    await owner.post(`main/board/${board_id}/members/remove`, { user_id: guest.uid });
    expect((await join()).status).toBe(404);
    expect(await tryAll(guest)).toEqual([404, 404, 404, 404, 404, 404]);
  });

  test("goes with its owner's account", async () => {
    const { owner, guest, board_id } = await share();
    await owner.delete("accounts/me");
    expect((await guest.get(`main/board/${board_id}`)).status).toBe(404);
  });
});

describe("the forum", () => {
  const FORUM = "main/forum/home_design_decor_forum";

  function write(who: TestAccount, path: string, fields: Record<string, string>) {
    const form = new FormData();
    Object.entries(fields).forEach(([name, value]) => form.append(name, value));
    return who.post<ForumPost>(path, form);
  }

  test("hides an anonymous author, under her own comments too, and lets no other reader delete", async () => {
    const [author, reader, visitor] = await Promise.all([
      newMember("Agnes"),
      newMember("Rui"),
      newTestAccount(),
    ]);
    const { body } = await write(author, `${FORUM}/post`, { content: "Help", is_anonymous: "true" });
    const path = `${FORUM}/post/${body.post_id}`;
    await write(author, `${path}/comment`, { content: "Anybody?" });

    const seen = JSON.stringify((await visitor.get(path)).body);
    expect(seen).toContain("Anybody?");
    expect(seen).not.toMatch(new RegExp(`Agnes|${author.uid}`));
    expect((await visitor.post(`${path}/like`)).status).toBe(403);
    expect((await reader.delete(path)).status).toBe(403);
    expect((await author.delete(path)).status).toBe(200);
  });

  test("takes both kinds of its author's pictures, by the ids that the app lists them with", async () => {
    const author = await newMember("Noa");
    await author.post("control/seed", { projects: 1, outputs: 1 });
    const { assets, recentRenovationAssets } = (
      await author.get<Record<"assets" | "recentRenovationAssets", UserAsset[]>>("main/account/assets")
    ).body;
    const ids = [assets[0]!.id, recentRenovationAssets[0]!.id];
    const fields = { content: "Before and after", asset_ids: JSON.stringify(ids) };
    expect((await write(author, `${FORUM}/post`, fields)).body.assets).toHaveLength(2);
  });

  test("pages on from a post that has been deleted meanwhile", async () => {
    const author = await newMember("Pia");
    for (let count = 0; count < 10; count++)
      await write(author, `${FORUM}/post`, { content: `No. ${count}` });
    const first = (await author.get<ForumPage>(FORUM)).body.posts;
    const { post_id, created_at } = first.at(-1)!;
    await author.delete(`${FORUM}/post/${post_id}`);
    const next = await author.get<ForumPage>(`${FORUM}?last_post_id=${post_id}&last_post_date=${created_at}`);
    const own = [...first, ...next.body.posts].filter(({ user }) => user?.name === "Pia");
    expect(own.map(({ content }) => content).sort()).toEqual(
      [...Array(10).keys()].map((count) => `No. ${count}`),
    );
  });
});
