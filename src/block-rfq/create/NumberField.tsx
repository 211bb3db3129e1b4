import { Input, type InputProps } from '../../design-system/inputs/Input';
import { roundWithStepBase } from '../../model/numbers/roundWithStepBase';
import { readNumber } from '../../trading/orders/numberText';
import { useTypedEntry } from '../../trading/orders/typedEntry';
import { useFieldText } from '../../trading/orders/useFieldText';
import { useFormatNumber } from '../../trading/orders/useFormatNumber';

type Props = Omit<InputProps, 'value' | 'onChange' | 'onChangeText'> & {
  value: number | undefined;
  /** Called with undefined for an empty field */
  onChange: (value: number | undefined) => void;
  /** On blur, the value is rounded to the nearest multiple */
  step: number;
  /** Lower limit applied on blur, also to an empty field; without it, an empty field stays empty */
  min?: number;
};

/** A field for an amount or a price. It keeps the text as typed, and rejects a minus. */
export function NumberField({ value, onChange, step, min, onBlur, ...props }: Props) {
  const { text, isTyped, setTyped } = useFieldText(value);
  const { value: shown, onChangeValue } = useFormatNumber(text, (next) => {
    const number = readNumber(next);
    const figure = Number.isFinite(number) ? number : undefined;
    setTyped({ text: next, figure });
    onChange(figure);
  });
  const round = () => {
    setTyped(null);
    if (value !== undefined || min !== undefined) onChange(Math.max(roundWithStepBase(value ?? 0, step), min ?? 0));
  };
  useTypedEntry(isTyped, round);
  return (
    <Input
      size="small"
      keyboardType="decimal-pad"
      maxLength={11}
      {...props}
      value={shown}
      onChangeText={onChangeValue}
      onBlur={(event) => {
        round();
        onBlur?.(event);
      }}
    />
  );
}
