/*
 * Breaks the 24-hour volume down in a bottom sheet: the overall sum, then options and futures,
 * each with its own sum and a row per currency. All figures come from the volumes passed in, and
 * the clock is passed in as an element, so nothing is loaded here. The sheet and its close button
 * share the same dismiss callback.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { CurrencyVolumeRow } from './CurrencyVolumeRow';
import type { TradingVolumes } from './useTradingVolumes';

type HomeFooterDrawerProps = {
  isOpen: boolean;
  onDismiss: () => void;
  platformTime: ReactNode;
  volumes: TradingVolumes;
};

/** The exchange's trading volume by kind and currency. */
export function HomeFooterDrawer({ isOpen, onDismiss, platformTime, volumes }: HomeFooterDrawerProps) {
  const { totalVolume, options, futures } = volumes;
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onDismiss} space={3} aria-label={t('HomeFooterDrawer.volume24h')}>
      <Total label={t('HomeFooterDrawer.volume24h')} value={totalVolume} />
      <Group label={t('HomeFooterDrawer.optionsVolume')} total={options} kind="options" volumes={volumes} />
      <Group label={t('HomeFooterDrawer.futuresVolume')} total={futures} kind="futures" volumes={volumes} />
      <Typography color={theme.color.lightGray[80]} style={styles.time}>
        {`${t('HomeFooterDrawer.platformTime')}: `}
        {platformTime}
      </Typography>
      <Button variant="secondary" onPress={onDismiss}>
        {t('HomeFooterDrawer.close')}
      </Button>
    </BottomSheet>
  );
}

/**
 * The value may be undefined while the sums are unknown; the label is shown regardless.
 */
const Total = ({ label, value }: { label: string; value: number | undefined }) => (
  <HStack justifyContent="space-between">
    <Typography variant="subtitle1">{`${label}:`}</Typography>
    <Numbergraphy variant="subtitle1" value={value} unit="USD" decimals={0} />
  </HStack>
);

type GroupProps = { label: string; total: number | undefined; kind: 'options' | 'futures'; volumes: TradingVolumes };

/**
 * The kind picks two fields of each currency by computed keys: "options" reads options and
 * optionsUsd. Currencies with less than 1 unit get no row but still count in the sum. For example,
 * 0.4 units at a price of 50,000 add 20,000 dollars to the total without being listed, so the
 * visible rows can add up to less than the total.
 */
const Group = ({ label, total, kind, volumes }: GroupProps) => (
  <VStack space={1}>
    <Total label={label} value={total} />
    {Object.entries(volumes.perCurrency).map(
      ([currency, { [kind]: volume, [`${kind}Usd` as const]: volumeUsd }]) =>
        volume >= 1 && <CurrencyVolumeRow key={currency} currency={currency} volume={volume} volumeUsd={volumeUsd} />,
    )}
  </VStack>
);

const styles = StyleSheet.create({ time: { textAlign: 'center' } });
