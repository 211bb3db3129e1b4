/*
 * Lists the equity figures of one currency in one of two orders. The rows are first built as
 * elements in constants and then placed: with cross collateral under two titles, segregated and
 * cross values, otherwise in a single run. Both branches place the same constants, so a new row
 * has to go into both of them, or into the shared group at the end. The greeks close the list in
 * either case; their component gets only the currency and fetches its own data.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { EquityData } from '../../model/numbers/getEquityDataFormatted';
import { useIsCrossCollateral } from '../useIsCrossCollateral';
import { AccountEquityItem } from './AccountEquityItem';
import { GreeksSummary } from './GreeksSummary';

interface AccountEquityListProps {
  equityData: EquityData;
  currency: string;
}

export function AccountEquityList({ equityData, currency }: AccountEquityListProps) {
  const isCrossCollateral = useIsCrossCollateral();
  // A hook, so it is called here at the top level, although only the P&L row uses the colour.
  const pnlColor = usePositiveNegativeColorForNumber(equityData.pnl);
  const { decimals, initialMargin, maintenanceMargin, rspl, uspl } = equityData;

  // A plain function that returns an element, not a component. It is called as item(...), so being
  // created anew on each render doesn't remount the rows. It also gives them the currency's
  // decimals.
  const item = (label: string, value: number | undefined, color?: string) => (
    <AccountEquityItem label={label} value={value} decimals={decimals} color={color} />
  );
  // Built with Row because item has no way to set the variant: this figure is body1Bold among the
  // cross values, like its neighbours, but body2Bold at the top of the single list. Row adds no
  // colon, so the label brings its own.
  const availableBalance = (
    <Row label={`${t('accountEquityBottomDrawer.availableBalance', { currency })}:`}>
      <Numbergraphy
        variant={isCrossCollateral ? 'body1Bold' : 'body2Bold'}
        value={equityData.availableBalance}
        decimals={decimals}
      />
    </Row>
  );
  const withdrawable = item(t('accountEquityBottomDrawer.withdrawableBalance'), equityData.withdrawalBalance);
  const marginBalance = item(t('accountEquityBottomDrawer.marginBalance'), equityData.marginBalance);
  const pnl = item(t('accountEquityBottomDrawer.pnl'), equityData.pnl, pnlColor);
  // Both margins go into one Numbergraphy as a pair, the initial margin first.
  const margins = (
    <Row label={t('accountEquityBottomDrawer.immm')}>
      <Numbergraphy variant="body1Bold" value={[initialMargin, maintenanceMargin]} decimals={decimals} />
    </Row>
  );
  // These rows stay together in both orders, so they are kept as one fragment.
  const rest = (
    <>
      {item(t('accountEquityBottomDrawer.spotReserve', { currency }), equityData.spotReserve)}
      <Row label={`${t('accountEquityBottomDrawer.rspl')} / ${t('accountEquityBottomDrawer.uspl')}:`}>
        <Numbergraphy variant="body1Bold" value={rspl} decimals={decimals} />
        <Typography variant="body1Bold"> / </Typography>
        <Numbergraphy variant="body1Bold" value={uspl} />
      </Row>
      {item(t('accountEquityBottomDrawer.feeBalance'), equityData.feeBalance)}
      {item(t('accountEquityBottomDrawer.deltaTotal'), equityData.deltaTotal)}
    </>
  );

  return (
    <VStack space={0.5} testID="account-equity-list">
      {isCrossCollateral ? (
        <>
          <Title>{t('accountEquityBottomDrawer.segregatedValues')}</Title>
          {withdrawable}
          {pnl}
          {rest}
          <Title>{t('accountEquityBottomDrawer.crossValues')}</Title>
          {availableBalance}
          {marginBalance}
          {margins}
        </>
      ) : (
        <>
          {availableBalance}
          {withdrawable}
          {marginBalance}
          {pnl}
          {margins}
          {rest}
        </>
      )}
      <Title>{t('accountEquityBottomDrawer.greeksSummary')}</Title>
      <GreeksSummary currency={currency} />
    </VStack>
  );
}

/**
 * For rows that AccountEquityItem can't express, such as two figures with a slash between them.
 * The label is shown exactly as passed.
 */
const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <HStack justifyContent="space-between" space={1}>
    <Typography color={theme.color.lightGray[80]}>{label}</Typography>
    <HStack>{children}</HStack>
  </HStack>
);

const Title = ({ children }: { children: string }) => (
  <Typography color={theme.color.lightGray[80]} style={styles.title}>
    {children}
  </Typography>
);

const styles = StyleSheet.create({ title: { textAlign: 'center', paddingVertical: 8 } });
