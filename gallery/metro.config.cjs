// Bundles the gallery instead of the app: the entry file asks for the app's root component and gets the gallery's.
const config = require('../metro.config.cjs');

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  resolveRequest(context, name === './src/app/AppRoot' ? './gallery/App' : name, platform);

module.exports = config;
