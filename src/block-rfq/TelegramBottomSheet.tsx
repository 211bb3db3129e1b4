/*
 * Shows a sheet whose confirm button stays disabled until the user ticks the checkbox below the
 * warning. Confirming picks a channel from the language setting, tries the Telegram app first and
 * falls back to the web link.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { buildSettings } from '../config/buildSettings';
import { useSetting } from '../config/useSetting';
import { Button } from '../design-system/buttons/Button';
import { Checkbox } from '../design-system/buttons/Checkbox';
import { HStack } from '../design-system/layout/HStack';
import { VStack } from '../design-system/layout/VStack';
import { BottomSheet } from '../design-system/sheet/BottomSheet';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { openLink } from '../platform/links/links';
import { openOtherApp } from '../platform/links/openOtherApp';

const { telegramAppUrl, telegramUrl, telegramChannels } = buildSettings;

/** Languages without a channel of their own share the main one. */
function getChannel(language: string | null): { name: string; post: string } {
  const { main, chinese, spanish, russian } = telegramChannels;
  // Both Chinese scripts share one channel, and its web link goes to a post: the address ends in
  // the name followed by /1.
  if (language === 'zh_HANS' || language === 'zh_HANT') return { name: chinese, post: '/1' };
  // A null language ends up at the main channel, too. The empty post makes the web link end with
  // the channel's name.
  return { name: language === 'es' ? spanish : language === 'ru' ? russian : main, post: '' };
}

/** Warns of scammers before it opens the exchange's Telegram channel. */
export function TelegramBottomSheet({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const [language] = useSetting('language');
  const [isRead, setIsRead] = useState(false);
  const open = async () => {
    const { name, post } = getChannel(language);
    // The app link carries only the name, without the post. It is awaited because its result
    // decides whether the web link has to open at all.
    const hasApp = await openOtherApp(`${telegramAppUrl}?domain=${name}`);
    if (!hasApp) await openLink(`${telegramUrl}/${name}${post}`);
  };
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onClose} title={t('TelegramBottomSheet.headerTitle')} withHeaderCloseButton>
      <VStack space={2}>
        <Typography variant="body3" color={theme.color.lightGray[200]}>
          {t('TelegramBottomSheet.info')}
        </Typography>
        <Checkbox isChecked={isRead} onPress={setIsRead} space={1}>
          {t('TelegramBottomSheet.checkboxConfirm')}
        </Checkbox>
        <HStack space={1}>
          <Button variant="secondary" onPress={onClose} style={styles.button}>
            {t('TelegramBottomSheet.cancel')}
          </Button>
          <Button isDisabled={!isRead} onPress={open} style={styles.button} testID="open-telegram">
            {t('TelegramBottomSheet.confirm')}
          </Button>
        </HStack>
      </VStack>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
