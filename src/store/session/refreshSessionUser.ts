import { auth } from "@/core/services/auth/auth";
import { dispatch, getState } from "@/core/storeAccessors";
import { setUser } from "./sessionActions";

/** After a credential was linked: same account, same server record, new name and address. Nothing is loaded anew. */
export function refreshSessionUser() {
  const account = auth.currentUser();
  const { user } = getState().session;
  if (!account || account.uid !== user?.id) return;
  const { email, displayName, isAnonymous } = account;
  dispatch(setUser({ ...user, email, displayName, isAnonymous }));
}
