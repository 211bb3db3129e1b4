/*
 * Shows a text with a copy icon and puts that text on the clipboard when pressed.
 */
import { StyleSheet } from 'react-native';
import { useClipboard } from '../../../design-system/inputs/useClipboard';
import { HStack } from '../../../design-system/layout/HStack';
import { Icon } from '../../../design-system/press/Icon';
import { Pressable } from '../../../design-system/press/Pressable';
import { Typography } from '../../../design-system/text/Typography';

/** A value that is copied when pressed. */
export function CopyToClipboardComponent({ value }: { value: string | null | undefined }) {
  const { saveToClipboard } = useClipboard();
  // An empty string ends here too, as a dash that can't be pressed. The return has to stay below
  // the hook, as React needs the same hooks on each render.
  if (!value) return <Typography variant="body3">-</Typography>;
  return (
    <Pressable role="button" onPress={() => saveToClipboard(value)} style={styles.narrow}>
      <HStack space={0.5}>
        <Typography variant="body3" style={[styles.narrow, styles.text]}>
          {value}
        </Typography>
        <Icon name="copy" size={16} />
      </HStack>
    </Pressable>
  );
}

/**
 * React Native doesn't shrink items by default, so both the button and its text need flexShrink.
 */
const styles = StyleSheet.create({ narrow: { flexShrink: 1 }, text: { textAlign: 'right' } });
