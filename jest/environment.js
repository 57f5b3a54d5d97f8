const PhoneEnvironment = require('jest-expo/src/preset/nativeEnvironment');

const NETWORK = ['fetch', 'Headers', 'Request', 'Response'];

/**
 * Gives the tests Node's own network functions: those of a phone end in native code that isn't there.
 * So a test can talk to the local service, and can build an answer with `new Response(…)`.
 */
module.exports = class extends PhoneEnvironment {
  constructor(config, context) {
    super(config, context);
    this.global.network = Object.fromEntries(NETWORK.map((name) => [name, globalThis[name]]));
  }
};
