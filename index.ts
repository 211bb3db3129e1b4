import { registerRootComponent } from 'expo';
import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';
import { enableFreeze, enableScreens } from 'react-native-screens';
import { AppRoot } from './src/app/AppRoot';
import { buildSettings } from './src/config/buildSettings';
import { startCrashReports } from './src/platform/crash-reports/startCrashReports';
import { keepLaunchScreen } from './src/platform/launch-screen/launchScreen';

startCrashReports(buildSettings.crashReportsUrl);
keepLaunchScreen();
enableScreens();
// Screens out of view keep their state, but prices don't redraw them
enableFreeze();
configureReanimatedLogger({ level: ReanimatedLogLevel.error });

registerRootComponent(AppRoot);
