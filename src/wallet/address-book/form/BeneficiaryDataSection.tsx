/*
 * Asks whether the user is the owner and, if not, for the owner's kind, name and postal address.
 * One component serves both address book entries and deposits; they differ just in the table of
 * texts. Answers and typed text go straight into the shared form through `setState`, and a change
 * of answer also clears the names that no longer apply. What is left in the form decides whether
 * the form rules accept it, so hidden fields matter too.
 */
import { StyleSheet, View } from 'react-native';
import { Input } from '../../../design-system/inputs/Input';
import { HStack } from '../../../design-system/layout/HStack';
import { VStack } from '../../../design-system/layout/VStack';
import type { MessageId } from '../../../i18n/messages/en';
import { t } from '../../../i18n/translate';
import { Question } from './Question';
import type { AddressForm } from './useAddAddress';

/**
 * Both tables must fill every key, so a text added for one case fails to compile until the other
 * has it as well.
 */
type Texts = Record<
  'question' | 'kind' | 'firstName' | 'lastName' | 'companyName' | 'individualAddress' | 'companyAddress',
  MessageId
>;

const addressTexts: Texts = {
  question: 'AddWithdrawalAddressScreen.addressOwnerQuestion',
  kind: 'AddWithdrawalAddressScreen.individualOrCorporate',
  firstName: 'AddWithdrawalAddressScreen.beneficiaryFirstName',
  lastName: 'AddWithdrawalAddressScreen.beneficiaryLastName',
  companyName: 'AddWithdrawalAddressScreen.beneficiaryCompanyName',
  individualAddress: 'AddWithdrawalAddressScreen.individualAddress',
  companyAddress: 'AddWithdrawalAddressScreen.companyAddress',
};

/**
 * Holds just the wording that differs for a sender; the labels of the answers are the same in both
 * cases and stand in the markup.
 */
const depositTexts: Texts = {
  question: 'DepositMissingInfo.areYouOriginator',
  kind: 'DepositMissingInfo.individualOrCorporate',
  firstName: 'DepositMissingInfo.originatorsFirstName',
  lastName: 'DepositMissingInfo.originatorsLastName',
  companyName: 'DepositMissingInfo.originatorsCompanyName',
  individualAddress: 'DepositMissingInfo.originatorsIndividualAddress',
  companyAddress: 'DepositMissingInfo.originatorsCompanyAddress',
};

/** The owner of the address, or the sender of the deposit. */
export function BeneficiaryDataSection({ form, isDeposit }: { form: AddressForm; isDeposit?: boolean }) {
  const { isPersonal, isIndividual, setState } = form;
  const texts = isDeposit ? depositTexts : addressTexts;
  // The name is at once the key to read, the key to write and the end of the test ID:
  // `field('lastName', …)` shows `form.lastName`, sets `{ lastName: value }` and gets
  // `address-form.lastName`. It is called as a function, not rendered as a component: a component
  // type created anew on each render would remount the input and lose the focus while typing.
  const field = (name: 'firstName' | 'lastName' | 'companyName' | 'beneficiaryAddress', text: MessageId) => (
    <Input
      label={t(text)}
      value={form[name]}
      onChangeText={(value) => setState({ [name]: value })}
      // Phones would "correct" names
      autoCorrect={false}
      testID={`address-form.${name}`}
    />
  );
  // Names are cleared because the form rules accept either a full personal name or a company name:
  // a company name left behind would make a person without a name valid. The postal address stays
  // on a switch to "yes", but `toFormValues` then ignores it and takes the stored one.
  return (
    <VStack space={2}>
      <Question
        text={t(texts.question)}
        answers={[t('AddWithdrawalAddressScreen.yes'), t('AddWithdrawalAddressScreen.no')]}
        value={isPersonal}
        onAnswer={(value) =>
          setState(value ? { isPersonal: true, firstName: '', lastName: '', companyName: '' } : { isPersonal: false })
        }
        testID="address-form.personal"
      />
      {!isPersonal && (
        <>
          <Question
            text={t(texts.kind)}
            answers={[t('AddWithdrawalAddressScreen.individual'), t('AddWithdrawalAddressScreen.corporation')]}
            value={isIndividual}
            onAnswer={(value) =>
              setState({ isIndividual: value, ...(value ? { companyName: '' } : { firstName: '', lastName: '' }) })
            }
            testID="address-form.individual"
          />
          {isIndividual ? (
            <HStack space={1} alignItems="flex-end">
              <View style={styles.half}>{field('firstName', texts.firstName)}</View>
              <View style={styles.half}>{field('lastName', texts.lastName)}</View>
            </HStack>
          ) : (
            field('companyName', texts.companyName)
          )}
          {field('beneficiaryAddress', isIndividual ? texts.individualAddress : texts.companyAddress)}
        </>
      )}
    </VStack>
  );
}

/**
 * Equal shares, so that first and last name split the row in halves.
 */
const styles = StyleSheet.create({ half: { flex: 1 } });
