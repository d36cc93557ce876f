/** An export that serves its own file is used. Not so an action: there its name is only its reducer's. */
const countsOwnFile = !process.env.FIND_ACTIONS;

module.exports = {
  entry: [
    "index.ts!",
    "src/gallery/doors/*.{ts,tsx}!",
    "backend/main.ts!",
    "journeys/*.ts",
    "scripts/**/*.{mjs,js,ts}",
    "test/**/*.{ts,tsx,js}",
    "art/**/*.{ts,mjs,js}",
  ],
  project: ["src/**/*.{ts,tsx}!", "backend/**/*.ts!", "!**/*.test.{ts,tsx}!"],
  ignoreExportsUsedInFile: countsOwnFile,
};
