const { readdirSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// zod brings its own messages in fifty languages, half of its size. The app's schemas name the app's texts.
const isZodLanguages = ({ originModulePath }, name) =>
  /^\.\.\/locales\/index\.c?js$/.test(name) && /[\\/]node_modules[\\/]zod[\\/]/.test(originModulePath);

config.resolver.resolveRequest = (context, name, platform) =>
  isZodLanguages(context, name) ? { type: 'empty' } : context.resolveRequest(context, name, platform);

const { getTransformOptions } = config.transformer;

// Modules run when something of theirs is first used: the first screen needs a fraction of what it imports. The
// following folders have screens that the app loads ahead while it is idle. Their imports run at once, so that the
// press that opens a screen doesn't have to wait for them.
const LOADED_AHEAD = [
  ...['block-rfq', 'instrument', 'markets', 'menu', 'order-entry', 'orders', 'positions', 'trading'].map((name) =>
    join(__dirname, 'src', name),
  ),
  join(__dirname, 'node_modules/@gorhom/bottom-sheet/lib/module'),
];
const blockList = {};
for (const folder of LOADED_AHEAD) {
  for (const file of readdirSync(folder, { recursive: true })) blockList[join(folder, file)] = true;
}

config.transformer.getTransformOptions = async (entryPoints, request, getDependencies) => {
  const { transform, ...options } = await getTransformOptions(entryPoints, request, getDependencies);
  return { ...options, transform: { ...transform, inlineRequires: request.platform === 'web' && { blockList } } };
};

module.exports = config;
