import type { IconName } from '../press/Icon';

export interface SelectOption<Value extends string | number = string | number> {
  /** Identifies the option */
  value: Value;
  label?: string;
  /** Shown in the field instead of `label` */
  shortLabel?: string;
  description?: string;
  hide?: boolean;
  disabled?: boolean;
  iconName?: IconName;
}

/** With `multiselect`, the value is a sorted, comma-separated list such as "BTC,ETH". */
export type SelectChoice<Value extends string | number> =
  | { multiselect?: false; value?: Value; onChange: (value: Value) => void }
  | { multiselect: true; value?: string; onChange: (value: string) => void };
