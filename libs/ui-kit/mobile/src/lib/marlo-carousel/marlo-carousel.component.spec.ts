/*
 * Renders the carousel in two ways. A host component projects slides from a signal list, so slides
 * can come, move and go after the first render; the other test hands breakpoints straight to a
 * carousel and reads the swipe settings worked out from them.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MarloCarouselSlideComponent } from '@marlo/ui-kit/marlo-carousel-slide/marlo-carousel-slide.component';
import { MarloCarouselComponent } from './marlo-carousel.component';

@Component({
  imports: [MarloCarouselComponent, MarloCarouselSlideComponent],
  template: `
    <marlo-carousel emptyMessage="Nothing here" [showArrows]="false">
      @for (title of titles(); track title) {
        <marlo-carousel-slide>{{ title }}</marlo-carousel-slide>
      }
    </marlo-carousel>
  `,
})
class LibraryComponent {
  readonly titles = signal<string[]>([]);
}

describe('MarloCarouselComponent', () => {
  it('shows slides that arrive late', async () => {
    const library = TestBed.createComponent(LibraryComponent);
    library.autoDetectChanges();
    const textWith = async (...titles: string[]) => {
      library.componentInstance.titles.set(titles);
      await library.whenStable();
      return library.nativeElement.textContent.trim();
    };
    expect(await textWith()).toBe('Nothing here');
    expect(await textWith('A', 'B')).toBe('AB');
    // C goes in before slides that are already there, so the order on the page has to follow the
    // list and not the order of arrival.
    expect(await textWith('C', 'A', 'B')).toBe('CAB');
    expect(await textWith()).toBe('Nothing here');
  });

  // At 1200 px both entries of width 1000 fit and the later one wins, giving 4 slides; its gap of
  // 0 yields 8, as does a missing gap at 390 px. At 768 px the entry of exactly that width counts,
  // though it stands after a wider one.
  it.each([
    [390, { slidesPerView: 1.5, spaceBetween: 8 }],
    [768, { slidesPerView: 3, spaceBetween: 16 }],
    [1200, { slidesPerView: 4, spaceBetween: 8 }],
  ])('on a screen %i px wide has %o', (width, config) => {
    vi.spyOn(window, 'innerWidth', 'get').mockReturnValue(width);
    const carousel = TestBed.createComponent(MarloCarouselComponent);
    carousel.autoDetectChanges();
    carousel.componentRef.setInput('carouselBreakpoints', [
      { width: 0, slidesToShow: 1.5 },
      { width: 1000, slidesToShow: 2 },
      { width: 768, slidesToShow: 3, slideGap: 16 },
      { width: 1000, slidesToShow: 4, slideGap: 0 },
    ]);
    expect(carousel.componentInstance.swipeConfig()).toEqual(config);
  });
});
