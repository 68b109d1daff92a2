import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { AvatarComponent } from '../../../common/avatar/avatar.component';

/** One category as a row: its picture, its name and a chevron. */
@Component({
  selector: 'content-category',
  imports: [AvatarComponent],
  template: `
    <button type="button" class="list-row" (click)="selectCategory(category().name)">
      <span class="component__picture" aria-hidden="true">
        @if (useAvatar()) {
          <avatar fill [contact]="marloUser()" />
        } @else {
          <i [class]="'icon-' + icon()"></i>
        }
      </span>
      <span class="list-row__text"
        ><span class="list-row__title">{{ category().name }}</span></span
      >
      <i class="icon-chevron-right" aria-hidden="true"></i>
    </button>
  `,
  styles: `
    @use 'list-row';
    @use 'mixins';

    .list-row {
      height: 85px;
      padding-block: 0;
    }

    .component__picture {
      @include mixins.icon-tile(64px);

      overflow: hidden;
      border-radius: 50%;
    }
  `,
  host: { style: 'display: block' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentCategoryComponent {
  readonly category = input.required<{ name: string }>();
  readonly icon = input('content');
  /** The user's own picture in place of the icon. */
  readonly useAvatar = input(false, { transform: booleanAttribute });
  readonly onSelectCategory = output<string>();

  protected readonly marloUser = toSignal(inject(UserFacade).marloUser$);

  selectCategory(name: string): void {
    this.onSelectCategory.emit(name);
  }
}
