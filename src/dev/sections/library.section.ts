/*
 * Shows stacks of content pictures and rows of categories, with normal and awkward input. The
 * first stack follows the content in the store, the second has fixed items and the third gets no
 * input. Taps on the two rows meet in one signal, which the page prints.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Content } from '@marlo/core/classes/content/content';
import { ContentFacade } from '@marlo/core/store/facades/content.facade';
import { ContentCategoryComponent } from '@marlo/shared/content/library/content-category/content-category.component';
import { ContentsAvatarStackerComponent } from '@marlo/shared/content/library/contents-avatar-stacker/contents-avatar-stacker.component';
import { map } from 'rxjs';

@Component({
  selector: 'kit-library',
  imports: [ContentCategoryComponent, ContentsAvatarStackerComponent],
  template: `
    <section id="stacks">
      <h2>Stacks of content</h2>
      <contents-avatar-stacker [contents]="pictures()" />
      <contents-avatar-stacker [contents]="withoutPictures" />
      <contents-avatar-stacker />
    </section>
    <section id="categories">
      <h2>Category rows</h2>
      <content-category icon="video" [category]="{ name: 'Videos' }" (onSelectCategory)="tapped.set($event)" />
      <content-category useAvatar [category]="{ name: longName }" (onSelectCategory)="tapped.set('mine')" />
      <p>Tapped: {{ tapped() }}</p>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class LibrarySection {
  /**
   * Filters again on each emission, so the stack follows the store. Before the first emission the
   * value is undefined, not an empty list.
   */
  protected readonly pictures = toSignal(
    inject(ContentFacade).content$.pipe(map(contents => contents.filter(content => content.isImage()))),
  );
  /**
   * Two ways to lack a picture: an address that holds no data, and no address at all.
   */
  protected readonly withoutPictures = [new Content({ id: 1, image_url: 'data:,' }), new Content({ id: 2 })];
  /**
   * 31 characters four times make 124, enough to overflow a narrow row.
   */
  protected readonly longName = 'Everything that I made myself, '.repeat(4);
  /**
   * The first row stores the emitted value, the second the fixed word 'mine', so the text tells
   * which row was tapped.
   */
  protected readonly tapped = signal('nothing');
}
