/*
 * Shows a divider and a text button that hands the clipboard's text to the parent through
 * `onPaste`. A press reads the clipboard with `useClipboard`, which also shows the toast for
 * success or failure, so nothing is reported here.
 */
import { t } from '../../i18n/translate';
import { HStack } from '../layout/HStack';
import { Pressable } from '../press/Pressable';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';
import { InputElementDivider } from './InputElementDivider';
import { useClipboard } from './useClipboard';

interface InputElementPasteProps {
  onPaste: (text: string) => void;
  accessibilityLabel?: string;
  testID?: string;
  noPadding?: boolean;
}

/** A paste button for the right end of an input. */
export function InputElementPaste({ onPaste, accessibilityLabel, testID, noPadding }: InputElementPasteProps) {
  const { getStringFromClipboard } = useClipboard();
  const paste = async () => {
    const text = await getStringFromClipboard();
    // null means that the clipboard couldn't be read, so the field keeps its text. An empty
    // clipboard gives "", which is passed on like any other text.
    if (text !== null) onPaste(text);
  };
  return (
    <HStack space={1.5} style={{ alignSelf: 'stretch', paddingHorizontal: noPadding ? 0 : undefined }}>
      <InputElementDivider />
      <Pressable role="button" aria-label={accessibilityLabel} testID={testID} onPress={() => void paste()}>
        <Typography variant="subtitle1" color={theme.color.primary[200]}>
          {t('inputElementPaste.paste')}
        </Typography>
      </Pressable>
    </HStack>
  );
}
