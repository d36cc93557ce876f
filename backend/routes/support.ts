// The live-chat service: one conversation for each account, and a help centre. Its window is a web page, whose address
// holds the conversation's secret.
import { randomUUID } from "node:crypto";
import { Hono } from "hono";
import { html } from "hono/html";
import { searchHelp } from "../catalogue/helpArticles";
import { type Ask, type BackendEnv, optionalText, readForm, readJson, refuse } from "../http";
import { samplePage } from "../samplePage";
import { byAccount } from "../stores/accountDeletion";

/**
 * Runs a small chat and a help search as plain web pages. Opening the window finds or starts the
 * owner's conversation and returns a path that begins with its secret. The chat routes look the
 * conversation up by that secret, so they need no token. Messages and the unsent draft live in
 * `conversations`, and each page is drawn from them anew.
 */
export const supportRoutes = new Hono<BackendEnv>();

/**
 * One owner's chat. The secret stays the same for as long as the conversation exists, while the
 * values and the draft are replaced at every opening of the window. Lines are in the order they
 * were written, starting with the team's greeting.
 */
type Conversation = {
  secret: string;
  /** What the team is told about the user. */
  values: object;
  draft?: string;
  lines: { from: "user" | "team"; text: string }[];
};

const conversations = byAccount<Conversation>();

const notice = "A sample of the support service: nobody reads along.";

supportRoutes.post("/window", async (c) => {
  const { values, view, draft } = await readJson<{ values: object; view: string; draft: string }>(c);
  // Used only if a new conversation begins. Without an account it also serves as the key, so each
  // such opening starts a fresh conversation.
  const secret = randomUUID();
  // Help is also for somebody whose start failed before there was an account.
  const owner = c.get("account")?.uid ?? secret;
  const greeting = { from: "team", text: "Hello! What can we help you with?" } as const;
  const conversation = conversations.get(owner) ?? { secret, values: {}, lines: [greeting] };
  // An existing conversation keeps its secret and lines. Opening without a draft clears the one
  // left from before.
  conversations.set(owner, { ...conversation, values: values ?? {}, draft: optionalText(draft) });
  return c.json({ path: `${conversation.secret}/${view === "help" ? "help" : "chat#end"}` });
});

/**
 * Searches by secret, since the map's keys are account ids for signed-in users.
 */
const asked = (c: Ask) =>
  [...conversations.values()].find(({ secret }) => secret === c.req.param("secret")) ??
  refuse(404, "No such conversation");

supportRoutes.get("/:secret/chat", (c) => {
  const { lines, draft } = asked(c);
  // The `html` template escapes what is put into it, so a message with angle brackets shows as
  // text.
  const content = html`<div class="talk" role="log">
      ${lines.map(({ from, text }) => html`<p class="${from}">${text}</p>`)}
    </div>
    <form id="end" method="post" action="chat">
      <input
        name="text"
        aria-label="Your message"
        placeholder="Your message"
        value="${draft}"
        autocomplete="off"
        required
      />
      <button>Send</button>
    </form>`;
  return c.html(samplePage("Chat", notice, content));
});

supportRoutes.post("/:secret/chat", async (c) => {
  const conversation = asked(c);
  const text = optionalText((await readForm(c)).get("text"))?.trim();
  // A blank message adds nothing and just leads back to the chat.
  if (text) {
    const [best] = searchHelp(text);
    // Only a best match that carries "points" is answered from its article; otherwise the general
    // reply is given.
    const answer = best && "points" in best ? best.answer : "Thank you. We have passed this on to the team.";
    conversation.lines.push({ from: "user", text }, { from: "team", text: answer });
    conversation.draft = undefined;
  }
  // Status 303 makes the browser fetch the chat with GET, so reloading the page does not send the
  // message again.
  return c.redirect("chat#end", 303);
});

supportRoutes.get("/:secret/help", (c) => {
  const query = c.req.query("q") ?? "";
  const found = searchHelp(query).map(
    ({ question, answer }) =>
      html`<details>
        <summary>${question}</summary>
        <p>${answer}</p>
      </details>`,
  );
  // The form names no action, so it comes back to this same page with the search in `q`.
  const content = html`<form role="search">
      <input name="q" aria-label="Search for help" placeholder="Search for help" value="${query}" />
      <button>Search</button>
    </form>
    ${found.length ? found : html`<p>No article speaks of that.</p>`}
    <p><a href="chat#end">Ask the team</a></p>`;
  return c.html(samplePage("Help Center", notice, content));
});
