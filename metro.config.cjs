const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// zod brings its own messages in fifty languages, half of its size. The app's schemas name the app's texts.
const isZodLanguages = ({ originModulePath }, name) =>
  /^\.\.\/locales\/index\.c?js$/.test(name) && /[\\/]node_modules[\\/]zod[\\/]/.test(originModulePath);

config.resolver.resolveRequest = (context, name, platform) =>
  isZodLanguages(context, name) ? { type: 'empty' } : context.resolveRequest(context, name, platform);

module.exports = config;
