/*
 * Lays out the account settings, four checklist items and two sets of legal links with fixed
 * inputs and no state of its own. Inputs such as clickable="false" are plain attributes, so the
 * component is handed the text 'false', which is truthy in JavaScript until the input converts it.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AccountsComponent } from '@marlo/shared/settings/accounts/accounts.component';
import { ChecklistItemComponent } from '@marlo/shared/settings/checklist-item/checklist-item.component';
import { LegalLinksComponent } from '@marlo/shared/settings/legal-links/legal-links.component';

@Component({
  selector: 'kit-settings',
  imports: [AccountsComponent, ChecklistItemComponent, LegalLinksComponent],
  template: `
    <section>
      <accounts />
    </section>
    <section>
      <h2>Checklist</h2>
      <checklist-item text="Open" />
      <checklist-item checked text="Done" />
      <checklist-item active processing text="Under way" />
      <checklist-item clickable="false" text="Leads nowhere" />
    </section>
    <section>
      <h2>Legal links</h2>
      <legal-links size="small" />
      <legal-links size="large" terms="false" />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class SettingsSection {}
