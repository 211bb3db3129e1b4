/*
 * Holds the state of the option chain and wires it to the tabs, the list and the filters at the
 * bottom. The chosen currency or pair leads to its expiries and options; the code of the selected
 * expiry then picks the strikes. Both go to the list, while the settings decide which extras it
 * shows. Presses in the bottom filters change the pair or the expiry, and the whole path runs
 * again.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Staggered } from '../../design-system/layout/Staggered';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import {
  hasInstrumentsSelector,
  strikesForCurrencyPairAndExpirationSelector,
} from '../../store/selectors/inventorySelectors';
import { useOpenInstrument } from '../../trading/market-rows/useOpenInstrument';
import { OptionList } from './chain/OptionList';
import { ExpectedMoveProvider } from './expected-move/ExpectedMoveProvider';
import { OptionsBottomFilters } from './filters/OptionsBottomFilters';
import { OptionsFilter } from './filters/OptionsFilter';
import { type Tab, Tabs } from './tabs/Tabs';
import type { OptionsPage } from './types';
import { useChainExpiry } from './useChainExpiry';
import { useOptionChainSettings } from './useOptionChainSettings';
import { useOptionsTour } from './useOptionsTour';

/**
 * A function rather than a constant, so that the titles are translated on render and not once when
 * the module loads. The keys also serve as the list's type.
 */
const getTabs = (): Tab<OptionsPage>[] => [
  { key: 'all', title: t('Options.options') },
  { key: 'calls', title: t('Options.calls') },
  { key: 'puts', title: t('Options.puts') },
];

/** The option chain: all options of one expiry of a currency or pair. */
export function OptionListScreen() {
  const [currencyPair, setCurrencyPair] = useState('BTC');
  const { settings, setFilters, changeSortingOrder } = useOptionChainSettings();
  const { code, expiries, selectExpiry, options } = useChainExpiry(currencyPair);
  // Pair and expiry code must come from the same render as the options, since the list combines
  // the strikes with them.
  const strikes = useAppSelector((state) => strikesForCurrencyPairAndExpirationSelector(state, currencyPair, code));
  const hasInstruments = useAppSelector(hasInstrumentsSelector);
  // Both toggles live here and not in OptionList, because the list's key changes with tab, pair
  // and expiry. State kept inside it would be lost with each such change.
  const [is24hVolActive, setIs24hVolActive] = useState(false);
  const [isOpenActive, setIsOpenActive] = useState(false);
  // While the tour runs, the initial tab is index 1, the calls, instead of all options.
  const isTourRunning = useOptionsTour();
  const openInstrument = useOpenInstrument();

  // A pair such as XRP_USDC has an underscore and counts as linear; plain BTC doesn't. Linear
  // chains never use the secondary currency, whatever the USD setting says.
  const isLinear = currencyPair.includes('_');
  // Any option of the chain will do as a sample, because they all share the pair and the expiry.
  // It's undefined while the chain is empty.
  const instrumentName = options[0]?.instrument_name;
  // Falls back to 0 for an empty chain, so the bottom filters get a number even when there is no
  // expiry to show.
  const expiry = options[0]?.expiration_timestamp ?? 0;

  return (
    <>
      <ExpectedMoveProvider strikes={strikes} currencyPair={currencyPair} expiryString={code}>
        <Tabs
          tabs={getTabs()}
          initialTabIndex={isTourRunning ? 1 : 0}
          pressableStyle={styles.tab}
          withBorderBottom={false}
          rightComponent={
            <OptionsFilter
              value={settings}
              setFilters={setFilters}
              instrumentName={instrumentName}
              isLinear={isLinear}
            />
          }
          render={({ key }) => (
            <OptionList
              // Another chain mounts a new list: recycled rows would all re-render at once
              key={`${key} ${currencyPair} ${code}`}
              type={key}
              optionData={options}
              strikes={strikes}
              sortingOrder={settings.sortingOrder}
              changeSortingOrder={changeSortingOrder}
              isUsingSecondaryCurrency={!isLinear && settings.enableUSDPrice}
              shouldShowDistance={settings.enableDistance}
              shouldShowExpectedPriceMove={settings.enableExpectedPriceMove}
              atm={settings.enableATM ? settings.amountATM : undefined}
              isLinear={isLinear}
              is24hVolActive={is24hVolActive}
              setIs24hVolActive={setIs24hVolActive}
              isOpenActive={isOpenActive}
              setIsOpenActive={setIsOpenActive}
              onOptionPress={openInstrument}
            />
          )}
        />
      </ExpectedMoveProvider>
      {/* Also without expiries: the last options of a currency may close, and the user has to get to the others */}
      {hasInstruments && (
        <Staggered>
          <OptionsBottomFilters
            currencyPair={currencyPair}
            expiryDate={expiry}
            expiries={expiries}
            onCurrencyPairPress={setCurrencyPair}
            onExpiryPress={selectExpiry}
          />
        </Staggered>
      )}
    </>
  );
}

const styles = StyleSheet.create({ tab: { minWidth: 65 } });
