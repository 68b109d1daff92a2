import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { Notification } from '@marlo/core/classes/user/notification';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { isWebAddress } from '@marlo/core/utils/web-address';

/** One notification in full, on a panel under its list. */
@Component({
  selector: 'notification-detail',
  imports: [TranslationRootModule],
  template: `
    <button
      type="button"
      class="component__close"
      [attr.aria-label]="'notifications.close' | transloco"
      (click)="closed.emit()"
    >
      <i class="icon-cross" aria-hidden="true"></i>
    </button>
    <div #text class="component__text" role="region" tabindex="0" [attr.aria-label]="notification().title">
      @if (picture(); as picture) {
        <img alt="" [src]="picture" (error)="brokenPicture.set(picture)" />
      }
      <div class="component__head">
        <h2>{{ notification().title }}</h2>
        <p>{{ notification().subtitle }}</p>
      </div>
      @if (buttonText()) {
        <button type="button" class="component__action" (click)="action.emit()">
          {{ buttonText() }}
          <i aria-hidden="true" [class]="buttonIcon()"></i>
        </button>
      }
      <p class="component__message">{{ notification().message_body }}</p>
    </div>
  `,
  styleUrl: './notification-detail.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NotificationDetailComponent {
  readonly notification = input.required<Notification>();
  /** Without one, there is no button. */
  readonly buttonText = input<string | null>();
  readonly buttonIcon = input('icon-arrow-right');

  readonly action = output<void>();
  readonly closed = output<void>();

  private readonly text = viewChild.required<ElementRef<HTMLElement>>('text');

  protected readonly brokenPicture = signal('');
  protected readonly picture = computed(() => {
    const { image_url } = this.notification();
    return isWebAddress(image_url) && image_url !== this.brokenPicture() ? image_url : undefined;
  });

  constructor() {
    // each is read from its beginning, by a screen reader too
    afterRenderEffect(() => {
      this.notification();
      const { nativeElement } = this.text();
      nativeElement.scrollTop = 0;
      nativeElement.focus({ preventScroll: true });
    });
  }
}
