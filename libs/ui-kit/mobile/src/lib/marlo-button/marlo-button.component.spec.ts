/*
 * Checks how a tap on the button travels through a form and a clickable row, and which types leave
 * room for a glyph.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormsModule } from '@angular/forms';
import { MarloButtonComponent } from './marlo-button.component';

/**
 * Each handler adds its name to one list, so a second submit or a tap that reaches the row would
 * show up as an extra entry.
 */
@Component({
  imports: [FormsModule, MarloButtonComponent],
  template: `
    <!-- eslint-disable-next-line -->
    <div (click)="events.push('row')">
      <form (ngSubmit)="events.push('submit')">
        <marlo-button text="Save" [disabled]="disabled" (click)="events.push('tag')" (onClick)="events.push('save')" />
      </form>
    </div>
  `,
})
class RowComponent {
  disabled = false;
  readonly events: string[] = [];
}

describe('MarloButtonComponent', () => {
  it('submits its form once, and keeps the tap from the row around it', async () => {
    const row = TestBed.createComponent(RowComponent);
    row.autoDetectChanges();
    await row.whenStable();
    row.nativeElement.querySelector('button').click();
    // Submitting is the default action of the click and so comes after its listeners.
    expect(row.componentInstance.events).toEqual(['save', 'tag', 'submit']);
  });

  // SECONDARY has the place only with an icon, TOGGLE even without one, and the other three not
  // even with one.
  it.each([
    ['PRIMARY', 'icon-phone', false],
    ['STANDARD', 'icon-phone', false],
    ['TEXT', 'icon-phone', false],
    ['SECONDARY', 'icon-phone', true],
    ['SECONDARY', undefined, false],
    ['TOGGLE', undefined, true],
  ])('of type %s with the icon %s has a place for a glyph: %s', async (type, icon, hasGlyph) => {
    const button = TestBed.createComponent(MarloButtonComponent);
    button.autoDetectChanges();
    button.componentRef.setInput('type', type);
    button.componentRef.setInput('icon', icon);
    await button.whenStable();
    expect(!!button.nativeElement.querySelector('.button-icon')).toBe(hasGlyph);
  });
});
