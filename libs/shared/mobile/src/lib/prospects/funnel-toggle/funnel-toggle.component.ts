/*
 * Renders a labelled switch for filling the funnel, while its state, saving and toggling come from
 * the base class. The switch is inert until a user is present and during a save, so a second press
 * cannot overlap the first.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FillFunnelToggleBaseComponent } from '@marlo/core/components/prospects/fill-funnel-toggle.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloToggleComponent } from '@marlo/ui-kit/marlo-toggle/marlo-toggle.component';

/**
 * The hint names the state that a press leads to: with fillFunnel() true it reads 'off'. It is
 * hidden from screen readers, which get the headline as the label. For inert, an empty attribute
 * switches it on and null removes it.
 */
@Component({
  selector: 'funnel-toggle',
  imports: [MarloToggleComponent, TranslationRootModule],
  template: `
    @let appName = marloUser()?.getPartnerMLM()?.appName ?? '' | transloco;
    @let headline = 'funnel-toggle.message.headline' | transloco: { appName };
    <p>{{ headline }}</p>
    <div class="component__switch">
      <marlo-toggle
        [attr.inert]="!marloUser() || isSaving() ? '' : null"
        [ariaLabel]="headline"
        [_value]="fillFunnel()"
        (valueChanged)="toggleFillFunnel()"
      />
      <span class="component__hint" aria-hidden="true">
        @if (fillFunnel()) {
          <img width="12" height="12" src="/assets/img/toggle_arrow_left.svg" [alt]="'arrow_left' | transloco" />
          {{ 'off' | transloco }}
        } @else {
          {{ 'on' | transloco }}
          <img width="12" height="12" src="/assets/img/toggle_arrow_right.svg" [alt]="'arrow_right' | transloco" />
        }
      </span>
    </div>
  `,
  styleUrl: './funnel-toggle.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FunnelToggleComponent extends FillFunnelToggleBaseComponent {}
