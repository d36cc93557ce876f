// Android hands a link to the app's activity in an intent. The template's activity loses the one that comes after
// Android has ended the app, and has the one that started the app again whenever it is built anew. With this,
// `getIntent` is what the user has come with, once.
const { AndroidConfig, CodeGenerator, withMainActivity } = require("expo/config-plugins");

const imports = [
  "android.content.Intent",
  "expo.modules.notifications.service.delegates.ExpoNotificationLifecycleListener",
];

/** By the line of the template that each stands before. */
const additions = {
  "override fun onCreate(savedInstanceState: Bundle?) {": `\
  private var hasResumed = false

  override fun onResume() {
    super.onResume()
    hasResumed = true
  }

  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    if (hasResumed) {
      super.onNewIntent(intent)
    } else {
      // Nothing listens yet. The app asks for its link later, but not for a notification.
      ExpoNotificationLifecycleListener().onCreate(this, null)
    }
  }
`,
  "super.onCreate(null)": `\
    // Built anew, or opened from the list of recent apps, it has the intent of an earlier start.
    val isFromRecents = (getIntent().flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecents) setIntent(Intent(Intent.ACTION_MAIN))`,
};

/** Also for test/phone, which runs the result: its `toJavaScript` has to know what Kotlin is used here. */
const addTo = (mainActivity) =>
  Object.entries(additions).reduce(
    (src, [line, newSrc], index) =>
      CodeGenerator.mergeContents({
        src,
        newSrc,
        tag: `links-once-${index}`,
        anchor: line.replace(/\W/g, "\\$&"),
        offset: 0,
        comment: "  //",
      }).contents,
    mainActivity,
  );

module.exports = (config) =>
  withMainActivity(config, (project) => {
    const contents = addTo(project.modResults.contents);
    project.modResults.contents = AndroidConfig.CodeMod.addImports(contents, imports, false);
    return project;
  });
module.exports.addTo = addTo;
