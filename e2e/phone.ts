import { Marlo, MarloOptions, startMarlo } from './support.ts';

/** The plugins that the fake shell has, with their methods. */
const PLUGINS = {
  App: [],
  BackgroundFetch: ['configure', 'finish'],
  Browser: ['open', 'close'],
  Network: ['getStatus'],
  Contacts: ['requestPermissions', 'pickContact', 'getContacts'],
  Clipboard: ['write'],
  Share: ['share'],
  NativeSettings: ['open'],
  FileOpener: ['open'],
  Filesystem: ['writeFile', 'deleteFile', 'rmdir'],
  OneSignalCapacitor: ['initialize', 'login', 'logout', 'addEmail', 'requestPermission', 'getPushSubscriptionOptedIn'],
};

interface PluginCall {
  /** Such as "BackgroundFetch.finish". */
  name: string;
  options: unknown;
}

interface Shell {
  calls: PluginCall[];
  answers: Record<string, unknown>;
  listeners: Record<string, (event: unknown) => void>;
}

export interface MarloOnPhone extends Marlo {
  /** What the plugin's method of that name was given, call by call, since the page was loaded. */
  callsOf(name: string): Promise<unknown[]>;
  /** What this method of a plugin answers from now on. */
  answer(name: string, value: unknown): Promise<void>;
  /** An event of a plugin, such as "App.appUrlOpen"; sent as soon as the app listens. */
  send(name: string, event: object): Promise<void>;
  /** What the shell tells the page itself. */
  fire(event: 'pause' | 'resume' | 'backbutton'): Promise<void>;
}

/** The app in a fake of a phone's shell, Android's unless the user agent is an iPhone's: the plugins' own scripts run, and talk to the fake. */
export async function startOnPhone(options?: MarloOptions): Promise<MarloOnPhone> {
  const marlo = await startMarlo(options);
  const { page } = marlo;
  await marlo.context.addInitScript(installShell, PLUGINS);
  return {
    ...marlo,
    async callsOf(name) {
      const calls = await page.evaluate(() => (window as unknown as { shell: Shell }).shell.calls);
      return calls.filter(call => call.name === name).map(call => call.options);
    },
    answer: (name, value) =>
      page.evaluate(answers => void Object.assign((window as unknown as { shell: Shell }).shell.answers, answers), {
        [name]: value,
      }),
    async send(name, event) {
      await page.waitForFunction(
        ([name, event]) => {
          const listener = (window as unknown as { shell: Shell }).shell.listeners[name];
          listener?.(event);
          return !!listener;
        },
        [name, event] as const,
      );
    },
    fire: event => page.evaluate(type => void document.dispatchEvent(new Event(type)), event),
  };
}

function installShell(plugins: Record<string, string[]>): void {
  const answers = {
    'Network.getStatus': { connected: true },
    'Contacts.requestPermissions': { contacts: 'granted' },
    'OneSignalCapacitor.requestPermission': { permission: true },
  };
  const shell: Shell = { calls: [], listeners: {}, answers };
  const Capacitor = {
    isNativePlatform: () => true,
    PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
      name,
      methods: [{ name: 'addListener' }, ...methods.map(name => ({ name, rtype: 'promise' }))],
    })),
    async nativePromise(plugin: string, method: string, options: unknown) {
      shell.calls.push({ name: `${plugin}.${method}`, options });
      return shell.answers[`${plugin}.${method}`] ?? { status: 2 };
    },
    nativeCallback(plugin: string, _: string, { eventName }: { eventName: string }, listener: () => void) {
      shell.listeners[`${plugin}.${eventName}`] = listener;
    },
  };
  // a Cordova plugin: its arguments end with the callbacks for success and failure
  const intercom = new Proxy(
    {},
    {
      get:
        (_, method: string) =>
        (...args: unknown[]) => {
          shell.calls.push({ name: `intercom.${method}`, options: args.slice(0, -2)[0] });
          (args.at(-2) as () => void)();
        },
    },
  );
  const bridge = navigator.userAgent.includes('iPhone')
    ? { webkit: { messageHandlers: { bridge: {} } } }
    : { androidBridge: {} };
  Object.assign(window, { shell, Capacitor, intercom, ...bridge });
}
