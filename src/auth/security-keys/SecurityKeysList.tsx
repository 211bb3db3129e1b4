/*
 * Lists the keys from the context under a heading, with the load status read separately from the
 * store. An empty list is shown in two ways: as nothing at all once loading has finished, and
 * otherwise as a placeholder that receives the status.
 */
import { StyleSheet } from 'react-native';
import { VStack } from '../../design-system/layout/VStack';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { loadStatusSelector } from '../../store/selectors/userSelectors';
import { SecurityKeyListItem } from './SecurityKeyListItem';
import { useSecurityKeysProvider } from './SecurityKeysContext';

/** The account's security keys, newest first. */
export function SecurityKeysList() {
  const { securityKeys } = useSecurityKeysProvider();
  const status = useAppSelector((state) => loadStatusSelector(state, 'fetchSecurityKeys'));
  if (securityKeys.length === 0 && status === 'loaded') return null;
  // The array is copied first, because `sort` works in place and would reorder the shared list.
  // Timestamps 10, 30 and 20 come out as 30, 20 and 10, and the key with 10 gets `isLast`. Names
  // are the React keys, so they have to be distinct.
  return (
    <VStack space={1.5}>
      <Typography variant="h6">{t('SecurityKeysList.activeKeys')}</Typography>
      {securityKeys.length === 0 && <NoMatchingResult status={status} style={styles.missing} />}
      <VStack>
        {[...securityKeys]
          .sort((a, b) => b.timestamp - a.timestamp)
          .map((securityKey, index, { length }) => (
            <SecurityKeyListItem key={securityKey.name} securityKey={securityKey} isLast={index === length - 1} />
          ))}
      </VStack>
    </VStack>
  );
}

const styles = StyleSheet.create({ missing: { height: 160 } });
