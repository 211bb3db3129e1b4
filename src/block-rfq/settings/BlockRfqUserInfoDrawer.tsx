/*
 * Shows one identity in a bottom sheet that is open as long as the owner passes an `item`.
 * `Details` switches between a list of lines and the note editor, and hands the edited text to the
 * owner's `onSaveNote` together with the item's user id. The note itself is held by the owner and
 * only passed through here.
 */
import { useState } from 'react';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { BlockRfqUserInfoEditNote } from './BlockRfqUserInfoEditNote';
import type { IdentityRow } from './IdentityRow';

type Props = {
  /** The sheet is open while there is one */
  item?: IdentityRow;
  /**
   * The owner has to clear `item` here, since the sheet has no open state of its own.
   */
  onDismiss: () => void;
  /**
   * Undefined shows as a dash and starts the editor with an empty text.
   */
  note?: string;
  /**
   * Called only for a row with a user id, so the whole account's identity never gets a note.
   */
  onSaveNote: (userId: number, note: string) => Promise<boolean>;
};

/**
 * Stands in for missing values. `Line` uses it for null and undefined only, so a rating of 0 still
 * shows as 0, while the heading also uses it for an empty identity.
 */
const UNKNOWN = '-';

/** The details of one identity, with the user's own note. */
export const BlockRfqUserInfoDrawer = ({ item, onDismiss, ...notes }: Props) => (
  <BottomSheet isOpen={!!item} onDismiss={onDismiss} aria-label={item?.identity} withHeader={false}>
    {item && <Details item={item} onDismiss={onDismiss} {...notes} />}
  </BottomSheet>
);

/**
 * Rendered only while there is an item, which lets it read the fields without checks.
 */
function Details({ item, onDismiss, note, onSaveNote }: Props & { item: IdentityRow }) {
  const [isEditing, setIsEditing] = useState(false);
  // An undefined id marks the whole account: it gets the group icon, a dash as its user id and no
  // note line to press.
  const { user_id: userId } = item;
  const save = async (text: string) => {
    if (userId !== undefined) await onSaveNote(userId, text);
  };
  // The editor takes the place of the details within the same sheet, and Cancel leads back to them
  // with the typed text dropped.
  if (isEditing)
    return <BlockRfqUserInfoEditNote note={note ?? ''} onCancel={() => setIsEditing(false)} onConfirm={save} />;
  return (
    <VStack space={1.5}>
      <HStack space={1}>
        <Icon name={userId === undefined ? 'people' : 'person'} size={20} />
        <Typography variant="h6">{item.identity || UNKNOWN}</Typography>
      </HStack>
      <Line label={t('BlockRfqUserInfoDrawer.ottRatio')} value={item.taker_rating} />
      <Line label={t('BlockRfqUserInfoDrawer.userId')} value={userId} />
      <Line label={t('BlockRfqUserInfoDrawer.parentIdentity')} value={item.parentIdentity} />
      <Line
        label={t('BlockRfqUserInfoDrawer.status')}
        value={item.is_maker ? t('BlockRfqUserInfoDrawer.maker') : undefined}
      />
      {userId !== undefined && (
        <Pressable role="button" onPress={() => setIsEditing(true)} testID="edit-rfq-note">
          <Line label={t('BlockRfqUserInfoDrawer.internalNote')} value={note} isEditable />
        </Pressable>
      )}
      <Button variant="secondary" onPress={onDismiss}>
        {t('BlockRfqUserInfoDrawer.close')}
      </Button>
    </VStack>
  );
}

const Line = ({ label, value, isEditable }: { label: string; value?: string | number; isEditable?: boolean }) => (
  <HStack justifyContent="space-between" space={2}>
    <Typography variant="body3" color={theme.color.lightGray[200]}>
      {label}
    </Typography>
    <HStack space={0.5} style={{ flexShrink: 1 }}>
      {isEditable && <Icon name="edit" size={20} />}
      <Typography variant="body3Bold" style={{ flexShrink: 1 }}>
        {value ?? UNKNOWN}
      </Typography>
    </HStack>
  </HStack>
);
