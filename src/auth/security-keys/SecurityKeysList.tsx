import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { SecurityKeyListItem } from './SecurityKeyListItem';
import { useSecurityKeysProvider } from './SecurityKeysContext';

/** The account's keys, the newest first. */
export function SecurityKeysList() {
  const { securityKeys } = useSecurityKeysProvider();
  if (securityKeys.length === 0) return null;
  return (
    <VStack space={1.5}>
      <Typography variant="h6">{t('SecurityKeysList.activeKeys')}</Typography>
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
