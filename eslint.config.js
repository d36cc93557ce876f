/**
 * Builds the ESLint configuration that keeps the app's folders in layers and its features apart,
 * and steers certain imports and properties to the app's own replacements. A table of borders
 * becomes import zones, which go into one general rule and again into a rule for each feature
 * folder. Part of the restrictions is worked out while the configuration loads, by listing
 * src/screens and reading the selector files, so a new feature or selector counts from the next
 * load. Those paths are relative, so ESLint has to be started in the repository's root.
 */
const { defineConfig, globalIgnores } = require("eslint/config");
const expo = require("eslint-config-expo/flat");
const fs = require("node:fs");

// Who may import what. Each row: a folder, what it must not reach, and where to turn instead.
const borders = [
  [
    "core",
    ["theme", "animations", "components", "store", "flows", "screens", "gallery", "app"],
    "core stands below everything else: take what you need as a parameter, or read state through core/storeAccessors.",
  ],
  [
    "assets",
    ["core", "theme", "animations", "components", "store", "flows", "screens", "gallery", "app"],
    "assets import nothing of the app.",
  ],
  [
    "theme",
    ["animations", "components", "store", "flows", "screens", "gallery", "app"],
    "theme imports only core.",
  ],
  [
    "animations",
    ["components", "store", "flows", "screens", "gallery", "app"],
    "animations import only core, assets and theme.",
  ],
  [
    "components",
    ["store", "flows", "screens", "gallery", "app"],
    "Shared components get props and send events: let the screen read the store and pass the value down.",
  ],
  [
    "store",
    ["assets", "theme", "animations", "components", "flows", "screens", "gallery", "app"],
    "store imports only core: open overlays through core/overlays and screens through core/navigation.",
  ],
  [
    "flows",
    ["screens", "gallery", "app"],
    "A flow serves several features and knows none: open a screen by its route name.",
  ],
  [
    "screens",
    ["gallery", "app"],
    "A feature stands below these: open a screen by its route name through core/navigation.",
  ],
  ["gallery", ["app"], "Nobody imports app: open a screen by its route name through core/navigation."],
];

/**
 * One zone for each row: files in `target` may not import from any folder in `from`. The "theme"
 * row, for example, keeps ./src/theme from reaching ./src/store, and its message is what the
 * linter then shows.
 */
const rows = borders.map(([folder, forbidden, message]) => ({
  target: `./src/${folder}`,
  from: forbidden.map((name) => `./src/${name}`),
  message,
}));

/**
 * The three globs together cover src/app except for one file: folders other than navigation, files
 * directly in app, and whatever in navigation is not screenGroups.ts. The gallery needs no
 * exception, since it is not a target here.
 */
const earlierScreens = {
  target: ["./src/app/!(navigation)/**", "./src/app/*.*", "./src/app/navigation/!(screenGroups.ts)"],
  from: "./src/screens/earlier",
  message: "Only the route table and the gallery import an earlier screen: open it by its route name.",
};

/**
 * Used twice. ESLint does not merge the options of a rule that two entries set for the same file;
 * the later entry replaces them. So each feature's entry has to repeat these zones beside its own,
 * or the general borders would end at src/screens.
 */
const zones = [...rows, earlierScreens];

// Each for its own files: a new folder leaves what is known of the others as it is.
const features = fs.readdirSync("src/screens").map((feature) => ({
  files: [`src/screens/${feature}/**`],
  rules: {
    "import/no-restricted-paths": [
      "error",
      {
        zones: [
          ...zones,
          {
            target: `./src/screens/${feature}`,
            from: "./src/screens",
            except: [`./${feature}`],
            message:
              "One feature does not import another: move the shared piece down to components, flows, store or core.",
          },
        ],
      },
    ],
  },
}));

/**
 * Kept as a constant because the entry for app, flows and screens sets the same rule again and
 * must list these paths once more to keep them in force.
 */
const restrictedImports = [
  {
    name: "react-native",
    importNames: ["Alert"],
    message: "Use showDialog of core/overlays: Alert does nothing in a browser.",
  },
  {
    name: "react-native",
    importNames: ["Text", "TextInput"],
    message: "Use components/text/Text and components/fields/TextInput: they keep the font and its size.",
  },
];

// Both kinds of workspace have selectors of these names. A wrong import compiles, and reads the other one's project.
const exportsOf = (file) =>
  [...fs.readFileSync(file, "utf8").matchAll(/^export (?:const|function) (\w+)/gm)].map(([, name]) => name);
/**
 * The names come from the source text, not from a parser: only lines that begin with `export
 * const` or `export function` are found. A selector exported through a list, a re-export or
 * `export async function` would go unnoticed.
 */
const ofBubble = exportsOf("src/store/bubble/bubbleSelectors.ts");
/**
 * Names that a workspace selector file and the bubble file both export. A new file counts as soon
 * as its name ends in "Selectors.ts".
 */
const twins = fs
  .readdirSync("src/store/workspace")
  .filter((file) => file.endsWith("Selectors.ts"))
  .flatMap((file) => exportsOf(`src/store/workspace/${file}`))
  .filter((name) => ofBubble.includes(name));
/**
 * The one twin whose rule is turned round: it has to come from store/bubble, so it is taken out of
 * the first ban below and is the only name in the second.
 */
const shared = "selectRenLevelId";
const twinImports = [
  {
    name: "@/store/bubble/bubbleSelectors",
    importNames: twins.filter((name) => name !== shared),
    message: "The open project is in store/workspace, which has a selector of this name.",
  },
  {
    name: "@/store/workspace/workspaceOptionSelectors",
    importNames: [shared],
    message: "The level is kept in store/bubble, for both kinds of workspace.",
  },
];

// `(time, now = Date.now()) => …` reads the clock where nobody sees it, and the React Compiler keeps the first answer.
const clockDefaults = [
  "CallExpression[callee.object.name='Date'][callee.property.name='now']",
  "NewExpression[callee.name='Date'][arguments.length=0]",
].map((clock) => ({
  selector: `:function > .params ${clock}`,
  message: "Hand the time in: a render takes it from useNow of core/useNow.",
}));

// The order matters, since for a file that several entries match, the last one to set a rule
// decides. The shared Expo rules come first so that the settings here override them, the feature
// entries follow the general zones, and the exceptions that turn a rule off stand at the end. An
// exception moved above the entry it loosens would have no effect.
module.exports = defineConfig([
  globalIgnores([
    "**/*.json",
    "dist/**",
    "android/**",
    ".expo/**",
    ".cache/**",
    "node_modules/**",
    "art/scenes/**",
  ]),
  expo,
  {
    settings: { "import/resolver": { typescript: { project: "./tsconfig.json" } } },
    rules: {
      "import/no-restricted-paths": ["error", { zones }],
      // The compiler holds these. Here they would read all that a file imports, and take most of the time.
      "import/export": "off",
      "import/namespace": "off",
      "import/no-named-as-default": "off",
      "import/no-named-as-default-member": "off",
      "no-restricted-imports": ["error", { paths: restrictedImports }],
      "no-restricted-properties": [
        "error",
        { object: "process", property: "env", message: "Read settings from core/config." },
        {
          object: "Linking",
          property: "openURL",
          message: "Use openLink of core/device: it checks the scheme.",
        },
      ],
      "no-console": "error",
    },
  },
  ...features,
  { files: ["src/**"], rules: { "no-restricted-syntax": ["error", ...clockDefaults] } },
  {
    files: ["**/*.{ts,tsx}"],
    rules: {
      // A constant record and the type of its values share a name.
      "@typescript-eslint/no-redeclare": "off",
      "@typescript-eslint/no-unused-vars": [
        "error",
        { argsIgnorePattern: "^_", varsIgnorePattern: "^_", ignoreRestSiblings: true },
      ],
    },
  },
  {
    files: ["src/{app,flows,screens}/**"],
    ignores: ["src/screens/earlier/**", "**/*.test.*"],
    rules: { "no-restricted-imports": ["error", { paths: [...restrictedImports, ...twinImports] }] },
  },
  {
    files: ["src/components/text/Text.tsx", "src/components/fields/TextInput.tsx"],
    rules: { "no-restricted-imports": "off" },
  },
  { files: ["src/core/device/openLink.ts"], rules: { "no-restricted-properties": "off" } },
  {
    files: [
      "src/core/logger.ts",
      "scripts/**",
      "art/**",
      "backend/**",
      "journeys/**",
      "test/**",
      "*.{js,ts,mjs}",
    ],
    rules: { "no-console": "off", "no-restricted-properties": "off" },
  },
]);
