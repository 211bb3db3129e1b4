import { Input, type InputProps } from '../../design-system/inputs/Input';
import { roundWithStepBase } from '../../model/numbers/roundWithStepBase';
import { readNumber } from '../../trading/orders/numberText';
import { useFieldText } from '../../trading/orders/useFieldText';
import { useFormatNumber } from '../../trading/orders/useFormatNumber';

type Props = Omit<InputProps, 'value' | 'onChange' | 'onChangeText'> & {
  value: number | undefined;
  /** Undefined for an empty field */
  onChange: (value: number | undefined) => void;
  /** The value goes to the nearest multiple when the field is left */
  step: number;
  /** What a field that is left gets at least; without it an empty one stays so */
  least?: number;
};

/** An amount or a price. The text stands as it is typed, and takes no minus. */
export function NumberField({ value, onChange, step, least, onBlur, ...props }: Props) {
  const { text, setTyped } = useFieldText(value);
  const { value: shown, onChangeValue } = useFormatNumber(text, (next) => {
    if (next.includes('-')) return;
    const number = readNumber(next);
    const figure = Number.isFinite(number) ? number : undefined;
    setTyped({ text: next, figure });
    onChange(figure);
  });
  return (
    <Input
      size="small"
      keyboardType="decimal-pad"
      maxLength={11}
      {...props}
      value={shown}
      onChangeText={onChangeValue}
      onBlur={(event) => {
        setTyped(null);
        if (value !== undefined || least !== undefined) {
          onChange(Math.max(roundWithStepBase(value ?? 0, step), least ?? 0));
        }
        onBlur?.(event);
      }}
    />
  );
}
