const SMALL_WORDS = ['de', 'con', 'el', 'y', 'a', 'la', 'lo'];

/** Changes the bank's capitals, for example "PAGO DE LA LUZ" to "Pago de la Luz". */
export function smallWordTitle(text: string): string {
  return text
    .toLowerCase()
    .split(' ')
    .map((word, index) => (index && SMALL_WORDS.includes(word) ? word : word.charAt(0).toUpperCase() + word.slice(1)))
    .join(' ');
}
