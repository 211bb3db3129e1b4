/*
 * Holds two alerts that depend on the currency, each with a link inside its text. IssuerWarning
 * checks the currency itself and can be rendered for any of them, while XrpWarning has no such
 * check and relies on its caller.
 */
import { buildSettings } from '../../config/buildSettings';
import { Alert } from '../../design-system/status/Alert';
import { Link } from '../../design-system/text/Link';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { openLink } from '../../platform/links/links';
import { BUIDL_WARNING_URL, USYC_WARNING_URL } from '../issuerPages';

/** For tokens that only investors approved by the issuer may hold. */
export function IssuerWarning({ currency }: { currency: string }) {
  if (currency !== 'USYC' && currency !== 'BUIDL') return null;
  // After the guard above just two currencies remain, so "not USYC" means BUIDL here. A third
  // token needs the guard, the URL and the text choice changed together.
  const isUsyc = currency === 'USYC';
  const address = isUsyc ? USYC_WARNING_URL : BUIDL_WARNING_URL;
  return (
    <Alert
      variant="warning"
      iconName="warning"
      title={t('DepositScreen.attention')}
      DescriptionComponent={
        <NestedTextContainer>
          <Typography variant="body3">
            {`${t(isUsyc ? 'DepositScreen.usycWarning' : 'DepositScreen.buidlWarning')} `}
          </Typography>
          <Link variant="body3" onPress={() => void openLink(address)}>
            {address}
          </Link>
        </NestedTextContainer>
      }
    />
  );
}

/**
 * "as const" keeps the literal type of the variant, which would otherwise widen to string when
 * spread into Typography.
 */
const BOLD = { variant: 'body3Bold', color: theme.color.attention[200] } as const;

/**
 * The sentence is split in three so that its middle part can be the link; the spaces at the joints
 * are part of the strings.
 */
export const XrpWarning = () => (
  <Alert
    iconName="warning"
    TitleComponent={
      <NestedTextContainer style={{ flexShrink: 1 }}>
        <Typography {...BOLD}>{`${t('DepositScreen.xrpWarning1')} `}</Typography>
        <Link variant="body3Bold" onPress={() => void openLink(buildSettings.xAddressUrl)}>
          {t('DepositScreen.xrpWarning2')}
        </Link>
        <Typography {...BOLD}>{` ${t('DepositScreen.xrpWarning3')}`}</Typography>
      </NestedTextContainer>
    }
  />
);
