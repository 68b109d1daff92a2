import { ScrollingModule } from '@angular/cdk/scrolling';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  model,
  output,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Content } from '@marlo/core/classes/content/content';
import { ContentType } from '@marlo/core/constants/content-types';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContentNamePipe, contentName } from '@marlo/core/pipes/content-name.pipe';
import { filterByText } from '@marlo/core/pipes/filter-by-text';
import { ContentFacade } from '@marlo/core/store/facades/content.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { LoaderComponent } from '../../../common/loader/loader.component';
import { NoFilterResultsComponent } from '../../../common/no-filter-results/no-filter-results.component';
import { ContentTileComponent } from '../content-tile/content-tile.component';

/** Items to pick one of, under a field that finds them by name. What is placed inside shows for an empty library. */
@Component({
  selector: 'content-choice-list',
  imports: [
    ContentNamePipe,
    ContentTileComponent,
    LoaderComponent,
    NoFilterResultsComponent,
    ScrollingModule,
    TranslationRootModule,
    ViewportSizeDirective,
  ],
  templateUrl: './content-choice-list.component.html',
  styleUrl: './content-choice-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentChoiceListComponent {
  readonly contents = input.required<readonly Content[]>();
  readonly placeholder = input.required<string>();
  /** A tap on a row's picture or link opens the item instead of picking it. */
  readonly canView = input(false);
  /** For a screen that shows the list again after a step. */
  readonly searchTerm = model('');

  readonly picked = output<Content>();
  readonly view = output<Content>();
  readonly add = output<void>();

  private readonly list = viewChild<unknown, ElementRef<HTMLElement>>('list', { read: ElementRef });

  protected readonly ContentType = ContentType;
  protected readonly isLoaded = toSignal(inject(ContentFacade).loaded$);
  protected readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  protected readonly filtered = computed(() =>
    filterByText(this.contents(), this.searchTerm(), content => [contentName(content.name)]),
  );

  protected search(term: string): void {
    this.list()?.nativeElement.scrollTo({ top: 0 });
    this.searchTerm.set(term);
  }

  protected trackByFunction(_: number, item: Content): string {
    return item.key;
  }
}
