// Deleting an account. Each store that keeps something of an account says here, once, how it forgets it.
type Forget = (uid: string) => unknown;

const forgetters: Forget[] = [];

export const onAccountDeleted = (forget: Forget) => void forgetters.push(forget);

/** A map by account id whose entry goes with the account. */
export function byAccount<Value>() {
  const values = new Map<string, Value>();
  onAccountDeleted((uid) => values.delete(uid));
  return values;
}

export const forgetAccount = (uid: string) => forgetters.forEach((forget) => forget(uid));
