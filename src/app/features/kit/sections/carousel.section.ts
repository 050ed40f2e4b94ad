import { Component } from '@angular/core';
import { CarouselComponent } from '@ui/carousel/carousel.component';

@Component({
  selector: 'qno-carousel-section',
  imports: [CarouselComponent],
  styles: '.slide { padding: 40px 16px; border-radius: 12px; background: var(--qno-green-soft); }',
  template: `
    <qno-carousel label="Ofertas">
      <div class="slide">Uno <button type="button">Abrir</button></div>
      <div class="slide">Dos <button type="button">Abrir</button></div>
      <div class="slide">Tres <button type="button">Abrir</button></div>
    </qno-carousel>
  `,
})
export default class CarouselSection {}
