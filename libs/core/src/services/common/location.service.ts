import { Injectable } from '@angular/core';

/** One part of an address, as the address search names it. */
export interface AddressComponent {
  types: string[];
  long_name: string;
}

export interface AddressData {
  city?: AddressComponent;
  region?: AddressComponent;
  country?: AddressComponent;
  postal?: AddressComponent;
  /** Empty unless both the house number and the street are known. */
  streetAddress: string;
}

/** Reads the places that the address search finds. */
@Injectable({ providedIn: 'root' })
export class LocationService {
  getAddressData({ address_components }: { address_components: readonly AddressComponent[] }): AddressData {
    const find = (type: string) => address_components.find(({ types }) => types.includes(type));
    const houseNumber = find('street_number');
    const street = find('route');
    return {
      city: find('locality'),
      region: find('administrative_area_level_1'),
      country: find('country'),
      postal: find('postal_code'),
      streetAddress: houseNumber && street ? `${houseNumber.long_name} ${street.long_name}` : '',
    };
  }
}
