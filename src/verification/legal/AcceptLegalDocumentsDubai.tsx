import { useState } from 'react';
import { Button } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { t } from '../../i18n/translate';
import { ConsentCheckbox } from './ConsentCheckbox';

interface AcceptLegalDocumentsDubaiProps {
  onAccept: () => void;
  /** True until the documents have loaded, and while an acceptance is being sent. */
  isDisabled: boolean;
  /** Whether accepting also moves the account to the company in Dubai. */
  isTransfer: boolean;
}

/** Use the documents' versions as its key, so that new versions reset the checkboxes. */
export function AcceptLegalDocumentsDubai({ onAccept, isDisabled, isTransfer }: AcceptLegalDocumentsDubaiProps) {
  const [areTermsTicked, setAreTermsTicked] = useState(false);
  const [isTransferTicked, setIsTransferTicked] = useState(false);
  const isReady = areTermsTicked && (isTransferTicked || !isTransfer);
  return (
    <VStack space={2}>
      <ConsentCheckbox
        isChecked={areTermsTicked}
        onChange={setAreTermsTicked}
        isDisabled={isDisabled}
        testID="accept-terms"
      >
        {t('LegalInfo.acceptTerms')}
      </ConsentCheckbox>
      {isTransfer && (
        <ConsentCheckbox
          isChecked={isTransferTicked}
          onChange={setIsTransferTicked}
          isDisabled={isDisabled}
          testID="accept-transfer"
        >
          {t('LegalInfo.acceptTransfer')}
        </ConsentCheckbox>
      )}
      <Button isDisabled={!isReady || isDisabled} onPress={onAccept} testID="accept-legal-documents">
        {t('LegalInfo.accept')}
      </Button>
    </VStack>
  );
}
