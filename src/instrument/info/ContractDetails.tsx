/*
 * Lists the terms of a contract as striped rows, with one component for options, one for spot
 * pairs and one for the rest. Each of them builds an array of labelled values, and Details turns
 * that array into rows. The option and spot components get the instrument's record from their
 * caller, whereas FutureInfo looks it up by the ticker's name. Options and futures render nothing
 * while a field that they depend on is missing.
 */
import type { ComponentProps } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock';
import type { TickerRecord } from '../../api-client/types/instruments';
import { useAppSettings } from '../../config/AppSettingsContext';
import { StripedDataRow } from '../../design-system/lists/StripedDataRow';
import { t } from '../../i18n/translate';
import { type ExtendedInstrumentRecord, ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getAmountInContracts, isAmountInContracts } from '../../model/numbers/contracts';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { toPlainText } from '../../model/numbers/decimalArithmetic';
import { getGreekDecimals } from '../../model/options/getGreekDecimals';
import { dayjs } from '../../platform/dates/dayjs';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { getFullExpirationType } from './getFullExpirationType';

/**
 * The label is also the row's React key in Details, so two rows of one list must not share a
 * label.
 */
type Detail = Pick<ComponentProps<typeof StripedDataRow>, 'value' | 'unit' | 'decimals'> & { label: string };

/**
 * Thirty minutes, or 1,800,000 ms: how long before its expiry a dated contract starts to show the
 * estimated delivery price.
 */
const DELIVERY_PERIOD_MS = 30 * 60 * 1000;

/** Shows a number with all decimals that it has */
const EXACT = null;

const Details = ({ rows }: { rows: Detail[] }) =>
  rows.map((row, index) => <StripedDataRow key={row.label} {...row} index={index} isReversedColors />);

const priceSource = (pair: string | undefined): Detail => ({
  label: t('instrumentInfoTab.PriceSource'),
  value: pair === undefined ? '-' : `Zolvant ${pair} Index`,
});

/**
 * Prefers the currency pair and falls back to the base currency if the name has no pair. The
 * result is undefined when the name can't be split, and priceSource then shows "-".
 */
function nameOfIndex(instrumentName: string): string | undefined {
  const parts = ZolvantTypes.splitInstrument(instrumentName);
  return parts?.currencyPair ?? parts?.base_currency;
}

/**
 * In UTC and in English whatever the app's language is: 1751011200000 gives "27 Jun 2025,
 * 08:00:00". The test of the instrument kinds appends " UTC" to this text and parses it back, so
 * the format has to stay parseable.
 */
const toDate = (timestamp: number) => dayjs.utc(timestamp).locale('en').format('D MMM YYYY, HH:mm:ss');

interface OptionInfoProps {
  instrumentObj: ExtendedInstrumentRecord;
  ticker: TickerRecord;
}

export function OptionInfo({ instrumentObj, ticker: { greeks } }: OptionInfoProps) {
  const { language } = useAppSettings();
  const { instrument_name: name, tick_size_steps: steps = [], min_trade_amount } = instrumentObj;
  // Must stay below useAppSettings, since a hook can't follow a conditional return. A minimum
  // amount of 0 counts as missing here too.
  if (!instrumentObj.settlement_period || !min_trade_amount || !greeks) return null;

  const minSizeContracts = getAmountInContracts(name, min_trade_amount);
  // Languages whose code starts with "zh" have a message that takes no count; the others get the
  // number of contracts as a parameter. Either text is put in lower case below, behind the count.
  const contracts = language?.startsWith('zh')
    ? t('commonScreen.common.hans.contracts')
    : t('commonScreen.common.contracts', { minSizeContracts });
  const tickSize = { value: instrumentObj.tick_size, decimals: EXACT };
  // With steps, the basic tick size stands under the "up to" label, and the steps' sizes are
  // joined by commas in one row below it. Without steps there is a single row. Only the basic size
  // is a plain number that needs EXACT; the joined sizes are a text already.
  const tickSizes: Detail[] = steps.length
    ? [
        { ...tickSize, label: t('instrumentInfoTab.tickSizeUpTo') },
        {
          label: t('instrumentInfoTab.tickSizeHigherThan'),
          value: steps.map(({ tick_size }) => toPlainText(tick_size)).join(', '),
        },
      ]
    : [{ ...tickSize, label: t('instrumentInfoTab.tickSize') }];

  return (
    <Details
      rows={[
        priceSource(nameOfIndex(name)),
        {
          label: t('instrumentInfoTab.ContractSize'),
          value: instrumentObj.contract_size,
          decimals: EXACT,
          unit: instrumentObj.base_currency,
        },
        {
          label: t('instrumentInfoTab.MinOrderSize'),
          value: isAmountInContracts({ instrument: name })
            ? `${minSizeContracts} ${contracts.toLowerCase()}`
            : min_trade_amount,
        },
        ...tickSizes,
        { label: t('instrumentInfoTab.SettlementCurrency'), value: instrumentObj.settlement_currency },
        { label: t('instrumentInfoTab.ExpiryDate'), value: toDate(instrumentObj.expiration_timestamp) },
        {
          label: t('instrumentInfoTab.expirationType'),
          value: getFullExpirationType(instrumentObj.settlement_period, name),
        },
        { label: t('instrumentInfoTab.delta'), value: greeks.delta },
        { label: t('instrumentInfoTab.gamma'), value: greeks.gamma, decimals: 5 },
        { label: t('instrumentInfoTab.vega'), value: greeks.vega, decimals: getGreekDecimals(greeks.vega) },
        { label: t('instrumentInfoTab.theta'), value: greeks.theta, decimals: getGreekDecimals(greeks.theta) },
        { label: t('instrumentInfoTab.rho'), value: greeks.rho, decimals: getGreekDecimals(greeks.rho) },
      ]}
    />
  );
}

interface SpotInfoProps {
  instrumentObj: ExtendedInstrumentRecord;
  instrumentName: string;
}

/**
 * Has no check for missing fields, so the caller must have the record before rendering this. The
 * minimum order is shown with the size decimals of the instrument, the tick size with all of its
 * own.
 */
export const SpotInfo = ({ instrumentObj, instrumentName }: SpotInfoProps) => (
  <Details
    rows={[
      priceSource(instrumentObj.currencyPair),
      {
        label: t('instrumentInfoTab.MinOrderSize'),
        value: instrumentObj.min_trade_amount,
        decimals: getDecimalsAndSteps(instrumentName).sizeDecimals,
        unit: instrumentObj.base_currency,
      },
      { label: t('instrumentInfoTab.TickSize'), value: instrumentObj.tick_size, decimals: EXACT },
    ]}
  />
);

/** For futures, and everything else that is neither an option nor a spot pair. */
export function FutureInfo({ ticker }: { ticker: TickerRecord }) {
  const { instrument_name: name, estimated_delivery_price: deliveryPrice } = ticker;
  const instrument = useInstrumentObj(name);
  // Perpetuals come through here as well, so they also need an expiration_timestamp, although
  // their row shows a fixed text in place of the date.
  if (!instrument?.expiration_timestamp || !instrument.settlement_period) return null;

  // The flags also choose the unit of the minimum order below: the base currency for linear, ZIVX
  // and option combo instruments, dollars for the others.
  const { isPerpetual, isLinear, isZivx, isOptionCombo, expiration_timestamp } = instrument;
  // For an expiry at 08:00:00 this turns true at exactly 07:30:00 and stays true afterwards.
  // Perpetuals are excluded first, so their timestamp has no effect here.
  const isDelivering = !isPerpetual && exchangeNow() >= expiration_timestamp - DELIVERY_PERIOD_MS;
  // The price may be missing, 0 or the text "expired", and in each of these cases the row is left
  // out. The constant can hold the price itself, so use it only as a condition.
  const hasDeliveryPrice = isDelivering && deliveryPrice && deliveryPrice !== 'expired';
  return (
    <Details
      rows={[
        priceSource(nameOfIndex(name)),
        {
          label: t('instrumentInfoTab.MinOrderSize'),
          value: instrument.min_trade_amount,
          decimals: EXACT,
          unit: isLinear || isZivx || isOptionCombo ? ZolvantTypes.splitInstrument(name)?.base_currency : 'USD',
        },
        { label: t('instrumentInfoTab.TickSize'), value: instrument.tick_size, decimals: EXACT },
        { label: t('instrumentInfoTab.SettlementCurrency'), value: instrument.settlement_currency },
        {
          label: t('instrumentInfoTab.ExpiryDate'),
          value: isPerpetual ? t('instrumentInfoTab.ExpiryDatePerpetual') : toDate(expiration_timestamp),
        },
        {
          label: t('instrumentInfoTab.expirationType'),
          value: getFullExpirationType(instrument.settlement_period, name),
        },
        ...(hasDeliveryPrice
          ? [{ label: t('instrumentInfoTab.estimatedDeliveryPrice'), value: deliveryPrice, unit: 'USD' }]
          : []),
      ]}
    />
  );
}
