/*
 * Lays out a full-height sheet with a close button, a picture, a title, the caller's content and
 * one main button. NoticeDrawer sets up the sheet and hands the rest to Notice, which closes it
 * through the sheet stack. The owner learns of that through onDismiss and keeps its own state in
 * step.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { useSheetStack } from '../../design-system/sheet/presentedSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

type NoticeDrawerProps = {
  /**
   * Counts as true when left out, so an owner can show the notice just by mounting it, as
   * CheckYourEmailDrawer does.
   */
  isOpen?: boolean;
  /** Called when the user closes the sheet, not when `isOpen` does. */
  onDismiss: () => void;
  picture: ImageSourcePropType;
  title: string;
  /** Shown below the title. */
  children: ReactNode;
  button: Pick<ButtonProps, 'variant' | 'onPress'> & { text: string };
  testID: string;
};

/**
 * Defined outside the component, so every render hands the sheet the same array.
 */
const HEIGHT = ['100%'];

/** A full-screen notice about a withdrawal. */
export function NoticeDrawer({ isOpen = true, onDismiss, testID, title, ...content }: NoticeDrawerProps) {
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onDismiss} snapPoints={HEIGHT} withContainer={false} aria-label={title}>
      <Notice {...{ title, testID }} {...content} />
    </BottomSheet>
  );
}

function Notice({ picture, title, children, button, testID }: Omit<NoticeDrawerProps, 'isOpen' | 'onDismiss'>) {
  const { closeTopMost } = useSheetStack();
  // A given onPress replaces closing and isn't added to it. The result drawers pass none, so their
  // button closes the sheet.
  const { text, onPress = closeTopMost, variant } = button;
  return (
    <View testID={testID} style={styles.sheet}>
      <Pressable
        role="button"
        aria-label={t('BottomSheetHeader.close')}
        biggerHitbox
        touchHeight={48}
        onPress={closeTopMost}
        style={styles.close}
        testID={`${testID}.close`}
      >
        <Icon name="close" size={20} />
      </Pressable>
      <VStack space={2} alignItems="center" justifyContent="center" flexGrow={1}>
        <Image source={picture} style={styles.picture} />
        <Typography variant="h5" style={styles.text}>
          {title}
        </Typography>
        {children}
      </VStack>
      <Button variant={variant} onPress={onPress} testID={`${testID}.button`}>
        {text}
      </Button>
    </View>
  );
}

/**
 * The sheet fills its height and the middle part grows, which keeps the main button at the bottom.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, padding: 24, paddingBottom: 56, backgroundColor: theme.color.darkGray[200] },
  close: { alignSelf: 'flex-end' },
  picture: { width: 140, height: 140 },
  text: { textAlign: 'center' },
});
