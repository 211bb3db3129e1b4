import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Glass } from '../glass/Glass';
import { theme } from '../theme/theme';
import { Icon, type IconName } from './Icon';
import { Pressable, type PressableProps } from './Pressable';

export type IconButtonProps = PressableProps & {
  icon: IconName;
  /** Read by screen readers, as there is no text */
  'aria-label': string;
  /** px */
  size?: number;
  /** Shows a disc behind the icon */
  withBackground?: boolean;
  /** Shows a translucent disc behind the icon where the device supports it */
  withLiquidGlass?: boolean;
  glassViewStyle?: StyleProp<ViewStyle>;
};

export function IconButton({
  icon,
  size = 20,
  withBackground,
  withLiquidGlass,
  glassViewStyle,
  style,
  ...props
}: IconButtonProps) {
  const picture = <Icon name={icon} size={size} />;
  return (
    <Pressable role="button" {...props} style={[withBackground && styles.disc, style]}>
      {withLiquidGlass ? (
        <Glass isInteractive style={[styles.glass, glassViewStyle]}>
          {picture}
        </Glass>
      ) : (
        picture
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  disc: { backgroundColor: theme.color.darkGray[60], padding: 6, borderRadius: 24 },
  glass: { borderRadius: 100, alignItems: 'center', justifyContent: 'center', padding: 8 },
});
