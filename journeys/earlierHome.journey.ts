/*
 * Walks the older home from top to bottom: it answers the banner's question, plays the three
 * kitchen stories, scrolls the feed until more of it has come, and picks a look, which leads to
 * the choice of an image. The steps build on one another, since the whole way is one page visit.
 * What holds the stories still for their pictures is a mouse button kept down, so each press has
 * to be released before the story can go on.
 */
import assert from "node:assert/strict";
import { journey } from "./browser";
import { bodySentTo, button, enterBy, heading } from "./steps";

journey(
  "Somebody watches the older home's stories, and starts from one of its looks",
  async ({ page, picture }) => {
    await enterBy(page, "olderHome", "Older home");
    await button(page, "Kitchen stories").waitFor();
    await picture("home");

    await button(page, /^Help us choose the next tool/).click();
    await page.getByRole("dialog").getByRole("textbox").fill("Curtains");
    // The listener is listed before the click, so the reply cannot be sent unnoticed. What was
    // typed is the whole body.
    const [reply] = await Promise.all([
      bodySentTo(page, "analytics/feedback/banner"),
      button(page, "Send").click(),
    ]);
    assert.deepEqual(reply, { message: "Curtains" });
    await button(page, "Dismiss message").waitFor({ state: "detached" });

    const story = (number: number) => page.getByRole("img", { name: `Story ${number} of 3` });
    await button(page, "Kitchen stories").click();
    await page.getByText("Tap and hold").waitFor();
    // Pressing acts where the pointer is, so it is moved over the button first. The room as it was
    // before is looked for while the mouse is down.
    await button(page, "Before / After").hover();
    await page.mouse.down();
    await page.getByRole("img", { name: "Before", exact: true }).waitFor();
    await picture("before");
    await page.mouse.up();
    await button(page, "Like").click();
    // A finger on the story stops its time, however long the picture takes.
    await button(page, "Next story").hover();
    await page.mouse.down();
    await button(page, "Liked").waitFor();
    // The confetti moves, so it has to be gone before the picture is taken.
    await page.getByTestId("confetti").waitFor({ state: "detached" });
    await picture("liked");
    await page.mouse.up();
    // Letting go is all that leads on to the second story; the third is reached by a click.
    await story(2).waitFor();
    await button(page, "Next story").click();
    await story(3).waitFor();
    await button(page, "Close stories").click();
    await button(page, "Kitchen stories, seen").waitFor();

    const home = page.getByTestId("home-screen");
    // Bringing the ninth tile into view is what makes the feed load on, up to the eighteenth.
    await button(page, "Inspiration 9").scrollIntoViewIfNeeded();
    await button(page, "Inspiration 18").waitFor();
    await picture("feed");

    // The search is kept to one group of the home screen, as See All can stand beside other groups
    // too.
    await home.getByRole("group", { name: "Kitchen Looks" }).getByRole("button", { name: "See All" }).click();
    await heading(page, "Kitchen Looks").waitFor();
    await picture("looks");
    await button(page, "Japandi").last().click();
    await page.getByText("Choose Image").waitFor();
  },
);
