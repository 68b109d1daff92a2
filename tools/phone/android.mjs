import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { MESSENGER_SCHEMES, edit, putLines, setAttributes } from './edit.mjs';

const PERMISSIONS = [
  'READ_CONTACTS',
  // the plugin asks for both at once; the app only reads
  'WRITE_CONTACTS',
  'POST_NOTIFICATIONS',
];

/** What Google Play asks for. */
const NEWEST_SYSTEM = 36;
/** The oldest build tools that know that system. */
const BUILD_TOOLS = '8.9.1';

/** The places in which an app keeps data, each also as "device_…". */
const DATA = ['root', 'file', 'database', 'sharedpref'];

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
  // a backup would bring the session and all contacts to whoever holds it
  setAttributes(manifest, 'application', {
    'xmlns:tools': 'http://schemas.android.com/tools',
    'android:allowBackup': 'false',
    'android:dataExtractionRules': '@xml/data_extraction_rules',
    // a plugin's library may say otherwise
    'tools:replace': 'android:allowBackup',
  });
  const excluded = [...DATA, ...DATA.map(name => `device_${name}`), 'external']
    .map(domain => `<exclude domain="${domain}" path="." />`)
    .join('');
  mkdirSync(join(resources, 'xml'), { recursive: true });
  writeFileSync(
    join(resources, 'xml/data_extraction_rules.xml'),
    `<data-extraction-rules>
  <cloud-backup>${excluded}</cloud-backup>
  <device-transfer>${excluded}</device-transfer>
</data-extraction-rules>\n`,
  );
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
  edit(join(folder, 'variables.gradle'), text =>
    text
      .replace(/(minSdkVersion = )\d+/, `$1${OLDEST_SYSTEM}`)
      .replace(/((?:compile|target)SdkVersion = )\d+/g, `$1${NEWEST_SYSTEM}`),
  );

  edit(join(folder, 'build.gradle'), text =>
    text.replace(/(com\.android\.tools\.build:gradle:)8\.[0-8]\.\d+/, `$1${BUILD_TOOLS}`),
  );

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
