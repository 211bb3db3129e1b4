import { Input } from '../../design-system/inputs/Input';

export type AmountInputProps = {
  instrumentName: string;
  /** In contracts for instruments that are counted so. Null while there is none yet, NaN for an unfinished text */
  orderAmount: number | null;
  /** Hands on NaN while the text is empty or unfinished. */
  changeOrderAmount: (amount: number) => void;
  indexPrice?: number | null;
  markPrice?: number | null;
  orderPrice?: number | null;
  isCombo?: boolean;
  /** The field of the part that the book shows of an iceberg order */
  isIceberg?: boolean;
  /** The field takes the instrument's other currency */
  isReverseCurrency?: boolean;
  setIsReverseCurrency?: (isReverseCurrency: boolean) => void;
};

export function AmountInput({ orderAmount, changeOrderAmount }: AmountInputProps) {
  return (
    <Input
      aria-label="Amount"
      value={String(orderAmount ?? '')}
      onChangeText={(text) => changeOrderAmount(Number(text || Number.NaN))}
    />
  );
}
