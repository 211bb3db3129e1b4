import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { LoadStatus } from '../../store/LoadStatus';
import { BottomSheetSelectButton, type BottomSheetSelectButtonProps } from './BottomSheetSelectButton';
import { BottomSheetSelectList } from './BottomSheetSelectList';
import { describeChosenValues } from './chosenValues';
import type { SelectChoice, SelectOption } from './SelectOption';

type ButtonProps = Omit<
  BottomSheetSelectButtonProps,
  'value' | 'onOpen' | 'isActive' | 'isSelected' | 'style' | 'onBlur'
>;

export type BottomSheetSelectProps<Value extends string | number> = SelectChoice<Value> &
  ButtonProps & {
    options: SelectOption<Value>[];
    /** Loading state of the options */
    status?: LoadStatus;
    /** Title of the sheet */
    title?: string;
    description?: string;
    /** Label above the field */
    inputLabel?: string;
    /** Text in the field while no option is selected */
    label?: string;
    /** Preselects the first option while `value` matches none, without calling `onChange` */
    preSelectValue?: boolean;
    /** Called after the list has closed */
    onBlur?: () => void;
    withCheckboxes?: boolean;
    withSelectAll?: boolean;
    buttonStyle?: BottomSheetSelectButtonProps['style'];
  };

/** A select field whose options open in a sheet. */
export function BottomSheetSelect<Value extends string | number>(props: BottomSheetSelectProps<Value>) {
  const {
    options,
    status,
    title,
    description,
    inputLabel,
    label,
    preSelectValue = true,
    onBlur,
    withCheckboxes,
    withSelectAll,
    buttonStyle,
    multiselect: _multiselect,
    value: _value,
    onChange: _onChange,
    ...buttonProps
  } = props;
  const [isActive, setIsActive] = useState(false);
  const latestOnBlur = useRef(onBlur);
  useEffect(() => {
    latestOnBlur.current = onBlur;
  });

  const selected = options.find(({ value }) => value === props.value) ?? (preSelectValue ? options[0] : undefined);
  const choice: SelectChoice<Value> = props.multiselect
    ? { multiselect: true, value: props.value, onChange: props.onChange }
    : { value: selected?.value, onChange: props.onChange };
  const text = props.multiselect
    ? describeChosenValues(props.value, options)
    : selected
      ? selected.shortLabel || selected.label || selected.value
      : label;

  return (
    <>
      <BottomSheetSelectButton
        {...buttonProps}
        label={inputLabel}
        value={text}
        isActive={isActive}
        style={buttonStyle}
        onOpen={() => {
          Keyboard.dismiss();
          setIsActive(true);
        }}
      />
      <BottomSheetSelectList
        {...choice}
        status={status}
        options={options}
        title={title}
        description={description}
        withCheckboxes={withCheckboxes}
        withSelectAll={withSelectAll}
        isOpen={isActive}
        onClose={() => {
          setIsActive(false);
          // After `onChange`, as forms validate on blur and need the new value
          setTimeout(() => latestOnBlur.current?.(), 0);
        }}
      />
    </>
  );
}

BottomSheetSelect.Button = BottomSheetSelectButton;
BottomSheetSelect.List = BottomSheetSelectList;
