/*
 * Shows one security key as a card and lets the user remove it if the account's rules permit.
 * Whether it can be removed is worked out on each render from all the keys in the context, so a
 * change to one key can lock or unlock the others. A removal goes through `act` and then refetches
 * the shared list, which is what makes the card disappear.
 */
import { StyleSheet } from 'react-native';
import { isNotFoundError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { SecurityKeyRecord } from '../../api-client/types/security';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { dayjs } from '../../platform/dates/dayjs';
import { useActions } from '../../session/actions/ActionsContext';
import { useAppSelector } from '../../store/hooks';
import { allowBackendSelector, mandatoryTfaSelector } from '../../store/selectors/userSelectors';
import { useToast } from '../../store/toasts/useToast';
import { AssignmentBadge } from './AssignmentBadge';
import { getAssignmentName } from './getAssignmentName';
import { LabelledValue } from './LabelledValue';
import { RemovableCard } from './RemovableCard';
import { getNonRemovableReasonForSecurityKey } from './removalRules';
import { SecurityKeyNameTag } from './SecurityKeyNameTag';
import { useSecurityKeysProvider } from './SecurityKeysContext';

type SecurityKeyListItemProps = { securityKey: SecurityKeyRecord; isLast: boolean };

export function SecurityKeyListItem({ securityKey, isLast }: SecurityKeyListItemProps) {
  const client = useZolvantClient();
  const { act } = useActions();
  const { securityKeys, fetchSecurityKeys } = useSecurityKeysProvider();
  const { showToast } = useToast();
  const allowBackend = useAppSelector(allowBackendSelector);
  const isMandatoryTfaEnabled = useAppSelector(mandatoryTfaSelector);
  const { id, name, type, timestamp, assignments = [] } = securityKey;

  const rules = { allowBackend, isMandatoryTfaEnabled };
  // Suppose the second factor is mandatory, one key holds account, wallet and login, and another
  // holds only login. The first must stay, as the other doesn't cover account and wallet, while
  // the second can go. A sole key can be removed only if the second factor isn't mandatory.
  const isRemovable = !getNonRemovableReasonForSecurityKey({ securityKey, securityKeys, ...rules });

  const remove = async () => {
    const { status } = await act({
      key: `removeSecurityKey/${id}`,
      request: client.deactivateSecurityKey,
      params: { key_id: id },
      reload: fetchSecurityKeys,
      // A key that no longer exists gets a message of its own; for other errors, undefined means
      // that there is no special text.
      explainRefusal: (error) => (isNotFoundError(error) ? t('SecurityKeyListItem.isGone') : undefined),
    });
    // The key may have been removed on another device
    if (status === 'done' || status === 'refused') void fetchSecurityKeys();
    // A refusal has refreshed the list by now but must not announce a removal. The refetch isn't
    // awaited, so the toast doesn't depend on how it ends.
    if (status !== 'done') return;
    showToast({ variant: 'system', bottomText: t('SecurityKeyListItem.securityKeyRemoved') });
  };

  // Without `onRemove` the card can't be swiped, which is how the removal rules reach the user.
  // The creation time is shown in UTC, unlike the times on the cards of trusted sessions, which
  // are local.
  return (
    <RemovableCard
      onRemove={isRemovable ? remove : undefined}
      buttonWidth={70}
      style={!isLast && styles.gap}
      testID={`SecurityKey.${name}`}
    >
      <HStack space={1} style={styles.wrapping}>
        <Typography variant="body2SemiBold">{type === 'tfa' ? '2FA' : 'Passkey'}</Typography>
        <SecurityKeyNameTag securityKey={securityKey} />
      </HStack>
      <LabelledValue
        label={t('SecurityKeyListItem.createdAt')}
        value={dayjs.utc(timestamp).format('DD MMM YYYY, HH:mm:ss')}
      />
      <HorizontalDivider />
      <HStack space={1} style={styles.wrapping}>
        {assignments.map(({ assignment }) => (
          <AssignmentBadge key={assignment} label={getAssignmentName(assignment)} />
        ))}
      </HStack>
    </RemovableCard>
  );
}

/**
 * The last card gets `false` instead of `gap`, which React Native ignores, so no margin trails the
 * list.
 */
const styles = StyleSheet.create({
  gap: { marginBottom: 10 },
  wrapping: { flexWrap: 'wrap' },
});
