import { signedNumberKeyboard } from '../../platform/keyboard/signedNumberKeyboard';
import { getPriceTexts } from './getPriceTexts';
import { useFormatNumber } from './useFormatNumber';
import { usePrice } from './usePrice';

/** In characters, including "," and ".". */
const MAX_LENGTH = 13;

/** `usePrice` for an input: `field` has the input's props, `texts` its label, unit and info text. */
export function usePriceField(options: Parameters<typeof usePrice>[0]) {
  const { stringPrice, onChange, onBlur, mayBeNegative, quoteCurrency = '', ...editing } = usePrice(options);
  const { value, onChangeValue } = useFormatNumber(stringPrice, onChange, { mayBeNegative });
  return {
    ...editing,
    texts: getPriceTexts(options.type, quoteCurrency),
    field: {
      value,
      onChangeText: onChangeValue,
      onBlur,
      maxLength: MAX_LENGTH,
      keyboardType: mayBeNegative ? signedNumberKeyboard : ('decimal-pad' as const),
    },
  };
}
