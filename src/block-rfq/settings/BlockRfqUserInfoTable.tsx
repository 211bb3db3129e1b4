/*
 * Lists the account's identity and those of its users, and opens a drawer for the row that was
 * pressed. `toIdentityRows` turns the loaded record into rows, and the pressed row is kept in
 * state, which is also what opens the drawer. The notes come from a separate hook and are joined
 * to the selected row by user id, so the table can be shown before they have loaded.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BlockRfqUserInfoRecord } from '../../api-client/types/blockRfq';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Tooltip } from '../../design-system/sheet/Tooltip';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { BlockRfqUserInfoDrawer } from './BlockRfqUserInfoDrawer';
import { type IdentityRow, toIdentityRows } from './IdentityRow';
import { useBlockRfqUserInfoNotes } from './useBlockRfqUserInfoNotes';

const grey = theme.color.lightGray[200];

/** The identities under which makers know the user. A press shows the details of one. */
export function BlockRfqUserInfoTable({ data }: { data: BlockRfqUserInfoRecord }) {
  // Keeps the row object as it was when pressed. A reload of `data` renews the list but not the
  // open drawer, whereas the note is looked up on each render and does follow a save.
  const [selected, setSelected] = useState<IdentityRow>();
  // Notes are keyed by user id. The parent row has none, so its lookup is skipped and the drawer
  // gets no note. The same gap is why the parent row's React key is the word 'parent'.
  const { notes, saveUserNote } = useBlockRfqUserInfoNotes();
  // One heading serves both kinds of row, since parent and users share the first column.
  const names = `${t('BlockRfqUserInfoTable.parentIdentity')} / ${t('BlockRfqUserInfoTable.identity')}`;
  return (
    <VStack space={1.5}>
      <Typography variant="h6">{t('BlockRfqUserInfoTable.accountIdentityStructure')}</Typography>
      <Typography variant="body3" color={grey}>
        {t('BlockRfqUserInfoTable.description')}
      </Typography>
      <HStack space={1}>
        <Typography variant="body4" color={grey} style={styles.identity}>
          {names}
        </Typography>
        <View style={styles.ratio}>
          <Tooltip
            label={t('BlockRfqUserInfoTable.otvRatio')}
            title={t('BlockRfqUserInfoTable.otvRatio')}
            description={t('BlockRfqUserInfoTable.otvRatioDescription')}
            textProps={{ variant: 'body4', color: grey }}
          />
        </View>
        <Typography variant="body4" color={grey} style={styles.maker}>
          {t('BlockRfqUserInfoTable.maker')}
        </Typography>
      </HStack>
      {toIdentityRows(data).map((item) => (
        <BlockRfqUserInfoTableRow key={item.user_id ?? 'parent'} item={item} onPress={() => setSelected(item)} />
      ))}
      <BlockRfqUserInfoDrawer
        item={selected}
        onDismiss={() => setSelected(undefined)}
        note={selected?.user_id === undefined ? undefined : notes[selected.user_id]}
        onSaveNote={saveUserNote}
      />
    </VStack>
  );
}

/**
 * Draws one identity, where the presence of a user id decides the look. A user is indented, has
 * the person icon and shows the id below the name. The parent has the group icon and an empty
 * ratio cell, because a rating is shown for users only. A user's rating that is missing, empty or
 * 0 becomes a dash, unlike in the drawer, where 0 stays 0.
 */
function BlockRfqUserInfoTableRow({ item, onPress }: { item: IdentityRow; onPress: () => void }) {
  const { identity, is_maker, user_id, taker_rating } = item;
  // Compares with undefined rather than testing for truth, so an id of 0 would still count as a
  // user.
  const isUser = user_id !== undefined;
  return (
    <Pressable role="button" onPress={onPress} style={styles.row} testID={`identity-${user_id ?? 'parent'}`}>
      <HStack space={1} style={[styles.identity, isUser && styles.user]}>
        <Icon name={isUser ? 'person' : 'people'} size={16} />
        <VStack style={styles.name}>
          {identity ? <Typography variant="subtitle1">{identity}</Typography> : null}
          {isUser && (
            <Typography variant="body3" color={grey}>
              {user_id}
            </Typography>
          )}
        </VStack>
      </HStack>
      <Typography variant="body3" style={styles.ratio}>
        {isUser ? taker_rating || '-' : ''}
      </Typography>
      <View style={styles.maker}>
        <Icon name={is_maker ? 'checkmark' : 'close'} size={16} color={is_maker ? theme.color.success[200] : grey} />
      </View>
    </Pressable>
  );
}

/**
 * The heading and the rows share `identity`, `ratio` and `maker`, so a width has to be changed
 * here for both to stay aligned. The flex values add up to 5.2, of which the first column takes 3.
 * The user's indent is padding inside that column and doesn't move the other two.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: theme.color.darkGray[20],
  },
  identity: { flex: 3 },
  user: { paddingLeft: 16 },
  name: { flexShrink: 1 },
  ratio: { flex: 1.2 },
  maker: { flex: 1, alignItems: 'flex-end', textAlign: 'right' },
});
