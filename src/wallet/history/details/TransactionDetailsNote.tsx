/*
 * Shows the note in a read-only field with a button to edit it, or only a button to add one. Both
 * buttons call the same function, and the parent then replaces this view with the editor.
 */
import { Button } from '../../../design-system/buttons/Button';
import { VStack } from '../../../design-system/layout/VStack';
import { BottomSheetInputBase } from '../../../design-system/sheet/BottomSheetInputBase';
import { t } from '../../../i18n/translate';

type TransactionDetailsNoteProps = {
  note: string;
  /** Called when the user wants to edit the note */
  setIsEditable: () => void;
};

/** The user's note about a transaction, or a button to add one. */
export function TransactionDetailsNote({ note, setIsEditable }: TransactionDetailsNoteProps) {
  // An empty note counts as none, so clearing the text and saving it brings back the button for
  // adding.
  if (!note) {
    return (
      <Button variant="secondary" icon="squaredPlus" onPress={setIsEditable} testID="add-note">
        {t('TransactionDetailsNote.addNote')}
      </Button>
    );
  }
  return (
    <VStack space={2}>
      <BottomSheetInputBase
        label={t('TransactionDetailsNote.note')}
        placeholder={t('TransactionDetailsNote.note')}
        editable={false}
        multiline
        value={note}
        style={{ height: 100 }}
        testID="note"
      />
      <Button icon="edit" onPress={setIsEditable} testID="edit-note">
        {t('TransactionDetailsNote.editNote')}
      </Button>
    </VStack>
  );
}
