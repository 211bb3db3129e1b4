import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HStack } from '../layout/HStack';
import { Icon, type IconName, type IconProps } from '../press/Icon';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';

const { success, error, attention, lightGray, darkGray } = theme.color;

const framed = { backgroundColor: darkGray[200], borderColor: darkGray[20] };

export const darkAlertColors = {
  success: { color: success[200], ...framed },
  error: { color: error[200], ...framed },
  warning: { color: attention[200], ...framed },
  description: { color: lightGray[0], ...framed },
  filledError: { color: lightGray[0], backgroundColor: error[200], borderColor: error[200] },
  filledWarning: { color: lightGray[0], backgroundColor: attention[200], borderColor: attention[200] },
  neutral: { color: lightGray[0], ...framed },
};

interface AlertProps {
  variant?: keyof typeof darkAlertColors;
  iconName?: IconName;
  iconProps?: Partial<IconProps>;
  /** If both this and its component are given, neither shows. The same goes for the description. */
  title?: string;
  TitleComponent?: ReactNode;
  description?: string;
  DescriptionComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  iconContainerStyle?: StyleProp<ViewStyle>;
}

export function Alert({
  variant = 'warning',
  iconName,
  iconProps,
  title,
  TitleComponent,
  description,
  DescriptionComponent,
  style,
  iconContainerStyle,
}: AlertProps) {
  const { color, ...box } = darkAlertColors[variant];
  return (
    <View style={[styles.box, box, style]}>
      <HStack space={1}>
        <View style={[styles.icon, iconContainerStyle]}>
          <Icon name={iconName ?? ''} size={20} color={color} {...iconProps} />
        </View>
        {title && !TitleComponent && (
          <Typography variant="body3Bold" color={color} style={styles.title}>
            {title}
          </Typography>
        )}
        {!title && TitleComponent}
      </HStack>
      {(description || DescriptionComponent) && (
        <View style={styles.description}>
          {description && !DescriptionComponent && <Typography variant="body3">{description}</Typography>}
          {!description && DescriptionComponent}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderStyle: 'solid', borderRadius: 8, paddingHorizontal: 16, paddingVertical: 8 },
  icon: { alignSelf: 'flex-start' },
  title: { flexShrink: 1, paddingRight: 24 },
  description: { marginLeft: 28 },
});
