export default {
  cacheDirectory: '<rootDir>/node_modules/.cache/jest',
  roots: ['<rootDir>/src', '<rootDir>/local-exchange'],
  testEnvironment: './jest.environment.js',
  testEnvironmentOptions: { customExportConditions: ['browser'] },
  globals: { __DEV__: true },
  setupFiles: ['./jest.setup.ts'],
  moduleFileExtensions: ['web.tsx', 'web.ts', 'web.js', 'tsx', 'ts', 'js', 'mjs', 'json'],
  moduleNameMapper: {
    '^react-native$': 'react-native-web',
    '^@react-native/assets-registry/registry$': 'react-native-web/dist/modules/AssetRegistry',
    '\\.(png|jpg|ttf)$': '<rootDir>/jest.asset.cjs',
  },
  transform: {
    '\\.m?[jt]sx?$': [
      'babel-jest',
      {
        configFile: false,
        presets: ['babel-preset-expo'],
        plugins: ['@babel/plugin-transform-dynamic-import'],
        caller: { name: 'metro', bundler: 'jest', platform: 'web' },
      },
    ],
  },
  transformIgnorePatterns: ['/node_modules/react-native-(reanimated|worklets)/plugin/'],
};
