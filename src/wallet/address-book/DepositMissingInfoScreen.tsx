/*
 * Collects the sender's details for a deposit and sends them one of two ways. If the source
 * address is in the book, or the user chose to add it, the details are saved as an address book
 * entry; otherwise they are declared for this deposit alone. The book is loaded on mount, and
 * finding the source there decides whether the form edits an entry, whether a label is asked for
 * and whether saving updates or adds.
 */
import { useState } from 'react';
import { Alert } from '../../design-system/status/Alert';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useAppRoute } from '../../navigation/routes';
import { useAppSelector } from '../../store/hooks';
import { accountTypeSelector } from '../../store/selectors/userSelectors';
import { describeOwner } from './AddressFormValues';
import { AddressFormScreen } from './form/AddressFormScreen';
import { AddressSection } from './form/AddressSection';
import { BeneficiaryDataSection } from './form/BeneficiaryDataSection';
import { ConsentSection } from './form/ConsentSection';
import { isOriginatorFormValid, toFormValues } from './form/formRules';
import { LabelSection } from './form/LabelSection';
import { useAddAddress } from './form/useAddAddress';
import { useAddressBook } from './useAddressBook';
import { useDeclareOriginator } from './useDeclareOriginator';

/** Asks who sent a deposit. The user can also save the sender's address in the address book. */
export function DepositMissingInfoScreen() {
  const { deposit } = useAppRoute<'DepositMissingInfoScreen'>().params;
  const { currency } = deposit;
  // A deposit may come without a source address. The empty string then hides the label and address
  // fields and the choice to add to the book, leaving the declaration as the way to submit.
  const source = deposit.source_address ?? '';
  const isMainAccount = useAppSelector(accountTypeSelector) === 'main';
  const { initAddressBook, addressMap, status, saveEntry, isSaving } = useAddressBook({
    currency,
    addressType: 'withdrawal',
  });
  // Undefined while the book is loading, so the form can start as a new entry and turn into an
  // edit once the address is found.
  const entry = source ? addressMap[source] : undefined;
  const form = useAddAddress({
    ...{ initialAddress: source, currency, addressMap },
    isEdit: entry !== undefined,
  });
  const { setState, isConsentGiven } = form;
  const [isAddToBookToggled, setIsAddToBookToggled] = useState(false);
  const { declareOriginator, isDeclaring } = useDeclareOriginator(deposit);

  useIsomorphicEffect(() => void initAddressBook(), [initAddressBook]);

  const isInBook = entry !== undefined;
  // An address already in the book is updated there without asking; the toggle matters just for
  // addresses that are not in it yet.
  const goesIntoBook = isInBook || isAddToBookToggled;
  // Waiting for the book matters here, as submitting earlier could treat a known address as a new
  // one. Both ways of saving are included, so neither can be started twice.
  const isLoading = status === 'loading' || form.isLookingUp || isSaving || isDeclaring;

  const save = async () => {
    if (!goesIntoBook) return declareOriginator(form);
    // The stored entry is passed along so that a provider or website that no longer applies is
    // sent empty instead of being left out.
    const owner = describeOwner(toFormValues(form, entry));
    // The second argument selects an update for a known address and an addition otherwise. The
    // owner part has no currency, type or address of its own, so the spread doesn't replace those
    // set here.
    await saveEntry({ currency, type: 'withdrawal', address: source, ...owner }, isInBook);
  };

  return (
    <AddressFormScreen isValid={isOriginatorFormValid(form) && !isLoading} onSubmit={save}>
      <Alert variant="warning" iconName="warning" title={t('DepositMissingInfoDrawer.warningContent')} />
      {source !== '' && goesIntoBook && (
        <LabelSection label={form.label} onChangeLabel={(label) => setState({ label })} />
      )}
      {source !== '' && <AddressSection form={form} isLoading={isLoading} isDeposit />}
      <BeneficiaryDataSection form={form} isDeposit />
      <ConsentSection
        isConsentGiven={isConsentGiven}
        toggleIsConsentGiven={() => setState({ isConsentGiven: !isConsentGiven })}
        isShowingAddToBook={source !== '' && !isInBook && isMainAccount}
        isAddToBookToggled={isAddToBookToggled}
        toggleIsAddToBookToggled={() => setIsAddToBookToggled(!isAddToBookToggled)}
      />
    </AddressFormScreen>
  );
}
