/*
 * Shows two cards, one for each kind of second factor, and passes the user's choice to the parent.
 * Both cards are drawn by the same component and differ only in their texts, picture, badge and
 * the method they report. Nothing is remembered here, so what happens after a press is up to
 * `onSelect`.
 */
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import appPicture from '../../assets/SecurityKeys/connectVia2Fa.png';
import passkeyPicture from '../../assets/SecurityKeys/connectViaPassKey.png';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { TfaMethod } from '../types';

/**
 * `onSelect` runs on each press, with `passkey` from the first card and `otp` from the second.
 */
type AddKeySectionProps = { onSelect: (method: TfaMethod) => void };

/** Lets the user choose between a passkey and an authenticator app. */
export function AddKeySection({ onSelect }: AddKeySectionProps) {
  return (
    <VStack space={1.5}>
      <Typography variant="h6">{t('AddKeySection.title')}</Typography>
      <KeyKind
        title={t('AddKeySection.addPasskey')}
        info={t('AddKeySection.passKeyInfo')}
        button={t('AddKeySection.addPasskey')}
        picture={passkeyPicture}
        isRecommended
        onPress={() => onSelect('passkey')}
        testID="AddKeySection.passkey"
      />
      <KeyKind
        title={t('AddKeySection.add2Fa')}
        info={t('AddKeySection.info2Fa')}
        button={t('AddKeySection.addApp2Fa')}
        picture={appPicture}
        onPress={() => onSelect('otp')}
        testID="AddKeySection.otp"
      />
    </VStack>
  );
}

type KeyKindProps = {
  title: string;
  info: string;
  button: string;
  picture: ImageSourcePropType;
  /**
   * Left out, the card has no badge.
   */
  isRecommended?: boolean;
  onPress: () => void;
  /**
   * Goes to the button, not to the card around it.
   */
  testID: string;
};

/**
 * Only the button reacts to a press; the title, text and picture around it don't.
 */
function KeyKind({ title, info, button, picture, isRecommended, onPress, testID }: KeyKindProps) {
  return (
    <VStack space={1} style={styles.box}>
      <HStack space={1} justifyContent="space-between" alignItems="flex-start">
        <Typography variant="body2SemiBold" style={styles.text}>
          {title}
        </Typography>
        {isRecommended && <Badge label={t('AddKeySection.recommended')} />}
      </HStack>
      <HStack space={2}>
        <VStack space={1.5} alignItems="flex-start" style={styles.text}>
          <Typography variant="body3" color={theme.color.lightGray[100]}>
            {info}
          </Typography>
          <Button small typographyVariant="subtitle1" onPress={onPress} testID={testID}>
            {button}
          </Button>
        </VStack>
        <Image source={picture} style={styles.picture} />
      </HStack>
    </VStack>
  );
}

/**
 * `text` is used in both rows of a card. With `flex: 1` the text takes the width that the badge or
 * the 64 wide picture leaves, and wraps there instead of pushing them out.
 */
const styles = StyleSheet.create({
  box: { padding: 16, borderRadius: 16, backgroundColor: theme.color.darkGray[80] },
  text: { flex: 1 },
  picture: { width: 64, height: 64 },
});
