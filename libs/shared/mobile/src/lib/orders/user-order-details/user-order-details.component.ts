import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { EMPTY } from 'rxjs';
import { UserOrder } from '@marlo/core/classes/orders/user-order';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { follow } from '@marlo/core/utils/follow';

/** What was ordered, in a recorded order. */
@Component({
  selector: 'user-order-details',
  imports: [TranslationRootModule],
  template: `
    <h3>{{ 'products' | transloco }}:</h3>
    <ul>
      @for (product of userProducts(); track $index) {
        <li>{{ product.name }}</li>
      }
    </ul>
  `,
  styles: `
    @use '../../contacts/history/recent-history-item/entry-details';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UserOrderDetailsComponent {
  private readonly tasksQuery = inject(TasksQuery);

  readonly userOrder = input<UserOrder>();

  private readonly found = follow(this.userOrder, order =>
    order ? this.tasksQuery.getUserProductsForUserOrder(order) : EMPTY,
  );
  protected readonly userProducts = computed(() => this.found()?.filter(product => !!product) ?? []);
}
