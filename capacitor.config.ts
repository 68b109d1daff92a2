import type { CapacitorConfig } from '@capacitor/cli';
import packageJson from './package.json';
import { environment } from './src/environments/environment.aubrel-mobile';

/** The app's own address is `<scheme>://<app id>`. */
const { protocol, host } = new URL(environment.BASE_URL_MOBILE);

/** The support chat's own code needs its id from the start on. */
const plugins = Object.keys(packageJson.dependencies).filter(
  name => name !== 'cordova-plugin-intercom' || environment.INTERCOM_APP_ID,
);

const config: CapacitorConfig & { urlScheme: string } = {
  appId: host,
  appName: 'Marlo',
  /** Read by `tools/phone.mjs`. */
  urlScheme: protocol.slice(0, -1),
  webDir: 'dist/browser',
  includePlugins: plugins,
  android: {
    // Android's web view tells the page nothing of the system's bars
    adjustMarginsForEdgeToEdge: 'auto',
    // before Android 15 this one would lay the page beneath the status bar; there the theme colours it
    includePlugins: plugins.filter(name => name !== '@capacitor/status-bar'),
  },
  // the push plugin handles the messages
  ios: { handleApplicationNotifications: false },
  plugins: {
    // from Android 15 on nobody else makes room for the keyboard
    Keyboard: { resizeOnFullScreen: true },
  },
  cordova: {
    preferences: {
      'intercom-app-id': environment.INTERCOM_APP_ID,
      'intercom-android-api-key': process.env['INTERCOM_ANDROID_API_KEY'] ?? '',
      'intercom-ios-api-key': process.env['INTERCOM_IOS_API_KEY'] ?? '',
    },
  },
};

export default config;
