import { useState } from 'react';
import { Button } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { t } from '../../i18n/translate';
import { ConsentCheckbox } from './ConsentCheckbox';

interface AcceptLegalDocumentsDubaiProps {
  onAccept: () => void;
  /** What is accepted isn't there yet, or an acceptance is on its way. */
  isDisabled: boolean;
  /** The account moves to Dubai with it. */
  isTransfer: boolean;
}

/** Give it the versions as its key: what was ticked for older ones doesn't count. */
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
