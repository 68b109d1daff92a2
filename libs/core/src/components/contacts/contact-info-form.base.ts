import { Directive, inject, input, linkedSignal, output, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { Observable, Subject, catchError, delay, of, switchMap, timer } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { Values } from '../../classes/record';
import { LocationService } from '../../services/common/location.service';
import { AddressSearchService, AddressSuggestion, Place } from '../../services/platform/address-search.service';
import { SocialService } from '../../services/social/social.service';
import { textControl, validEmail, validPhone } from './contact-validators';

const SEARCH_PAUSE_MS = 300;
const REPORT_DELAY_MS = 300;

/** The details of a new contact, which the host owns. The fields start empty, whatever the contact holds. */
@Directive()
export abstract class ContactInfoFormBaseComponent {
  private readonly addressSearch = inject(AddressSearchService);
  private readonly locationService = inject(LocationService);
  private readonly socialService = inject(SocialService);

  readonly contact = input(new Contact());
  /** For a host that binds it both ways; the form never reads it. */
  readonly valid = input(false);
  readonly contactChange = output<Contact>();
  readonly validChange = output<boolean>();

  /** The contact with all that is in the fields by now. A quick tap on the host's button comes before the outputs. */
  readonly typed = linkedSignal(() => this.contact());

  readonly form = new FormGroup({
    firstName: textControl(Validators.required),
    lastName: textControl(Validators.required),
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
    this.typedAddress.valueChanges.pipe(takeUntilDestroyed()).subscribe(address => {
      this.change(address);
      this.contactChange.emit(this.typed());
    });
    this.form.valueChanges.pipe(delay(REPORT_DELAY_MS), takeUntilDestroyed()).subscribe(() => {
      this.contactChange.emit(this.typed());
      this.validChange.emit(this.form.valid);
    });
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
    this.searched.next(text);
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
    this.typed.update(contact => new Contact({ ...contact, ...values }));
  }
}
