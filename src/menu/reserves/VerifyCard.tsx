/*
 * Shows the user's id, proof id and signature, each with a button to copy it, and links to the web
 * page that does the check. The identifiers come from the account record passed in, while the user
 * id and the rights come from the store. Those rights decide about the link alone; the values are
 * shown in any case.
 */
import { Image, StyleSheet } from 'react-native';
import type { SubaccountRecord } from '../../api-client/types/account';
import picture from '../../assets/illustrations/license.png';
import { useEnvironment } from '../../config/EnvironmentContext';
import { Button } from '../../design-system/buttons/Button';
import { useClipboard } from '../../design-system/inputs/useClipboard';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { openLink } from '../../platform/links/links';
import { useAppSelector } from '../../store/hooks';
import {
  isInitiallyLoggedOnMainAccountSelector,
  userIdSelector,
  userWalletRightsSelector,
} from '../../store/selectors/userSelectors';

/** The data with which users find their own balance in the snapshots, and a link to the page that does it for them. */
export function VerifyCard({ accountData }: { accountData: SubaccountRecord }) {
  // The link is built from the current environment's domain, so it follows a change of
  // environment.
  const { domain } = useEnvironment();
  const userId = useAppSelector(userIdSelector);
  const isMainAccount = useAppSelector(isInitiallyLoggedOnMainAccountSelector);
  const { read: canReadWallet } = useAppSelector(userWalletRightsSelector);
  // All three must hold: a user id other than 0, a login that began on the main account, and the
  // right to read the wallet. If one is missing, the button is left out rather than disabled.
  const canVerify = userId !== 0 && isMainAccount && canReadWallet;
  return (
    <VStack space={3} style={styles.card} testID="verify-card">
      <VStack space={2}>
        <HStack justifyContent="space-between" alignItems="flex-start">
          <VerifyCardItem title={t('ProofOfReserves.userId')} value={userId} />
          <Image source={picture} style={styles.picture} />
        </HStack>
        <VerifyCardItem title={t('ProofOfReserves.proofId')} value={accountData.proof_id} />
        <VerifyCardItem title={t('ProofOfReserves.proofIdSignature')} value={accountData.proof_id_signature} />
      </VStack>
      {canVerify && (
        <Button
          variant="secondary"
          icon="redirect"
          onPress={() => void openLink(`https://${domain}/statistics/BTC/proof-of-reserves`)}
          testID="verify-now"
        >
          {t('ProofOfReserves.verifyNow')}
        </Button>
      )}
    </VStack>
  );
}

/**
 * One titled value with its copy button. The title is also part of the button's label, so that
 * screen readers can tell the three buttons apart.
 */
function VerifyCardItem({ title, value }: { title: string; value: string | number | undefined }) {
  // The dash for an absent value is for display only: the button passes on value itself. A number
  // such as the user id goes there unformatted, and 0 is shown as 0, because the fallback applies
  // to null and undefined alone.
  const { saveToClipboard } = useClipboard();
  return (
    <VStack space={0.5} style={styles.item}>
      <Typography variant="body1Bold">{title}</Typography>
      <HStack space={1}>
        <Typography style={styles.value}>{value ?? '-'}</Typography>
        <Pressable
          role="button"
          aria-label={`${t('ProofOfReserves.copy')} ${title}`}
          biggerHitbox
          touchHeight={40}
          onPress={() => void saveToClipboard(value)}
        >
          <Icon name="copy" size={16} color={theme.color.primary[200]} />
        </Pressable>
      </HStack>
    </VStack>
  );
}

/**
 * The item and its value may shrink, so a long signature wraps within the card and leaves room for
 * the copy icon or the picture beside it.
 */
const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 16, backgroundColor: theme.color.darkGray[80] },
  picture: { width: 88, height: 88 },
  item: { maxWidth: '90%', flexShrink: 1 },
  value: { flexShrink: 1 },
});
