const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

/**
 * Android begins an activity with its first link again when it makes it anew, and when somebody
 * returns to an app that had ended. Only here can that be told from a new tap on the same link.
 * So with a push, which is known by its id: the old one would take the one place where
 * expo-notifications keeps a tap until the app listens.
 */
const forgetLink = `    val isReturn = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isReturn) {
      intent.data = null
      intent.removeExtra("google.message_id")
    }`;

module.exports = (config) =>
  withMainActivity(config, (native) => {
    const { contents } = CodeGenerator.mergeContents({
      src: native.modResults.contents,
      newSrc: forgetLink,
      tag: 'links-once',
      // The libraries read the link within.
      anchor: /super\.onCreate\(/,
      offset: 0,
      comment: '//',
    });
    native.modResults.contents = contents;
    return native;
  });
