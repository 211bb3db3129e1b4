import { BottomSheetSelectList } from '../../design-system/select/BottomSheetSelectList';
import { t } from '../../i18n/translate';
import { getDocumentTypes } from './getDocumentTypes';
import { JumioWebview } from './JumioWebview';
import type { VendorCheck } from './useVendorCheck';

interface ProofOfResidenceProps {
  /** Whether the list of document types is open. */
  isOpen: boolean;
  onDismiss: () => void;
  check: VendorCheck;
  country?: string;
  /** Cancels a check that is in progress, including its uploaded document. Resolves to true if a new one may start. */
  cancelRunningCheck: () => Promise<boolean>;
}

export function ProofOfResidence({ isOpen, onDismiss, check, country, cancelRunningCheck }: ProofOfResidenceProps) {
  const title = t('ProofOfResidence.title');
  return (
    <>
      <BottomSheetSelectList<string>
        isOpen={isOpen}
        onClose={onDismiss}
        title={title}
        description={t('ProofOfResidence.description')}
        options={getDocumentTypes(country)}
        // Two options have the same value
        keyExtractor={({ label = '' }) => label}
        onChange={async (document_type) => {
          if (await cancelRunningCheck()) void check.start({ type: 'residence', document_type });
        }}
      />
      <JumioWebview url={check.pageUrl} isOpen={check.isJumioOpen} title={title} onDismiss={check.closePage} />
    </>
  );
}
