/** A file of its own, so that the slider comes after the page that shows it. */
export { default as Swiper } from 'swiper';
export { A11y } from 'swiper/modules';
