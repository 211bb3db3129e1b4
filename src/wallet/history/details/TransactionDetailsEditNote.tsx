/*
 * Lets the user edit a note of limited length and then save or cancel it. The text lives here
 * until it is confirmed, so the caller sees nothing of it before that. Key presses are watched
 * only to explain why a full field takes no more characters; the limit itself is enforced by the
 * input's maximum length.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../../design-system/buttons/Button';
import { HStack } from '../../../design-system/layout/HStack';
import { Spacer } from '../../../design-system/layout/Spacer';
import { VStack } from '../../../design-system/layout/VStack';
import { useSafeAsyncCallback } from '../../../design-system/press/useSafeAsyncCallback';
import { BottomSheetInputBase } from '../../../design-system/sheet/BottomSheetInputBase';
import { t } from '../../../i18n/translate';
import { useToast } from '../../../store/toasts/useToast';

/**
 * Used both as the input's limit and in the check for the error message, which must agree.
 */
const MAX_CHARACTERS = 100;
/** Keys that type no character have names, such as "Backspace". Enter does type one: a line break. */
const NAMED_KEY = /^(?!Enter$)[A-Z][a-z]+/;

type TransactionDetailsEditNoteProps = {
  /** The initial text */
  note: string;
  onConfirm: (note: string) => Promise<unknown>;
  onCancel: () => void;
};

/**
 * The note only sets the initial text: a later change of this prop doesn't replace what the user
 * has typed.
 */
export function TransactionDetailsEditNote({ note, onConfirm, onCancel }: TransactionDetailsEditNoteProps) {
  const { showToast } = useToast();
  const [text, setText] = useState(note);
  const [save, isSaving] = useSafeAsyncCallback(() => onConfirm(text));
  // The length as of the last key press. If a paste fills the field, the next key shows no error yet.
  const typed = useRef(note.length);

  // Compares the text before this key with the length that the previous key left. Typing the 100th
  // character sets the length to 100, so the next character shows the error. After a paste from 20
  // to 100 characters, the length is still at most 21: the next key shows nothing but sets it to
  // 101, and the one after that shows the error.
  const onKey = (key: string) => {
    const isFull = text.length === MAX_CHARACTERS && typed.current >= MAX_CHARACTERS;
    if (isFull && !NAMED_KEY.test(key)) {
      showToast({ variant: 'error', bottomText: t('TransactionDetailsEditNote.tooLongNoteError') });
    }
    // Assumes that the key adds one character. It may overshoot, which is harmless as the text's
    // real length is checked too.
    typed.current = text.length + 1;
  };

  return (
    <VStack space={2}>
      <BottomSheetInputBase
        label={t('TransactionDetailsEditNote.note')}
        placeholder={t('TransactionDetailsEditNote.placeholder')}
        value={text}
        onChangeText={setText}
        onKeyPress={({ nativeEvent }) => onKey(nativeEvent.key)}
        multiline
        autoFocus
        maxLength={MAX_CHARACTERS}
        textAlignVertical="top"
        style={{ height: 150 }}
        testID="note-editor"
      />
      <HStack space={1}>
        <Button variant="secondary" onPress={onCancel} style={styles.button} testID="cancel-note">
          {t('TransactionDetailsEditNote.cancel')}
        </Button>
        <Button isDisabled={isSaving} onPress={() => void save()} style={styles.button} testID="save-note">
          {t('TransactionDetailsEditNote.saveNote')}
        </Button>
      </HStack>
      {/* Keeps the buttons above the keyboard */}
      <Spacer size={37.5} />
    </VStack>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
