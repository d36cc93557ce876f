// The page behind an invitation's link. In place of a sign-in it offers the people whom the sign-in dialogs offer.
import { Hono } from "hono";
import { html } from "hono/html";
import { type BackendEnv, readForm, refuse } from "../http";
import { pictureUrl } from "../pictures/pictureUrl";
import { samplePage } from "../samplePage";
import { accountOfCredential, createAccount, linkCredential, providerPeople } from "../stores/accounts";
import { boardOfInvitation, nameOfMember, roleOn, type StoredBoard } from "../stores/boards";
import { notify, plain } from "../stores/notifications";

/**
 * Shows an invitation and accepts it. The page offers one button per known person, and the posted
 * form turns the pressed button's key into an account, which then joins the board. Both handlers
 * look the board up by its secret, so an invitation that ends while the page is open is refused on
 * submission too.
 */
export const invitationRoutes = new Hono<BackendEnv>();

/** The app cannot return to an existing account through Facebook. */
const knownPeople = () =>
  (["google", "apple"] as const).flatMap((provider) =>
    providerPeople(provider).map((person) => ({ ...person, provider, key: `${provider}:${person.id}` })),
  );

type KnownPerson = ReturnType<typeof knownPeople>[number];

const page = (title: string, content: unknown) =>
  samplePage(
    title,
    "This page stands in for the invitation service.",
    html`<h1>${title}</h1>
      ${content}`,
  );

const ended = () => page("This invitation has ended", html`<p>Ask the board's owner for a new link.</p>`);

invitationRoutes.get("/:secret", (c) => {
  const board = boardOfInvitation(c.req.param("secret"));
  if (!board) return c.html(ended(), 404);
  // A board without pins has no cover, and the page then leaves the image out.
  const cover = board.pins[0]?.asset.asset_id;
  // The owner is not offered their own board. A person who has no account yet passes the filter,
  // since undefined differs from any owner's id.
  const guests = knownPeople().filter(({ key }) => accountOfCredential(key)?.uid !== board.ownerId);
  return c.html(
    page(
      board.name,
      html`<p>${nameOfMember(board.ownerId)} invites you to this board.</p>
        ${cover && html`<img alt="" src="${pictureUrl(c, cover)}" style="margin: 8px 0; border-radius: 14px" />`}
        <form method="post" style="flex-direction: column">
          ${guests.map(
            ({ key, email }) =>
              html`<button name="person" value="${key}" style="padding: 12px">Join as ${email}</button>`,
          )}
        </form>`,
    ),
  );
});

/**
 * Returns the account behind the key, or creates one on first use. The new account is linked by
 * provider and id, the same two parts that make up the key.
 */
function accountOf({ key, provider, id, email, name }: KnownPerson) {
  const known = accountOfCredential(key);
  if (known) return known;
  const account = createAccount({ email, displayName: name });
  linkCredential(account, provider, id);
  return account;
}

/**
 * Changes the board in place, then tells both sides. Callers must first check that the account has
 * no role, as nothing here prevents a duplicate entry.
 */
function join(board: StoredBoard, uid: string) {
  board.collaboratorIds.push(uid);
  // `plain` works on the name alone, before the bold marks are put round it.
  const name = `**${plain(board.name)}**`;
  const buttons = [{ label: "Open", link: "plinthora://projects" }];
  notify(uid, {
    title: "A board was shared with you",
    body: `${plain(nameOfMember(board.ownerId))} shared ${name} with you.`,
    type: "personal",
    buttons,
  });
  notify(board.ownerId, {
    title: "Your board has a new collaborator",
    body: `${plain(nameOfMember(uid))} joined ${name}.`,
    type: "personal",
    buttons,
  });
}

invitationRoutes.post("/:secret", async (c) => {
  const chosen = (await readForm(c)).get("person");
  const board = boardOfInvitation(c.req.param("secret"));
  if (!board) return c.html(ended(), 404);
  // The key is matched against the list that the page was drawn from, so an unknown value ends
  // with 400 before an account is created.
  const person = knownPeople().find(({ key }) => key === chosen) ?? refuse(400, "No such person");
  const { uid, disabled } = accountOf(person);
  if (disabled) return refuse(403, "This account is disabled");
  // Somebody who already has a role is neither added nor notified again, yet gets the same page.
  if (!roleOn(board, uid)) join(board, uid);
  return c.html(
    page(
      `You have joined ${board.name}`,
      html`<p>Sign in to Plinthora as ${person.email}. The board is under Projects, Boards.</p>`,
    ),
  );
});
