import { Directive, computed, effect, inject, input, linkedSignal, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { distinctUntilChanged } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { ContactService } from '../../services/contacts/contact.service';
import { InviteService } from '../../services/contacts/invite.service';
import { InvitesFacade } from '../../store/facades/invites.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { follow } from '../../utils/follow';
import { sameItems } from '../../utils/same-items';
import { Saving } from '../../utils/saving';

/** Sees to it that a contact has an invitation, and proposes a message with its link. */
@Directive()
export abstract class ContactInviteModalBaseComponent {
  private readonly contactService = inject(ContactService);
  private readonly inviteService = inject(InviteService);
  private readonly invitesFacade = inject(InvitesFacade);
  protected readonly transloco = inject(TranslocoService);

  readonly contact = input.required<Contact>();

  readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());
  // a refusal reloads the invitations, which must not pass for a reason to ask again
  private readonly invites = follow(this.contact, contact =>
    this.invitesFacade.getDirectInvitesForContact$(contact).pipe(distinctUntilChanged(sameItems)),
  );
  private readonly areInvitesLoaded = toSignal(this.invitesFacade.directInvitesLoaded$);
  private readonly creating = new Saving();

  readonly directInvite = computed(() => this.invites()?.find(({ token }) => token));
  readonly shareURL = computed(() => {
    const [user, invite] = [this.marloUser(), this.directInvite()];
    return user && invite ? this.inviteService.getDirectInviteURL(user, invite) : '';
  });
  readonly message = computed(() => this.editedMessage() ?? this.defaultMessage());
  /** What is typed before the link is there invites nobody. */
  readonly actionButtonDisabled = computed(() => !this.message() || !this.shareURL());

  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));
  protected readonly hasFailed = signal(false);
  /** The user's own words; those typed before the link was there get it appended. */
  protected readonly editedMessage = linkedSignal<string, string | undefined>({
    source: this.shareURL,
    computation: (url, previous) =>
      previous?.source ? previous.value : previous?.value ? `${previous.value} ${url}` : undefined,
  });

  constructor() {
    effect(() => {
      // until then, whoever has been invited already would be invited once more
      if (this.marloUser() && this.areInvitesLoaded() && !this.invites()?.length) {
        untracked(() => this.createInvite());
      }
    });
  }

  private createInvite(): void {
    this.hasFailed.set(false);
    this.creating.run(
      () => this.invitesFacade.createDirectInviteForContact(this.contact(), this.message() || undefined),
      undefined,
      () => this.hasFailed.set(true),
    );
  }

  private defaultMessage(): string {
    const url = this.shareURL();
    const appName = this.transloco.translate(this.mlm()?.appName ?? '');
    return url && this.transloco.translate('contact_invite.message.default', { url, appName });
  }
}
