// The dialogs in which people sign in with a provider. Without a provider's own SDK, a small chooser offers the
// people that the local backend knows.
import { createClient } from "@/core/api/createClient";
import type { Shape } from "@/core/api/shape";
import { config } from "@/core/config";
import { showDialog } from "@/core/overlays";
import { newUUID } from "@/core/utils/newUUID";
import { phoneAdapters } from "../phoneAdapters";
import { AuthError, cancelled, type ProviderAnswer } from "./types";
import type { ProviderName, ProviderPeople, ProviderPerson } from "./wire";

type ProviderDialogs = Record<ProviderName, () => Promise<ProviderAnswer>>;

const titles: Record<ProviderName, string> = { google: "Google", apple: "Apple", facebook: "Facebook" };

const people = createClient(`${config.localBackend}/accounts/providers`);
const timeout = 20_000;
const personShape: Shape = { name: "text", email: "text", token: "text" };

/** The emulator takes a person's bare claims. Facebook does not vouch for the address, and Apple tells no name. */
const emulatorToken = (provider: ProviderName, { name, email }: ProviderPerson) =>
  JSON.stringify({
    sub: email,
    email,
    email_verified: provider !== "facebook",
    name: provider === "apple" ? undefined : name,
    nonce: newUUID(),
  });

async function choosePerson(provider: ProviderName): Promise<ProviderAnswer> {
  const { data } = await people.get<ProviderPeople>(`${provider}/people`, {
    timeout,
    expect: { people: [personShape] },
  });
  const person = await new Promise<ProviderPerson>((resolve, reject) => {
    const cancel = () => reject(cancelled());
    const add = (email = "") => {
      const [name = email] = email.split("@");
      people
        .post<ProviderPerson>(`${provider}/people`, { name, email }, { timeout, expect: personShape })
        .then((answer) => resolve(answer.data), reject);
    };
    const askForAnother = () =>
      showDialog({
        title: `New ${titles[provider]} account`,
        input: { placeholder: "E-mail address" },
        buttons: [
          { text: "Cancel", style: "cancel", onPress: cancel },
          { text: "Sign in", onPress: add },
        ],
        onDismiss: cancel,
      });
    showDialog({
      title: `Sign in with ${titles[provider]}`,
      message: "Choose an account",
      buttons: [
        ...data.people.map((one) => ({ text: one.email, onPress: () => resolve(one) })),
        { text: "Another account", onPress: askForAnother },
        { text: "Cancel", style: "cancel" as const, onPress: cancel },
      ],
      onDismiss: cancel,
    });
  });
  const [givenName, ...rest] = person.name.split(" ");
  const token = config.authEmulatorUrl ? emulatorToken(provider, person) : person.token;
  return provider === "apple" ? { token, givenName, familyName: rest.join(" ") } : { token };
}

/** Real accounts know none of the chooser's people: there a provider needs its own SDK, which a browser lacks. */
export const isOffered = (provider: ProviderName) =>
  Boolean(phoneAdapters[provider] || !config.firebase.apiKey || config.authEmulatorUrl);

const ask = async (provider: ProviderName) =>
  (await phoneAdapters[provider]?.get())?.() ?? choosePerson(provider);

/** Like a provider's own dialog, it tells of its failures itself. Closing it is no failure to tell of. */
const dialogOf = (provider: ProviderName) => () =>
  ask(provider).catch((error: unknown) => {
    if (!(error instanceof AuthError)) showDialog({ title: "Something went wrong. Please try again" });
    throw error;
  });

export const providerDialogs: ProviderDialogs = {
  google: dialogOf("google"),
  apple: dialogOf("apple"),
  facebook: dialogOf("facebook"),
};
