import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView as PlatformScrollView } from 'react-native-keyboard-controller';
import { ScrollView } from '../layout/ScrollView';

type KeyboardAwareScrollViewProps = ComponentProps<typeof PlatformScrollView>;

/**
 * Holds a form. The outer view gives room for the keyboard; it leaves the place in the form to the user, since it scrolls
 * by itself only to fields that it holds directly.
 */
export function KeyboardAwareScrollView({ children, contentContainerStyle, ...props }: KeyboardAwareScrollViewProps) {
  return (
    <PlatformScrollView
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={contentContainerStyle ?? styles.content}
      {...props}
    >
      <ScrollView
        withoutTopInset
        withoutBottomInset
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={contentContainerStyle}
      >
        {children}
      </ScrollView>
    </PlatformScrollView>
  );
}

const styles = StyleSheet.create({ content: { height: '100%' } });
