/*
 * Wraps the general input as a password field that keeps its own copy of the text and starts out
 * hidden. Each change goes first into that copy and then to the caller, and the eye button flips
 * only the visibility, so the text survives the toggle.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Input, type InputProps } from '../../design-system/inputs/Input';
import { InputElementDivider } from '../../design-system/inputs/InputElementDivider';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { t } from '../../i18n/translate';

const TOGGLE_ID = 'PasswordInput.input.showHideButton';

/** A password field with a button that shows or hides the text. */
export function PasswordInput({ onChangeText, ...props }: InputProps) {
  // Lets the field work for callers that pass no value. The other props are spread last, so a
  // value, secureTextEntry or rightElement from the caller replaces the one set here.
  const [text, setText] = useState('');
  const [isHidden, setIsHidden] = useState(true);
  return (
    <Input
      value={text}
      onChangeText={(changed) => {
        setText(changed);
        // Callers may leave the callback out. It is taken out of the props above, so that the
        // spread cannot replace this handler.
        onChangeText?.(changed);
      }}
      secureTextEntry={isHidden}
      autoCapitalize="none"
      autoCorrect={false}
      rightElement={
        <HStack space={1.5} style={styles.toggle}>
          <InputElementDivider />
          <Pressable
            role="button"
            aria-label={t(isHidden ? 'PasswordInput.show' : 'PasswordInput.hide')}
            testID={TOGGLE_ID}
            onPress={() => setIsHidden(!isHidden)}
            hitSlop={12}
          >
            <Icon name={isHidden ? 'eyeOff' : 'eye'} size={16} />
          </Pressable>
        </HStack>
      }
      {...props}
    />
  );
}

const styles = StyleSheet.create({ toggle: { alignSelf: 'stretch' } });
