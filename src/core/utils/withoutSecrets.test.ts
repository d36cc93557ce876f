import { redacted } from "./withoutSecrets";

test.each<[unknown, unknown]>([
  ["Opened plinthora://?mode=signIn&code=SECRET just now", "Opened plinthora:// just now"],
  [{ data: { from: "/?code=SECRET", to: "/#plinthora://?code=SECRET" } }, { data: { from: "/", to: "/" } }],
  [["No account for ada.l@example.co.uk"], ["No account for [e-mail]"]],
  [{ Authorization: "Bearer SECRET" }, { Authorization: "Bearer [token]" }],
  ["Oak and/or linen? plinthora@1.0.0", "Oak and/or linen? plinthora@1.0.0"],
])("%j is reported as %j", (given, reported) => expect(redacted(given)).toEqual(reported));
