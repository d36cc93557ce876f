/*
 * Takes the earlier first steps of the app, from two kinds of intro over a guided first renovation
 * to the early survey forms. Which intro steps appear is decided by the remote configuration, so
 * the two intro journeys replace its answer before they open their door. The guided renovation
 * needs no such answer and follows the words that the page says, which tell when the next step may
 * begin. The first three journeys end at the Home tab.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { drag, middleOf, type Point, touch } from "./gestures";
import { bodySentTo, button, dismissAlert, enterBy, heading, openDoors, tab } from "./steps";

/**
 * Answers the configuration request in place of the server. The onboarding value is a JSON text
 * inside the JSON answer, so it is turned into a string separately. The header lets a page from
 * another origin read the answer, which the browser would otherwise keep from it. It has to be set
 * up before the page asks.
 */
const steerIntro = (page: Page, onboarding: object) =>
  page.route("**/remote-config/values", (route) =>
    route.fulfill({
      json: { values: { onboarding: JSON.stringify(onboarding) } },
      headers: { "Access-Control-Allow-Origin": "*" },
    }),
  );

journey(
  "The earlier intro leads through its survey and its slides to the home",
  async ({ page, picture }) => {
    await steerIntro(page, { enableIntro: true, enableSurvey: true, enableVideos: true, vizoLive: true });
    await enterBy(page, "onboarding", "Video intro");
    await button(page, "Dive right in!").waitFor();
    await picture("video intro");
    await button(page, "Dive right in!").click();
    // Two screens in a row have a button of the same name. The link belongs to the second, so
    // waiting for it keeps the next click from hitting the first screen again.
    await page.getByRole("link", { name: "Privacy Policy" }).waitFor();
    await picture("dive in");
    await button(page, "Dive right in!").click();
    await button(page, "Let's go!").waitFor();
    await picture("quiz");

    const tick = (name: string) => page.getByRole("checkbox", { name }).click();
    await button(page, "Let's go!").click();
    await tick("Social media");
    await button(page, "Next").click();
    await tick("One room");
    // Going back in the middle tests that answers are kept: Social media is still ticked when
    // Other joins it, and One room needs no second tick on the way forward.
    await button(page, "Back").click();
    await tick("Other");
    await page.getByPlaceholder("Tell us where").fill("Radio");
    await picture("question");
    await button(page, "Next").click();
    // The Next before this led to the second question; the one after it sends the survey, so the
    // listener goes between them.
    const sent = bodySentTo(page, "survey/submit");
    await button(page, "Next").click();
    // The order is compared too: the project question comes first although it was asked second.
    // Other brings the typed text along as customValue.
    assert.deepEqual(await sent, {
      answers: [
        { surveyId: "what_project", selectedOptionIds: ["one_room"] },
        { surveyId: "how_did_you_hear", selectedOptionIds: ["social", "other"], customValue: "Radio" },
      ],
    });

    await heading(page, "Vizo Live").waitFor();
    // There is nothing before the first slide, so the way back is closed.
    assert.equal(await button(page, "Previous").isDisabled(), true);
    await picture("first slide");
    // Past the page's middle, where the finger rests: it turns one page, however slow or fast the machine is.
    const { y } = await middleOf(heading(page, "Vizo Live"));
    const swipe: [Point, Point] = [
      { x: 330, y },
      { x: 90, y },
    ];
    await touch(page, [swipe], { rest: 200 });
    await heading(page, "Colors Studio").waitFor();
    for (const title of ["Remove Objects", "Landscaping"]) {
      await button(page, "Next").click();
      // Waiting for the title after each press makes sure that one press has turned one slide
      // before the next is made.
      await heading(page, title).waitFor();
    }
    await picture("last slide");
    await button(page, "Next").click();
    await tab(page, "Home").waitFor();
    // The survey is remembered as the text "true", since localStorage holds strings.
    assert.equal(await page.evaluate(() => localStorage.getItem("isSurveyShown")), "true");
  },
  { onboarded: false, screen: "small" },
);

journey(
  "The text intro leads a device that knows the survey to the video steps",
  async ({ page, picture }) => {
    // Neither the survey nor the intro is switched on here, and the device starts without the
    // onboarded: false of the journey before.
    await steerIntro(page, { enableNewVideos: true });
    await enterBy(page, "onboarding", "Text intro");
    await heading(page, "Your Journey to Incredible Spaces Starts Here").waitFor();
    await picture("text");
    await button(page, "Get Started").click();
    for (const step of [1, 2, 3, 4]) {
      await page.getByRole("img", { name: `Step ${step} of 4` }).waitFor();
      // The time leaves zero when the video has really begun to play, so the picture does not show
      // an empty player.
      await page.waitForFunction(() => document.querySelector("video")!.currentTime > 0);
      await picture(`step ${step}`);
      await button(page, "Next").click();
    }
    await tab(page, "Home").waitFor();
  },
);

journey(
  "The guided first renovation goes from an example over a shade and guidance to the home",
  async ({ page, picture, control }) => {
    const enter = await openDoors(page, "onboarding");
    // Two seconds leave room for the words about the transformation to be found and pictured
    // before the result replaces them.
    await control("speed", { seconds: 2 });
    await enter("Guided first renovation");
    const said = (words: RegExp) => page.getByText(words).waitFor();
    // Waiting for hidden is met at once if the text has not come up yet, so this is called after
    // the words that come with a result.
    const scanned = () => page.getByText("Inspiring the AI...").waitFor({ state: "hidden" });
    await said(/^Choose an interior or exterior photo/);
    await picture("1 examples");
    await button(page, "Example photo 1").click();
    await button(page, "Modern").waitFor();
    await picture("2 styles");
    await button(page, "Modern").click();
    await said(/^Transforming your space/);
    await picture("3 working");
    await said(/^Use Before\/After slider/);
    await scanned();
    await picture("4 result");

    await button(page, "Shade").click();
    await button(page, "Got it").click();
    // Nothing has been drawn yet, so completing has to be refused with a hint. The same button
    // works after the drag of 70 pixels.
    await button(page, "Complete Shading").click();
    await dismissAlert(page, "Please shade the image by using your finger");
    await drag(page.getByLabel("Shading area"), { x: 70 });
    await picture("5 shading");
    await button(page, "Complete Shading").click();
    await said(/^Your shade is applied/);
    // Skip asks before it gives up the renovation, and Cancel has to carry on with the guide where
    // it stood.
    await button(page, "Skip").click();
    await said(/^Do you want to skip renovation/);
    await button(page, "Cancel").click();
    await said(/^Awesome!/);

    await button(page, "Guide the AI").click();
    const field = page.getByRole("textbox", { name: "Guidance" });
    await field.waitFor();
    await picture("6 empty guidance");
    await field.fill("Sage green walls");
    await button(page, "Ask AI").click();
    // The AI continues what was typed: the field has to begin with the same words and end with a
    // full stop, while what it adds in between is left open.
    await field.getByText(/^Sage green walls, with .*\.$/).waitFor();
    await picture("7 guidance");
    await button(page, "Save guidance").click();
    await field.waitFor({ state: "hidden" });
    await button(page, "Guide the AI").click();
    // The saved guidance is quoted back in full from its beginning, which shows that the longer
    // text was used and not the one first typed.
    await said(/is using your guidance 'Sage green walls, with/);
    await said(/^You are all set!/);
    await scanned();
    await picture("8 done");
    await button(page, "Get started").click();
    // The closing words have to leave the page before the Home tab counts as reached.
    await page.getByText(/^You are all set!/).waitFor({ state: "detached" });
    await tab(page, "Home").waitFor();
  },
  { screen: "small" },
);

journey("The early survey forms keep one choice each", async ({ page, picture }) => {
  await enterBy(page, "onboarding", "Early forms");
  // Both forms get Later first and then Industrial, in the order Later 0, Later 1, Industrial 0,
  // Industrial 1. A form that kept two choices would give more than two checked entries, and forms
  // that shared one choice would give fewer.
  for (const name of ["Later", "Industrial"])
    for (const place of [0, 1]) await page.getByRole("radio", { name }).nth(place).click();
  assert.deepEqual(await page.getByRole("radio", { checked: true }).allInnerTexts(), [
    "Industrial",
    "Industrial",
  ]);
  await picture("forms");
});
