// The makers' own web pages, for a build that names no real ones. Each says that it is a sample.
import { Hono } from "hono";
import { html } from "hono/html";
import { type BackendEnv, refuse } from "../http";
import { samplePage } from "../samplePage";

/**
 * Renders a fixed text chosen by the last part of the path. The handler looks the name up in
 * `pages`, turns its sections into headings with paragraphs, and hands them to `samplePage` with a
 * notice that names the entry's setting.
 */
export const pageRoutes = new Hono<BackendEnv>();

type Page = { title: string; setting: string; sections: Record<string, string> };

/**
 * The key is the name in the path, so a new entry is served without any other change.
 */
const pages: Record<string, Page> = {
  terms: {
    title: "Terms of Service",
    setting: "TERMS_URL",
    sections: {
      "What Plinthora does": "It shows what a room, a facade or a garden could look like, from your photo.",
      "Your pictures": "They stay yours. Upload only pictures that you may use.",
      "Ideas, not plans": "Pictures and estimates are suggestions. Ask a professional before you build.",
      "Fair use": "Be kind to others on boards and in the forum, and do not overload the service.",
      Leaving: "You can delete your account in your profile at any time.",
    },
  },
  privacy: {
    title: "Privacy Policy",
    setting: "PRIVACY_URL",
    sections: {
      "What is kept": "Your name and e-mail address, your pictures and projects, and how you use the app.",
      "What for": "To make your designs, to keep them for you, and to find faults.",
      "For how long": "The local backend keeps everything in memory, and forgets it when it stops.",
      "Your choices":
        "Notifications and contacts need your permission. Deleting your account deletes your data.",
    },
  },
  feedback: {
    title: "Feedback form",
    setting: "FEEDBACK_FORM_URL",
    sections: { "No form yet": 'Until there is one, "Give us feedback" in the settings reaches the team.' },
  },
};

pageRoutes.get("/:name", (c) => {
  const name = c.req.param("name");
  // An own-property check is needed because a plain lookup would also find inherited names:
  // "constructor" would yield a function instead of the 404.
  const { title, setting, sections } = Object.hasOwn(pages, name)
    ? pages[name]!
    : refuse(404, "No such page");
  // The sections appear in the order written above. The `html` tag escapes the words, so quotation
  // marks in them show as text; the finished parts are not escaped again when they are put into
  // the page.
  const parts = Object.entries(sections).map(
    ([heading, words]) =>
      html`<h2>${heading}</h2>
        <p>${words}</p>`,
  );
  const notice = `A sample that binds nobody. The setting ${setting} names the real page.`;
  return c.html(
    samplePage(
      title,
      notice,
      html`<h1>${title}</h1>
        ${parts}`,
    ),
  );
});
