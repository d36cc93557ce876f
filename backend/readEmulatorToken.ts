type Claims = { sub: string; exp: number; email?: string; name?: string; firebase: { identities: object } };

/** What an identity token of the accounts emulator says. It has no signature, and so proves nothing. */
export function readEmulatorToken(token: string) {
  const [, body = "", signature] = token.split(".");
  if (signature !== "") return undefined;
  try {
    const {
      sub,
      exp,
      email = "",
      name = "",
      firebase,
    }: Claims = JSON.parse(Buffer.from(body, "base64url").toString());
    if (typeof sub !== "string" || typeof exp !== "number") return undefined;
    const providers = Object.keys(firebase.identities).map((id) => id.replace(".com", ""));
    return { uid: sub, expiresAt: exp * 1000, email, name, providers };
  } catch {
    return undefined;
  }
}
