/*
 * A header with a back button and a text field in place of the title. It keeps no text itself: the
 * field shows `value` and reports typing through `onChangeText`, so the screen owns the search and
 * its results.
 */
import type { ComponentRef, Ref } from 'react';
import { type KeyboardTypeOptions, type StyleProp, StyleSheet, TextInput, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HStack } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { HeaderBackButton } from '../press/HeaderBackButton';
import { theme } from '../theme/theme';
import { GlassContainer } from './GlassContainer';

interface HeaderWithSearchProps {
  /** Reaches the text field */
  ref?: Ref<ComponentRef<typeof TextInput>>;
  /**
   * Goes together with `onChangeText`. With a fixed `value` alone, the field would go back to it
   * after each key.
   */
  value?: string;
  onChangeText?: (text: string) => void;
  /**
   * Also the name that screen readers give the field, as it has no label.
   */
  placeholder?: string;
  /**
   * Applied last, so it can override the position, including the distance from the top.
   */
  containerStyle?: StyleProp<ViewStyle>;
  keyboardType?: KeyboardTypeOptions;
  /**
   * Off by default, unlike in `GlassContainer`.
   */
  withTestnet?: boolean;
}

export function HeaderWithSearch({
  ref,
  value,
  onChangeText,
  placeholder,
  containerStyle,
  keyboardType = 'ascii-capable',
  withTestnet = false,
}: HeaderWithSearchProps) {
  // Moves the bar below the status bar or notch.
  const { top } = useSafeAreaInsets();
  return (
    <VStack style={[styles.container, { top }, containerStyle]}>
      <GlassContainer withTestnet={withTestnet}>
        <HStack space={1.5} style={styles.content}>
          <HeaderBackButton />
          <HStack style={styles.content}>
            <TextInput
              ref={ref}
              value={value}
              onChangeText={onChangeText}
              placeholder={placeholder}
              placeholderTextColor={theme.color.lightGray[200]}
              selectionColor={theme.color.primary[200]}
              keyboardType={keyboardType}
              // iPhones would correct "eth" to "the"
              autoCorrect={false}
              clearButtonMode="always"
              allowFontScaling={false}
              aria-label={placeholder}
              style={styles.input}
            />
          </HStack>
        </HStack>
      </GlassContainer>
    </VStack>
  );
}

/**
 * The header floats above the screen and takes no room in its layout, so content has to leave
 * space for it.
 */
const styles = StyleSheet.create({
  container: { position: 'absolute', width: '100%', zIndex: 999, paddingHorizontal: 8 },
  content: { flex: 1 },
  input: {
    width: '100%',
    fontFamily: theme.fonts.body1SemiBold.fontFamily,
    fontSize: 16,
    color: theme.color.lightGray[0],
    // Hides the browser's focus outline
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
