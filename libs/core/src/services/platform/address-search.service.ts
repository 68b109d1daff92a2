/*
 * Turns typed text into suggestions and a picked suggestion into address parts. Both steps share a
 * session token: the first suggest makes it, later ones reuse it, and getPlace sends it a last
 * time and drops it. Requests go through call, which rejects on a bad status or after eight
 * seconds.
 */
import { Injectable, inject } from '@angular/core';
import { OUTSIDE_SERVICES } from '../../constants/outside-services';
import { AddressComponent } from '../common/location.service';

export interface AddressSuggestion {
  id: string;
  text: string;
}

export interface Place {
  address_components?: readonly AddressComponent[];
}

const PLACES = 'https://places.googleapis.com/v1/places';
const ANSWER_LIMIT_MS = 8000;

/** Finds addresses through Google Places. Without a key there is no search; its calls fail without a network. */
@Injectable({ providedIn: 'root' })
export class AddressSearchService {
  private readonly key = inject(OUTSIDE_SERVICES).GOOGLE_PLACES_KEY;
  /** The keystrokes up to a pick are billed as one search. */
  private sessionToken?: string;

  get isAvailable(): boolean {
    return !!this.key;
  }

  async suggest(input: string): Promise<AddressSuggestion[]> {
    this.sessionToken ??= crypto.randomUUID();
    const { suggestions = [] } = await this.call<{
      suggestions?: { placePrediction: { placeId: string; text: { text: string } } }[];
    }>(':autocomplete', { input, sessionToken: this.sessionToken });
    return suggestions.map(({ placePrediction: { placeId, text } }) => ({ id: placeId, text: text.text }));
  }

  async getPlace({ id }: AddressSuggestion): Promise<Place> {
    const query = new URLSearchParams({ fields: 'addressComponents', sessionToken: this.sessionToken ?? '' });
    // Cleared before the request, so the next typing starts a new session even if this one fails.
    this.sessionToken = undefined;
    const { addressComponents } = await this.call<{ addressComponents?: { longText: string; types?: string[] }[] }>(
      `/${encodeURIComponent(id)}?${query}`,
    );
    // Renames longText to the long_name that AddressComponent uses. Missing types become an empty
    // list, while missing components stay undefined.
    return {
      address_components: addressComponents?.map(({ longText, types = [] }) => ({ long_name: longText, types })),
    };
  }

  private async call<T>(path: string, body?: object): Promise<T> {
    const response = await fetch(PLACES + path, {
      method: body ? 'POST' : 'GET',
      headers: { 'Content-Type': 'application/json', 'X-Goog-Api-Key': this.key ?? '' },
      body: body && JSON.stringify(body),
      signal: AbortSignal.timeout(ANSWER_LIMIT_MS),
    });
    // fetch does not reject on a status such as 403, so without this check an error body would be
    // read as a result.
    if (!response.ok) {
      throw new Error(`The address search answered ${response.status}.`);
    }
    return response.json();
  }
}
