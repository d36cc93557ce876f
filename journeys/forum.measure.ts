// How smoothly 200 posts scroll, page after page: `node scripts/journeys.mjs forum --measure`.
import { slowDown } from "./browser";
import { measure, profiled } from "./measuring";
import { figuresOf, type Frames, scrollThrough } from "./scrollFrames";
import { button, openDoors } from "./steps";

const POSTS = 200;

measure("A forum of 200 posts", [{ of: /slow frames, %$/, under: 5 }], async ({ page, control }) => {
  const enter = await openDoors(page, "forum");
  await control("seed", { projects: 0, forumPosts: POSTS });
  await enter("Forum");
  await button(page, "Explore Community 👋").click();
  await page.getByRole("article").first().waitFor();
  const session = await slowDown(page);
  await page.waitForTimeout(2000);

  const frames: Frames = { screen: [], script: [] };
  await profiled(session, "forum", async () => {
    // The list's end may be reached before the next page is there.
    while (!(await page.getByText(`(${POSTS})`).isVisible())) {
      const { screen, script } = await scrollThrough(page, session);
      frames.screen.push(...screen);
      frames.script.push(...script);
    }
  });
  return figuresOf("forum", frames);
});
