import { Directive, OnInit, inject, input, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '../../../classes/contacts/contact';
import { UserFacade } from '../../../store/facades/user.facade';

/** A picture that can be replaced. Its host uploads the new one. */
@Directive()
export abstract class UploadProfilePictureBaseComponent implements OnInit {
  /** Without one, it is the user's own picture. */
  readonly contact = input<Contact>();
  readonly onSelected = output<Blob>();

  readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  /** Null where it can't be loaded. */
  readonly avatarImage = signal<string | null>(null);

  get pictureURL(): string {
    return (this.contact() ?? this.marloUser())?.getPictureURL() ?? '';
  }

  ngOnInit(): void {
    this.avatarImage.set(this.pictureURL);
  }
}
