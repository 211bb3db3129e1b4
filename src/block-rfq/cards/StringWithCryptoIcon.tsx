import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import type { TypographyVariant } from '../../design-system/theme/typography';
import { getCryptoIcon } from '../../model/currencies/getCryptoIcon';

type Props = {
  currency?: string;
  value: string;
  typographyVariant?: TypographyVariant;
  color?: string;
  /** In px; the size of the text by default */
  iconSize?: number;
};

/** A price with its coin's glyph in front. Dollars have none. */
export function StringWithCryptoIcon({ currency, value, typographyVariant = 'body1', color, iconSize }: Props) {
  const glyph = currency && currency !== 'USD' ? getCryptoIcon(currency) : undefined;
  return (
    <HStack space={0.5}>
      {glyph?.icon && (
        <Typography
          variant={typographyVariant}
          color={color ?? theme.color.lightGray[0]}
          // The glyph is a character of an icon font, which screen readers can't read
          role="img"
          aria-label={currency}
          style={{ fontFamily: glyph.font || undefined, ...(iconSize && { fontSize: iconSize }) }}
        >
          {glyph.icon}
        </Typography>
      )}
      <Typography variant={typographyVariant} color={color}>
        {value}
      </Typography>
    </HStack>
  );
}
