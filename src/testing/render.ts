/*
 * Draws a component in the test bed and returns helpers that read and operate it by what a user
 * sees. Each helper that changes something also runs change detection, so a test can read the
 * result right after.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { loadEnglishTexts } from './english-texts';

/** Shows a component in English, with the few things that a test does to it. */
export function render<C>(component: Type<C>, inputs: Record<string, unknown> = {}) {
  // The texts come before the component, so that its first drawing has them. This injects a
  // service, so a test must configure its providers before it calls render.
  loadEnglishTexts();
  const fixture = TestBed.createComponent(component);
  const element = fixture.nativeElement as HTMLElement;
  const set = (values: Record<string, unknown>) => {
    Object.entries(values).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
    fixture.detectChanges();
  };
  const buttons = () => [...element.querySelectorAll('button')];
  // An aria-label wins over the text, and line breaks and indents of the template shrink to single
  // spaces.
  const nameOf = (button: Element) =>
    button.getAttribute('aria-label') ?? button.textContent.replace(/\s+/g, ' ').trim();
  const all = <E extends HTMLElement>(selector: string) => [...element.querySelectorAll<E>(selector)];
  // The first change detection happens in here, after the inputs are set, so required inputs have
  // their values by then.
  set(inputs);

  return {
    fixture,
    element,
    instance: fixture.componentInstance,
    set,
    all,
    texts: (selector: string) => all(selector).map(found => found.textContent.replace(/\s+/g, ' ').trim()),
    /** Does something to it, and draws what follows. */
    act(action: () => void) {
      action();
      fixture.detectChanges();
    },
    buttonNames: () => buttons().map(nameOf),
    tap(name: string) {
      // The name must match in full, and the first such button is clicked. Without a match this
      // throws, which ends the test.
      buttons()
        .find(button => nameOf(button) === name)!
        .click();
      fixture.detectChanges();
    },
  };
}
