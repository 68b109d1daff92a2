/** The signed-in user's language, known before the stored state has been read. */
export const LANGUAGE_KEY = 'marlo_language';

/** The service worker keeps the texts that pass through it, and those of a first start came before it. */
export function keepLanguageOffline(): void {
  navigator.serviceWorker?.addEventListener('controllerchange', () => {
    const lang = localStorage.getItem(LANGUAGE_KEY);
    if (lang) {
      fetch(`i18n/${lang}.json`).catch((error: unknown) => console.warn(error));
    }
  });
}
