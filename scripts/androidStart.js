/** Adds Kotlin code to the template: the app ignores old links, gets every new one, and has dark system bars. */
const { withMainActivity, withMainApplication } = require("expo/config-plugins");

/** Inserts each text before its line of the template. Fails if the template no longer has that line. */
const insert = (texts) => (project) => {
  const file = project.modResults;
  for (const [line, text] of Object.entries(texts)) {
    if (file.contents.includes(text)) continue;
    if (file.contents.split(line).length !== 2)
      throw new Error(`${file.path} should hold "${line.trim()}" once`);
    file.contents = file.contents.replace(line, () => text + line);
  }
  return project;
};

const inActivity = {
  "  override fun onCreate(": `  // Keeps a link that arrives before the scripts listen for links. They ask for it later.
  override fun onNewIntent(intent: android.content.Intent) {
    if (intent.data != null) setIntent(intent)
    super.onNewIntent(intent)
  }

`,
  "    super.onCreate(null)": `    // Android may restart the activity with the link that opened it first, maybe days ago. That link is removed here.
    val isFromRecentApps = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecentApps) setIntent(android.content.Intent(this, javaClass))
`,
};

const inApplication = {
  "    loadReactNative(this)": `    // Otherwise a phone with a light theme has a light strip behind its navigation buttons.
    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(
      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_YES
    )
`,
};

module.exports = (config) =>
  withMainApplication(withMainActivity(config, insert(inActivity)), insert(inApplication));
