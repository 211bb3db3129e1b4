module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    // The preset would add the plugin without its options
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    // Phones run worklets from their source text. Browsers don't need it, and it would be a seventh of the web app.
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: isWeb, substituteWebPlatformChecks: isWeb }]],
  };
};
