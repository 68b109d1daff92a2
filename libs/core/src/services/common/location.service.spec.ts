import { LocationService } from './location.service';

describe('LocationService', () => {
  const part = (long_name: string, ...types: string[]) => ({ long_name, types });
  const addressOf = (...address_components: ReturnType<typeof part>[]) =>
    new LocationService().getAddressData({ address_components });

  it('reads a place, whose street needs a house number', () => {
    const street = part('Elm Street', 'route');
    const city = part('Dayton', 'political', 'locality');
    const address = addressOf(street, city, part('12', 'street_number'));
    expect(address).toMatchObject({ city, streetAddress: '12 Elm Street' });
    expect(address.postal).toBeUndefined();
    expect(addressOf(street).streetAddress).toBe('');
  });
});
