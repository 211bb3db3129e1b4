import type { IconName } from '../press/Icon';

export interface SelectOption<Value extends string | number = string | number> {
  /** Identifies the option */
  value: Value;
  label?: string;
  /** Stands in the field in place of `label` */
  shortLabel?: string;
  description?: string;
  hide?: boolean;
  disabled?: boolean;
  iconName?: IconName;
}

/** Several values are one text: those chosen, in order, joined by ",". */
export type SelectChoice<Value extends string | number> =
  | { multiselect?: false; value?: Value; onChange: (value: Value) => void }
  | { multiselect: true; value?: string; onChange: (value: string) => void };
