import { Directive, ElementRef, inject } from '@angular/core';
import { HapticsService } from '../services/platform/haptics.service';

/** Lets the user feel a tap on its host, where the phone can. */
@Directive({ selector: '[tapticClick]', host: { '(click)': 'clickEvent()' } })
export class TapticClickDirective {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly haptics = inject(HapticsService);

  clickEvent(): void {
    if (!this.host.matches(':disabled')) {
      void this.haptics.selection();
    }
  }
}
