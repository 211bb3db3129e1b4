/*
 * Starts the app: crash reports come first, then the launch screen, the layout measurements and
 * the log level, and only then is the root component registered.
 */
import { registerRootComponent } from 'expo';
import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';
import { AppRoot } from './src/app/AppRoot';
import { buildSettings } from './src/config/buildSettings';
import { startCrashReports } from './src/platform/crash-reports/startCrashReports';
import { keepLaunchScreen } from './src/platform/launch-screen/launchScreen';
import { batchLayoutMeasurements } from './src/platform/layout/batchLayoutMeasurements';

startCrashReports(buildSettings.crashReportsUrl);
keepLaunchScreen();
batchLayoutMeasurements();
// Leaves out Reanimated's warnings and logs its errors.
configureReanimatedLogger({ level: ReanimatedLogLevel.error });

registerRootComponent(AppRoot);
