import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { MESSENGER_SCHEMES, edit, putLines } from './edit.mjs';

const PERMISSIONS = [
  'READ_CONTACTS',
  // the plugin asks for both at once; the app only reads
  'WRITE_CONTACTS',
  'POST_NOTIFICATIONS',
];

/** The oldest system whose web view is kept new enough for the app. */
const OLDEST_SYSTEM = 24;

/** What stands behind the status bar: the page's colour in `src/theme/tokens.scss`, by the phone's own choice of mode. */
const PAGES = { values: ['#faf9f6', true], 'values-night': ['#14191a', false] };

/** Puts into the project what the app and its plugins need. */
export function prepare(folder, { appId, urlScheme }) {
  const manifest = join(folder, 'app/src/main/AndroidManifest.xml');
  const view = '<action android:name="android.intent.action.VIEW" />';

  putLines(manifest, 'links into the app', /<\/intent-filter>/, [
    '<intent-filter>',
    `  ${view}`,
    '  <category android:name="android.intent.category.DEFAULT" />',
    '  <category android:name="android.intent.category.BROWSABLE" />',
    `  <data android:scheme="${urlScheme}" android:host="${appId}" />`,
    '</intent-filter>',
  ]);
  putLines(manifest, 'permissions and other apps', /<\/application>/, [
    ...PERMISSIONS.map(name => `<uses-permission android:name="android.permission.${name}" />`),
    '<queries>',
    ...MESSENGER_SCHEMES.map(scheme => `  <intent>${view}<data android:scheme="${scheme}" /></intent>`),
    '  <intent><action android:name="android.media.action.IMAGE_CAPTURE" /></intent>',
    '</queries>',
  ]);
  // the page shrinks above the keyboard
  edit(manifest, text =>
    text.includes('windowSoftInputMode')
      ? text
      : text.replace('<activity', '<activity android:windowSoftInputMode="adjustResize"'),
  );

  const resources = join(folder, 'app/src/main/res');
  for (const [name, [colour, isLight]] of Object.entries(PAGES)) {
    mkdirSync(join(resources, name), { recursive: true });
    writeFileSync(
      join(resources, name, 'page.xml'),
      `<resources><color name="page">${colour}</color><bool name="light_page">${isLight}</bool></resources>\n`,
    );
  }
  putLines(join(resources, 'values/styles.xml'), 'status bar', /"AppTheme\.NoActionBar"/, [
    '<item name="android:windowBackground">@color/page</item>',
    '<item name="android:statusBarColor">@color/page</item>',
    '<item name="android:windowLightStatusBar">@bool/light_page</item>',
  ]);
  edit(join(folder, 'variables.gradle'), text => text.replace(/(minSdkVersion = )\d+/, `$1${OLDEST_SYSTEM}`));

  const fetchLibrary = "${project(':transistorsoft-capacitor-background-fetch').projectDir}/libs";
  putLines(join(folder, 'build.gradle'), 'library of the background refresh', /^allprojects \{/, [
    `repositories { maven { url "${fetchLibrary}" } }`,
  ]);
}

/** Each sync brings back the chat plugin's checks, which name an application where Gradle allows none. */
export function finish(folder) {
  edit(join(folder, 'capacitor-cordova-android-plugins/build.gradle'), text =>
    text.replace(/^apply from: .*build-extras-intercom\.gradle"\n/m, ''),
  );
}
