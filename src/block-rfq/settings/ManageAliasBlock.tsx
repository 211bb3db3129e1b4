/*
 * Shows a card that explains how identities are changed, with a button that opens the Telegram
 * sheet. It loads nothing and takes no props; its one piece of state is whether the sheet is open.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { TelegramBottomSheet } from '../TelegramBottomSheet';

/**
 * Read once when the module loads, for the gradient and the icon.
 */
const { darkGray, primary } = theme.color;

/** Leads to the exchange's support, which changes identities. */
export function ManageAliasBlock() {
  // The button only sets this to true, and the sheet reports through `onClose` when it should
  // become false. The sheet stays mounted in both states and gets the change as a prop.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <LinearGradient colors={[primary[20], darkGray[80]]} style={styles.card}>
      <HStack space={2}>
        <VStack space={1} style={styles.text}>
          <Typography variant="subtitle1">{t('manageAliases.title')}</Typography>
          <Typography variant="body3">{t('manageAliases.info1')}</Typography>
        </VStack>
        <Icon name="people" size={64} color={primary[200]} />
      </HStack>
      <Typography variant="body3">{t('manageAliases.info2')}</Typography>
      <Button icon="send" onPress={() => setIsOpen(true)} testID="contact-support">
        {t('manageAliases.contantSupport')}
      </Button>
      <TelegramBottomSheet isOpen={isOpen} onClose={() => setIsOpen(false)} />
    </LinearGradient>
  );
}

/**
 * `flex: 1` lets the text take the width that the 64-pixel icon leaves and wrap there, instead of
 * pushing the icon out of the card.
 */
const styles = StyleSheet.create({ card: { gap: 16, padding: 16, borderRadius: 16 }, text: { flex: 1 } });
