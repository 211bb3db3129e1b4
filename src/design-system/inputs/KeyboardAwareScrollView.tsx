import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView as PlatformScrollView } from 'react-native-keyboard-controller';

type KeyboardAwareScrollViewProps = Omit<ComponentProps<typeof PlatformScrollView>, 'bottomOffset'> & {
  /** px between the keyboard and the focused field */
  extraScrollHeight?: number;
};

/** Keeps the focused field above the keyboard, unless there is another scroll view in between. */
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
