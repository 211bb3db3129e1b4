const words = (text: string) => new Set(text.split(' '));

const INLINE = words(
  'a abbr b bdi bdo br cite code data dfn em font i kbd mark q rb rp rt rtc ruby s samp small span strong sub sup time u var wbr',
);
/** What texts are made of. Nothing here runs, loads or covers anything. */
const ALLOWED = words(
  'address article aside footer header h1 h2 h3 h4 h5 h6 hgroup main nav section blockquote dd div dl dt figcaption ' +
    'figure hr li ol p pre ul a abbr b bdi bdo br cite code data dfn em i kbd mark q rb rp rt rtc ruby s samp small ' +
    'span strong sub sup time u var wbr caption col colgroup table tbody td tfoot th thead tr',
);
/** They never hold anything. */
const EMPTY = words('area base br col embed hr img input link meta param source track wbr');
/** What they hold isn't meant for readers. */
const HIDDEN = words(
  'script style textarea option noscript title template iframe svg math noembed noframes xmp object',
);

const TABLE_PARTS = words('table caption colgroup tbody thead tfoot tr td th');
/** Only an end tag of a table's part ends them. */
const CELLS = words('table caption td th');

/** Elements that a neighbour ends, and what keeps them apart. */
const NEIGHBOURS: Record<string, { ends: Set<string>; within: Set<string> }> = {
  li: { ends: words('li'), within: words('ul ol') },
  dt: { ends: words('dt dd'), within: words('dl') },
  dd: { ends: words('dt dd'), within: words('dl') },
  tr: { ends: words('tr'), within: words('table') },
  td: { ends: words('td th'), within: words('tr table') },
  th: { ends: words('td th'), within: words('tr table') },
};
const PARAGRAPH = { ends: words('p'), within: CELLS };

const TOKEN = /<!--[\s\S]*?(?:-->|$)|<[!?][^>]*>|<(\/?)([a-z][^\s/>]*)((?:"[^"]*"|'[^']*'|[^'">])*)>/gi;
const ATTRIBUTE = /([^\s=/"'<>]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+)))?/g;
const SAFE_ADDRESS = /^\s*(https?:|mailto:|tel:)/i;

const escapeText = (text: string) => text.replaceAll('<', '&lt;').replaceAll('>', '&gt;');

function readAttributes(text: string): Record<string, string> {
  const attributes: Record<string, string> = {};
  for (const [, name = '', quoted, single, plain] of text.matchAll(ATTRIBUTE)) {
    // Of two with the same name, browsers take the first
    attributes[name.toLowerCase()] ??= quoted ?? single ?? plain ?? '';
  }
  return attributes;
}

function toTag(tag: string, { href, colspan, rowspan }: Record<string, string>): string {
  const kept = {
    href: tag === 'a' && href && SAFE_ADDRESS.test(href) && href,
    colspan: /^\d+$/.test(colspan ?? '') && colspan,
    rowspan: /^\d+$/.test(rowspan ?? '') && rowspan,
  };
  const attributes = Object.entries(kept).map(([name, value]) =>
    value ? ` ${name}="${escapeText(value).replaceAll('"', '&quot;')}"` : '',
  );
  return `<${tag}${attributes.join('')}>`;
}

/**
 * Leaves nothing of a page but its texts, lists, tables and links, and no element, with all it holds, that
 * `isHidden` takes by its attributes. The result is well-formed, so a browser finds the same elements in it.
 */
export function sanitizeHtml(html: string, isHidden: (attributes: Record<string, string>) => boolean): string {
  let result = '';
  let open: { tag: string; isHidden: boolean }[] = [];
  const write = (text: string) => {
    if (!open.some((element) => element.isHidden)) result += text;
  };
  const closeFrom = (place: number) => {
    while (open.length > place) {
      const tag = open.at(-1)?.tag ?? '';
      if (ALLOWED.has(tag)) write(`</${tag}>`);
      open = open.slice(0, -1);
    }
  };
  const endNeighbour = ({ ends, within }: typeof PARAGRAPH) => {
    const place = open.findLastIndex(({ tag }) => ends.has(tag) || within.has(tag));
    if (place >= 0 && ends.has(open[place]?.tag ?? '')) closeFrom(place);
  };
  const mayEnd = (tag: string, place: number) =>
    open.slice(place + 1).every((inner) => {
      if (INLINE.has(tag)) return INLINE.has(inner.tag);
      return TABLE_PARTS.has(tag) || !CELLS.has(inner.tag);
    });

  let position = 0;
  const tokens = new RegExp(TOKEN);
  for (;;) {
    tokens.lastIndex = position;
    const token = tokens.exec(html);
    if (!token) break;
    const [, slash, name, rest = ''] = token;
    write(escapeText(html.slice(position, token.index)));
    position = tokens.lastIndex;
    const tag = name?.toLowerCase();
    if (!tag) continue;

    if (slash) {
      const place = open.findLastIndex((element) => element.tag === tag);
      if (place >= 0 && mayEnd(tag, place)) closeFrom(place);
    } else if (HIDDEN.has(tag)) {
      const end = html.slice(position).search(new RegExp(`</${tag}[\\s/>]`, 'i'));
      position = end < 0 ? html.length : position + end;
    } else {
      const attributes = readAttributes(rest);
      if (!INLINE.has(tag)) endNeighbour(PARAGRAPH);
      const neighbour = NEIGHBOURS[tag];
      if (neighbour) endNeighbour(neighbour);
      const element = { tag, isHidden: isHidden(attributes) };
      if (EMPTY.has(tag)) {
        if (ALLOWED.has(tag) && !element.isHidden) write(toTag(tag, attributes));
        continue;
      }
      if (ALLOWED.has(tag) && !element.isHidden) write(toTag(tag, attributes));
      open.push(element);
    }
  }
  write(escapeText(html.slice(position)));
  closeFrom(0);
  return result;
}
