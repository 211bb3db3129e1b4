/*
 * Lays out the top of a sheet: an optional icon and title on the left, a close button on the right
 * and a description below. The close button acts through the sheet stack from the context, so the
 * header gets no close callback and must be rendered where that context is provided.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '../../i18n/translate';
import { HStack } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { Icon, type IconName } from '../press/Icon';
import { Pressable } from '../press/Pressable';
import { isText } from '../text/isText';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';
import { useSheetStack } from './presentedSheet';

interface BottomSheetHeaderProps {
  /**
   * Text gets the heading style; any other node is rendered as it is.
   */
  title?: ReactNode;
  description?: string;
  closeButton?: boolean;
  icon?: IconName;
  /** px */
  iconSize?: number;
  iconColor?: string;
}

export function BottomSheetHeader({
  title,
  description,
  closeButton,
  icon,
  iconSize = 20,
  iconColor,
}: BottomSheetHeaderProps) {
  const { closeTopMost } = useSheetStack();
  // A description alone renders nothing. The return comes after the hook, which has to run on
  // every render.
  if (!icon && !title && !closeButton) return null;

  return (
    <VStack style={styles.header}>
      <HStack justifyContent="space-between" style={styles.row}>
        <HStack style={styles.title}>
          {icon && <Icon name={icon} size={iconSize} color={iconColor} style={styles.icon} />}
          {isText(title) ? (
            <Typography variant="h5" style={styles.title}>
              {title}
            </Typography>
          ) : (
            title
          )}
        </HStack>
        {closeButton && (
          <Pressable
            biggerHitbox
            touchHeight={48}
            role="button"
            aria-label={t('BottomSheetHeader.close')}
            onPress={closeTopMost}
            testID="sheet-close"
          >
            <Icon name="close" size={12} color={theme.color.lightGray[80]} />
          </Pressable>
        )}
      </HStack>
      {description ? (
        <Typography color={theme.color.lightGray[80]} style={styles.description}>
          {description}
        </Typography>
      ) : null}
    </VStack>
  );
}

const styles = StyleSheet.create({
  header: { marginVertical: 8 },
  row: { paddingBottom: 8 },
  title: { flexShrink: 1 },
  icon: { marginRight: 8 },
  description: { paddingTop: 8 },
});
