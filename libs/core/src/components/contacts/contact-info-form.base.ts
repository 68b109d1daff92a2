import { Directive, OnInit, booleanAttribute, inject, input, model, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { Observable, Subject, catchError, of, switchMap, timer } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { Values } from '../../classes/record';
import { LocationService } from '../../services/common/location.service';
import { AddressSearchService, AddressSuggestion, Place } from '../../services/platform/address-search.service';
import { SocialService } from '../../services/social/social.service';
import { nameRequired, textControl, validEmail, validPhone } from './contact-validators';

const SEARCH_PAUSE_MS = 300;

/**
 * The details of a new contact. The host owns the contact and gets a copy with each keystroke, so that a quick tap on
 * its button saves all that was typed. The fields start empty, whatever the contact holds.
 */
@Directive()
export abstract class ContactInfoFormBaseComponent implements OnInit {
  private readonly addressSearch = inject(AddressSearchService);
  private readonly locationService = inject(LocationService);
  private readonly socialService = inject(SocialService);

  readonly contact = model(new Contact());
  readonly valid = model(false);
  readonly oneNameIsEnough = input(false, { transform: booleanAttribute });

  readonly form = new FormGroup({
    firstName: textControl(nameRequired),
    lastName: textControl(nameRequired),
    location: textControl(),
    email: textControl(validEmail),
    phone: textControl(validPhone),
    facebook_id: textControl(),
    instagram_id: textControl(),
    linkedin_id: textControl(),
  });

  /** Takes the place of the search where there is none, or once it has failed. */
  readonly typedAddress = new FormGroup({
    address1: textControl(),
    city: textControl(),
    region: textControl(),
    postal: textControl(),
    country: textControl(),
  });
  protected readonly searchesAddress = signal(this.addressSearch.isAvailable);

  private readonly searched = new Subject<string>();
  protected readonly suggestions = toSignal(
    this.searched.pipe(switchMap(text => (text ? this.suggest(text) : of([])))),
    { initialValue: [] },
  );

  constructor() {
    const { controls } = this.form;
    const follow = (control: FormControl<string>, write: (text: string) => void) =>
      control.valueChanges.pipe(takeUntilDestroyed()).subscribe(write);
    follow(controls.firstName, first_name => this.change({ first_name }));
    follow(controls.lastName, last_name => this.change({ last_name }));
    follow(controls.location, text => this.checkIfAddress(text));
    follow(controls.email, email => this.change({ email }));
    follow(controls.phone, phone => this.change({ phone }));
    follow(controls.facebook_id, id => this.setFacebookID(id));
    follow(controls.instagram_id, id => this.setInstagramID(id));
    follow(controls.linkedin_id, id => this.setLinkedinID(id));
    this.typedAddress.valueChanges.pipe(takeUntilDestroyed()).subscribe(address => this.change(address));
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => this.valid.set(this.form.valid));
  }

  ngOnInit(): void {
    const { firstName, lastName } = this.form.controls;
    if (this.oneNameIsEnough()) {
      [firstName, lastName].forEach(control => control.removeValidators(nameRequired));
      this.form.addValidators(() => nameRequired(firstName) && nameRequired(lastName));
    }
  }

  setFacebookID(id: string): void {
    this.change({ facebook_id_override: id ? this.socialService.cleanFacebookID(id) : null });
  }

  setInstagramID(id: string): void {
    this.change({ instagram_id: id ? this.socialService.cleanInstagramID(id) : null });
  }

  setLinkedinID(id: string): void {
    this.change({ linkedin_id: id ? this.socialService.cleanLinkedinID(id) : null });
  }

  checkIfAddress(text: string): void {
    this.searched.next(text.trim());
    if (!text) {
      this.typedAddress.reset();
    }
  }

  handleAddressChange({ address_components }: Place): void {
    if (address_components) {
      const { city, region, country, postal, streetAddress } = this.locationService.getAddressData({
        address_components,
      });
      this.typedAddress.setValue({
        address1: streetAddress,
        city: city?.long_name ?? '',
        region: region?.long_name ?? '',
        postal: postal?.long_name ?? '',
        country: country?.long_name ?? '',
      });
    }
  }

  protected async pickAddress(suggestion: AddressSuggestion): Promise<void> {
    const { location } = this.form.controls;
    location.setValue(suggestion.text, { emitEvent: false });
    this.searched.next('');
    try {
      const place = await this.addressSearch.getPlace(suggestion);
      if (location.value === suggestion.text) {
        this.handleAddressChange(place);
      }
    } catch {
      this.typeAddress();
    }
  }

  private suggest(text: string): Observable<AddressSuggestion[]> {
    return timer(SEARCH_PAUSE_MS).pipe(
      switchMap(() => this.addressSearch.suggest(text)),
      catchError(() => {
        this.typeAddress();
        return of([]);
      }),
    );
  }

  private typeAddress(): void {
    this.typedAddress.reset({ address1: this.form.controls.location.value });
    this.searchesAddress.set(false);
  }

  private change(values: Values<Contact>): void {
    this.contact.update(contact => new Contact({ ...contact, ...values }));
  }
}
