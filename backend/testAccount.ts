// For tests: an account of its own on the running backend, with calls that carry its token.
import type { AccountSession } from "@/core/services/auth/wire";

type Answer<Body> = { status: number; body: Body };

export async function newTestAccount(url = process.env.LOCAL_BACKEND_URL!) {
  const opened = await fetch(`${url}/accounts/anonymous`, { method: "POST" });
  return accountCalls(url, (await opened.json()) as AccountSession);
}

export function accountCalls(url: string, session: AccountSession) {
  // The body's shape is what the test expects, so it names it.
  async function call<Body>(method: string, path: string, body?: object): Promise<Answer<Body>> {
    const isForm = body instanceof FormData;
    const answer = await fetch(`${url}/${path}`, {
      method,
      headers: {
        Authorization: `Bearer ${session.idToken}`,
        ...(body && !isForm && { "Content-Type": "application/json" }),
      },
      body: isForm ? body : body && JSON.stringify(body),
    });
    return { status: answer.status, body: (await answer.json()) as Body };
  }
  return {
    session,
    get: <Body>(path: string) => call<Body>("GET", path),
    post: <Body>(path: string, body: object = {}) => call<Body>("POST", path, body),
    put: <Body>(path: string, body: object) => call<Body>("PUT", path, body),
    delete: <Body>(path: string) => call<Body>("DELETE", path),
  };
}

export type TestAccount = ReturnType<typeof accountCalls>;
