/*
 * Gathers four kinds of restrictions from the store, the subaccounts and the banned country state,
 * and stacks one alert for each kind that applies: a locked position, locks by currency, a banned
 * country and disabled products. Nothing is stored here, so an alert disappears with its cause.
 */
import { useMemo } from 'react';
import type { StackProps } from '../design-system/layout/HStack';
import { VStack } from '../design-system/layout/VStack';
import { useSubaccounts } from '../session/useSubaccounts';
import { useAppSelector } from '../store/hooks';
import { currencySymbolsSelector } from '../store/selectors/inventorySelectors';
import { userLocksSelector } from '../store/selectors/orderSelectors';
import { isPositionLockedSelector, userIdSelector } from '../store/selectors/userSelectors';
import { BannedCountryAlert } from './alerts/BannedCountryAlert';
import { DisabledInstrumentKindAlert } from './alerts/DisabledInstrumentKindAlert';
import { getTradingProductsDictionary } from './alerts/getTradingProductsDictionary';
import { PositionLockedAlert } from './alerts/PositionLockedAlert';
import { UserLocksAlert } from './alerts/UserLocksAlert';
import { useBannedCountryState } from './alerts/useBannedCountryState';

type ImportantAlertsProps = Omit<StackProps, 'children'> & { instrumentName?: string };

/** Alerts about everything that restricts the user's account. */
export function ImportantAlerts({ instrumentName, ...props }: ImportantAlertsProps) {
  const isPositionLocked = useAppSelector(isPositionLockedSelector);
  const locks = useAppSelector(userLocksSelector);
  const currencies = useAppSelector(currencySymbolsSelector);
  const userId = useAppSelector(userIdSelector);
  const bannedCountry = useBannedCountryState();
  const { subaccounts } = useSubaccounts();
  const labels = useMemo(getTradingProductsDictionary, []);

  // The alert compares the length of this list with the number of currencies: 3 active locks and 3
  // currencies mean that all are locked. It also gets to know whether the locks share a single
  // message.
  const locksList = Object.values(locks).filter(({ locked }) => locked);
  // Falls back to an empty list while the current user isn't among the subaccounts or has no
  // product details.
  const products = subaccounts.find(({ id }) => id === userId)?.trading_products_details ?? [];
  // Only an explicit false counts as disabled; a product without the flag raises no alert.
  const disabledProducts = products
    .filter(({ enabled }) => enabled === false)
    .map(({ product }) => ({ productKey: product, productLabel: labels[product] }));

  // Returns null rather than an empty stack, which could still take up space through the props of
  // the parent.
  if (!isPositionLocked && !locksList.length && !bannedCountry?.banned && !disabledProducts.length) return null;
  return (
    <VStack space={2} {...props}>
      {isPositionLocked && <PositionLockedAlert />}
      {locksList.length > 0 && (
        <UserLocksAlert
          isAllCurrenciesLocked={locksList.length === currencies.length}
          isLockedWithSingleMessage={new Set(locksList.map(({ message }) => message)).size === 1}
          locksList={locksList}
        />
      )}
      {bannedCountry?.banned && <BannedCountryAlert message={bannedCountry.message} />}
      {disabledProducts.length > 0 && (
        <DisabledInstrumentKindAlert disabledProducts={disabledProducts} instrumentName={instrumentName} />
      )}
    </VStack>
  );
}
