import { Directive, computed, inject, input, signal } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { MLM } from '../../constants/firms/mlm';
import { ContactService } from '../../services/contacts/contact.service';
import { amountOf, enrolledBy, kpiOf, qualificationOf } from './enrollment-tree';
import { formatFigure } from '../../utils/numbers';

/** One member of the enrollment tree, with those whom this member has enrolled. */
@Directive()
export abstract class NestedTeamBranchBaseComponent {
  private readonly contactService = inject(ContactService);

  /** Everybody who may stand in the tree. */
  readonly contacts = input.required<readonly Contact[]>();
  readonly contact = input.required<Contact>();
  readonly mlm = input<MLM>();
  readonly showFPLDetails = input(false);

  private readonly kpi = computed(() => kpiOf(this.contact()));
  readonly contactName = computed(() => this.contactService.displayFullName(this.contact()));
  /** For screen readers: some members have no name. */
  protected readonly nameInText = computed(() => this.contactService.nameInText(this.contact()));
  protected readonly formatFigure = formatFigure;
  readonly sv = computed(() => amountOf(this.kpi().sv));
  readonly psqv = computed(() => amountOf(this.kpi().psqv));
  readonly contactFPLType = computed(() => (this.showFPLDetails() ? qualificationOf(this.kpi()) : undefined));

  readonly branchOpen = signal(false);
  /** Worked out at the first opening, and then kept. */
  private readonly enrolled = signal<readonly Contact[] | undefined>(undefined);
  /** Their newest records: a member may be edited or deleted from the tree. */
  readonly filteredContacts = computed(() => {
    const enrolled = this.enrolled();
    if (!enrolled?.length) {
      return enrolled;
    }
    const newest = new Map(this.contacts().map(member => [member.id, member]));
    return enrolled.flatMap(({ id }) => newest.get(id) ?? []);
  });
  readonly noResults = computed(() => this.filteredContacts()?.length === 0);

  onBranchClick(): void {
    const bySponsorName = !!this.mlm()?.generateEnrollmentTreeBySponsorName;
    this.enrolled.update(known => known ?? enrolledBy(this.contacts(), this.contact(), bySponsorName));
    this.branchOpen.update(isOpen => !isOpen);
  }
}
