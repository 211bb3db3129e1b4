/*
 * Turns the deposit rules of one currency into a short list of conditions. The numbers and the
 * network name come from getDepositRules, the travel rule link from the app's configuration, and
 * the sentences from translated fragments. Each entry goes through Item, which lets bold parts and
 * links flow inside one text.
 */
import type { ReactNode } from 'react';
import { useConfig } from '../../config/ConfigContext';
import { VStack } from '../../design-system/layout/VStack';
import { Link } from '../../design-system/text/Link';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { openLink } from '../../platform/links/links';
import { WalletInfoItem } from '../WalletInfoItem';
import { getDepositRules } from './depositRules';

/** The conditions of a deposit: minimum amount, confirmations, network. */
export function DepositInfo({ currency }: { currency: string }) {
  const { travelRuleUrl } = useConfig();
  // For BTC this gives a minimum of 0.001 and 1 confirmation, for USDC 0.01 and 12. ERC-20 tokens
  // show 'Ethereum' as their network.
  const { minAmount, confirmationsAmount, networkName } = getDepositRules(currency);
  return (
    <VStack>
      <Typography variant="h6">{t('DepositInfo.title')}</Typography>
      <Item>
        {t('DepositInfo.firstItem.part1')}{' '}
        <Typography variant="tagText">{t('DepositInfo.firstItem.part2', { minAmount, currency })}</Typography>{' '}
        {t('DepositInfo.firstItem.part3')}
        {currency === 'ETH' && (
          <>
            {' '}
            {t('DepositInfo.firstItem.ethExtraInfo1')}{' '}
            <Typography variant="tagText">{t('DepositInfo.firstItem.ethExtraInfo2')}</Typography>
          </>
        )}
      </Item>
      <Item>
        {t('DepositInfo.secondItem.part1')}{' '}
        <Typography variant="tagText">{t('DepositInfo.secondItem.part2', { confirmationsAmount })}</Typography>{' '}
        {t('DepositInfo.secondItem.part3', { networkName })}, {t('DepositInfo.travelRule1')}{' '}
        <Link onPress={() => void openLink(travelRuleUrl)}>{t('DepositInfo.travelRule2')}</Link>{' '}
        {t('DepositInfo.travelRule3')}
      </Item>
      <Item>{t('DepositInfo.thirdItem', { networkName })}</Item>
      <Item>{t('DepositInfo.sanctioned', { currency })}</Item>
    </VStack>
  );
}

/**
 * The children must stay text-like, as they are nested in a Typography. The explicit {' '} pieces
 * above are needed because JSX drops whitespace around line breaks, which would join the
 * fragments.
 */
const Item = ({ children }: { children: ReactNode }) => (
  <WalletInfoItem
    TextComponent={
      <NestedTextContainer>
        <Typography>{children}</Typography>
      </NestedTextContainer>
    }
  />
);
