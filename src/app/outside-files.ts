import { Environment } from '../environments/environment';

export function addScript(src: string): void {
  document.head.append(Object.assign(document.createElement('script'), { src, async: true }));
}

/** Named in the host page, these would hold up a start without a network. */
export function loadOutsideFiles({ AUTH_STYLESHEET_URL: href, GOOGLE_MAPS_KEY: key }: Environment): void {
  if (href) {
    document.head.append(Object.assign(document.createElement('link'), { rel: 'stylesheet', href }));
  }
  if (key) {
    const query = new URLSearchParams({ key, libraries: 'places', language: 'en' });
    addScript(`https://maps.googleapis.com/maps/api/js?${query}`);
  }
}
