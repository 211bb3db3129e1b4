/*
 * Lays out the menu that sticks to the keyboard, and holds the one piece of state its parts share:
 * whether the RFQ is valid. The validation message works this out and reports it, and the footer
 * uses it to enable its continue button. Currency and total amount are read from the builder and
 * written back to it, while the props received here pass through to the footer unchanged.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardStickyView } from 'react-native-keyboard-controller';
import { BottomMenu } from '../../design-system/header/BottomMenu';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { CurrencySelect } from '../../trading/filters/CurrencySelect';
import { useBlockRfqBuilderContext } from '../builder/BlockRfqBuilderProvider';
import { CreateRFQMenuFooter } from './CreateRFQMenuFooter';
import { CreateRFQValidationMessage } from './CreateRFQValidationMessage';
import { NumberField } from './NumberField';

type Props = {
  selectedMakers: string[];
  setIsBasisTrade: (isBasisTrade: boolean) => void;
  draftId?: string;
  isAllocateTrade: boolean;
};

/** The menu for the whole RFQ: minimum size, currency, total amount, and the buttons to save it and to continue. */
export function CreateRFQMenuContent(props: Props) {
  const builder = useBlockRfqBuilderContext();
  const { currency, shouldShowTotalAmountInput: hasTotal } = builder;
  // False until the validation message first reports, which keeps the continue button disabled
  // meanwhile.
  const [isValid, setIsValid] = useState(false);
  // Keyed by currency, TotalAmount mounts anew when the currency changes, which drops text typed
  // for the old one. Without a total it gets undefined, so the disabled field shows the dash.
  return (
    <KeyboardStickyView>
      <BottomMenu bottomInset={0}>
        <VStack space={1} style={styles.content}>
          <CreateRFQValidationMessage setIsValid={setIsValid} />
          <HStack space={1}>
            <Currency currency={currency} onChange={builder.onCurrencyChange} />
            <TotalAmount
              key={currency}
              amount={hasTotal ? builder.totalAmount : undefined}
              onChange={builder.setTotalAmount}
              step={builder.totalAmountStep}
              isDisabled={!hasTotal}
            />
          </HStack>
          <CreateRFQMenuFooter {...props} isValid={isValid} />
        </VStack>
      </BottomMenu>
    </KeyboardStickyView>
  );
}

type CurrencyProps = { currency: string; onChange: (currency: string) => void };

// Memoized, so that a change to a leg re-renders neither of the two

const Currency = memo(function Currency({ currency, onChange }: CurrencyProps) {
  // Choosing the current currency again is not passed on, so the builder hears of real changes
  // only.
  return (
    <CurrencySelect
      currency={currency}
      kind="BLOCK_RFQ"
      hideAll
      showAdditionalInfo={false}
      onChange={(next) => next !== currency && onChange(next)}
      customSelectProps={{ testID: 'rfq-currency' }}
    />
  );
});

type TotalAmountProps = {
  amount: number | undefined;
  /**
   * Gets undefined when the field is emptied or its text is not a finite number.
   */
  onChange: (amount: number | undefined) => void;
  step: number;
  isDisabled: boolean;
};

const TotalAmount = memo(function TotalAmount({ amount, isDisabled, ...props }: TotalAmountProps) {
  // No min is passed, so a field left empty stays empty. A number is rounded to a multiple of step
  // on blur.
  return (
    <View style={styles.amount}>
      <NumberField
        {...props}
        value={amount}
        isDisabled={isDisabled}
        placeholder="-"
        accessibilityLabel={t('CreateRFQMenuInput.amount')}
        leftElement={
          <Typography
            variant="body4"
            color={isDisabled ? theme.color.darkGray[10] : theme.color.lightGray[200]}
            style={styles.label}
          >
            {`${t('CreateRFQMenuInput.amount')}:`}
          </Typography>
        }
        testID="rfq-total"
      />
    </View>
  );
});

const styles = StyleSheet.create({
  content: { paddingVertical: 12 },
  amount: { flex: 1 },
  label: { marginRight: 8 },
});
