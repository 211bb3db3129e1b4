/*
 * Edits a note in a local draft and hands it to `onConfirm` when the user saves. The draft starts
 * from `note` and is lost when this component is removed, so cancelling needs no undo. The save
 * button is disabled while the owner's promise is pending.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheetInputBase } from '../../design-system/sheet/BottomSheetInputBase';
import { t } from '../../i18n/translate';
import { useToast } from '../../store/toasts/useToast';

/**
 * Used both as the input's limit and in the key check that explains the limit, so the two can't
 * drift apart.
 */
const MAX_NOTE_LENGTH = 100;

type Props = { note: string; onCancel: () => void; onConfirm: (note: string) => Promise<unknown> };

export function BlockRfqUserInfoEditNote({ note, onCancel, onConfirm }: Props) {
  const { showToast } = useToast();
  // `note` is read on the first render only. A reload of the notes while the user types doesn't
  // overwrite the draft.
  const [text, setText] = useState(note);
  const [isSaving, setIsSaving] = useState(false);
  const save = async () => {
    // Disables the button before the request starts, so that a second press doesn't send the note
    // twice.
    setIsSaving(true);
    await onConfirm(text);
    setIsSaving(false);
  };
  return (
    <VStack space={2}>
      <BottomSheetInputBase
        label={t('BlockRfqUserEditNote.internalNote')}
        placeholder={t('BlockRfqUserEditNote.placeholder')}
        multiline
        autoFocus
        maxLength={MAX_NOTE_LENGTH}
        value={text}
        onChangeText={setText}
        onKeyPress={({ nativeEvent: { key } }) => {
          // At 99 characters one more key passes without a message. At 100, a key other than
          // Backspace shows the toast, because the text can't grow any further.
          if (text.length < MAX_NOTE_LENGTH || key === 'Backspace') return;
          showToast({ variant: 'error', bottomText: t('BlockRfqUserEditNote.tooLongNoteError') });
        }}
        style={styles.note}
        testID="rfq-note"
      />
      <HStack space={1}>
        <Button variant="secondary" onPress={onCancel} style={styles.button}>
          {t('BlockRfqUserEditNote.cancel')}
        </Button>
        <Button isDisabled={isSaving} onPress={save} style={styles.button} testID="save-rfq-note">
          {t('BlockRfqUserEditNote.saveNote')}
        </Button>
      </HStack>
    </VStack>
  );
}

const styles = StyleSheet.create({
  note: { height: 150, textAlignVertical: 'top' },
  button: { flex: 1 },
});
