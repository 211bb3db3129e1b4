import type { ComponentRef, Ref } from 'react';
import { Image, StyleSheet, Text, type TextStyle, View } from 'react-native';
import brokenGlass from '../../assets/sharePnl/broken-glass-background.png';
import footerBackground from '../../assets/sharePnl/footer-background.png';
import background from '../../assets/sharePnl/share-position-background.png';
import { useEnvironment } from '../../config/EnvironmentContext';
import { Icon } from '../../design-system/press/Icon';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { dayjs } from '../../platform/dates/dayjs';
import type { CanvasLayout } from './canvasLayouts';
import { formatNumberToString } from './formatNumberToString';
import { getProfitInUsd } from './getProfitInUsd';
import type { SharedResult } from './SharedResult';

type SharePNLCanvasProps = {
  result: SharedResult;
  /** The user brings friends a discount. */
  isAffiliate: boolean;
  layout: CanvasLayout;
  /** px for each unit of the layout */
  scale?: number;
  ref?: Ref<ComponentRef<typeof View>>;
  /** Called for each of its `PICTURES`. */
  onPictureLoad?: () => void;
};

/** The background and the footer's */
export const PICTURES = 2;

const { error, success, primary, lightGray } = theme.color;
const WHITE = 'white';
const PALE = lightGray[200];

/** Of all Roboto fonts, from the top of a line to its baseline */
const ASCENT = 0.9277;

/** A position's result as a picture. */
export function SharePNLCanvas({ result, isAffiliate, layout, scale = 1, ref, onPictureLoad }: SharePNLCanvasProps) {
  const { instrumentName, direction, roi, entryPrice, markPrice } = result;
  const { canvasSizes: sizes, canvasPositions: at, fontSizes: fonts } = layout;
  const { isTestnet } = useEnvironment();
  const { quote_currency = '' } = ZolvantTypes.splitInstrument(instrumentName) ?? {};
  const { priceDecimals } = getDecimalsAndSteps(instrumentName);
  const resultColor = (roi < 0 ? error : success)[200];
  const title = `${instrumentName} | ${t(direction === 'buy' ? 'SharePNL.long' : 'SharePNL.short')}`;
  const innerWidth = sizes.width - 2 * at.instrumentNameText.x;
  const offer = t(isAffiliate ? 'SharePNL.earnBonus' : 'SharePNL.trading');
  const offerWidth = at.createdText.x - at.earnText.x - fonts.createdFontSize / 2;
  const priceText = (price: number) => `${formatNumberToString(price, priceDecimals)} ${quote_currency}`;

  const font = (cut: 'Regular' | 'Medium' | 'Bold', size: number, color: string): TextStyle => ({
    fontFamily: `Roboto-${cut}`,
    fontSize: size * scale,
    color,
  });
  const place = ({ x, y }: { x: number; y: number }, fontSize = 0) => ({
    left: x * scale,
    top: (y - ASCENT * fontSize) * scale,
  });
  const write = (text: string, position: { x: number; y: number }, ...of: Parameters<typeof font>) => (
    <Text allowFontScaling={false} numberOfLines={1} style={[styles.text, place(position, of[1]), font(...of)]}>
      {text}
    </Text>
  );
  const width = sizes.width * scale;

  return (
    <View
      ref={ref}
      collapsable={false}
      style={[styles.canvas, { width, height: sizes.height * scale, borderRadius: sizes.corner }]}
    >
      <Image
        source={roi < 0 ? brokenGlass : background}
        resizeMode="cover"
        fadeDuration={0}
        onLoad={onPictureLoad}
        style={{ width, height: sizes.height * scale }}
      />
      <Icon
        name={isTestnet ? 'zolvantLogoTest' : 'zolvantLogoProd'}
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
      {write(title, at.instrumentNameText, 'Bold', fit(title, fonts.instrumentNameFontSize, innerWidth, 0.61), WHITE)}
      <View style={[styles.item, styles.line, place(at.roi, fonts.roiFontSize)]}>
        <Text allowFontScaling={false} style={[styles.letters, font('Bold', fonts.roiFontSize, resultColor)]}>
          {`${formatNumberToString(roi, 2, undefined, true)}%`}
        </Text>
        {fonts.roiSubtitleFontSize > 0 && (
          <Text
            allowFontScaling={false}
            style={[
              styles.letters,
              font('Regular', fonts.roiSubtitleFontSize, PALE),
              { marginLeft: at.roiSubtitle.x * scale, top: (at.roiSubtitle.y - at.roi.y) * scale },
            ]}
          >
            {t('SharePNL.roi')}
          </Text>
        )}
      </View>
      {write(
        `(${formatNumberToString(getProfitInUsd(result), 2, undefined, true)} USD)`,
        at.pnl,
        'Bold',
        fonts.pnlFontSize,
        resultColor,
      )}
      {write('Entry Price', at.entryPriceLabelText, 'Regular', fonts.labelFontSize, PALE)}
      {write(priceText(entryPrice), at.entryPriceText, 'Medium', fonts.priceFontSize, WHITE)}
      {write('Mark Price', at.markPriceLabelText, 'Regular', fonts.labelFontSize, PALE)}
      {write(priceText(markPrice), at.markPriceText, 'Medium', fonts.priceFontSize, WHITE)}
      {write(t('SharePNL.joinZolvant'), at.joinText, 'Bold', fonts.footerFontSize, primary[200])}
      {write(offer, at.earnText, 'Bold', fit(offer, fonts.footerFontSize2, offerWidth, 0.5), WHITE)}
      {write(t('SharePNL.createdOn'), at.createdText, 'Regular', fonts.createdFontSize, PALE)}
      {write(dayjs().format('DD.MM.YYYY'), at.dateText, 'Regular', fonts.createdFontSize, PALE)}
    </View>
  );
}

/** Long texts get smaller letters instead of being cut. `letter` is the width of one, as a share of the font size. */
const fit = (text: string, fontSize: number, width: number, letter: number): number =>
  Math.min(fontSize, width / (letter * text.length));

const letters: TextStyle = { includeFontPadding: false };

const styles = StyleSheet.create({
  canvas: { overflow: 'hidden' },
  item: { position: 'absolute' },
  line: { flexDirection: 'row', alignItems: 'baseline' },
  letters,
  text: { ...letters, position: 'absolute' },
});
