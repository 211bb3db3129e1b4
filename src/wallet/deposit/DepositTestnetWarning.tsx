/*
 * Renders an alert for the test network whose link opens the faucet page of the current currency.
 * The user's deposit address, if known, goes into the link, and a limit on test coins is added
 * where the deposit rules have one.
 */
import { useEnvironment } from '../../config/EnvironmentContext';
import { Alert } from '../../design-system/status/Alert';
import { Link } from '../../design-system/text/Link';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { openLink } from '../../platform/links/links';
import { useAppSelector } from '../../store/hooks';
import { currenciesSelector } from '../../store/selectors/inventorySelectors';
import { getDepositRules } from './depositRules';
import { useDepositAddress } from './useDepositAddress';

/** Warns against sending real funds to the test network, and links to its faucet for test coins. */
export function DepositTestnetWarning({ currency }: { currency: string }) {
  const { domain } = useEnvironment();
  const { depositAddress } = useDepositAddress(currency);
  // The currency code stands in when the store has no entry or no long name for it.
  const displayedCurrency = useAppSelector((state) => currenciesSelector(state)[currency]?.currency_long) ?? currency;
  const { testCoinLimit } = getDepositRules(currency);

  const openFaucet = () => {
    // An empty address leaves the path empty, so the link ends with the currency and still works
    // before the address has loaded. With the address 'bc1' and BTC it ends in /BTC/deposit/bc1.
    // Encoding keeps the address within one path segment.
    const path = depositAddress && `/deposit/${encodeURIComponent(depositAddress)}`;
    void openLink(`https://${domain}/zolcoin/${currency}${path}`);
  };

  return (
    <Alert
      variant="error"
      iconName="warning"
      title={t('DepositTestnetWarning.title')}
      DescriptionComponent={
        <NestedTextContainer>
          <Typography variant="body3">
            {`${t('DepositTestnetWarning.description1', { displayedCurrency })} ${t('DepositTestnetWarning.description2')} `}
          </Typography>
          <Link variant="body3Bold" onPress={openFaucet}>
            {t('DepositTestnetWarning.description3')}
          </Link>
          {testCoinLimit && (
            <Typography variant="body3">
              {`. ${t('DepositTestnetWarning.description4')} ${testCoinLimit} ${currency} ${t('DepositTestnetWarning.description5')}`}
            </Typography>
          )}
        </NestedTextContainer>
      }
    />
  );
}
