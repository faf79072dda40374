const { AndroidConfig, CodeGenerator, withMainActivity } = require('expo/config-plugins');

// The recent apps start an ended app with the intent that it had: React Native would follow its link again, and
// Expo open its notification again. A script can't tell that from a second tap.

const FORGET = `\
    if (savedInstanceState != null || isOld(intent)) {
      intent = Intent(Intent.ACTION_MAIN)
    }`;

const KEEP_NEWEST = `\
  private fun isOld(intent: Intent) = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0

  // Whoever asks for the link that launched the app gets the one that was tapped last. The app's icon brings none, and
  // the link may still wait behind the lock.
  override fun onNewIntent(intent: Intent) {
    if (isOld(intent)) return
    if (intent.data != null) setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/** Adds the lines to Expo's MainActivity. Throws if it has no place for them. */
function dropOldIntents(source) {
  const merge = (src, tag, newSrc, anchor, offset) =>
    CodeGenerator.mergeContents({ src, tag, newSrc, anchor, offset, comment: '//' }).contents;
  const forgetting = merge(source, 'forget-old-intent', FORGET, /^ {4}super\.onCreate\(null\)$/, 0);
  const keeping = merge(
    forgetting,
    'keep-newest-intent',
    KEEP_NEWEST,
    /^class MainActivity : ReactActivity\(\) {$/,
    1,
  );
  return AndroidConfig.CodeMod.addImports(keeping, ['android.content.Intent'], false);
}

/** A config plugin: an Android app that is reopened from the recent apps starts without a link. */
const withoutOldIntents = (config) =>
  withMainActivity(config, ({ modResults, ...rest }) => ({
    ...rest,
    modResults: { ...modResults, contents: dropOldIntents(modResults.contents) },
  }));

module.exports = Object.assign(withoutOldIntents, { dropOldIntents });
