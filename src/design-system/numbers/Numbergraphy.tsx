import { Fragment, memo } from 'react';
import { getCryptoIcon } from '../../model/currencies/getCryptoIcon';
import { toPlainText } from '../../model/numbers/decimalArithmetic';
import { formatNumberForCurrency, formatSigned } from '../../model/numbers/formatNumber';
import { HStack } from '../layout/HStack';
import { Typography, type TypographyProps } from '../text/Typography';

type Value = number | string | null | undefined;

type NumbergraphyProps = Omit<TypographyProps, 'children'> & {
  value: Value | Value[];
  /** "%" or "PERCENTAGE", "USD", or a coin's code */
  unit?: string;
  /** One number for all values or one for each; null shows the values unrounded */
  decimals?: number | (number | undefined)[] | null;
  /** Determines the decimals if none are given */
  currency?: string;
  /** Only shown with percentages and values without a unit */
  prefix?: string;
  suffix?: string;
  /** Shows a dash for 0, too */
  showDashForNullValues?: boolean;
};

const NO_VALUE = '-';

/** One number or several, with their unit. */
export const Numbergraphy = memo(function Numbergraphy({
  value,
  unit,
  decimals,
  currency,
  prefix = '',
  suffix = '',
  showDashForNullValues,
  ...props
}: NumbergraphyProps) {
  if (showDashForNullValues && !Array.isArray(value) && !Number(value)) {
    return <Typography {...props}>{NO_VALUE}</Typography>;
  }

  const texts = (Array.isArray(value) ? value : [value]).map((element, position) => {
    if (element === null || element === undefined) return NO_VALUE;
    if (decimals === null) return typeof element === 'number' ? toPlainText(element) : element;
    if (decimals === undefined) return formatNumberForCurrency(Number(element), currency);
    const text = formatSigned(element, Array.isArray(decimals) ? decimals[position] : decimals);
    // The space before a minus is only for the "$"
    return unit === 'USD' ? text : text.trimStart();
  });
  const withUnit = (add: (text: string) => string) =>
    texts.map((text) => (text === NO_VALUE ? text : add(text))).join(' / ');

  if (!unit) return <Typography {...props}>{`${prefix}${texts.join(' / ')}${suffix}`}</Typography>;
  if (unit === '%' || unit === 'PERCENTAGE') {
    return <Typography {...props}>{`${prefix}${withUnit((text) => `${text}%`)}${suffix}`}</Typography>;
  }
  if (unit === 'USD') return <Typography {...props}>{`${withUnit((text) => `$${text}`)}${suffix}`}</Typography>;

  const { font, icon } = getCryptoIcon(unit);
  return (
    <HStack>
      {texts.map((text, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the values have no other names
        <Fragment key={position}>
          {position > 0 && <Typography {...props}> / </Typography>}
          {text !== NO_VALUE && (
            <>
              <Typography
                {...props}
                // The coin's sign is a custom glyph that screen readers can't read
                role={icon ? 'img' : undefined}
                aria-label={icon ? unit : undefined}
                style={[props.style, { fontFamily: font || undefined }]}
              >
                {icon}
              </Typography>
              <Typography {...props}> </Typography>
            </>
          )}
          <Typography {...props}>{`${text}${suffix}`}</Typography>
        </Fragment>
      ))}
    </HStack>
  );
});
