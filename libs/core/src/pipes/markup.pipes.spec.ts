/*
 * Renders both markup pipes through `[innerHTML]` in a real template, since only the resulting
 * elements show whether a parameter was taken as text or as markup.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { of } from 'rxjs';
import { TranslationRootModule } from '../modules/translation-root.module';

@Component({
  imports: [TranslationRootModule],
  template: `
    <p [innerHTML]="key | translocoHtml: { name, count: 1 }"></p>
    <p [innerHTML]="name | escapeHtml"></p>
  `,
})
class HostComponent {
  readonly key = 'owes';
  /**
   * Holds a tag, a quote and an ampersand; unescaped, the link would become an element.
   */
  readonly name = `<a href="x">O'Neil & Co</a>`;
}

describe('texts rendered as markup', () => {
  it('keep their own markup, and show a name as it was typed', () => {
    const texts = { owes: '<b>{name}</b> has {count, plural, one {# task} other {# tasks}}' };
    const transloco = TestBed.inject(TranslocoService);
    transloco.setTranslation(texts, 'en');
    // The pipe loads its language before it translates; the stub answers at once, so one
    // `detectChanges` is enough and no request goes out.
    vi.spyOn(transloco, 'load').mockReturnValue(of(texts));
    const fixture = TestBed.createComponent(HostComponent);
    fixture.detectChanges();

    const { name } = fixture.componentInstance;
    const host: HTMLElement = fixture.nativeElement;
    // `textContent` undoes the escaping, so the name must read exactly as typed; a count of 1
    // picks the `one` form, "1 task".
    expect([...host.querySelectorAll('p')].map(p => p.textContent)).toEqual([`${name} has 1 task`, name]);
    // The `<b>` of the text itself is the only element allowed in either paragraph.
    expect([...host.querySelectorAll('p *')].map(element => element.tagName)).toEqual(['B']);
  });
});
