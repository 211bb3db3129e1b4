import { type DefaultTreeAdapterTypes, parse } from 'parse5';

const words = (text: string) => new Set(text.split(' '));

/** Elements for text. None of them can run code, load anything or cover the page. */
const ALLOWED = words(
  'address article aside footer header h1 h2 h3 h4 h5 h6 hgroup main nav section blockquote dd div dl dt figcaption ' +
    'figure hr li ol p pre ul a abbr b bdi bdo br cite code data dfn em i kbd mark q rb rp rt rtc ruby s samp small ' +
    'span strong sub sup time u var wbr caption col colgroup table tbody td tfoot th thead tr',
);
/** Elements that are always empty and have no end tag. */
const EMPTY = words('br col hr wbr');
/** Elements whose content isn't text for readers. */
const HIDDEN = words(
  'script style textarea option noscript title template iframe svg math noembed noframes xmp object',
);
const SAFE_ADDRESS = /^\s*(https?:|mailto:|tel:)/i;

type Attributes = Record<string, string>;

const escapeText = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll('"', '&quot;');

function toTag(tag: string, { href, colspan, rowspan }: Attributes): string {
  const kept = {
    href: tag === 'a' && href && SAFE_ADDRESS.test(href) && href,
    colspan: /^\d+$/.test(colspan ?? '') && colspan,
    rowspan: /^\d+$/.test(rowspan ?? '') && rowspan,
  };
  const attributes = Object.entries(kept).map(([name, value]) => (value ? ` ${name}="${escapeText(value)}"` : ''));
  return `<${tag}${attributes.join('')}>`;
}

/**
 * Reduces a page to its texts, lists, tables and links. Elements whose attributes match `isHidden` are removed with
 * their content. Invalid HTML is parsed the way browsers do it.
 */
export function sanitizeHtml(html: string, isHidden: (attributes: Attributes) => boolean): string {
  const result: string[] = [];
  /**
   * The nodes and end tags still to write, the next one last. No recursion, as invalid pages may be nested too deeply.
   */
  const waiting: (DefaultTreeAdapterTypes.Node | string)[] = [parse(html)];
  for (let next = waiting.pop(); next !== undefined; next = waiting.pop()) {
    if (typeof next === 'string') {
      result.push(next);
    } else if ('value' in next) {
      result.push(escapeText(next.value));
    } else if ('childNodes' in next) {
      if ('tagName' in next) {
        const attributes = Object.fromEntries(next.attrs.map(({ name, value }) => [name, value]));
        if (HIDDEN.has(next.tagName) || isHidden(attributes)) continue;
        if (ALLOWED.has(next.tagName)) {
          result.push(toTag(next.tagName, attributes));
          if (!EMPTY.has(next.tagName)) waiting.push(`</${next.tagName}>`);
        }
      }
      for (const child of [...next.childNodes].reverse()) waiting.push(child);
    }
  }
  return result.join('');
}
