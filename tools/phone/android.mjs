import { join } from 'node:path';
import { MESSENGER_SCHEMES, edit, putLines } from './edit.mjs';

const PERMISSIONS = [
  'READ_CONTACTS',
  // the plugin asks for both at once; the app only reads
  'WRITE_CONTACTS',
  'POST_NOTIFICATIONS',
];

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

  const fetchLibrary = "${project(':transistorsoft-capacitor-background-fetch').projectDir}/libs";
  putLines(join(folder, 'build.gradle'), 'library of the background refresh', /^allprojects \{/, [
    `repositories { maven { url "${fetchLibrary}" } }`,
  ]);
}
