// Bundles the gallery in the place of the app: the entry file asks for the app's root component and gets the gallery's.
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(join(__dirname, '..'));
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === './src/app/AppRoot' ? './gallery/App' : name, platform);

module.exports = config;
