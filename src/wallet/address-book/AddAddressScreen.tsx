/*
 * Collects an address and its owner's details, then hands them to the address book for saving. The
 * route parameters choose between adding and updating, and the book is loaded on mount because an
 * update needs the stored entry. The form hook holds the field state, the sections read it and
 * write back through setState, and submitting turns it into form values for saveAddress.
 * Submitting stays blocked until the form is valid, nothing is loading and, for an update, the
 * stored entry has been found.
 */
import { Alert } from '../../design-system/status/Alert';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { useAppNavigation, useAppRoute } from '../../navigation/routes';
import { AddressFormScreen } from './form/AddressFormScreen';
import { AddressSection } from './form/AddressSection';
import { BeneficiaryDataSection } from './form/BeneficiaryDataSection';
import { ConsentSection } from './form/ConsentSection';
import { ExtraCurrenciesSelect } from './form/ExtraCurrenciesSelect';
import { isAddressFormValid, toFormValues } from './form/formRules';
import { LabelSection } from './form/LabelSection';
import { useAddAddress } from './form/useAddAddress';
import { useAddressBook } from './useAddressBook';

/** Adds an address to the book, edits one, or adds the information that the exchange requires. */
export function AddAddressScreen() {
  const navigation = useAppNavigation();
  const { currency, addressType, initialLabel, initialAddress, isMissingInfo, isEdit } =
    useAppRoute<'AddAddressScreen'>().params;
  // Adding missing information counts as an update too, since the address is already in the book.
  // With isMissingInfo set and isEdit unset this is true, yet the extra currencies select still
  // shows, because that one checks isEdit alone.
  const isUpdate = Boolean(isEdit || isMissingInfo);
  const { initAddressBook, addressMap, status, saveAddress, isSaving } = useAddressBook({
    currency,
    addressType,
  });
  const form = useAddAddress({
    ...{ initialLabel, initialAddress, currency, addressMap },
    isEdit: isUpdate,
  });
  const { setState, extraCurrencies, isConsentGiven } = form;

  useIsomorphicEffect(() => void initAddressBook(), [initAddressBook]);
  useIsomorphicEffect(() => {
    if (isUpdate) navigation.setOptions({ headerTitle: t('AddWithdrawalAddressScreen.updateWithdrawalAddress') });
  }, [isUpdate, navigation]);

  // Stays undefined until the book has loaded, and also if the address is not in it. For an
  // update, either case keeps the submit button invalid.
  const stored = addressMap[initialAddress ?? ''];
  // Without the stored entry, an update would overwrite it with the form's initial values
  const isFilled = !isUpdate || stored !== undefined;
  // Covers loading the book, the form's lookup and a save in progress, so a second submit can't
  // start while the first is still running.
  const isLoading = status === 'loading' || form.isLookingUp || isSaving;
  const { isERC20 } = getCurrencySettings(currency);
  // The stored entry goes along so that values it has but the form no longer has can be sent
  // empty. For a currency that is not ERC-20 the spread of false adds nothing, and extraCurrencies
  // is left out.
  const save = () => saveAddress({ ...toFormValues(form, stored), ...(isERC20 && { extraCurrencies }) }, isUpdate);

  return (
    <AddressFormScreen isValid={isAddressFormValid(form) && isFilled && !isLoading} onSubmit={save}>
      {isUpdate && status === 'failed' && <Alert variant="error" iconName="warning" title={t('PullToRefresh.error')} />}
      <LabelSection label={form.label} onChangeLabel={(label) => setState({ label })} isMissingInfo={isMissingInfo} />
      {!isEdit && (
        <ExtraCurrenciesSelect
          currency={currency}
          extraCurrencies={extraCurrencies}
          setExtraCurrencies={(currencies) => setState({ extraCurrencies: currencies })}
        />
      )}
      <AddressSection form={form} isLoading={isLoading} isEdit={isEdit} />
      <BeneficiaryDataSection form={form} />
      <ConsentSection
        isConsentGiven={isConsentGiven}
        toggleIsConsentGiven={() => setState({ isConsentGiven: !isConsentGiven })}
      />
    </AddressFormScreen>
  );
}
