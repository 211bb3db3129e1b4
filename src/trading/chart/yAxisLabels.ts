import { toPlainText } from '../../model/numbers/decimalArithmetic';
import type { ChartFont } from './chartFont';
import type { LinearScale } from './linearScale';

type Format = (value: number) => string;

/** The scale of a series other than the first. */
export type SecondaryScale = { scale: LinearScale; formattingMethod?: Format; yAxisColor?: string };

const zeroOf = ({ formattingMethod = toPlainText }: SecondaryScale) => formattingMethod(0);

/** The value of a secondary series at a height, as text. A negative zero shows as zero. */
function getSecondaryText(secondary: SecondaryScale, height: number): string {
  const text = (secondary.formattingMethod ?? toPlainText)(secondary.scale.toValue(height));
  return text === `-${zeroOf(secondary)}` ? zeroOf(secondary) : text;
}

/** The height of a secondary series' zero; undefined outside of the plot. */
export function getZeroHeight({ scale }: SecondaryScale, plotHeight: number): number | undefined {
  const height = scale.toPixels(0);
  return height >= 0 && height <= plotHeight ? height : undefined;
}

type AxisOptions = {
  yScale: LinearScale;
  font: ChartFont;
  formatMethod?: Format;
  secondaryScales?: readonly SecondaryScale[];
  ticks?: number;
};

/** The width of the widest label in px. */
export function getAxisWidth({
  yScale,
  font,
  formatMethod = toPlainText,
  secondaryScales = [],
  ticks = 4,
}: AxisOptions): number {
  const texts = yScale
    .ticks(ticks)
    .flatMap((tick) => [
      formatMethod(tick),
      ...secondaryScales.map((secondary) => getSecondaryText(secondary, yScale.toPixels(tick))),
    ]);
  return Math.max(0, ...texts.map(font.getTextWidth));
}

/** `y` is the baseline in px. `series` is 0 for the first series. */
export type YAxisLabel = { text: string; y: number; series: number; isBold?: boolean };

/**
 * At each tick, the value of the first series and, in lines below it, those of the others. The zeros of the others are
 * bold and at their true height; labels that they would cover are left out.
 */
export function getYAxisLabels({
  yScale,
  font,
  formatMethod = toPlainText,
  secondaryScales = [],
  ticks = 4,
  plotHeight,
}: AxisOptions & { plotHeight: number }): YAxisLabel[] {
  const isNear = (a: number, b: number) => Math.abs(a - b) < 0.8 * font.fontSize;
  const values = yScale.ticks(ticks).flatMap((tick): YAxisLabel[] => {
    const y = yScale.toPixels(tick);
    const others = secondaryScales.map((secondary, index) => {
      const text = getSecondaryText(secondary, y);
      const isBold = text === zeroOf(secondary) && isNear(y, getZeroHeight(secondary, plotHeight) ?? Number.NaN);
      return { text, y: y + (index + 1) * font.lineHeight, series: index + 1, isBold };
    });
    return [{ text: formatMethod(tick), y, series: 0 }, ...others];
  });

  const zeros = secondaryScales.flatMap((secondary, index) => {
    const height = getZeroHeight(secondary, plotHeight);
    const series = index + 1;
    if (height === undefined || values.some((label) => label.isBold && label.series === series)) return [];
    return [{ text: zeroOf(secondary), y: height + font.lineHeight / 2 - 2, series, isBold: true }];
  });
  return [...values.filter(({ y }) => !zeros.some((zero) => isNear(zero.y, y))), ...zeros];
}
