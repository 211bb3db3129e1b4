// Bundles the gallery instead of the app, by replacing the root component that the entry file imports.
const config = require('../metro.config.cjs');

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  resolveRequest(context, name === './src/app/AppRoot' ? './gallery/App' : name, platform);

module.exports = config;
