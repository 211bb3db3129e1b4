// Bundles the empty app instead of the real one, by replacing the root component that the entry file imports.
const config = require('../metro.config.cjs');

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  resolveRequest(context, name === './src/app/AppRoot' ? './bench/EmptyApp' : name, platform);

// It has no screens to load ahead, so that each module runs when it is first used
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...request) => {
  const { transform, ...options } = await getTransformOptions(...request);
  return { ...options, transform: { ...transform, inlineRequires: true } };
};

module.exports = config;
