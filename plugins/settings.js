/**
 * The settings of a phone build, from the environment. One left blank, as most are in a copied
 * `.env.example`, is absent.
 *
 * @returns {NodeJS.ProcessEnv}
 */
exports.readSettings = () =>
  Object.fromEntries(Object.entries(process.env).filter(([, value]) => value?.trim()));
