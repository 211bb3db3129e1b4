import { Input, type InputProps } from '../../design-system/inputs/Input';

interface PositionCloseInputProps extends InputProps {
  setIsFocused: (isFocused: boolean) => void;
}

/** A field that also reports whether it has the focus. */
export const PositionCloseInput = ({ setIsFocused, onFocus, onBlur, ...props }: PositionCloseInputProps) => (
  <Input
    {...props}
    onFocus={(event) => {
      setIsFocused(true);
      onFocus?.(event);
    }}
    onBlur={(event) => {
      setIsFocused(false);
      onBlur?.(event);
    }}
  />
);
