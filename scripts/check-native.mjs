// Generates the Android and iOS projects in a temporary folder, and checks what the build's settings became in them.
import { copyFileSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { environment, root, run } from './install.mjs';

const place = mkdtempSync(join(tmpdir(), 'zolvant-native-'));
// Registered before anything can fail, as `run` ends the process itself when a command does.
// Removing the folder deletes the links in it, not the files that they point to.
process.on('exit', () => rmSync(place, { recursive: true, force: true }));
// Copied, as the generator may write into it
copyFileSync(join(root, 'package.json'), join(place, 'package.json'));
// The generator runs in the temporary folder and reads the project through these links, so the
// `android` and `ios` folders arise there and not in the project.
for (const name of ['app.json', 'app.config.ts', 'index.ts', 'assets', 'src', 'node_modules']) {
  symlinkSync(join(root, name), join(place, name));
}
const domain = 'exchange.example';
const updatesUrl = `https://${domain}/updates`;
/**
 * Looked for again in both projects. On Android the line break after it is part of the search, so
 * that 47110 would not pass for 4711.
 */
const buildNumber = '4711';
/**
 * Any text will do, as it is only searched for in the generated settings and never used to verify
 * an update.
 */
const certificate = 'The certificate of the updates';
writeFileSync(join(place, 'certificate.pem'), certificate);
run('expo', ['prebuild', '--no-install'], {
  cwd: place,
  env: {
    ...environment,
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    CI: '1',
    EXPO_PUBLIC_GLOBAL_DOMAIN: domain,
    EXPO_PUBLIC_UPDATES_URL: updatesUrl,
    EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID: '123-abc.apps.googleusercontent.com',
    UPDATES_CERTIFICATE: 'certificate.pem',
    BUILD_NUMBER: buildNumber,
  },
});

const read = (...path) => readFileSync(join(place, ...path), 'utf8');
/**
 * Finds a file by its ending, as the folder it lies in is named after the app. The first match
 * counts, and without one `join` throws, which ends the check.
 */
const readIos = (ending) => {
  const [file] = readdirSync(join(place, 'ios'), { recursive: true }).filter((name) => name.endsWith(ending));
  return read('ios', file);
};
const manifest = read('android', 'app', 'src', 'main', 'AndroidManifest.xml');
const info = readIos('Info.plist');
const rights = readIos('.entitlements');

const updates = [manifest, readIos('Expo.plist')];
/**
 * The entry with "remove" makes Android's build drop the permission even when a library asks for
 * it. Merely leaving the permission out would not do that, so its absence doesn't count here.
 */
const isRemoved = (permission) =>
  new RegExp(`<uses-permission android:name="android.permission.${permission}" tools:node="remove"/>`).test(manifest);
/**
 * Reads the text that follows a key in the property list: CFBundleVersion followed by
 * <string>4711</string> gives 4711. Only values on a single line are found.
 */
const textOf = (key) => info.match(new RegExp(`<key>${key}</key>\\s*<string>(.*?)</string>`))?.[1] ?? '';

/**
 * All conditions are evaluated here, and a name with a false value is reported as missing. The one
 * on Google sign-in expects the client ID with its parts reversed:
 * 123-abc.apps.googleusercontent.com has to turn up as com.googleusercontent.apps.123-abc.
 */
const requirements = {
  'No data go to a cloud backup': manifest.includes('android:allowBackup="false"'),
  'No shared storage': isRemoved('READ_EXTERNAL_STORAGE') && isRemoved('WRITE_EXTERNAL_STORAGE'),
  'No windows over other apps': isRemoved('SYSTEM_ALERT_WINDOW'),
  'The ID check can use the microphone on Android': manifest.includes('android.permission.RECORD_AUDIO'),
  'Mailed links open the app': manifest.includes(`android:host="${domain}"`) && rights.includes(`applinks:${domain}`),
  "Updates come from the build's address, signed": updates.every(
    (settings) => settings.includes(updatesUrl) && settings.includes(certificate),
  ),
  'Passkeys belong to the exchange': rights.includes(`webcredentials:${domain}`),
  'Each prompt on iOS says what it is for': ['Camera', 'Microphone', 'FaceID', 'PhotoLibraryAdd'].every((what) => {
    // For 'Camera' this reads NSCameraUsageDescription. A text like 'Allow $(PRODUCT_NAME) to
    // access your camera' is a general template that gives no reason, so it fails like a missing
    // one.
    const text = textOf(`NS${what}UsageDescription`);
    return text && !text.startsWith('Allow $');
  }),
  'The prompts on iOS are in the language of the phone': readIos('zh-Hans.lproj/InfoPlist.strings').includes(
    '解锁应用',
  ),
  'Google sign-in returns to the app on iOS': info.includes('<string>com.googleusercontent.apps.123-abc</string>'),
  'Each upload to a store can have its own number':
    textOf('CFBundleVersion') === buildNumber &&
    read('android', 'app', 'build.gradle').includes(`versionCode ${buildNumber}\n`),
};
const missing = Object.keys(requirements).filter((requirement) => !requirements[requirement]);
if (missing.length) {
  console.error(`The native projects lack this:\n${missing.join('\n')}`);
  process.exit(1);
}
