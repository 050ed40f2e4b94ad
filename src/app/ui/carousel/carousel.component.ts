import { afterNextRender, Component, DestroyRef, ElementRef, inject, input, ViewEncapsulation } from '@angular/core';

/**
 * Cards side by side, of which the next one peeks in. Every child of the class `slide` is a card; cards may come and go.
 */
@Component({
  selector: 'qno-carousel',
  template: '<div class="track"><ng-content /></div>',
  styleUrl: './carousel.component.css',
  // The cards belong to the page, their width to the carousel.
  encapsulation: ViewEncapsulation.None,
  host: { role: 'group', '[attr.aria-label]': 'label()' },
})
export class CarouselComponent {
  /** What the cards are, for those who don't see them. */
  readonly label = input.required<string>();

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
        slideToClickedSlide: true,
        observer: true,
        // A drag may begin on a card's button.
        focusableElements: 'input, select, textarea',
        a11y: { slideLabelMessage: '{{index}} de {{slidesLength}}' },
      });
      destroy = () => slider.destroy();
      // Its end with a mouse is no tap on that button.
      const stopDrag = (tap: Event) => slider.allowClick || tap.stopPropagation();
      host.addEventListener('click', stopDrag, { capture: true });
      // Screen readers scroll to what they read, which the slider would not notice.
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
