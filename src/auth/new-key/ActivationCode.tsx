/*
 * Shows the secret in a bordered box with a button that copies it, between a title and a hint. It
 * holds no state: the secret comes from the parent and goes to the clipboard unchanged.
 */
import { StyleSheet } from 'react-native';
import { InputElementDivider } from '../../design-system/inputs/InputElementDivider';
import { useClipboard } from '../../design-system/inputs/useClipboard';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

/**
 * Both the box's side padding and the button's `hitSlop`, so the touch area reaches 14 beyond the
 * button, as far as the padding does. Change the two together.
 */
const INSET = 14;

/** The secret to copy into an authenticator app. */
export function ActivationCode({ secret }: { secret: string }) {
  const { saveToClipboard } = useClipboard();
  return (
    <VStack space={1.5}>
      <Typography variant="h6">{t('ActivationCode.title')}</Typography>
      <HStack space={1.5} justifyContent="space-between" style={styles.box}>
        <Typography color={theme.color.lightGray[100]} style={styles.secret} testID="ActivationCode.secret">
          {secret}
        </Typography>
        <HStack space={1.5} style={styles.copy}>
          <InputElementDivider height="100%" />
          <Pressable
            role="button"
            aria-label={t('ActivationCode.copy')}
            // Any larger, it would stick out of the sheet, which browsers could then scroll sideways
            hitSlop={INSET}
            onPress={() => void saveToClipboard(secret)}
            testID="ActivationCode.copy"
          >
            <Icon name="copy" size={16} />
          </Pressable>
        </HStack>
      </HStack>
      <Typography variant="body3" color={theme.color.lightGray[100]}>
        {t('ActivationCode.hint')}
      </Typography>
    </VStack>
  );
}

/**
 * React Native doesn't shrink flex items by default, so `flexShrink` and `maxWidth` keep a long
 * secret from pushing the copy button out of the box. `alignSelf` stretches the button's row to
 * the height of the box's content, which the divider's 100% refers to.
 */
const styles = StyleSheet.create({
  box: {
    borderWidth: 1,
    borderRadius: 8,
    borderColor: theme.color.darkGray[10],
    backgroundColor: theme.color.darkGray[200],
    paddingVertical: 10,
    paddingHorizontal: INSET,
  },
  secret: { maxWidth: '90%', flexShrink: 1 },
  copy: { alignSelf: 'stretch' },
});
