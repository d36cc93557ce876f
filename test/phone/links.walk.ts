// A link counts once, whatever Android has done to the app since it was tapped.
import { doorsOf } from "./doors";
import { onboarded, walk } from "./walk";

const backendUrl = process.env.LOCAL_BACKEND_URL ?? "http://localhost:4400";

async function linkSentTo(email: string) {
  const { mails } = (await (await fetch(`${backendUrl}/accounts/outbox`)).json()) as {
    mails: { email: string; link: string }[];
  };
  return mails.find((mail) => mail.email === email)!.link;
}

walk(
  "A sign-in link brings its owner in, though Android has ended the app meanwhile",
  async (user, phone, restart) => {
    const email = "ada.links@example.com";
    await user.see("New renovation");
    await doorsOf(phone).enter("routes", "MobileLoginScreen");
    await user.type("Enter your email...", email);
    await user.press("Send sign-in link");
    await user.see(/^A link was sent/);
    const back = await restart({ earlier: {}, visit: { link: await linkSentTo(email) } });
    await back.see("Enter your name");
  },
  onboarded,
);

walk(
  "An owner who leaves a guest's work behind is sent a second link, and Android may end the app before it is opened",
  async (user, phone, restart) => {
    const email = "ada.owner@example.com";
    const ask = (path: string, body: object) =>
      fetch(`${backendUrl}/accounts/${path}`, { method: "POST", body: JSON.stringify(body) });
    await ask("email-links", { email, continueUrl: "plinthora://" });
    await ask("sign-in", { provider: "email", email, link: await linkSentTo(email) });

    await user.see("New renovation");
    const { control, enter } = doorsOf(phone);
    await control.seed({ boards: 1 });
    await enter("routes", "MobileLoginScreen");
    await user.type("Enter your email...", email);
    await user.press("Send sign-in link");
    await user.see(/^A link was sent/);
    user.openLink(await linkSentTo(email));
    await user.press("Sign in anyway");
    await user.see("We sent you another link");
    const back = await restart({ earlier: {}, visit: { link: await linkSentTo(email) } });
    await back.see("Enter your name");
  },
  onboarded,
);

const link = "plinthora://profile";
const inSettings = "Business Inquiry";

walk(
  "A link that started the app is not followed again when Android builds the activity anew",
  async (user, { rebuildActivity }, restart) => {
    await user.see(inSettings);
    rebuildActivity();
    await user.see("New renovation");
    for (const wasLeft of [false, true]) {
      const back = await restart({ earlier: { link, wasLeft } });
      await back.see("New renovation");
    }
  },
  { ...onboarded, visit: { link } },
);

walk(
  "After an update has restarted the app, its last link is not followed again, and the next one is",
  async (user, { rebuildActivity }) => {
    await user.see("New renovation");
    rebuildActivity({ link });
    await user.see(inSettings);
  },
  { ...onboarded, visit: { link }, restartCount: 1 },
);

walk(
  "A link leads on from a picture that is being cropped",
  async (user) => {
    await user.press(/^Re-imagine your Space/);
    await user.press("Photos");
    await user.see("Turn");
    user.openLink(link);
    await user.until(() => user.find(inSettings) && !user.find("Turn"), "the settings alone");
    await user.back();
    await user.see("Choose Image");
  },
  onboarded,
);

walk(
  "Of the web site's pages, only those that the app acts on open it",
  async (user, { notes }) => {
    await user.see("New renovation");
    const page = "https://plinthora.app/blog/chat-corners";
    user.openLink(page);
    await user.until(() => notes.includes(`the browser opens ${page}`), "the browser");
    user.openLink("https://plinthora.app/chat");
    await user.see("Plinthora Support");
  },
  onboarded,
);
