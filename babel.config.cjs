module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    // The preset would add the plugin without its options
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    // Phones run worklets from their source text. In a browser that would be a seventh of the app for nothing.
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: isWeb, substituteWebPlatformChecks: isWeb }]],
  };
};
