/*
 * Draws the close icon for the login screens, which closes the whole login stack when pressed
 * instead of going back by one screen.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useCloseLoginStack } from './useCloseLoginStack';

export function CloseLoginButton() {
  // A press has no effect if the navigator has no parent, because the stack is popped from there.
  const close = useCloseLoginStack();
  return (
    <Pressable
      role="button"
      aria-label={t('BottomSheetHeader.close')}
      biggerHitbox
      touchHeight={38}
      testID="closeModalButton"
      onPress={close}
    >
      <Icon name="closeCircle" size={24} color={theme.color.lightGray[0]} style={styles.icon} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ icon: { opacity: 0.7 } });
