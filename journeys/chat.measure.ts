// How soon a chat of 200 messages shows, and how smoothly it scrolls back: `node scripts/journeys.mjs chat --measure`.
import { slowDown } from "./browser";
import { measure, profiled } from "./measuring";
import { figuresOf, scrollThrough } from "./scrollFrames";
import { button, enterBy } from "./steps";

// Only the share of slow frames has a limit, below 5 percent; the time until the chat shows is
// reported without one.
measure("A chat of 200 messages", [{ of: /slow frames, %$/, under: 5 }], async ({ page }) => {
  await enterBy(page, "assistant", "A long chat");
  const row = await button(page, /^From the floor up/).elementHandle();
  const session = await slowDown(page);
  await page.waitForTimeout(2000);

  const shownAfter = await profiled(session, "chat opens", async () => {
    // Click and time are taken in one call inside the page, so no travelling between script and
    // browser is counted.
    const pressed = await row!.evaluate((chat: HTMLElement) => (chat.click(), performance.now()));
    // Gives the page's own time once the end is in view, on the same clock as `pressed`: 5400 less
    // 5000 makes 400 ms.
    const shown = await page.waitForFunction(() => {
      const list = document.querySelector('[role="log"]');
      const isAtEnd =
        list && list.scrollTop > 0 && list.scrollHeight - list.scrollTop - list.clientHeight < 2;
      return isAtEnd && list.textContent.includes("From the floor up") && performance.now();
    });
    return Number(await shown.jsonValue()) - pressed;
  });
  await page.waitForTimeout(3000);
  const frames = await profiled(session, "chat", () => scrollThrough(page, session, "start"));
  return { "chat: its end shows after, ms": shownAfter, ...figuresOf("chat", frames) };
});
