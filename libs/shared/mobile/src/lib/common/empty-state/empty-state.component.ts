import { ChangeDetectionStrategy, Component, booleanAttribute, input, output } from '@angular/core';
import { PrimaryButtonComponent } from '../primary-button/primary-button.component';

/** An e-mail address within a title keeps its small letters. */
const ADDRESS = /(\S+@\S+)/;

/** What a list or page shows when it has nothing to show. Content placed inside, such as a picture, comes first. */
@Component({
  selector: 'empty-state',
  imports: [PrimaryButtonComponent],
  template: `
    <div class="component" [class.ignoreLightDarkTheme]="ignoreLightDarKTheme()">
      <ng-content />
      @if (icon()) {
        <i class="component__icon" aria-hidden="true" [class]="'icon-' + icon()"></i>
      }
      @if (title()) {
        <h2 class="component__title">
          @for (part of title()!.split(ADDRESS); track $index) {
            <span [class.component__address]="$odd">{{ part }}</span>
          }
        </h2>
      }
      @if (text()) {
        <p class="component__text">{{ text() }}</p>
      }
      @if (buttonText()) {
        <primary-button [text]="buttonText()" (onClick)="action.emit()" />
      }
      @if (secondaryButtonText()) {
        <button type="submit" class="component__secondary" (click)="secondaryAction.emit()">
          {{ secondaryButtonText() }}
        </button>
      }
    </div>
  `,
  styleUrl: './empty-state.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EmptyStateComponent {
  protected readonly ADDRESS = ADDRESS;

  /** The icon's name, without "icon-". */
  readonly icon = input<string | null>();
  readonly title = input<string | null>();
  readonly text = input<string | null>();
  readonly buttonText = input<string | null>();
  readonly secondaryButtonText = input<string | null>();
  /** Sets the class of that name; the colours follow the theme either way. */
  readonly ignoreLightDarKTheme = input(false, { transform: booleanAttribute });

  readonly action = output<void>();
  readonly secondaryAction = output<void>();
}
