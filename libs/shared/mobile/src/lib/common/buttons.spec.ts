import { Component, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { HapticsService } from '@marlo/core/services/platform/haptics.service';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { SharedMobileModule } from '../shared-mobile.module';
import { ActionSheetModule } from './action-sheet/action-sheet.module';
import { EmptyStateComponent } from './empty-state/empty-state.component';
import { MenuButtonComponent } from './menu-button/menu-button.component';
import { ModalButtonComponent } from './modal-button/modal-button.component';
import { PrimaryButtonComponent } from './primary-button/primary-button.component';

@Component({
  imports: [ActionSheetModule, EmptyStateComponent, MenuButtonComponent, ModalButtonComponent, PrimaryButtonComponent],
  template: `
    <action-sheet (cancel)="heard.push('cancel')">
      <action-sheet-button text="Sheet" [disabled]="disabled()" (click)="heard.push('tap')" />
      <input type="file" />
    </action-sheet>
    <modal-button text="Modal" [disabled]="disabled()" (click)="heard.push('tap')" />
    <menu-button text="Menu" [disabled]="disabled()" (click)="heard.push('tap')" />
    <form (submit)="heard.push('submit'); $event.preventDefault()">
      <primary-button text="Sign in" [disabled]="disabled()" (onClick)="heard.push('tap')" />
    </form>
    <empty-state
      buttonText="Add"
      secondaryButtonText="Import"
      (action)="heard.push('action')"
      (secondaryAction)="heard.push('secondary')"
      (click)="heard.push('around')"
    />
  `,
})
class HostComponent {
  readonly disabled = input(false);
  readonly heard: string[] = [];
}

describe('the common buttons', () => {
  function show(disabled = false) {
    const haptics = { selection: () => view.instance.heard.push('tick') };
    TestBed.configureTestingModule({
      imports: [SharedMobileModule],
      providers: [provideWholeStore([]), { provide: HapticsService, useValue: haptics }],
    });
    const view: ReturnType<typeof render<HostComponent>> = render(HostComponent, { disabled });
    return view;
  }

  it.each([
    ['Sheet', ['tick', 'tap']],
    ['Modal', ['tick', 'tap']],
    ['Menu', ['tick', 'tap']],
    ['Close', ['cancel']],
    ['Sign in', ['tap', 'submit']],
    ['Add', ['action']],
    ['Import', ['secondary', 'around']],
  ])('a tap on %s brings %o', (name, expected) => {
    const { tap, instance } = show();
    tap(name);
    expect(instance.heard).toEqual(expected);
  });

  it('do nothing while they are disabled', () => {
    const { tap, element, instance } = show(true);
    ['Sheet', 'Modal', 'Menu', 'Sign in'].forEach(tap);
    element.querySelector<HTMLElement>('action-sheet-button span')!.click();
    expect(instance.heard).toEqual([]);
  });

  it('a sheet stays when the user leaves a file picker in it', () => {
    const { element, instance } = show();
    element.querySelector('input')!.dispatchEvent(new Event('cancel', { bubbles: true }));
    expect(instance.heard).toEqual([]);
  });

  it.each([
    ['DANGER', 'danger'],
    ['danger', 'primary'],
    [undefined, 'primary'],
  ])('a primary button of type %s looks %s, and stays so', (type, look) => {
    const { element, set } = render(PrimaryButtonComponent, { type });
    set({ type: 'SECONDARY' });
    expect(element.querySelector('button')!.className).toBe(look);
  });
});
