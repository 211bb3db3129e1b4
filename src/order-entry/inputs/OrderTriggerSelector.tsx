/*
 * Shows the chosen trigger as a button and opens a bottom sheet to pick another one. The options
 * depend on the instrument, and the choice belongs to the parent: it comes in as `orderTrigger`
 * and a new pick goes out through `onChange`. The component itself remembers only whether the
 * sheet is open.
 */
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { OrderTrigger } from '../../api-client/types/orders';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { BottomSheetSelectList } from '../../design-system/select/BottomSheetSelectList';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useOrderTriggerOptions } from '../../trading/orders/useOrderTriggerOptions';

type OrderTriggerSelectorProps = {
  instrumentName: string;
  /**
   * May be left out, in which case the first option is displayed.
   */
  orderTrigger?: OrderTrigger;
  onChange?: (trigger: OrderTrigger) => void;
  /**
   * Without the chevron the button gets some padding at its right end instead.
   */
  showChevron?: boolean;
  isDisabled?: boolean;
};

const { darkGray, lightGray, primary } = theme.color;

/** Selects which price triggers an order. Placed at the right end of a price field. */
export const OrderTriggerSelector = memo(function OrderTriggerSelector({
  instrumentName,
  orderTrigger,
  onChange,
  showChevron,
  isDisabled,
}: OrderTriggerSelectorProps) {
  const [isOpen, setIsOpen] = useState(false);
  const options = useOrderTriggerOptions(instrumentName);
  // Falls back to the first option if no trigger is given or if the instrument doesn't offer the
  // given one. This affects only what is displayed and marked in the sheet: `onChange` isn't
  // called, so the parent still holds its old value. With an empty list `chosen` is undefined,
  // hence the optional access below.
  const chosen = options.find(({ value }) => value === orderTrigger) ?? options[0];

  return (
    <>
      <Pressable
        role="button"
        aria-label={`${t('orderForm.trigger.drawerTitle')} ${chosen?.shortLabel}`}
        aria-expanded={isOpen}
        disabled={isDisabled}
        touchHeight={40}
        onPress={() => setIsOpen(true)}
        style={[styles.box, !showChevron && styles.withoutChevron]}
      >
        <HStack space={0.5}>
          <Typography variant="body3SemiBold" color={isDisabled ? lightGray[300] : primary[200]}>
            {chosen?.shortLabel}
          </Typography>
          {showChevron && <Icon name="chevronDown" size={12} color={isDisabled ? lightGray[300] : undefined} />}
        </HStack>
      </Pressable>
      <BottomSheetSelectList
        title={t('orderForm.trigger.drawerTitle')}
        options={options.map(({ value, label }) => ({ value, label }))}
        value={chosen?.value}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        onChange={(trigger) => onChange?.(trigger)}
      />
    </>
  );
});

const styles = StyleSheet.create({
  box: { borderLeftWidth: 1, borderLeftColor: darkGray[10], paddingLeft: 8 },
  withoutChevron: { paddingRight: 4 },
});
