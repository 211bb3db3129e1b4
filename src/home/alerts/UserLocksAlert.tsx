/*
 * Tells users that their account is locked, whom to write to, and which currencies or what reason
 * the lock has. The contact line is there in every case, while the two flags from the caller
 * decide what follows it. The flags aren't checked against the list here, so the caller must keep
 * them in line with it.
 */
import { StyleSheet } from 'react-native';
import type { UserLockRecord } from '../../api-client/types/account';
import { buildSettings } from '../../config/buildSettings';
import { VStack } from '../../design-system/layout/VStack';
import { Alert } from '../../design-system/status/Alert';
import { Link } from '../../design-system/text/Link';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { openLink } from '../../platform/links/links';

type UserLocksAlertProps = {
  isAllCurrenciesLocked: boolean;
  /** Whether all locks have the same message */
  isLockedWithSingleMessage: boolean;
  /**
   * Each currency may occur only once, as it serves as the React key of its line. An empty message
   * leaves just the currency's name.
   */
  locksList: UserLockRecord[];
};

export function UserLocksAlert({ isAllCurrenciesLocked, isLockedWithSingleMessage, locksList }: UserLocksAlertProps) {
  // The same address is used as the link's text and as its target.
  const { supportEmail } = buildSettings;
  // If only some currencies are locked, each is listed with its own message, and the
  // single-message flag has no effect. If all are locked for one reason, the first record's
  // message speaks for all. If the reasons differ or the message is empty, the contact line stands
  // alone.
  return (
    <Alert
      variant="error"
      iconName="warning"
      title={t('UserLocksAlert.userLocked')}
      DescriptionComponent={
        <VStack space={1}>
          <NestedTextContainer style={styles.contact}>
            <Typography variant="body3">{`${t('UserLocksAlert.userPleaseContact')} `}</Typography>
            <Link variant="body3" onPress={() => void openLink(`mailto:${supportEmail}`)}>
              {supportEmail}
            </Link>
            <Typography variant="body3">{` ${t('UserLocksAlert.userWishUnlockAccount')}`}</Typography>
          </NestedTextContainer>
          {!isAllCurrenciesLocked && (
            <VStack>
              <Typography variant="body3">{t('UserLocksAlert.lockedForCurrencies')}</Typography>
              {locksList.map(({ currency, message }) => (
                <Typography key={currency} variant="body3">
                  {message ? `${currency}: ${message}` : currency}
                </Typography>
              ))}
            </VStack>
          )}
          {isAllCurrenciesLocked && isLockedWithSingleMessage && locksList[0]?.message ? (
            <Typography variant="body3">{locksList[0].message}</Typography>
          ) : null}
        </VStack>
      }
    />
  );
}

const styles = StyleSheet.create({ contact: { maxWidth: '95%' } });
