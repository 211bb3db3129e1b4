export default {
  cacheDirectory: '<rootDir>/node_modules/.cache/jest',
  roots: ['<rootDir>/src', '<rootDir>/local-exchange'],
  testEnvironment: './jest.environment.js',
  testEnvironmentOptions: { customExportConditions: ['browser'] },
  globals: { __DEV__: true },
  setupFiles: ['./jest.setup.ts'],
  // A busy machine takes long to load the app's modules, which happens within the first test of a file
  testTimeout: 60_000,
  // More are no faster, as each loads all of the app's modules itself
  maxWorkers: '50%',
  // A busy machine needs more than the default half second to free a worker's memory. A worker that outlasts this has
  // left a server, socket or timer open.
  workerGracefulExitTimeout: 5_000,
  moduleFileExtensions: ['web.tsx', 'web.ts', 'web.js', 'tsx', 'ts', 'js', 'mjs', 'json'],
  moduleNameMapper: {
    '^react-native$': 'react-native-web',
    '^@react-native/assets-registry/registry$': 'react-native-web/dist/modules/AssetRegistry',
    // Its entry for browsers is empty
    '^ws$': '<rootDir>/node_modules/ws/index.js',
    '\\.(png|jpg|ttf)$': '<rootDir>/jest.asset.cjs',
  },
  transform: {
    '/messages/(?!en/)\\w+/index\\.ts$': './jest.catalog.cjs',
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
