/*
 * Shows the back arrow of a screen header and asks for a touch area as high as the header,
 * although the icon is much smaller. A given `onPress` replaces going back, so a handler that
 * should also leave the screen has to navigate itself.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { t } from '../../i18n/translate';
import { useAppNavigation } from '../../navigation/routes';
import { HEADER_HEIGHT } from '../theme/layoutSizes';
import { IconButton } from './IconButton';

interface HeaderBackButtonProps {
  /** Default: goes back to the previous screen */
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

export function HeaderBackButton({ onPress, containerStyle }: HeaderBackButtonProps) {
  const navigation = useAppNavigation();
  return (
    <IconButton
      icon="leftArrow"
      size={22}
      biggerHitbox
      touchHeight={HEADER_HEIGHT}
      aria-label={t('HeaderBackButton.back')}
      onPress={onPress ?? (() => navigation.goBack())}
      style={containerStyle}
    />
  );
}
