/*
 * Presents the insurance fund as one list: the total, the explanation, the currency choice and the
 * table's titles form the list's header, and the daily entries are its rows. Everything therefore
 * scrolls together. The data and the chosen currency belong to the parent; only the open state of
 * the currency sheet lives here. A choice goes up through setCurrency and comes back as a new
 * currency and history.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { HeaderSpacer } from '../../design-system/layout/HeaderSpacer';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { HelpLink } from '../../design-system/text/HelpLink';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { fullCoinNames } from '../../model/currencies/fullCoinNames';
import { formatNumber } from '../../model/numbers/formatNumber';
import { HistoryList } from '../../trading/history/HistoryList';
import { CurrencyCard } from '../../wallet/CurrencyCard';
import { CurrencySwitcher } from '../../wallet/CurrencySwitcher';
import { Explanation } from '../Explanation';
import { InsuranceFundTableHeader } from './InsuranceFundTableHeader';
import { InsuranceFundTableItem } from './InsuranceFundTableItem';
import type { useInsuranceFundData } from './useInsuranceFundData';

interface InsuranceFundProps {
  /** In US dollars */
  totalBalance: number | undefined;
  /**
   * Rows are keyed by their date, so a date may occur only once among the loaded rows. The list
   * calls loadMore after each drag, which means that calls can follow each other quickly and can
   * come when there is nothing more to load.
   */
  history: ReturnType<typeof useInsuranceFundData>;
  /**
   * A currency code. The card shows its full name, or the code itself if fullCoinNames has no
   * entry for it.
   */
  currency: string;
  setCurrency: (currency: string) => void;
}

/** The fund holds none of these. */
const EXCLUDED = ['SOL', 'ETHW', 'EURR', 'MATIC', 'STETH', 'XRP'];

/**
 * The total is compared with undefined rather than tested for truth, so a balance of 0 is
 * formatted as a number, and only a total that isn't there yet gives "$-". The total doesn't
 * depend on the chosen currency, which affects only the card and the rows.
 */
export function InsuranceFund({ totalBalance, history, currency, setCurrency }: InsuranceFundProps) {
  // Set by a press on the currency card. Choosing a currency only calls setCurrency, so the sheet
  // closes when CurrencySwitcher calls onDismiss.
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <>
      <HistoryList
        testID="insurance-fund"
        history={history}
        keyOf={({ date }) => String(date)}
        renderCard={(item, index) => <InsuranceFundTableItem item={item} index={index} />}
        rowStyle={styles.row}
        // Any drag loads the next page, wherever the list is scrolled to
        onScrollEndDrag={history.loadMore}
        ListHeaderComponent={
          <VStack space={2} style={styles.head}>
            <HeaderSpacer size={11.5} />
            <VStack>
              <Typography color={theme.color.lightGray[200]}>{t('InsuranceFund.insuranceFundValue')}</Typography>
              <Typography variant="h3" testID="insurance-total">
                {`$${totalBalance === undefined ? '-' : formatNumber(totalBalance, 0)}`}
              </Typography>
            </VStack>
            <Explanation
              firstLines={4}
              showMore={t('InsuranceFund.showMore')}
              showLess={t('InsuranceFund.showLess')}
              paragraphs={[
                t('InsuranceFund.description1'),
                t('InsuranceFund.description2'),
                t('InsuranceFund.description3'),
                <Typography key="income" variant="body1Bold">
                  {t('InsuranceFund.income')}
                </Typography>,
                <>
                  {`${t('InsuranceFund.incomeDescription')} `}
                  <HelpLink article="inverse-futures" variant="body1">
                    {t('InsuranceFund.zolvantKnowledgeBase')}
                  </HelpLink>
                  {t('sentence.end')}
                </>,
              ]}
            />
            <CurrencyCard
              currency={currency}
              TitleComponent={<Typography variant="h6">{fullCoinNames[currency] ?? currency}</Typography>}
              onPress={() => setIsChoosing(true)}
            >
              <Icon name="chevronRight" size={20} />
            </CurrencyCard>
            <VStack space={1}>
              <Typography variant="h6">{t('InsuranceFund.insuranceAndBancruptcies')}</Typography>
              <InsuranceFundTableHeader />
            </VStack>
          </VStack>
        }
      />
      <CurrencySwitcher
        isOpen={isChoosing}
        onDismiss={() => setIsChoosing(false)}
        onPress={setCurrency}
        excludedCurrencies={EXCLUDED}
        isWithoutHeader
        getRightComponent={() => null}
      />
    </>
  );
}

/**
 * Both paddings must stay equal for the titles to line up with the cells: the table's header and
 * its rows each add 8 of their own, so text starts at 12 + 8 = 20 in both.
 */
const styles = StyleSheet.create({ head: { paddingHorizontal: 12 }, row: { paddingHorizontal: 12 } });
