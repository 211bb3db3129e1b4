// Draws the app's picture files: app icons, launch screen, tabs and illustrations. Only needed after one was changed:
//   npm run pictures -- [part of the file's name]
import { mkdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { chromium } from '@playwright/test';
import { browserPath } from './browser.mjs';
import { root } from './install.mjs';

/**
 * Also fills the front shapes of many illustrations, so that they hide the grey objects behind
 * them and look like part of a dark page.
 */
const ground = '#0A0B0D';
/**
 * Reads an icon component as text, since Node.js can't import a file with JSX. The patterns below
 * then pick out the SVG parts, so they depend on how the icon is written: the symbol needs its
 * first d in double quotes after a space, and the name needs self-closing Path tags. Without a
 * match the script stops with an error before it draws anything.
 */
const source = (name) => readFileSync(join(root, 'src', 'icons', `${name}.tsx`), 'utf8');

// The logo in a box of 42 by 42, and the name beside it in a box of 80 by 22
const [, outline] = source('ZolvantSymbol').match(/ d="([^"]+)"/);
/**
 * The gradient's coordinates are in the user space of the path that it fills, so the colours run
 * from 3.5 to 38.5 in the logo's own box at whatever size a nested svg shows it. The path finds
 * the gradient by its id, so no other element of the same picture may be called "mark".
 */
const mark = `
  <linearGradient id="mark" x1="21" y1="3.5" x2="21" y2="38.5" gradientUnits="userSpaceOnUse">
    <stop stop-color="#75FFF4"/><stop offset=".5104" stop-color="#00CFBE"/><stop offset=".9583" stop-color="#01AFA0"/>
  </linearGradient>
  <path d="${outline}" fill="url(#mark)"/>`;
/**
 * Turns the React Native paths into markup for a browser. The HTML parser ignores the case of tag
 * names, so Path can stay, but strokeWidth={2} means nothing to it and has to become
 * stroke-width="2". Any other attribute in camel case or in braces would need a replacement of its
 * own here.
 */
const name = source('ZolvantName')
  .match(/<Path[^>]+\/>/g)
  .join('')
  .replace(/strokeWidth=\{(.+?)\}/g, 'stroke-width="$1"')
  .replace(/strokeLinejoin/g, 'stroke-linejoin');

/**
 * Wraps shapes into a complete SVG. Because of fill="none", a shape without a fill of its own
 * shows just its stroke. The attributes are inherited by the content too, which is how a set of
 * pictures shares line ends or a stroke colour. There is no width or height, so the picture takes
 * the width of the page and keeps the proportions of its viewBox.
 */
const box = (viewBox, content, attributes = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}" fill="none" ${attributes}>${content}</svg>`;

/**
 * A round light that starts with the given opacity at x, y and has faded to nothing at the radius.
 * Beyond it the last, transparent stop continues, so the rectangle can cover a full screen of 430
 * by 932, and the box of a smaller picture cuts off the rest. Glows in the same picture need
 * different ids, or both would be filled with the first gradient.
 */
const glow = (id, colour, x, y, radius, opacity) => `
  <radialGradient id="${id}" cx="${x}" cy="${y}" r="${radius}" gradientUnits="userSpaceOnUse">
    <stop stop-color="${colour}" stop-opacity="${opacity}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/>
  </radialGradient>
  <rect width="430" height="932" fill="url(#${id})"/>`;
/**
 * A full screen in units of 430 by 932. Later glows are painted over earlier ones. The pictures
 * made from it are 215 by 466, exactly half, which is enough for soft light without edges.
 */
const backdrop = (...glows) => box('0 0 430 932', `<rect width="430" height="932" fill="${ground}"/>${glows.join('')}`);

/** The background of a card. The app rounds its corners. */
const plate = (width, height, ...content) =>
  box(`0 0 ${width} ${height}`, `<rect width="430" height="932" fill="#1E2025"/>${content.join('')}`);

/**
 * White lines on a transparent ground. Shapes in the content inherit the stroke, and those that
 * should be solid set fill="white" themselves.
 */
const tab = (content) =>
  box('0 0 24 24', content, 'stroke="white" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"');

// Grey objects with one coloured sign
const status = (content) =>
  box(
    '0 0 140 140',
    `<linearGradient id="body" x2="0" y2="1"><stop stop-color="#32353D"/><stop offset="1" stop-color="#1E2025"/></linearGradient>
    <ellipse cx="70" cy="128" rx="46" ry="5" fill="#141519"/>${content}`,
    'stroke-linecap="round" stroke-linejoin="round"',
  );
/**
 * The sign is a path around 0 0 that is moved to the badge's centre, so the same sign fits any
 * position: "M-7 0H7" at 98, 92 becomes a line from 91 to 105 at a height of 92. The round line
 * ends have to come from the surrounding svg. They turn the tiny stroke of "M0 8V8.1" into the dot
 * of an exclamation mark.
 */
const badge = (x, y, colour, sign) =>
  `<circle cx="${x}" cy="${y}" r="19" fill="${ground}" stroke="${colour}" stroke-width="4.5"/>
  <path d="${sign}" transform="translate(${x} ${y})" stroke="${colour}" stroke-width="4.5"/>`;
/**
 * The blur grows with the stroke, so that large digits become as unreadable as small ones. The
 * filter's area is wider than the digits by 20% on either side and higher by 50% above and below,
 * as the blur would otherwise end in a hard edge. For digits from 9 to 20 that is 5.5 units more
 * at the top and at the bottom.
 */
const blurred = (width, height, digits, strokeWidth) =>
  box(
    `0 0 ${width} ${height}`,
    `<filter id="blur" x="-20%" y="-50%" width="140%" height="200%"><feGaussianBlur stdDeviation="${strokeWidth}"/></filter>
    <path d="${digits}" filter="url(#blur)" stroke="#C1C6CF" stroke-width="${strokeWidth}"/>`,
  );
/**
 * One light comes from the top left corner and a second one from the bottom right, over an opaque
 * ground; the content lies on top. The currency pictures are flatter than this box: at 358 by 104
 * the page ends before the bottom, so the first colour dominates there and the second shows mainly
 * at the right.
 */
const card = (colour, second, content = '') =>
  box(
    '0 0 358 160',
    `<radialGradient id="a" cx="0" cy="0" r="260" gradientUnits="userSpaceOnUse">
      <stop stop-color="${colour}" stop-opacity=".34"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/>
    </radialGradient>
    <radialGradient id="b" cx="358" cy="160" r="220" gradientUnits="userSpaceOnUse">
      <stop stop-color="${second}" stop-opacity=".3"/><stop offset="1" stop-color="${second}" stop-opacity="0"/>
    </radialGradient>
    <rect width="358" height="160" fill="#141519"/><rect width="358" height="160" fill="url(#a)"/>
    <rect width="358" height="160" fill="url(#b)"/>${content}`,
    'preserveAspectRatio="xMidYMid slice"',
  );
/**
 * The points of a cogwheel with eight teeth, one every 45 degrees, as a list for a polygon. Four
 * points for each tooth make 32, and the polygon's straight edges between one tooth and the next
 * form the gaps.
 */
const gear = Array.from({ length: 8 }, (_, tooth) => {
  // Gives a point at a distance from the wheel's centre, turned by some degrees from the middle of
  // this tooth. The centre 64, 64 is also that of the hub in the maintenance picture, so both have
  // to move together.
  const at = (radius, turn) => {
    // Math.cos and Math.sin take radians. Tooth 2 with a turn of 9 is at 99 degrees before the
    // conversion.
    const angle = ((tooth * 45 + turn) * Math.PI) / 180;
    // For tooth 0, at(37, -14) gives "99.9 55.0". As y grows downwards in SVG, larger angles go
    // clockwise.
    return `${(64 + radius * Math.cos(angle)).toFixed(1)} ${(64 + radius * Math.sin(angle)).toFixed(1)}`;
  };
  // From the foot of the tooth up to its tip, along the tip and down again. The foot spans 28
  // degrees and the tip 18, so the sides lean inwards. 17 degrees remain for the gap before the
  // next tooth.
  return `${at(37, -14)} ${at(48, -9)} ${at(48, 9)} ${at(37, 14)}`;
}).join(' ');

// The background of a shared result, with light from the right
const shareGround = (colour, content) =>
  box(
    '0 0 1200 1179',
    `<radialGradient id="light" cx="1060" cy="250" r="900" gradientUnits="userSpaceOnUse">
      <stop stop-color="${colour}" stop-opacity=".5"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/>
    </radialGradient>
    <linearGradient id="fade" x1="420" x2="1200" gradientUnits="userSpaceOnUse">
      <stop stop-color="${colour}" stop-opacity="0"/><stop offset="1" stop-color="${colour}" stop-opacity=".55"/>
    </linearGradient>
    <rect width="1200" height="1179" fill="${ground}"/><rect width="1200" height="1179" fill="url(#light)"/>${content}`,
  );
/**
 * Five bars that climb to the right, for a shared result. They are filled with the gradient "fade"
 * that shareGround defines, so they show only inside its picture.
 */
const rising = [0, 1, 2, 3, 4].map((step) => {
  // The left edge and the height of its top: 640, 860 for the first bar and 1104, 340 for the
  // last. Smaller y is higher up.
  const [x, y] = [640 + step * 116, 860 - step * 130];
  // Each bar stands on 928 and has a slanted top that rises by 94 over its width of 84, which
  // leaves a gap of 32 before the next bar. The opacity grows from 0.3 to 0.78, on top of the
  // gradient's own increase to the right.
  return `<path d="M${x} 928V${y}L${x + 84} ${y - 94}V928Z" fill="url(#fade)" fill-opacity="${0.3 + step * 0.12}"/>`;
});
// Shards around the point of impact, the same on each run
const chance = (seed) => (((seed * 7919 + 104729) % 997) * 31) % 100;
/**
 * The number of directions in which the glass breaks, and so of shards in each ring.
 */
const SPOKES = 17;
/**
 * Gives a corner of the net of cracks around 930, 380. It depends on nothing but spoke and ring,
 * so neighbouring shards compute the same point for a corner they share, and no gaps open between
 * them. Spoke 17 wraps to 0, which closes the circle. For spoke 0 and ring 1 the result is "990
 * 372".
 */
const cornerOf = (spoke, ring) => {
  // Rings go from 0 to 4, so with steps of 7 no two corners get the same seed.
  const seed = (spoke % SPOKES) * 7 + ring;
  // Moves the corner off its regular direction by at most 50 / 130, or about 0.38, of the distance
  // between two spokes. As that is less than half, neighbouring spokes can't change places and
  // shards don't turn inside out.
  const angle = (((spoke % SPOKES) + (chance(seed) - 50) / 130) * 2 * Math.PI) / SPOKES;
  // Scales the ring's distance by a factor from 0.65 to about 1.36. Ring 0 stays at 0 whatever the
  // factor, so all spokes meet in the point of impact. Even at its smallest, ring 4 is 975 away,
  // far beyond the right edge of the picture.
  const radius = [0, 90, 230, 460, 1500][ring] * (0.65 + chance(seed + 3) / 140);
  // Whole units are precise enough for a picture that is drawn at two thirds of this size.
  return `${(930 + radius * Math.cos(angle)).toFixed()} ${(380 + radius * Math.sin(angle)).toFixed()}`;
};
/**
 * One shard for each spoke in each of the four spaces between the five rings, 68 in all.
 */
const shards = Array.from({ length: SPOKES * 4 }, (_, shard) => {
  // Counts around the circle first and then outwards: shard 20 is at spoke 3 between rings 1 and
  // 2.
  const [spoke, ring] = [shard % SPOKES, Math.floor(shard / SPOKES)];
  // In order around the shard, as the path joins them one after the other. Between rings 0 and 1
  // the first and the last corner are both the centre, so those shards are triangles.
  const corners = [
    cornerOf(spoke, ring),
    cornerOf(spoke, ring + 1),
    cornerOf(spoke + 1, ring + 1),
    cornerOf(spoke + 1, ring),
  ];
  // An offset of 11 keeps this choice apart from the shard's opacity, which uses the plain number.
  const isCut = chance(shard + 11) > 55;
  // A cut shard gets one more line between opposite corners; it encloses no area, so it adds a
  // crack without changing the fill. The innermost triangles have that line as an edge already.
  // Opacity reaches 0.22 at most, and just 0.06 in the outer ring, whose large shards would
  // otherwise cover the background.
  return `<path d="M${corners.join('L')}Z${isCut ? `M${corners[0]}L${corners[2]}` : ''}" fill="#FF8299"
    fill-opacity="${chance(shard) / (ring === 3 ? 1600 : 450)}" stroke="url(#crack)" stroke-width="2.5"/>`;
});
/**
 * Colours the edges of the shards, so it has to be in the same svg as them. It has the same centre
 * as cornerOf, and the lines fade out 640 units away from it.
 */
const cracks = `<radialGradient id="crack" cx="930" cy="380" r="640" gradientUnits="userSpaceOnUse">
  <stop stop-color="#FFC2CD" stop-opacity=".75"/><stop offset="1" stop-color="#FF8299" stop-opacity="0"/>
</radialGradient>`;

// The colours of the coin signs
const coinColours = {
  ada: ['#2A71D0', '#12335E'],
  bnb: ['#F0B90B', '#5C4A00'],
  btc: ['#F7931A', '#7A3B00'],
  doge: ['#C2A633', '#5C4D12'],
  eth: ['#627EEA', '#2A3A8C'],
  ethw: ['#A5AAB6', '#32353D'],
  eurr: ['#3D6BE5', '#E5B800'],
  ltc: ['#5B7FB4', '#345D9D'],
  matic: ['#8247E5', '#3B1A7A'],
  paxg: ['#D8B24A', '#6B5310'],
  sol: ['#9945FF', '#14F195'],
  steth: ['#00A3FF', '#0A48CE'],
  trx: ['#EF0027', '#5E0010'],
  usdc: ['#2775CA', '#0E3A6B'],
  usdt: ['#26A17B', '#0B4A37'],
  usyc: ['#3BC8E7', '#1B4A8F'],
  xrp: ['#8A919E', '#282B31'],
};

/**
 * Each entry holds the file, the width and height of the page, the SVG and, if it isn't 1, the
 * number of pixels per unit of the page. The splash screen of 430 by 932 with 2 becomes a file of
 * 860 by 1864 pixels. The size may differ from the viewBox, which then is scaled to the width: 430
 * units on a page of 215 are drawn at half size. Each picture gets its own page, so ids such as
 * "a" or "body" can be used again in another one.
 */
const pictures = [
  // On phones the system cuts the icon's corners itself
  [
    'assets/icon.png',
    1024,
    1024,
    box('-14 -14 70 70', `<rect x="-14" y="-14" width="70" height="70" fill="${ground}"/>${mark}`),
  ],
  // Android shows the middle two thirds, in a shape of its own
  ['assets/adaptive-icon.png', 1024, 1024, box('-27 -27 96 96', mark)],
  ['assets/favicon.png', 48, 48, box('0 0 42 42', mark)],
  ['assets/bootsplash/logo.png', 70, 76, box('1 -1.8 40 45.6', mark), 4],
  ['assets/bootsplash/brand.png', 70, 26, box('24.5 0 54 22', name), 4],
  [
    'src/assets/splash.jpg',
    430,
    932,
    box(
      '0 0 430 932',
      `<rect width="430" height="932" fill="${ground}"/>
      <svg x="180" y="428" width="70" height="76" viewBox="1 -1.8 40 45.6">${mark}</svg>
      <svg x="180" y="819" width="70" height="26" viewBox="24.5 0 54 22">${name}</svg>`,
    ),
    2,
  ],
  [
    'src/assets/login-background.png',
    215,
    466,
    backdrop(glow('a', '#0A48CE', 60, -40, 520, 0.42), glow('b', '#00CFBE', 450, 60, 380, 0.2)),
  ],
  // The top of the same picture, a little lighter
  [
    'src/assets/login-header-background.png',
    215,
    50,
    box(
      '0 0 430 100',
      `<rect width="430" height="932" fill="#141519"/>
      ${glow('a', '#0A48CE', 60, -40, 520, 0.45)}${glow('b', '#00CFBE', 450, 60, 380, 0.2)}`,
    ),
  ],
  ['src/assets/status/red-status-background.png', 215, 466, backdrop(glow('a', '#C42B4E', 215, -120, 620, 0.45))],
  [
    'src/assets/status/bad-connection.png',
    140,
    140,
    status(`<path d="M18 55Q70 8 122 55M35 74Q70 43 105 74" stroke="#464B55" stroke-width="9"/>
      <path d="M52 93Q70 77 88 93" stroke="#8A919E" stroke-width="9"/><circle cx="70" cy="109" r="7" fill="#8A919E"/>
      ${badge(106, 98, '#F53661', 'M-6 -6L6 6M6 -6L-6 6')}`),
    3,
  ],
  [
    'src/assets/status/maintenance.png',
    140,
    140,
    status(`<polygon points="${gear}" fill="url(#body)" stroke="#5B616E" stroke-width="4.5"/>
      <circle cx="64" cy="64" r="16" fill="${ground}" stroke="#727886" stroke-width="4.5"/>
      <path d="M118 82A17 17 0 0 1 96 104L80 120A7.5 7.5 0 0 1 69 109L85 93A17 17 0 0 1 107 71L97 81L99 90L108 92Z"
        fill="${ground}" stroke="#578BFA" stroke-width="4.5"/>`),
    3,
  ],
  [
    'src/assets/status/session-limit.png',
    140,
    140,
    status(`<rect x="38" y="16" width="86" height="60" rx="7" fill="${ground}" stroke="#464B55" stroke-width="4.5"/>
      <rect x="27" y="32" width="86" height="60" rx="7" fill="${ground}" stroke="#5B616E" stroke-width="4.5"/>
      <rect x="16" y="48" width="86" height="66" rx="7" fill="url(#body)" stroke="#727886" stroke-width="4.5"/>
      <path d="M16 65H102M27 57H28M36 57H37M45 57H46M30 80H64M30 94H52" stroke="#727886" stroke-width="4.5"/>
      ${badge(104, 102, '#FFCC00', 'M0 -8V1M0 8V8.1')}`),
    3,
  ],
  [
    'src/assets/SecurityKeys/connectViaPassKey.png',
    84,
    84,
    status(`<rect x="36" y="10" width="62" height="112" rx="12" fill="url(#body)" stroke="#5B616E" stroke-width="4.5"/>
      <path d="M60 20H74" stroke="#5B616E" stroke-width="4.5"/>
      <path d="M48 72Q48 52 67 52T86 72M57 84Q57 62 67 62T77 74V80M67 73Q67 86 62 93M77 88L75 93M48 80V84"
        stroke="#A5AAB6" stroke-width="4"/>
      ${badge(100, 100, '#578BFA', 'M-7 0L-2 6L7 -5')}`),
    3,
  ],
  [
    'src/assets/SecurityKeys/connectVia2Fa.png',
    84,
    84,
    status(`<rect x="36" y="10" width="62" height="112" rx="12" fill="url(#body)" stroke="#5B616E" stroke-width="4.5"/>
      <path d="M60 20H74" stroke="#5B616E" stroke-width="4.5"/>
      <rect x="18" y="48" width="98" height="34" rx="9" fill="${ground}" stroke="#727886" stroke-width="4.5"/>
      <path d="M32 65H33M46 65H47M60 65H61M74 65H75M88 65H89M102 65H103" stroke="#C1C6CF" stroke-width="8"/>
      ${badge(100, 102, '#578BFA', 'M0 -8V0L6 4')}`),
    3,
  ],
  [
    'src/assets/SecurityKeys/securityScreens.png',
    120,
    120,
    status(`<rect x="10" y="26" width="104" height="72" rx="8" fill="url(#body)" stroke="#5B616E" stroke-width="4.5"/>
      <path d="M62 98V114M42 115H82" stroke="#5B616E" stroke-width="4.5"/>
      <path d="M62 38L84 46V60Q84 78 62 87Q40 78 40 60V46Z" fill="${ground}" stroke="#578BFA" stroke-width="4.5"/>
      <circle cx="62" cy="57" r="5.5" stroke="#578BFA" stroke-width="4.5"/>
      <path d="M62 63V75M62 70H67" stroke="#578BFA" stroke-width="4.5"/>
      <rect x="94" y="58" width="36" height="64" rx="7" fill="${ground}" stroke="#727886" stroke-width="4.5"/>
      <path d="M104 84H105M112 84H113M120 84H121M106 108H118" stroke="#C1C6CF" stroke-width="5"/>`),
    3,
  ],
  [
    'src/assets/HomeFooterBackground.jpg',
    366,
    130,
    plate(366, 130, glow('a', '#0A48CE', 330, 0, 260, 0.5), glow('b', '#00CFBE', 40, 160, 200, 0.25)),
    2,
  ],
  [
    'src/assets/announcement-background.png',
    358,
    96,
    plate(358, 96, glow('a', '#382599', 320, -10, 260, 0.8), glow('b', '#0A48CE', 20, 120, 220, 0.55)),
  ],
  [
    'src/assets/illustrations/welcome.jpg',
    366,
    170,
    plate(
      366,
      170,
      glow('a', '#0A48CE', 300, -20, 300, 0.6),
      glow('b', '#00CFBE', 30, 190, 240, 0.4),
      `<path d="M0 138L46 120L84 128L128 92L166 104L214 62L250 76L300 34L366 20" stroke="#00CFBE" stroke-width="2.5"
        opacity=".8"/>
      <path d="M0 138L46 120L84 128L128 92L166 104L214 62L250 76L300 34L366 20V170H0Z" fill="#00CFBE" opacity=".08"/>
      <svg x="146" y="44" width="74" height="82" viewBox="1 -1.8 40 45.6">${mark}</svg>`,
    ),
    2,
  ],
  [
    'src/assets/announcements/launch.png',
    120,
    120,
    status(`<path d="M70 12C94 30 98 62 90 92H50C42 62 46 30 70 12Z" fill="url(#body)" stroke="#727886" stroke-width="4.5"/>
      <path d="M48 66L30 88V106L52 92M92 66L110 88V106L88 92" fill="${ground}" stroke="#5B616E" stroke-width="4.5"/>
      <circle cx="70" cy="50" r="10" fill="${ground}" stroke="#578BFA" stroke-width="4.5"/>
      <path d="M60 100V112M70 100V120M80 100V112" stroke="#FFCC00" stroke-width="4.5"/>`),
    3,
  ],
  // The part behind the text stays empty
  [
    'src/assets/onboarding/coin-stack.png',
    80,
    80,
    box(
      '0 0 80 80',
      [0, 1, 2, 3]
        .map(
          (coin) => `<path d="M${6 + (coin % 2) * 2} ${58 - coin * 9}v7a18 7 0 0 0 36 0v-7" fill="#B79300"/>
          <ellipse cx="${24 + (coin % 2) * 2}" cy="${58 - coin * 9}" rx="18" ry="7" fill="#FFCC00" stroke="#E5B800"/>`,
        )
        .join(''),
    ),
    3,
  ],
  ...[
    ['tradeExpired', '#FFCC00', 'M0 -8V0L6 4'],
    ['tradeClosed', '#8A919E', 'M-7 0H7'],
    ['tradeFailed', '#F53661', 'M-6 -6L6 6M6 -6L-6 6'],
  ].map(([name, colour, sign]) => [
    `src/assets/blockRfq/${name}.png`,
    100,
    100,
    status(`<path d="M14 34Q14 20 28 20H82Q96 20 96 34V66Q96 80 82 80H46L26 96V80Q14 78 14 66Z"
        fill="url(#body)" stroke="#727886" stroke-width="4.5"/>
      <path d="M34 42H76M34 58H58" stroke="#A5AAB6" stroke-width="5"/>
      ${badge(98, 92, colour, sign)}`),
    3,
  ]),
  [
    'src/assets/blockRfq/historyDrawerBackgroundExecuted.png',
    215,
    466,
    backdrop(glow('a', '#069258', 215, -80, 560, 0.5), glow('b', '#00CFBE', 420, 60, 320, 0.2)),
  ],
  [
    'src/assets/illustrations/broker-client.png',
    84,
    84,
    status(`<circle cx="46" cy="40" r="17" fill="url(#body)" stroke="#727886" stroke-width="4.5"/>
      <path d="M16 112V96Q16 72 46 72T76 96V112Z" fill="url(#body)" stroke="#727886" stroke-width="4.5"/>
      <circle cx="96" cy="46" r="15" fill="${ground}" stroke="#578BFA" stroke-width="4.5"/>
      <path d="M70 112V100Q70 76 96 76T122 100V112Z" fill="${ground}" stroke="#578BFA" stroke-width="4.5"/>`),
    3,
  ],
  [
    'src/assets/illustrations/broker-front-badge.png',
    84,
    84,
    status(`<path d="M56 8H84V30H56Z" fill="${ground}" stroke="#5B616E" stroke-width="4.5"/>
      <rect x="26" y="26" width="88" height="96" rx="12" fill="url(#body)" stroke="#727886" stroke-width="4.5"/>
      <circle cx="70" cy="60" r="13" fill="${ground}" stroke="#578BFA" stroke-width="4.5"/>
      <path d="M46 102Q46 82 70 82T94 102Z" fill="${ground}" stroke="#578BFA" stroke-width="4.5"/>
      ${badge(108, 108, '#FFCC00', 'M0 -8V1M0 8V8.1')}`),
    3,
  ],
  [
    'src/assets/illustrations/license.png',
    40,
    40,
    status(`<rect x="18" y="14" width="84" height="106" rx="9" fill="url(#body)" stroke="#727886" stroke-width="7"/>
      <path d="M36 40H84M36 62H84M36 84H56" stroke="#A5AAB6" stroke-width="8"/>
      ${badge(98, 98, '#578BFA', 'M-7 0L-2 6L7 -5')}`),
    3,
  ],
  [
    'src/assets/illustrations/deposit-missing-info.png',
    120,
    120,
    status(`<rect x="14" y="40" width="96" height="72" rx="10" fill="url(#body)" stroke="#727886" stroke-width="4.5"/>
      <path d="M20 40L86 20V40" fill="${ground}" stroke="#5B616E" stroke-width="4.5"/>
      <path d="M110 64H84Q74 64 74 75T84 86H110Z" fill="${ground}" stroke="#727886" stroke-width="4.5"/>
      ${badge(106, 104, '#FFCC00', 'M0 -8V1M0 8V8.1')}`),
    3,
  ],
  [
    'src/assets/illustrations/wallet.png',
    122,
    122,
    status(`<circle cx="92" cy="34" r="19" fill="${ground}" stroke="#00CFBE" stroke-width="4.5"/>
      <circle cx="52" cy="40" r="15" fill="${ground}" stroke="#578BFA" stroke-width="4.5"/>
      <rect x="14" y="48" width="104" height="70" rx="12" fill="url(#body)" stroke="#727886" stroke-width="4.5"/>
      <path d="M118 70H92Q80 70 80 83T92 96H118Z" fill="${ground}" stroke="#727886" stroke-width="4.5"/>
      <path d="M95 83H96" stroke="#00CFBE" stroke-width="8"/>`),
    3,
  ],
  [
    'src/assets/illustrations/message.png',
    140,
    140,
    status(`<rect x="14" y="34" width="104" height="76" rx="10" fill="url(#body)" stroke="#727886" stroke-width="4.5"/>
      <path d="M18 42L66 80L114 42M18 104L50 72M114 104L82 72" stroke="#727886" stroke-width="4.5"/>
      ${badge(112, 36, '#578BFA', 'M0 -8V1M0 8V8.1')}`),
    3,
  ],
  [
    'src/assets/illustrations/confirmed.png',
    140,
    140,
    status(`<rect x="22" y="14" width="88" height="108" rx="10" fill="url(#body)" stroke="#727886" stroke-width="4.5"/>
      <path d="M66 84V40M50 54L66 38L82 54M44 100H74" stroke="#A5AAB6" stroke-width="5"/>
      ${badge(106, 104, '#07B66E', 'M-8 0L-2 6L8 -6')}`),
    3,
  ],
  [
    'src/assets/illustrations/cancelled.png',
    140,
    140,
    status(`<rect x="22" y="14" width="88" height="108" rx="10" fill="url(#body)" stroke="#727886" stroke-width="4.5"/>
      <path d="M66 84V40M50 54L66 38L82 54M44 100H74" stroke="#A5AAB6" stroke-width="5"/>
      ${badge(106, 104, '#F53661', 'M-6 -6L6 6M6 -6L-6 6')}`),
    3,
  ],
  // Shown instead of a hidden number
  [
    'src/assets/blur-equity-wallet.png',
    64,
    16,
    box(
      '0 0 64 16',
      `<filter id="blur" x="-20%" y="-50%" width="140%" height="200%"><feGaussianBlur stdDeviation="2.2"/></filter>
      <path d="M8 4V12M14 4H19V12H14ZM25 4H30V12H25ZM35 12H36M41 4H46V12H41ZM52 4H57V12H52Z" filter="url(#blur)"
        stroke="#C1C6CF" stroke-width="2.4"/>`,
    ),
    3,
  ],
  [
    'src/assets/blur-equity-value.png',
    100,
    46,
    blurred(100, 46, 'M14 9V20M22 9H31V20H22ZM39 9H48V20H39ZM56 20H57M64 9H73V20H64ZM81 9H90V20H81Z', 3.4),
  ],
  [
    'src/assets/blur-portfolio-value.png',
    168,
    38,
    blurred(168, 38, 'M14 9V29M26 9H41V29H26ZM53 9V29M65 9H80V29H65ZM92 9H107V29H92ZM117 29H118M128 15H138V29H128Z', 5),
  ],
  [
    'src/assets/illustrations/user.png',
    22,
    22,
    box(
      '0 0 22 22',
      `<circle cx="11" cy="11" r="11" fill="#2162EE"/><circle cx="11" cy="8.6" r="3.4" fill="white"/>
      <path d="M4.6 17.4Q5.6 13.4 11 13.4T17.4 17.4Q14.6 19.9 11 19.9T4.6 17.4Z" fill="white"/>`,
    ),
    4,
  ],
  [
    'src/assets/illustrations/user-log-in.png',
    40,
    40,
    status(`<circle cx="62" cy="42" r="20" fill="url(#body)" stroke="#727886" stroke-width="7"/>
      <path d="M22 118V106Q22 76 62 76T102 106V118Z" fill="url(#body)" stroke="#727886" stroke-width="7"/>
      ${badge(102, 98, '#E5B800', 'M-7 0H7M1 -6L7 0L1 6')}`),
    3,
  ],
  // In the middle of QR codes
  [
    'src/assets/zolvant-logo.png',
    40,
    40,
    box('-7 -7 56 56', `<rect x="-7" y="-7" width="56" height="56" fill="${ground}"/>${mark}`),
    3,
  ],
  [
    'src/assets/mandatory-tfa.png',
    94,
    94,
    status(`<path d="M70 12L112 26V62Q112 104 70 124Q28 104 28 62V26Z" fill="url(#body)" stroke="#5B616E" stroke-width="4.5"/>
      <rect x="50" y="60" width="40" height="32" rx="6" fill="${ground}" stroke="#578BFA" stroke-width="4.5"/>
      <path d="M58 60V50A12 12 0 0 1 82 50V60M70 72V80" stroke="#578BFA" stroke-width="4.5"/>`),
    3,
  ],
  // Behind banners, and stretched to their size
  ['src/assets/depositMissingInfo/deposit-missing-info-background.png', 358, 160, card('#E5B800', '#578BFA')],
  [
    'src/assets/deposit-banner.png',
    358,
    160,
    card('#00CFBE', '#2162EE', `<svg x="236" y="28" width="104" height="104" viewBox="0 0 42 42">${mark}</svg>`),
  ],
  [
    'src/assets/banners/verification-banner.png',
    358,
    160,
    card(
      '#2162EE',
      '#00CFBE',
      `<svg x="236" y="48" width="64" height="64" viewBox="0 0 140 140" stroke-linecap="round" stroke-linejoin="round">
        <rect x="10" y="28" width="112" height="78" rx="10" fill="#32353D" stroke="#8A919E" stroke-width="4.5"/>
        <circle cx="42" cy="58" r="10" fill="#578BFA"/><path d="M24 90Q26 74 42 74T60 90Z" fill="#578BFA"/>
        <path d="M76 52H106M76 68H106M76 84H90" stroke="#C1C6CF" stroke-width="5"/>
        ${badge(114, 104, '#00CFBE', 'M-7 0L-2 6L7 -5')}
      </svg>`,
    ),
    2,
  ],
  [
    'src/assets/dubai.png',
    160,
    160,
    status(`<path d="M10 122V86H28V122M34 122V64H52V122M94 122V72H112V122M116 122V92H132V122" fill="url(#body)"
        stroke="#5B616E" stroke-width="3.5"/>
      <path d="M60 122V74H64V50H67V28L70 6L73 28V50H76V74H84V122Z" fill="${ground}" stroke="#578BFA" stroke-width="3.5"/>
      <path d="M72 84V112M43 76V110M103 84V110" stroke="#727886" stroke-width="3.5" stroke-dasharray="1 8"/>
      <path d="M4 122H136" stroke="#5B616E" stroke-width="3.5"/>`),
    3,
  ],
  // Behind the cards of currencies
  ...['bnb', 'btc', 'eth', 'ethw', 'matic', 'paxg', 'sol', 'steth', 'usdc', 'usdt', 'usyc', 'xrp'].map((coin) => [
    `src/assets/accountSummary/${coin}.png`,
    358,
    104,
    card(...coinColours[coin]),
  ]),
  ...Object.entries(coinColours).map(([coin, colours]) => [
    `src/assets/walletCurrency/${coin}.png`,
    336,
    68,
    card(...colours),
  ]),
  ['src/assets/sharePnl/share-position-background.png', 800, 786, shareGround('#00CFBE', rising.join(''))],
  ['src/assets/sharePnl/broken-glass-background.png', 800, 786, shareGround('#F53661', cracks + shards.join(''))],
  [
    'src/assets/sharePnl/footer-background.png',
    1200,
    251,
    box(
      '0 0 1200 251',
      `<rect width="1200" height="251" fill="#141519" fill-opacity=".92"/><rect width="1200" height="3" fill="#32353D"/>`,
    ),
  ],
  ...Object.entries({
    home: '<path d="M4 10.6L12 4L20 10.6V18.4A1.6 1.6 0 0 1 18.4 20H14.6V14.4H9.4V20H5.6A1.6 1.6 0 0 1 4 18.4Z"/>',
    deltaOne: '<path d="M12 4.2L21 19.6H3Z"/><path d="M7.6 12.2L12 19.6"/>',
    options:
      '<rect x="4" y="4" width="6.6" height="6.6" rx="1.4"/><rect x="13.4" y="13.4" width="6.6" height="6.6" rx="1.4"/><rect x="13.4" y="4" width="6.6" height="6.6" rx="1.4" fill="white"/><rect x="4" y="13.4" width="6.6" height="6.6" rx="1.4" fill="white"/>',
    blocks: '<path d="M12 3.2L19.8 7.6V16.4L12 20.8L4.2 16.4V7.6ZM4.2 7.6L12 12L19.8 7.6M12 12V20.8"/>',
    menu: '<path d="M4 6.5H20M4 12H20M4 17.5H20"/>',
    // A browser takes the first of several densities, so there is one for all
  }).map(([file, content]) => [`src/assets/bottomTabs/${file}.png`, 24, 24, tab(content), 3]),
];

/**
 * One browser serves all pictures, as starting it takes much longer than opening a page.
 */
const browser = await chromium.launch({ executablePath: browserPath() });
// Entries without a fifth value are drawn with one pixel per unit.
for (const [file, width, height, svg, deviceScaleFactor = 1] of pictures) {
  // Compares with the whole path and minds upper and lower case: "accountSummary" draws the twelve
  // files of that folder. Without an argument all pictures are drawn, and with one that fits
  // nothing, none.
  if (!file.includes(process.argv[2] ?? '')) continue;
  // The scale can be set only when a page is created, so pictures can't share one page with a
  // changing viewport.
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor });
  // A body has a margin by default, which would move the picture and cut it off at the right and
  // the bottom. As a block, the svg takes the full width and leaves no room for a line of text
  // below it.
  await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${svg}`);
  // Starts from the project's folder, so the script may be called from any other one.
  const path = join(root, file);
  // Creates missing parent folders as well, and doesn't fail if the folder exists.
  mkdirSync(dirname(path), { recursive: true });
  // The file's ending decides the format. JPEG knows no transparency, so those pictures must paint
  // their whole area. For PNG the page's white background is left out, or logos, tabs and
  // illustrations would sit on white boxes. Quality applies to JPEG only.
  await page.screenshot(file.endsWith('.jpg') ? { path, quality: 85 } : { path, omitBackground: true });
  // Frees the page's memory before the next picture, as there are dozens of them.
  await page.close();
}
// The open browser would otherwise keep this process from ending.
await browser.close();
