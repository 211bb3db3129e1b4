/*
 * Shows the text components: the type variants, underlines and shadows, a paragraph with a link in
 * it, dividers, a line that is cut, and the colours of the theme. The variants and the colours are
 * read from the theme itself, so what is added there appears here too. Nothing has state, and the
 * link's press does nothing.
 */
import { HorizontalDivider } from '../../src/design-system/layout/HorizontalDivider';
import { HStack } from '../../src/design-system/layout/HStack';
import { Link } from '../../src/design-system/text/Link';
import { NestedTextContainer } from '../../src/design-system/text/NestedTextContainer';
import { Typography } from '../../src/design-system/text/Typography';
import { theme } from '../../src/design-system/theme/theme';
import type { TypographyVariant } from '../../src/design-system/theme/typography';
import { Sample, Samples } from '../Samples';

/**
 * The cast gives the names their type back, as `Object.keys` returns plain strings. Each name is
 * the key, the variant and the start of the sample text.
 */
const variants = Object.keys(theme.typography) as TypographyVariant[];

/**
 * The colours take two passes: a row for each scale, then a cell of equal width for each shade.
 * JavaScript lists whole-number keys in rising order, so shade 60 stands before 200 however the
 * theme is written.
 */
export function Page() {
  // In the paragraph of pieces the blanks around the link belong to its neighbours. JSX keeps a
  // blank next to a tag on the same line but drops the line breaks and indents around the link's
  // own text, so without them the words would run together.
  return (
    <Samples>
      <Sample title="Variants">
        {variants.map((variant) => (
          <Typography key={variant} variant={variant} numberOfLines={1}>
            {variant} · 67,412.50 BTC
          </Typography>
        ))}
      </Sample>
      <Sample title="Underlined, shadowed, in a colour" inRow>
        <Typography isUnderlined>Mark price</Typography>
        <Typography isUnderlined underlineColor={theme.color.primary[200]} color={theme.color.primary[200]}>
          IV
        </Typography>
        <Typography variant="h6" withShadow>
          Shadow
        </Typography>
      </Sample>
      <Sample title="One paragraph of pieces">
        <NestedTextContainer>
          <Typography>By going on you accept the </Typography>
          <Link variant="body1Bold" onPress={() => {}}>
            terms of service
          </Link>
          <Typography> and whatever stands in the privacy policy.</Typography>
        </NestedTextContainer>
      </Sample>
      <Sample title="Dividers">
        <HorizontalDivider />
        <HorizontalDivider>
          <Typography>or log in with</Typography>
        </HorizontalDivider>
        <HorizontalDivider dividerLeftProps={{ style: { backgroundColor: theme.color.error[200] } }}>
          <Typography>red at the left</Typography>
        </HorizontalDivider>
      </Sample>
      <Sample title="A cut line in a row">
        <HStack space={1} justifyContent="space-between">
          <Typography numberOfLines={1} style={{ flexShrink: 1 }}>
            A text that is much too long for the one line that it has got here
          </Typography>
          <Typography variant="body1Bold">1.25</Typography>
        </HStack>
      </Sample>
      <Sample title="Colours">
        {Object.entries(theme.color).map(([name, scale]) => (
          <HStack key={name}>
            {Object.entries(scale).map(([shade, backgroundColor]) => (
              <Typography
                key={shade}
                variant="body5"
                style={{ backgroundColor, flex: 1, paddingVertical: 8, textAlign: 'center' }}
              >
                {shade}
              </Typography>
            ))}
          </HStack>
        ))}
      </Sample>
    </Samples>
  );
}
