/** In its own file, so that the page doesn't wait for the slider's code. */
export { default as Swiper } from 'swiper';
export { A11y } from 'swiper/modules';
