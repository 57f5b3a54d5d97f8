const { withMainActivity } = require('expo/config-plugins');

const changeText = require('./changeText');

const IMPORTS = `import android.view.View
import android.view.ViewGroup
import android.widget.EditText
`;

/** With unchanged bounds nothing moves. */
const LISTENER = `    fun layOut(view: View) {
      if (!view.isLaidOut) view.layout(view.left, view.top, view.right, view.bottom)
      if (view is ViewGroup) for (place in 0 until view.childCount) layOut(view.getChildAt(place))
    }
    window.decorView.viewTreeObserver.addOnGlobalFocusChangeListener { _, focused ->
      if (focused is EditText && focused.height > 0) layOut(window.decorView)
    }
`;

/**
 * React Native lays a page out before it joins the window, which doesn't count for Android: password
 * managers are told neither of its fields nor of what stands around them. So all of it is laid out
 * once more, just before they hear of the field that has the focus now. One that has no size yet would
 * lose it by that.
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    if (!project.modResults.contents.includes('addOnGlobalFocusChangeListener')) {
      changeText(project.modResults, /^import android\.os\.Bundle\n/m, `$&${IMPORTS}`);
      changeText(project.modResults, /^ *super\.onCreate\(null\)\n/m, `$&${LISTENER}`);
    }
    return project;
  });
