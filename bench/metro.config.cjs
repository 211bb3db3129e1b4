// Bundles the empty app in the place of the app: the entry file asks for the app's root component and gets the empty one.
const config = require('../metro.config.cjs');

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  resolveRequest(context, name === './src/app/AppRoot' ? './bench/EmptyApp' : name, platform);

module.exports = config;
