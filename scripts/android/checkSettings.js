// Half a configuration would build, and fail in a user's hands. These stop the build instead.
const { readFileSync } = require("node:fs");

/** @param {Record<string, string[]>} needs */
function requireWholeSettings(needs) {
  const isSet = (names) => names.split("|").some((name) => process.env[name]);
  for (const [name, others] of Object.entries(needs)) {
    const missing = others.filter((other) => !isSet(other)).map((other) => other.replace("|", " or "));
    if (isSet(name) && missing.length)
      throw new Error(`${name} is set, so the build also needs ${missing.join(", and ")}.`);
  }
}

/** @returns {string} The id under which a google-services.json knows this Android package. */
function readGoogleAppId(file, bundleId) {
  let clients;
  try {
    clients = JSON.parse(readFileSync(file, "utf8")).client.map((client) => client.client_info);
  } catch {
    throw new Error(`GOOGLE_SERVICES_FILE names ${file}, which is missing or no google-services.json.`);
  }
  const app = clients.find((client) => client.android_client_info?.package_name === bundleId);
  if (!app) throw new Error(`GOOGLE_SERVICES_FILE has no app with the package ${bundleId} (APP_BUNDLE_ID).`);
  return app.mobilesdk_app_id;
}

module.exports = { readGoogleAppId, requireWholeSettings };
