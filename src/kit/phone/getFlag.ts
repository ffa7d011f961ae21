const REGIONAL_A = 0x1f1e6;
const LETTER_A = 0x41;

/** The flag of a country as a sign of text: the system draws two special letters as one. */
export function getFlag(country: string): string {
  return String.fromCodePoint(
    ...Array.from(country, (letter) => REGIONAL_A + letter.charCodeAt(0) - LETTER_A),
  );
}
