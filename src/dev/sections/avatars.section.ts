import { ChangeDetectionStrategy, Component } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactType, ProspectStatus } from '@marlo/core/constants/contacts/contact-types';
import { CoreModule } from '@marlo/core/modules/core.module';
import { AvatarTextComponent } from '@marlo/shared/common/avatar-text/avatar-text.component';
import { AvatarComponent } from '@marlo/shared/common/avatar/avatar.component';

const ANNA = { first_name: 'anna', last_name: 'lee' };

@Component({
  selector: 'kit-avatars',
  imports: [AvatarComponent, AvatarTextComponent, CoreModule],
  template: `
    <section id="avatars">
      <h2>Sizes</h2>
      <div class="row">
        <avatar smallest [contact]="anna" />
        <avatar smaller [contact]="anna" />
        <avatar small [contact]="anna" />
        <avatar [contact]="anna" />
        <avatar medium [contact]="anna" />
        <avatar large [contact]="marked[1]" />
        <avatar largest [contact]="marked.at(-1)" />
      </div>
      <h2>Looks</h2>
      <div class="row">
        <avatar grey [contact]="anna" />
        <avatar inverted [contact]="anna" />
        <avatar rectangle [contact]="pictured" />
        <avatar [contact]="pictured" />
        <avatar hideImg [contact]="pictured" />
        <avatar />
        @for (contact of odd; track $index) {
          <avatar [contact]="contact" />
        }
      </div>
      <h2>Marks</h2>
      <div class="row">
        @for (contact of marked; track $index) {
          <avatar [contact]="contact" />
        }
      </div>
      <h2>Beside a sentence</h2>
      <div>
        <avatar-text message="How did it go with <span>Anna Lee</span>?" [contact]="anna" />
        <avatar-text
          size="small"
          [message]="'When will you call <span>' + 'Anna'.repeat(20) + '</span>?'"
          [contact]="anna"
        />
      </div>
    </section>
    <section id="countries">
      <h2>Flags and phone numbers</h2>
      @for (contact of abroad; track $index) {
        <div class="row">
          <country-flag [countryName]="contact.country" />
          <format-number-national [contact]="contact" [showLink]="!$last" />
        </div>
      }
    </section>
  `,
  styles: `
    country-flag ::ng-deep img {
      display: block;
      width: 1.5rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class AvatarsSection {
  protected readonly anna = new Contact(ANNA);
  protected readonly pictured = new Contact({ ...ANNA, picture_url: '/assets/img/marlo.svg' });
  protected readonly odd = [
    { ...ANNA, picture_url: '/assets/img/missing.png' },
    { last_name: '山田' },
    { first_name: '🌸', last_name: '<b>' },
  ].map(values => new Contact(values));
  protected readonly marked = [
    ...Object.values(ProspectStatus).map(prospect_status => ({ contact_type: ContactType.Prospect, prospect_status })),
    { contact_type_guessed: ContactType.Prospect, contact_type_guessed_percentage: 0.8 },
    { given_sample: true },
    { contact_type_guessed: ContactType.Prospect, contact_type_guessed_percentage: 0.8, given_sample: true },
    { contact_type: ContactType.Prospect, prospect_status: ProspectStatus.HOT, given_sample: true },
  ].map(values => new Contact({ ...ANNA, ...values }));
  protected readonly abroad = [
    { country: 'United States', phone: '+14155550132' },
    { country: 'france', phone: '0612345678' },
    { country: 'JAPAN', phone: '+819012345678' },
  ].map(values => new Contact(values));
}
