/*
 * Draws one value with its unit above a centred label, in a box that becomes a button when it gets
 * a press handler. Numbers go to Numbergraphy together with their unit, decimals and colour. Texts
 * go to TextWithUnit, which adds the unit and nothing else, so a caller that passes a text has to
 * round and format it first.
 */
import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { getCryptoIcon } from '../../model/currencies/getCryptoIcon';

export type InstrumentInfoBlockProps = Pick<ComponentProps<typeof Numbergraphy>, 'decimals'> & {
  label: string;
  /** A text stands as it is; an unknown number shows as "-" */
  value: number | string | null | undefined;
  /** "%", "USD" or a coin's code */
  unit?: string;
  /** Green above 0 and red below */
  isSigned?: boolean;
  /**
   * Comes after the block's own style and so wins over it; the coin volume of spot pairs uses it
   * to limit its width.
   */
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
};

/** One figure of the info tab. */
export function InstrumentInfoBlock(props: InstrumentInfoBlockProps) {
  const { label, value, unit, decimals, isSigned, containerStyle, onPress } = props;
  // Called for unsigned figures too, because a hook can't be conditional; the next line drops the
  // colour that isn't wanted. The colour reaches numbers only, so a text with isSigned keeps the
  // normal one.
  const signColor = usePositiveNegativeColorForNumber(value);
  const color = isSigned ? signColor : undefined;
  return (
    <Pressable role={onPress && 'button'} onPress={onPress} style={[styles.block, containerStyle]}>
      {typeof value === 'string' ? (
        <TextWithUnit text={value} unit={unit} />
      ) : (
        <Numbergraphy variant="h6" value={value} unit={unit} decimals={decimals} color={color} />
      )}
      <Typography
        variant="body4"
        color={theme.color.lightGray[200]}
        underlineColor={theme.color.lightGray[200]}
        isUnderlined={Boolean(onPress)}
        style={styles.label}
      >
        {label}
      </Typography>
    </Pressable>
  );
}

/**
 * Puts the unit in front: "1.23M" with "USD" reads "$1.23M", and with a coin that has an icon it
 * follows that icon. The icon is a glyph of a special font, so the unit is given as its accessible
 * name.
 */
function TextWithUnit({ text, unit }: { text: string; unit?: string }) {
  const { font, icon } = getCryptoIcon(unit);
  // A unit that is neither "USD" nor has an icon is dropped, and the text stands alone.
  if (unit === 'USD' || !icon) return <Typography variant="h6">{`${unit === 'USD' ? '$' : ''}${text}`}</Typography>;
  return (
    <HStack space={0.5}>
      <Typography variant="h6" role="img" aria-label={unit} style={{ fontFamily: font }}>
        {icon}
      </Typography>
      <Typography variant="h6">{text}</Typography>
    </HStack>
  );
}

/**
 * The blocks share the width of a row evenly but ask for at least 100 each, so three of them with
 * their gaps need more than 300 before they fit on one line.
 */
const styles = StyleSheet.create({
  block: {
    flex: 1,
    minWidth: 100,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: theme.color.darkGray[80],
  },
  label: { textAlign: 'center' },
});
