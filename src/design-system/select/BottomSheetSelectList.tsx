/*
 * Shows the options in a sheet and reports choices through `onChange`, keeping no selection of its
 * own: the marks on the rows follow `value` from the parent. A list is first drawn as a plain
 * block and measured; if it is too high, the sheet switches to a virtualized list with the button
 * floating over its end. Both layouts share the same rows, header and button. The pure functions
 * of `chosenValues` work out the next value when several options can be chosen.
 */
import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { LinearGradient } from 'expo-linear-gradient';
import { Fragment, type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '../../i18n/translate';
import type { LoadStatus } from '../../store/LoadStatus';
import { Button, type ButtonProps } from '../buttons/Button';
import { Spacer } from '../layout/Spacer';
import { NoMatchingResult } from '../lists/NoMatchingResult';
import { BottomSheet } from '../sheet/BottomSheet';
import { MAX_DYNAMIC_CONTENT_SIZE } from '../sheet/maxDynamicContentSize';
import { useSheetBottomPadding } from '../sheet/useSheetBottomPadding';
import { theme } from '../theme/theme';
import { BottomSheetSelectOption } from './BottomSheetSelectOption';
import { areAllChosen, readChosenValues, toggleAllValues, toggleChosenValue } from './chosenValues';
import { SelectAllOption } from './SelectAllOption';
import type { SelectChoice, SelectOption } from './SelectOption';

export type BottomSheetSelectListProps<Value extends string | number> = SelectChoice<Value> & {
  /**
   * Options with `hide` stay in the array and still count for the index, but the default row draws
   * nothing for them.
   */
  options: SelectOption<Value>[];
  /** Loading state of the options, shown while there are none */
  status?: LoadStatus;
  title?: string;
  description?: string;
  isOpen: boolean;
  /** Called whenever the list closes; for a single value, before `onChange` */
  onClose: () => void;
  withCheckboxes?: boolean;
  /**
   * Takes effect only with `multiselect`.
   */
  withSelectAll?: boolean;
  /**
   * Replaces the default row entirely, so the renderer has to deal with `hide`, the selected mark
   * and the press itself.
   */
  renderItem?: (option: SelectOption<Value>, index: number, isLastOption: boolean) => ReactNode;
  ListHeaderComponent?: ReactElement;
  /**
   * Keys must be unique. The default turns the value into a string, so the values 1 and '1' would
   * collide.
   */
  keyExtractor?: (option: SelectOption<Value>) => string;
  buttonText?: string;
  buttonVariant?: ButtonProps['variant'];
};

/** px. Height of everything in the sheet except the options */
const HEIGHT_AROUND_OPTIONS = 170;
/** px between the status bar and a sheet that scrolls */
const GAP_ABOVE = 8;

/**
 * A list of options in a sheet. With `multiselect`, each press calls `onChange`; otherwise a choice closes the sheet.
 */
export function BottomSheetSelectList<Value extends string | number>(props: BottomSheetSelectListProps<Value>) {
  const {
    options,
    status,
    title,
    description,
    isOpen,
    onClose,
    multiselect,
    withCheckboxes,
    withSelectAll,
    ListHeaderComponent,
    keyExtractor = ({ value }) => String(value),
    buttonText = t(multiselect ? 'BottomSheetSelect.apply' : 'BottomSheetSelect.cancel'),
    buttonVariant = multiselect ? 'primary' : 'secondary',
  } = props;

  // Measured while the options are rendered as a plain block. A list that was too high for that stays scrollable.
  const [isScrolling, setIsScrolling] = useState(false);

  // Compared as strings below, whereas a single value is matched with `===`, where '1' does not
  // equal 1.
  const chosen = readChosenValues(props.value);
  const choose = (value: Value) => {
    if (props.multiselect) {
      props.onChange(toggleChosenValue(props.value, value));
      return;
    }
    // Closing first is fine for `BottomSheetSelect`: its `onClose` defers `onBlur` with a timeout,
    // which fires after the synchronous `onChange` below.
    onClose();
    // Forms expect an empty string for "nothing selected", also where that is an option with the value 0
    props.onChange(value || ('' as Value));
  };

  // Without a label the text falls back to the value, then to `shortLabel`. A value of 0 counts as
  // missing here: with the `shortLabel` 'None' the row reads 'None', not '0'.
  const renderItem =
    props.renderItem ??
    ((option: SelectOption<Value>, _index: number, isLast: boolean) =>
      option.hide ? null : (
        <BottomSheetSelectOption
          text={option.label || String(option.value || option.shortLabel || '')}
          description={option.description}
          iconName={option.iconName}
          isSelected={multiselect ? chosen.includes(String(option.value)) : option.value === props.value}
          isDisabled={option.disabled}
          isLast={isLast}
          isOneOfSeveral={multiselect}
          withCheckbox={withCheckboxes}
          onPress={() => choose(option.value)}
        />
      ));
  const row = (option: SelectOption<Value>, index: number) => (
    <Fragment key={keyExtractor(option)}>{renderItem(option, index, index === options.length - 1)}</Fragment>
  );

  // Part of the measured block, so it counts towards the height that decides about scrolling. In
  // the scrolling layout it moves along with the rows.
  const header = (
    <>
      {ListHeaderComponent}
      {status && options.length === 0 && <NoMatchingResult status={status} style={styles.empty} />}
      {props.multiselect && withSelectAll && (
        <SelectAllOption
          areAllSelected={areAllChosen(props.value, options)}
          withCheckbox={withCheckboxes}
          onPress={() => props.onChange(toggleAllValues(props.value, options))}
        />
      )}
    </>
  );
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const bottom = useSheetBottomPadding(40);
  // Only closes the sheet. With `multiselect` each press has already been reported, so there is
  // nothing left to hand over, and dismissing the sheet keeps the choices too.
  const button = (
    <Button variant={buttonVariant} onPress={onClose}>
      {buttonText}
    </Button>
  );

  // Ten rows of 60 px without a header measure 600, so 600 + 170 = 770 is compared with the limit.
  // Once that switches to scrolling, the measured block is no longer rendered and nothing switches
  // back. The sheet then gets a fixed height: in a window of 800 px with a top inset of 44, it is
  // 800 - 44 - 8 = 748.
  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={onClose}
      title={title}
      description={description}
      withContainer={!isScrolling}
      // As high as possible, so that the button covers as little of the list as possible
      snapPoints={isScrolling ? [height - top - GAP_ABOVE] : undefined}
    >
      {isScrolling ? (
        <>
          <BottomSheetFlatList
            data={options}
            renderItem={({ item, index }: { item: SelectOption<Value>; index: number }) => row(item, index)}
            keyExtractor={keyExtractor}
            ListHeaderComponent={header}
            ListFooterComponent={<Spacer size={12} />}
            showsVerticalScrollIndicator={false}
            style={styles.list}
            contentContainerStyle={styles.listContent}
          />
          <LinearGradient
            colors={[`${fill}00`, `${fill}80`, fill]}
            locations={[0, 0.2, 1]}
            pointerEvents="none"
            style={styles.fade}
          />
          <View style={[styles.floatingButton, { bottom }]}>{button}</View>
        </>
      ) : (
        <>
          <View
            onLayout={({ nativeEvent }) =>
              setIsScrolling(nativeEvent.layout.height + HEIGHT_AROUND_OPTIONS > MAX_DYNAMIC_CONTENT_SIZE)
            }
          >
            {header}
            {options.map(row)}
          </View>
          <Spacer size={2} />
          {button}
        </>
      )}
    </BottomSheet>
  );
}

/**
 * Has to be a six-digit hex colour, since the gradient appends two digits of opacity: `00` is
 * transparent and `80` about half.
 */
const fill = theme.color.darkGray[100];

/**
 * The fade and the button are positioned absolutely, so they lie over the list without taking
 * height from it. The fade ignores touches, which keeps the rows beneath it usable.
 */
const styles = StyleSheet.create({
  empty: { height: 160, backgroundColor: fill },
  list: { backgroundColor: fill, paddingHorizontal: 24 },
  listContent: { backgroundColor: fill, paddingBottom: 16 },
  fade: { position: 'absolute', bottom: 0, width: '100%', height: 120 },
  floatingButton: { position: 'absolute', width: '100%', paddingHorizontal: 20 },
});
