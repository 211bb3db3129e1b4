import { GlassView, isGlassEffectAPIAvailable, isLiquidGlassAvailable } from 'expo-glass-effect';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { theme } from '../theme/theme';
import { Icon, type IconName } from './Icon';
import { Pressable, type PressableProps } from './Pressable';

export type IconButtonProps = PressableProps & {
  icon: IconName;
  /** px */
  size?: number;
  /** Puts a disc behind the icon */
  withBackground?: boolean;
  /** Puts a translucent disc behind the icon, where the phone has that material */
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
        <GlassView isInteractive style={[styles.glass, !hasGlass && styles.plainGlass, glassViewStyle]}>
          {picture}
        </GlassView>
      ) : (
        picture
      )}
    </Pressable>
  );
}

const hasGlass = isLiquidGlassAvailable() && isGlassEffectAPIAvailable();

const styles = StyleSheet.create({
  disc: { backgroundColor: theme.color.darkGray[60], padding: 6, borderRadius: 24 },
  glass: { borderRadius: 100, alignItems: 'center', justifyContent: 'center', padding: 8 },
  plainGlass: { backgroundColor: theme.color.darkGray[100], borderWidth: 1, borderColor: theme.color.darkGray[60] },
});
