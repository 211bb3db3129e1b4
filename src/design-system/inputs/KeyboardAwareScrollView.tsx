import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView as PlatformScrollView } from 'react-native-keyboard-controller';

type KeyboardAwareScrollViewProps = Omit<ComponentProps<typeof PlatformScrollView>, 'bottomOffset'> & {
  /** px between the keyboard and the field that has the focus */
  extraScrollHeight?: number;
};

/** Holds a form, and keeps the field that has the focus above the keyboard, unless another scroll view stands between. */
export function KeyboardAwareScrollView({
  contentContainerStyle = styles.content,
  extraScrollHeight,
  ...props
}: KeyboardAwareScrollViewProps) {
  return (
    <PlatformScrollView
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      bounces={false}
      bottomOffset={extraScrollHeight}
      contentContainerStyle={contentContainerStyle}
      {...props}
    />
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
