/** Measures text without drawing it, so that a chart has its final layout from the start. */
export type ChartFont = {
  fontFamily: string;
  fontSize: number;
  /** px from one baseline to the next */
  lineHeight: number;
  getTextWidth: (text: string) => number;
};

// Widths in thousandths of the font size, from the font file
const DIGIT = 562;
const WIDTHS: Record<string, number> = {
  ' ': 248,
  ',': 197,
  '.': 264,
  ':': 242,
  '-': 276,
  '<': 508,
  $: DIGIT,
  '%': 732,
  K: 627,
  M: 873,
  B: 623,
  T: 597,
};
const LETTER = 600;
const LINE = 1.17;

const widthOf = (character: string) => WIDTHS[character] ?? (/\d/.test(character) ? DIGIT : LETTER);

export const getChartFont = (fontSize: number): ChartFont => ({
  fontFamily: 'Roboto-Regular',
  fontSize,
  lineHeight: LINE * fontSize,
  getTextWidth: (text) => ([...text].reduce((sum, character) => sum + widthOf(character), 0) * fontSize) / 1000,
});
