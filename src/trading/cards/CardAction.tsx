import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button, colorsDark } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { Icon, type IconName } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';

interface CardActionProps {
  variant: 'secondary' | 'attention' | 'error';
  icon?: IconName;
  /** px */
  iconSize?: number;
  /** One line each */
  texts?: readonly string[];
  /** Shown instead of the texts */
  children?: ReactNode;
  /** For screen readers, where there is no text */
  'aria-label'?: string;
  onPress: () => void;
  testID?: string;
}

/** A button that appears when the user swipes a card. */
export const CardAction = ({ variant, icon, iconSize = 20, texts = [], children, ...props }: CardActionProps) => (
  <Button variant={variant} {...props} style={styles.action}>
    <VStack alignItems="center">
      {icon && <Icon name={icon} size={iconSize} color={colorsDark[variant].iconColor} />}
      {children ??
        texts.map((text) => (
          <Typography key={text} variant="body4SemiBold" color={colorsDark[variant].color}>
            {text}
          </Typography>
        ))}
    </VStack>
  </Button>
);

const styles = StyleSheet.create({ action: { minWidth: 74, borderRadius: 0, paddingHorizontal: 8 } });
