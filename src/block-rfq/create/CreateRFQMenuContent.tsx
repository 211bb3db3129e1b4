import { useState } from 'react';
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

/** What belongs to the whole RFQ: its minimum, currency and amount, and the way on. */
export function CreateRFQMenuContent(props: Props) {
  const builder = useBlockRfqBuilderContext();
  const { currency, shouldShowTotalAmountInput: hasTotal, totalAmount, setTotalAmount, totalAmountStep } = builder;
  const [isValid, setIsValid] = useState(false);
  return (
    <KeyboardStickyView>
      <BottomMenu bottomInset={0}>
        <VStack space={1} style={styles.content}>
          <CreateRFQValidationMessage setIsValid={setIsValid} />
          <HStack space={1}>
            <CurrencySelect
              currency={currency}
              kind="BLOCK_RFQ"
              hideAll
              showAdditionalInfo={false}
              onChange={(next) => next !== currency && builder.onCurrencyChange(next)}
              customSelectProps={{ testID: 'rfq-currency' }}
            />
            <View style={styles.amount}>
              <NumberField
                key={currency}
                value={hasTotal ? totalAmount : undefined}
                onChange={setTotalAmount}
                step={totalAmountStep}
                isDisabled={!hasTotal}
                placeholder="-"
                accessibilityLabel={t('CreateRFQMenuInput.amount')}
                leftElement={
                  <Typography
                    variant="body4"
                    color={hasTotal ? theme.color.lightGray[200] : theme.color.darkGray[10]}
                    style={styles.label}
                  >
                    {`${t('CreateRFQMenuInput.amount')}:`}
                  </Typography>
                }
                testID="rfq-total"
              />
            </View>
          </HStack>
          <CreateRFQMenuFooter {...props} isValid={isValid} />
        </VStack>
      </BottomMenu>
    </KeyboardStickyView>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: 12 },
  amount: { flex: 1 },
  label: { marginRight: 8 },
});
