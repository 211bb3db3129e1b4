/*
 * Wraps `Input` as a small search field with an icon on the left and, while there is text, a clear
 * button on the right. The text belongs to the parent: typing and clearing both go through
 * `change`, and the field shows the result once it returns as `inputValue`. The only state kept
 * here is the focus, which colours the icon.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '../../i18n/translate';
import { Icon } from '../press/Icon';
import { Pressable } from '../press/Pressable';
import { theme } from '../theme/theme';
import { Input, type InputProps } from './Input';

type SearchInputProps = InputProps & {
  /** The current text: the parent passes back what `onChangeText` reports */
  inputValue?: string;
  setInputValue?: (text: string) => void;
  onChangeText: (text: string) => void;
};

/**
 * The remaining `props` are spread last and replace the defaults below, such as `size` or
 * `placeholder`. `containerStyle` is taken out so that it is merged with the field's own style
 * instead.
 */
export function SearchInput({ inputValue, setInputValue, onChangeText, containerStyle, ...props }: SearchInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  // Clearing calls this with "", so both callbacks hear of it just as if the user had deleted the
  // text.
  const change = (text: string) => {
    setInputValue?.(text);
    onChangeText(text);
  };

  return (
    <Input
      size="small"
      value={inputValue}
      onChangeText={change}
      placeholder={` ${t('searchInput.placeholder')}`}
      placeholderTextColor={theme.color.lightGray[200]}
      // iPhones would correct "eth" to "the"
      autoCorrect={false}
      leftElement={
        <Icon name="search" size={16} color={isFocused ? theme.color.primary[200] : '#fff'} style={styles.icon} />
      }
      rightElement={
        inputValue ? (
          <Pressable role="button" aria-label={t('searchInput.clear')} onPress={() => change('')}>
            <Icon name="close" size={16} color={theme.color.lightGray[200]} />
          </Pressable>
        ) : undefined
      }
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      containerStyle={[styles.container, containerStyle]}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  container: { flexGrow: 0 },
  icon: { marginRight: 8 },
});
