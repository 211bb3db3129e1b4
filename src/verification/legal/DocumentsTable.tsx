/*
 * Lists legal documents in a two-column table under a heading. Each row has a name that opens the
 * document's PDF and, beside it, either the word for a current document or the date on which it
 * takes effect. The caller supplies the rows already named; they are drawn in the order given, and
 * the table keeps no state of its own.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { Link } from '../../design-system/text/Link';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { openLink } from '../../platform/links/links';
import type { NamedDocument } from './addDocumentsName';
import { formatLegalDate } from './formatLegalDate';

const grey = theme.color.lightGray[200];

/**
 * The key joins company and type, so the list may hold one document per pair; two versions of the
 * same type would share a key. Rows 0, 2 and 4 are filled, which sets the first document off from
 * the unfilled header. An empty list keeps the header and shows a message below it.
 */
export function DocumentsTable({ documents }: { documents: readonly NamedDocument[] }) {
  return (
    <VStack space={1}>
      <Typography variant="h6">{t('DocumentsTable.legalDocuments')}</Typography>
      <VStack>
        <HStack justifyContent="space-between" style={styles.row}>
          <Typography variant="body3" color={grey}>
            {t('DocumentsTable.fileName')}
          </Typography>
          <Typography variant="body3" color={grey}>
            {t('DocumentsTable.applicable')}
          </Typography>
        </HStack>
        {documents.map(({ name, entity, type, current, effective_date, urls }, index) => (
          <HStack
            key={`${entity} ${type}`}
            justifyContent="space-between"
            space={2}
            style={[styles.row, index % 2 === 0 && styles.filled]}
          >
            <Link variant="body1" onPress={() => void openLink(urls.pdf)} style={styles.name}>
              {name}
            </Link>
            <Typography>{current ? t('DocumentsTable.current') : formatLegalDate(effective_date)}</Typography>
          </HStack>
        ))}
        {documents.length === 0 && <NoMatchingResult style={styles.empty} />}
      </VStack>
    </VStack>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 8, paddingHorizontal: 8, borderRadius: 4 },
  filled: { backgroundColor: theme.color.darkGray[80] },
  name: { flexShrink: 1 },
  empty: { paddingVertical: 16 },
});
