import { CdkVirtualScrollViewport, ScrollingModule } from '@angular/cdk/scrolling';
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  input,
  output,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { interval, map, takeWhile } from 'rxjs';
import { Content } from '@marlo/core/classes/content/content';
import { ContentFolder } from '@marlo/core/classes/content/content-folder';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { splitArrays } from '@marlo/core/utils/split-arrays';
import { ContentItemComponent } from '../../items/content-item/content-item.component';

const ROW_PX = 192;
const BUFFER_PX = 900;
const NEXT_ROW_MS = 100;

/** Content cards in rows. Only those in and near sight are drawn, and scrolling hands them other items. */
@Component({
  selector: 'content-list',
  imports: [ContentItemComponent, ScrollingModule, ViewportSizeDirective],
  template: `
    <cdk-virtual-scroll-viewport [itemSize]="rowPx" [minBufferPx]="bufferPx()" [maxBufferPx]="bufferPx() + 100">
      <div *cdkVirtualFor="let row of contentGroups(); trackBy: trackByPlace" class="component__row">
        @for (content of row; track $index) {
          <content-item
            [content]="content"
            [marloUser]="marloUser()"
            [currentFolder]="currentFolder()"
            [fullWidthCard]="row.length === 1"
            (contentRemovedFromFolder)="contentRemovedFromFolder.emit($event)"
          />
        }
      </div>
    </cdk-virtual-scroll-viewport>
  `,
  styleUrl: './content-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentListComponent {
  private readonly viewport = viewChild.required(CdkVirtualScrollViewport);

  readonly marloUser = input<MarloUser | null>();
  readonly contents = input<readonly Content[]>([]);
  readonly columns = input(2);
  readonly currentFolder = input<ContentFolder>();
  /** When this changes, the list is another one and is shown from its top. */
  readonly listKey = input<unknown>();
  readonly contentRemovedFromFolder = output<ContentFolder>();

  readonly contentGroups = computed(() => chunkContentInGroups(this.contents(), this.columns()));

  protected readonly rowPx = ROW_PX;
  /** The first picture has only the rows in sight; those beyond follow one by one. */
  protected readonly bufferPx = toSignal(
    interval(NEXT_ROW_MS).pipe(
      map(step => Math.min(BUFFER_PX, (step + 1) * ROW_PX)),
      takeWhile(px => px < BUFFER_PX, true),
    ),
    { initialValue: 0 },
  );
  protected readonly trackByPlace = (index: number) => index;

  constructor() {
    effect(() => {
      this.listKey();
      const viewport = untracked(this.viewport);
      // a new list is at its top already
      if (viewport.getRenderedRange().end) {
        viewport.scrollToOffset(0);
      }
    });
  }
}

/** A number of columns that no row can reach gives one row of all. */
function chunkContentInGroups(contents: readonly Content[], columns: number): Content[][] {
  return splitArrays(contents, Number.isInteger(columns) && columns > 0 ? columns : contents.length);
}
