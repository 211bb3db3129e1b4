/*
 * Lists draft cards with a gap between them. The caller owns the drafts and the deletion; nothing
 * is read from storage here, so a card disappears once the caller passes a shorter list.
 */
import { StyleSheet, View } from 'react-native';
import { Column } from '../../design-system/layout/Column';
import { LegendList } from '../../design-system/lists/LegendList';
import { BlockRFQDraftCard } from './BlockRFQDraftCard';
import type { BlockRfqDraft } from './BlockRfqDraft';

type Props = {
  /**
   * When true, the list is told to leave out its top inset.
   */
  isBrokerageEnabled: boolean;
  drafts: BlockRfqDraft[];
  onDelete: (draftId: string) => void;
};

/** The user's saved drafts. */
export const BlockRFQDrafts = ({ isBrokerageEnabled, drafts, onDelete }: Props) => (
  <LegendList
    data={drafts}
    keyExtractor={keyOf}
    renderItem={({ item }) => (
      <Column>
        {/* The list recycles its rows: an open swipe must not move on to another draft */}
        <BlockRFQDraftCard key={item.draftId} blockRfq={item} onDelete={onDelete} />
      </Column>
    )}
    ItemSeparatorComponent={Gap}
    withoutTopInset={isBrokerageEnabled}
  />
);

/**
 * The id survives an update of the draft, so its row keeps its identity when the content changes.
 */
const keyOf = ({ draftId }: BlockRfqDraft) => draftId;

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({ gap: { height: 8 } });
