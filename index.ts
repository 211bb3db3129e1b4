import { registerRootComponent } from 'expo';
import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';
import { AppRoot } from './src/app/AppRoot';
import { buildSettings } from './src/config/buildSettings';
import { startCrashReports } from './src/platform/crash-reports/startCrashReports';
import { keepLaunchScreen } from './src/platform/launch-screen/launchScreen';
import { measureTogether } from './src/platform/layout/measureTogether';

startCrashReports(buildSettings.crashReportsUrl);
keepLaunchScreen();
measureTogether();
configureReanimatedLogger({ level: ReanimatedLogLevel.error });

registerRootComponent(AppRoot);
