import { afterNextRender, Component, DestroyRef, ElementRef, inject, input, ViewEncapsulation } from '@angular/core';

/**
 * Cards side by side, with the edge of the next one visible. Each child with the class `slide` is a card. Cards may be
 * added and removed.
 */
@Component({
  selector: 'qno-carousel',
  template: '<div class="track"><ng-content /></div>',
  styleUrl: './carousel.component.css',
  // The page makes the cards, the carousel sets their width.
  encapsulation: ViewEncapsulation.None,
  host: { role: 'group', '[attr.aria-label]': 'label()', '[style.--first]': 'first()' },
})
export class CarouselComponent {
  /** What the cards are, for screen readers. */
  readonly label = input.required<string>();
  /** Index of the card that is shown at the start. */
  readonly first = input(0);

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    let gone = false;
    let destroy = () => {};
    afterNextRender(async () => {
      const { A11y, Swiper } = await import('./slider');
      if (gone) return;
      const slider = new Swiper(host, {
        modules: [A11y],
        wrapperClass: 'track',
        slideClass: 'slide',
        slidesPerView: 'auto',
        centeredSlides: true,
        initialSlide: this.first(),
        slideToClickedSlide: true,
        observer: true,
        // The user may start dragging on a card's button.
        focusableElements: 'input, select, textarea',
        a11y: { slideLabelMessage: '{{index}} de {{slidesLength}}' },
      });
      destroy = () => slider.destroy();
      // Releasing the mouse after dragging doesn't press that button.
      const stopDrag = (tap: Event) => slider.allowClick || tap.stopPropagation();
      host.addEventListener('click', stopDrag, { capture: true });
      // Screen readers scroll to the card that they read, and the slider doesn't notice.
      host.addEventListener('scroll', () => {
        const cards = Math.round(host.scrollLeft / (slider.slidesSizesGrid[0] ?? slider.width));
        host.scrollLeft = 0;
        if (cards) slider.slideTo(slider.activeIndex + cards, 0);
      });
    });
    inject(DestroyRef).onDestroy(() => {
      gone = true;
      destroy();
    });
  }
}
