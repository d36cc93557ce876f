// Who may do what on the feedback board. Bodies and headers name a user too; only the token counts.
import { refuse, signedIn, type Ask } from "../http";
import { accountOfCredential, type Account } from "../stores/accounts";
import { posts } from "./board";

/** Maya Lindqvist, by her sign-in with Google: anybody can give an account her address here. */
export const isBoardAdmin = (account: Account) => account === accountOfCredential("google:maya");

export function member(c: Ask) {
  const account = signedIn(c);
  return account.email ? account : refuse(403, "Only members can do this");
}

export function boardAdmin(c: Ask) {
  const account = signedIn(c);
  return isBoardAdmin(account) ? account : refuse(403, "Only admins can do this");
}

export const askedPost = (c: Ask) => posts.get(c.req.param("id") ?? "") ?? refuse(404, "No such post");
