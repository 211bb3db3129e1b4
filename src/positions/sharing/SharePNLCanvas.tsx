/*
 * Draws a position's result as a picture: a background, a logo and a footer with texts laid over
 * them at fixed points. A layout gives sizes and points in its own units, and `scale` turns them
 * into px, so the same code serves the preview and the exported picture. The sign of the result
 * picks the background and the colour of the figures. Texts that could be too long pass through
 * `fit` before `write` places them by their baseline.
 */
import type { ComponentRef, Ref } from 'react';
// biome-ignore lint/style/noRestrictedImports: A picture has its own fonts, whose sizes follow from its width
import { Image, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../design-system/press/Icon';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { useLocalFormat } from '../../platform/dates/useLocalFormat';
import type { CanvasLayout } from './canvasLayouts';
import { formatNumberToString } from './formatNumberToString';
import { getProfitInUsd } from './getProfitInUsd';
import type { SharedResult } from './SharedResult';
import { type CanvasFont, useCanvasFonts } from './useCanvasFonts';
import { useCanvasImages } from './useCanvasImages';

type SharePNLCanvasProps = {
  result: SharedResult;
  /** The user is in the affiliate program, which gives friends a discount. */
  isAffiliate: boolean;
  layout: CanvasLayout;
  /** px for each unit of the layout */
  scale?: number;
  /**
   * Points to the outermost view, which holds the whole picture.
   */
  ref?: Ref<ComponentRef<typeof View>>;
  /** Called for each of its `PICTURES`. */
  onPictureLoad?: () => void;
};

/** The number of images to load: the background and the footer's */
export const PICTURES = 2;

const { error, success, primary, lightGray } = theme.color;
const WHITE = 'white';
const PALE = lightGray[200];

/** From the top of a line to its baseline, as a share of the font size; the same for all Roboto fonts */
const ASCENT = 0.9277;

type Point = { x: number; y: number };

/** A position's result as a picture. */
export function SharePNLCanvas({ result, isAffiliate, layout, scale = 1, ref, onPictureLoad }: SharePNLCanvasProps) {
  const { instrumentName, direction, roi, entryPrice, markPrice } = result;
  const { canvasSizes: sizes, canvasPositions: at } = layout;
  const fonts = useCanvasFonts(layout.fontSizes, scale);
  const formatLocal = useLocalFormat();
  const profit = getProfitInUsd(result);
  // The return decides between the look of a gain and that of a loss; the profit stands in when
  // the return is unknown. Zero counts as a gain, and so does a result with both missing.
  const isLoss = (roi ?? profit ?? 0) < 0;
  const { backgroundImage, logoImage, footerBackground, isTestnet } = useCanvasImages(isLoss);

  // The point is in layout units, but `fontSize` must already be scaled, as the sizes from
  // `useCanvasFonts` are. A text's top lies one ascent above its baseline: for the instrument name
  // at scale 1, 256 - 0.9277 × 48 ≈ 211.5. Without a font size the point is the top left corner,
  // as pictures need it.
  const place = ({ x, y }: Point, fontSize = 0) => ({ left: x * scale, top: y * scale - ASCENT * fontSize });
  // The top is worked out from the font really used, so a text made smaller by `fit` keeps its
  // baseline. The system's font scaling is off, since `place` and `fit` know nothing of it and the
  // letters would outgrow their places.
  const write = (text: string, position: Point, font: CanvasFont, color: string) => (
    <Text
      allowFontScaling={false}
      numberOfLines={1}
      style={[styles.text, styles.item, place(position, font.fontSize), font, { color }]}
    >
      {text}
    </Text>
  );

  const title = `${instrumentName} | ${t(direction === 'buy' ? 'SharePNL.long' : 'SharePNL.short')}`;
  // Leaves the same margin on the right as on the left. For a preview 327 wide this is 327 - 2 ×
  // 24 = 279; a title of 27 letters then gets min(18, 279 / (0.61 × 27)) ≈ 16.9 as its font size.
  const titleWidth = (sizes.width - 2 * at.instrumentNameText.x) * scale;
  const offer = t(isAffiliate ? 'SharePNL.earnBonus' : 'SharePNL.trading');
  // Ends half a font size before the "created" text: (754 - 71) - 36 / 2 = 665 for the exported
  // layout at scale 1. Both texts on the left of the footer are fitted to it.
  const offerWidth = (at.createdText.x - at.earnText.x) * scale - fonts.fontCreated.fontSize / 2;
  const join = t('SharePNL.joinZolvant');
  const created = t('SharePNL.createdOn');
  const createdWidth = (sizes.width - at.createdText.x) * scale - fonts.fontCreated.fontSize / 2;

  const resultColor = (isLoss ? error : success)[200];
  // A missing figure becomes a dash, because a 0 would pass for a real result.
  const resultText = (value: number | undefined, unit: string) =>
    value === undefined ? '-' : `${formatNumberToString(value, 2, undefined, true)}${unit}`;
  const { quote_currency = '' } = ZolvantTypes.splitInstrument(instrumentName) ?? {};
  const { priceDecimals } = getDecimalsAndSteps(instrumentName);
  const priceText = (price: number) => `${formatNumberToString(price, priceDecimals)} ${quote_currency}`;

  const width = sizes.width * scale;
  const height = sizes.height * scale;
  // `collapsable={false}` keeps Android from flattening the outer view away, which would leave
  // `ref` without a native view to capture. The two `Image`s report their loading, so their number
  // must stay equal to `PICTURES`; without a fade they are fully visible once loaded. The return
  // and its subtitle share a row because the subtitle starts where the return ends, whatever its
  // length. A subtitle size of 0, as in the preview, leaves it out.
  return (
    <View ref={ref} collapsable={false} style={[styles.canvas, { width, height, borderRadius: sizes.corner }]}>
      <Image
        source={backgroundImage}
        resizeMode="cover"
        fadeDuration={0}
        onLoad={onPictureLoad}
        style={{ width, height }}
      />
      <Icon
        name={logoImage}
        width={sizes.logoWidth * scale}
        height={sizes.logoHeight * scale}
        style={[styles.item, place({ x: at.logo.x - (isTestnet ? sizes.testLogoShift : 0), y: at.logo.y })]}
      />
      <Image
        source={footerBackground}
        resizeMode="stretch"
        fadeDuration={0}
        onLoad={onPictureLoad}
        style={[styles.item, place(at.footer), { width, height: sizes.footerHeight * scale }]}
      />
      {write(title, at.instrumentNameText, fit(title, fonts.fontInstrumentName, titleWidth, 0.61), WHITE)}
      <View style={[styles.item, styles.line, place(at.roi, fonts.fontRoi.fontSize)]}>
        <Text allowFontScaling={false} style={[styles.text, fonts.fontRoi, { color: resultColor }]}>
          {resultText(roi, '%')}
        </Text>
        {fonts.fontRoiSubtitle.fontSize > 0 && (
          <Text
            allowFontScaling={false}
            style={[
              styles.text,
              fonts.fontRoiSubtitle,
              { color: PALE, marginLeft: at.roiSubtitle.x * scale, top: (at.roiSubtitle.y - at.roi.y) * scale },
            ]}
          >
            {t('SharePNL.roi')}
          </Text>
        )}
      </View>
      {write(`(${resultText(profit, ' USD')})`, at.pnl, fonts.fontPnl, resultColor)}
      {write('Entry Price', at.entryPriceLabelText, fonts.fontLabel, PALE)}
      {write(priceText(entryPrice), at.entryPriceText, fonts.fontPrice, WHITE)}
      {write('Mark Price', at.markPriceLabelText, fonts.fontLabel, PALE)}
      {write(priceText(markPrice), at.markPriceText, fonts.fontPrice, WHITE)}
      {write(join, at.joinText, fit(join, fonts.fontFooter, offerWidth, 0.5), primary[200])}
      {write(offer, at.earnText, fit(offer, fonts.fontFooter2, offerWidth, 0.5), WHITE)}
      {write(created, at.createdText, fit(created, fonts.fontCreated, createdWidth, 0.5), PALE)}
      {write(formatLocal(Date.now(), 'DD.MM.YYYY'), at.dateText, fonts.fontCreated, PALE)}
    </View>
  );
}

/** Long texts get smaller letters instead of being cut. `letter` is the width of one, as a share of the font size. */
const fit = (text: string, font: CanvasFont, width: number, letter: number): CanvasFont => ({
  ...font,
  fontSize: Math.min(font.fontSize, width / (letter * text.replace(WIDE_LETTERS, '$&$&').length)),
});

/** Chinese and Korean, twice as wide as others. */
const WIDE_LETTERS = /[\u2e80-\uffef]/g;

/**
 * Android's extra font padding would push the letters below the baseline that `ASCENT` is reckoned
 * from.
 */
const styles = StyleSheet.create({
  canvas: { overflow: 'hidden' },
  item: { position: 'absolute' },
  line: { flexDirection: 'row', alignItems: 'baseline' },
  text: { includeFontPadding: false },
});
