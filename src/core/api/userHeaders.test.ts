/*
 * Checks that `李`, sent as `%E6%9D%8E`, passes `Headers` and decodes to the same address.
 */
import { userHeaders } from "./userHeaders";

test("an address beyond ASCII still makes a header that can be sent", async () => {
  const headers = new Headers(await userHeaders({ id: "u1", email: "李@example.com" }));
  expect(decodeURIComponent(headers.get("user-email")!)).toBe("李@example.com");
});
