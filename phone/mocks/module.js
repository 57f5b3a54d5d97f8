/** What the compiled modules were asked, in order: `{ call: 'FullStory.restart', args }`. */
exports.calls = [];

/**
 * A compiled module. It has the `members` as they are; any other function notes its call and resolves
 * with what `answers` holds under its name.
 */
exports.mocked = (name, { answers = {}, ...members } = {}) =>
  new Proxy(members, {
    get(known, key) {
      if (key in known || typeof key !== 'string' || key === 'then') return known[key];
      return async (...args) => {
        exports.calls.push({ call: `${name}.${key}`, args });
        return answers[key];
      };
    },
  });
