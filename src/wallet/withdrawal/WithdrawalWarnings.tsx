import { Alert } from '../../design-system/status/Alert';
import { Link } from '../../design-system/text/Link';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { openLink } from '../../platform/links/links';
import { USYC_WARNING_URL } from '../issuerPages';

/** Warns about the ways in which a withdrawal of this currency can fail or get lost. */
export const WithdrawalWarnings = ({ currency }: { currency: string }) => (
  <>
    {currency === 'USYC' && (
      <Alert
        variant="warning"
        iconName="warning"
        title={t('WithdrawScreen.attention')}
        DescriptionComponent={
          <NestedTextContainer>
            <Typography variant="body3">{`${t('WithdrawScreen.usycWarning')} `}</Typography>
            <Link variant="body3" onPress={() => void openLink(USYC_WARNING_URL)}>
              {USYC_WARNING_URL}
            </Link>
          </NestedTextContainer>
        }
      />
    )}
    {getCurrencySettings(currency).isERC20 && (
      <Alert
        variant="warning"
        iconName="warning"
        title={t('WithdrawScreen.attention')}
        description={t('WithdrawScreen.ercWarning')}
      />
    )}
  </>
);
