/** Adds to the template's Kotlin code: the app forgets old links, misses no new one, and stays dark while it starts. */
const { withMainActivity, withMainApplication } = require("expo/config-plugins");

/** Puts each text before its line of the template. Fails if the template has changed, so that somebody looks. */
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
  "  override fun onCreate(": `  // A link that comes before the scripts hear of any is there when they ask, also after a tap on the app's icon.
  override fun onNewIntent(intent: android.content.Intent) {
    if (intent.data != null) setIntent(intent)
    super.onNewIntent(intent)
  }

`,
  "    super.onCreate(null)": `    // Android makes the activity anew with what opened it first, maybe days ago: that is no news.
    val isFromRecentApps = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecentApps) setIntent(android.content.Intent(this, javaClass))
`,
};

const inApplication = {
  "    loadReactNative(this)": `    // Otherwise a phone with light colours puts a light strip behind its buttons.
    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(
      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_YES
    )
`,
};

module.exports = (config) =>
  withMainApplication(withMainActivity(config, insert(inActivity)), insert(inApplication));
