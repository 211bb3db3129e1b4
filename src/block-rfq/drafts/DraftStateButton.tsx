/*
 * Shows whether the draft on screen is saved, and saves it when pressed. The caller supplies both
 * flags and the save action. The saved state takes precedence over the disabled one in text,
 * colour and icon, and either of them blocks the press.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

type Props = {
  isSavedDraft: boolean;
  onSaveDraft: () => void;
  isSaveDraftButtonDisabled: boolean;
  /** The draft that a press updates, if there is one */
  draftId?: string;
  style?: StyleProp<ViewStyle>;
};

const { darkGray, lightGray } = theme.color;

export function DraftStateButton({ isSavedDraft, onSaveDraft, isSaveDraftButtonDisabled, draftId, style }: Props) {
  // Saved is tested first, so a draft that has an id but no unsaved changes reads as saved, not as
  // one to update.
  const action = t(
    isSavedDraft ? 'DraftStateButton.saved' : draftId ? 'DraftStateButton.update' : 'DraftStateButton.save',
  );
  // The dark colour for a saved draft goes with the light background set below. The other two
  // cases leave the button's own background in place.
  const color = isSavedDraft ? darkGray[200] : isSaveDraftButtonDisabled ? darkGray[10] : lightGray[0];
  // The caller's style comes last in the array and so overrides the saved background if both set
  // one.
  return (
    <Button
      small
      variant="secondary"
      disabled={isSavedDraft || isSaveDraftButtonDisabled}
      onPress={onSaveDraft}
      style={[isSavedDraft && { backgroundColor: lightGray[20] }, style]}
      testID="save-draft"
    >
      <HStack space={0.5}>
        {isSavedDraft && <Icon name="checkmarkDouble" size={18} color={color} />}
        <Typography variant="body3SemiBold" color={color}>
          {`${action} ${t('DraftStateButton.draft')}`}
        </Typography>
      </HStack>
    </Button>
  );
}
