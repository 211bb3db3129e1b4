const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// zod brings its own messages in fifty languages, half of its size. The app's schemas name the app's texts.
const isZodLanguages = ({ originModulePath }, name) =>
  /^\.\.\/locales\/index\.c?js$/.test(name) && /[\\/]node_modules[\\/]zod[\\/]/.test(originModulePath);

config.resolver.resolveRequest = (context, name, platform) =>
  isZodLanguages(context, name) ? { type: 'empty' } : context.resolveRequest(context, name, platform);

const { getTransformOptions } = config.transformer;

// Modules run when something of theirs is first used: the first screen needs a fraction of what it imports
config.transformer.getTransformOptions = async (entryPoints, request, getDependencies) => {
  const { transform, ...options } = await getTransformOptions(entryPoints, request, getDependencies);
  return { ...options, transform: { ...transform, inlineRequires: request.platform === 'web' } };
};

module.exports = config;
