/*
 * Runs the tags editor and the tag picker on sample tags. The first editor is a closed loop: it is
 * given tags(), and what it emits is written back to the same signal. The picker is a modal loaded
 * on demand, which reports through a callback into picked, and the next opening starts from there.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { TagsEditorComponent } from '@marlo/shared/contacts/editing/tags-editor/tags-editor.component';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';

/**
 * The order matters: the template takes POOL.slice(5), that is '<b>', "O'Neil", '山田' and the long
 * one of 200 characters. An entry added before these changes what that editor shows.
 */
const POOL = ['vip', 'Vegan', 'event', 'Skin', 'skincare', '<b>', "O'Neil", '山田', 'very long '.repeat(20)];

@Component({
  selector: 'kit-tags',
  imports: [TagsEditorComponent, UiKitMobileModule],
  template: `
    <section id="editor">
      <h2>Tags editor</h2>
      <tags-editor
        showSuggestedTags
        [tags]="tags()"
        [contactTags]="POOL"
        [readonlytags]="['samples_sent', 'autoship']"
        (onUpdatedTags)="tags.set($event)"
      />
    </section>
    <section id="on-colour">
      <h2>Empty, and on a coloured ground</h2>
      <tags-editor />
      <tags-editor
        class="surface"
        ignoreLightDarkMode
        style="background: var(--brand-primary)"
        [tags]="POOL.slice(5)"
        [readonlytags]="['autoship']"
      />
    </section>
    <section id="picker">
      <h2>Tag picker</h2>
      <marlo-button id="many" type="STANDARD" text="Pick out of 5,000" (onClick)="pick(many)" />
      <marlo-button id="none" type="STANDARD" text="Pick out of none" (onClick)="pick([])" />
      <p>Picked: {{ picked().join(', ') }}</p>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class TagsSection {
  private readonly modalService = inject(MarloModalService);

  /**
   * A template reaches members of its class but not the constants of the module, hence the copy of
   * the reference.
   */
  protected readonly POOL = POOL;
  /**
   * 5,009 tags: the nine of POOL, then Tag 0 to Tag 4999.
   */
  protected readonly many = [...POOL, ...Array.from({ length: 5000 }, (_, index) => `Tag ${index}`)];
  protected readonly tags = signal(['Zeta', 'alpha']);
  protected readonly picked = signal(['Vegan']);

  /**
   * Reads picked() once, at the click. The callback replaces the whole selection instead of adding
   * to it.
   */
  protected pick(tags: string[]): void {
    void this.modalService.open(
      () =>
        import('@marlo/shared/contacts/editing/tag-selector-modal/tag-selector-modal.component').then(
          m => m.TagSelectorModalComponent,
        ),
      { tags, selectedTags: this.picked(), onToggle: picked => this.picked.set(picked) },
    );
  }
}
