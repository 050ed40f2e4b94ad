const SMALL_WORDS = ['de', 'con', 'el', 'y', 'a', 'la', 'lo'];

/** The bank writes in capitals: "PAGO DE LA LUZ" reads "Pago de la Luz". The first word is never small. */
export function smallWordTitle(text: string): string {
  return text
    .toLowerCase()
    .split(' ')
    .map((word, index) => (index && SMALL_WORDS.includes(word) ? word : word.charAt(0).toUpperCase() + word.slice(1)))
    .join(' ');
}
