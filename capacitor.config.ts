import type { CapacitorConfig } from '@capacitor/cli';
import { environment } from './src/environments/environment.aubrel-mobile';

/** The app's own address is `<scheme>://<app id>`. */
const { protocol, host } = new URL(environment.BASE_URL_MOBILE);

const config: CapacitorConfig & { urlScheme: string } = {
  appId: host,
  appName: 'Marlo',
  /** Read by `tools/phone.mjs`. */
  urlScheme: protocol.slice(0, -1),
  webDir: 'dist/browser',
  // Android's web view tells the page nothing of the system's bars
  android: { adjustMarginsForEdgeToEdge: 'auto' },
  // the push plugin handles the messages
  ios: { handleApplicationNotifications: false },
  cordova: {
    preferences: {
      'intercom-app-id': environment.INTERCOM_APP_ID,
      'intercom-android-api-key': process.env['INTERCOM_ANDROID_API_KEY'] ?? '',
      'intercom-ios-api-key': process.env['INTERCOM_IOS_API_KEY'] ?? '',
    },
  },
};

export default config;
