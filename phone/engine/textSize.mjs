// Measures texts by the glyph widths of their fonts. Phones measure natively, which may differ by a pixel or two.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import opentype from 'opentype.js';
import { device } from './device.mjs';

const require = createRequire(import.meta.url);
const ROBOTO = '@expo-google-fonts/roboto';
const OWN = '../../src/assets/fonts';
const FILES = {
  'Roboto-Regular': `${ROBOTO}/400Regular/Roboto_400Regular.ttf`,
  'Roboto-Medium': `${ROBOTO}/500Medium/Roboto_500Medium.ttf`,
  'Roboto-Bold': `${ROBOTO}/700Bold/Roboto_700Bold.ttf`,
  'Crypto-Font': `${OWN}/Crypto-Font.ttf`,
  'Icon-Font': `${OWN}/iconFont.ttf`,
};
/** Line height of Roboto relative to the font size, for styles without one. */
const LINE_HEIGHT = 1.172;
const INHERITED = ['fontFamily', 'fontSize', 'lineHeight', 'letterSpacing', 'color', 'allowFontScaling'];
const DEFAULTS = { fontFamily: 'Roboto-Regular', fontSize: 14, letterSpacing: 0 };

const fonts = {};
const widths = new Map();

for (const [name, file] of Object.entries(FILES)) {
  fonts[name] = opentype.parse(Uint8Array.from(readFileSync(require.resolve(file))).buffer);
}

/** CSS rules that load the fonts. */
export const fontFaces = () =>
  Object.entries(FILES).map(([name, file]) => {
    const data = readFileSync(require.resolve(file), 'base64');
    return `@font-face{font-family:${name};src:url(data:font/ttf;base64,${data})}`;
  });

/** Width of a word, relative to the font size. */
function widthOf(word, family) {
  const key = family + word;
  if (!widths.has(key)) {
    const font = fonts[family] ?? fonts['Roboto-Regular'];
    const glyphs = [...word].map((letter) => font.charToGlyph(letter));
    const units = glyphs.reduce(
      (sum, glyph, index) => sum + glyph.advanceWidth + (index && font.getKerningValue(glyphs[index - 1], glyph)),
      0,
    );
    widths.set(key, units / font.unitsPerEm);
  }
  return widths.get(key);
}

/** Font size and line height in px, scaled by the user's text size setting. */
export function scaledFont({ fontSize = DEFAULTS.fontSize, lineHeight, allowFontScaling, maxFontSizeMultiplier }) {
  const wanted = allowFontScaling === false ? 1 : device.fontScale;
  const scale = maxFontSizeMultiplier >= 1 ? Math.min(wanted, maxFontSizeMultiplier) : wanted;
  return { fontSize: fontSize * scale, lineHeight: (lineHeight ?? fontSize * LINE_HEIGHT) * scale };
}

export const isText = ({ viewName }) => /^RCT(Text|VirtualText|SelectableText)$/.test(viewName);

/** The text in pieces of one style each. A piece with a `width` is a view inside the text. */
export function piecesOf(view, outer = DEFAULTS) {
  const style = { ...outer };
  for (const name of INHERITED) if (view.props[name] != null) style[name] = view.props[name];
  if (view.viewName === 'RCTRawText') return [{ text: String(view.props.text ?? ''), style }];
  if (!isText(view)) return [{ text: ' ', style, width: view.props.width ?? 0 }];
  return view.children.flatMap((child) => piecesOf(child, style));
}

export const textOf = (view) =>
  view.viewName === 'RCTRawText' ? String(view.props.text ?? '') : view.children.map(textOf).join('');

/** Size of the text in px, in lines of at most `limit`. */
export function measureText(view, limit = Infinity) {
  const { maxFontSizeMultiplier } = view.props;
  let [line, widest, lines, tallest] = [0, 0, 1, 0];
  for (const { text, style, width } of piecesOf(view)) {
    const { fontSize, lineHeight } = scaledFont({ ...style, maxFontSizeMultiplier });
    tallest = Math.max(tallest, lineHeight);
    for (const word of text.match(/\n|[^\S\n]+|\S+/g) ?? []) {
      const taken = width ?? widthOf(word, style.fontFamily) * fontSize + word.length * style.letterSpacing;
      const isWord = word.trim() !== '';
      if (word === '\n' || (isWord && line > 0 && line + taken > limit + 0.01)) {
        line = 0;
        lines++;
      }
      if (word === '\n') continue;
      line += taken;
      // Spaces may exceed the end of a line, and a word that is longer than a line breaks anywhere
      if (isWord) widest = Math.max(widest, line);
      if (isWord && line > limit + 0.01 && limit > 0) {
        lines += Math.ceil(line / limit) - 1;
        line %= limit;
      }
    }
  }
  const shown = Math.min(lines, view.props.numberOfLines || Infinity);
  return { width: Math.min(Math.ceil(widest * 3) / 3, limit), height: shown * tallest, isCut: lines > shown };
}
