import { existsSync, readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import plist from 'plist';
import { root } from '../setup.mjs';
import { MESSENGER_SCHEMES, edit, putLines } from './edit.mjs';

/** The oldest system whose web view runs the app. */
const OLDEST_SYSTEM = '16.4';

/** Apple's codes for languages that have another one here. */
const LANGUAGE_CODES = { in: 'id', ma: 'ms', no: 'nb', pt: 'pt-BR', zh: 'zh-Hant' };

const REASONS = {
  NSContactsUsageDescription: 'Marlo reads your contacts so that you can choose whom to add as prospects.',
  NSCameraUsageDescription: 'Marlo uses the camera when you take a picture for a profile or for your content.',
  NSPhotoLibraryUsageDescription:
    'Marlo opens your photos when you choose a picture for a profile, your content or a message to support.',
  NSPhotoLibraryAddUsageDescription: 'Marlo saves a picture to your photos when you ask it to.',
};

/** Puts into the project what the app and its plugins need. */
export function prepare(folder, { appId, urlScheme }) {
  const app = join(folder, 'App/App');
  const languages = readdirSync(join(root, 'src/i18n')).flatMap(file => /^(\w+)\.json$/.exec(file)?.[1] ?? []);

  edit(join(app, 'Info.plist'), text =>
    plist.build({
      ...plist.parse(text),
      ...REASONS,
      // the system's own menus and pickers then speak the user's language
      CFBundleLocalizations: languages.map(language => LANGUAGE_CODES[language] ?? language),
      CFBundleURLTypes: [{ CFBundleURLName: appId, CFBundleURLSchemes: [urlScheme] }],
      LSApplicationQueriesSchemes: MESSENGER_SCHEMES,
      UIBackgroundModes: ['fetch', 'remote-notification'],
      BGTaskSchedulerPermittedIdentifiers: ['com.transistorsoft.fetch'],
    }),
  );
  const entitlements = join(app, 'App.entitlements');
  if (!existsSync(entitlements)) {
    // signing for the store turns this into "production"
    writeFileSync(entitlements, plist.build({ 'aps-environment': 'development' }));
  }

  edit(join(folder, 'App/Podfile'), text =>
    text
      .replace(/^ENV\['ONESIGNAL.*\n/m, '')
      // the push client's location part would have to give a reason for its use
      .replace(/^platform :ios, .*/m, `ENV['ONESIGNAL_DISABLE_LOCATION'] = 'true'\nplatform :ios, '${OLDEST_SYSTEM}'`),
  );
  edit(join(folder, 'App/App.xcodeproj/project.pbxproj'), text =>
    text
      .replace(/(IPHONEOS_DEPLOYMENT_TARGET = )[\d.]+/g, `$1${OLDEST_SYSTEM}`)
      .replace(/^\s*CODE_SIGN_ENTITLEMENTS = .*\n/gm, '')
      .replace(/^(\s*)INFOPLIST_FILE = App\/Info.plist;/gm, '$1CODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n$&'),
  );

  // the system takes background tasks only while the app is starting
  const delegate = join(app, 'AppDelegate.swift');
  putLines(delegate, 'imports', /^import Capacitor/, ['import TSBackgroundFetch']);
  putLines(delegate, 'background refresh', /didFinishLaunchingWithOptions/, [
    'TSBackgroundFetch.sharedInstance().didFinishLaunching()',
  ]);
}
