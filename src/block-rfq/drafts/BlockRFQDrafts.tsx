import { StyleSheet, View } from 'react-native';
import { LegendList } from '../../design-system/lists/LegendList';
import { BlockRFQDraftCard } from './BlockRFQDraftCard';
import type { BlockRfqDraft } from './BlockRfqDraft';

type Props = {
  isBrokerageEnabled: boolean;
  drafts: BlockRfqDraft[];
  onDelete: (draftId: string) => void;
};

/** The RFQs that the user has kept for later. */
export const BlockRFQDrafts = ({ isBrokerageEnabled, drafts, onDelete }: Props) => (
  <LegendList
    data={drafts}
    keyExtractor={keyOf}
    renderItem={({ item }) => (
      <View style={styles.row}>
        {/* The list uses its rows again for other drafts, which must not be deleted in their place */}
        <BlockRFQDraftCard key={item.draftId} blockRfq={item} onDelete={onDelete} />
      </View>
    )}
    ItemSeparatorComponent={Gap}
    withoutTopInset={isBrokerageEnabled}
  />
);

const keyOf = ({ draftId }: BlockRfqDraft) => draftId;

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({ row: { paddingHorizontal: 12 }, gap: { height: 8 } });
