// What must not run before the user has asked for it, or before its service has a key.
const notAtStart = [
  ["an earlier screen", /\/src\/screens\/(.*\/)?earlier\//],
  ["three.js", /\/node_modules\/(three|@react-three|expo-gl)\//],
  ["the places", /\/src\/assets\/places\//],
  [
    "the SDK of a service that may have no key",
    /\/node_modules\/[^/]*(firebase|google-signin|fbsdk|invertase|branch|crisp|sentry|posthog)/,
  ],
];

/** What the module at `path` is, if the start must not evaluate it. */
const objectionTo = (path) => notAtStart.find(([, pattern]) => pattern.test(path.replaceAll("\\", "/")))?.[0];

module.exports = { notAtStart, objectionTo };
