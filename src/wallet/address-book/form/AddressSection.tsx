/*
 * Draws the address field, the question whether the wallet is private or held by a provider, and
 * the inputs for that provider. It keeps no state of its own: values come from `form`, and edits
 * go back through the form's handlers, which render it again. The parts build on each other: the
 * provider select shows once the wallet is hosted and nothing is loading, and the name input once
 * the "other" provider is chosen. A provider that the exchange has found locks both the question
 * and the select.
 */
import { StyleSheet } from 'react-native';
import { Input } from '../../../design-system/inputs/Input';
import { InputElementPaste } from '../../../design-system/inputs/InputElementPaste';
import { HStack } from '../../../design-system/layout/HStack';
import { VStack } from '../../../design-system/layout/VStack';
import { DelayedLoader } from '../../../design-system/status/DelayedLoader';
import { Typography } from '../../../design-system/text/Typography';
import { t } from '../../../i18n/translate';
import { ProviderSelect } from './ProviderSelect';
import { isOtherProvider } from './providers';
import { Question } from './Question';
import type { AddressForm } from './useAddAddress';

type AddressSectionProps = {
  form: AddressForm;
  /**
   * While true, the question is locked and the provider inputs are hidden, so that nobody picks a
   * provider which the answer would then replace.
   */
  isLoading: boolean;
  /** The address is already saved and can't be changed. */
  isEdit?: boolean;
  /** The address is the one that a deposit came from. */
  isDeposit?: boolean;
};

/** The address and its provider. */
export function AddressSection({ form, isLoading, isEdit, isDeposit }: AddressSectionProps) {
  // `website` has two empty states: null hides the website field unless the "other" provider is
  // chosen, while an empty string shows it blank and locked. A deposit never shows it.
  const { address, isHosted, selectedProvider, newProviderName, website, providerFound, providerOptions } = form;
  // The address and the hosted answer have handlers of their own because both also reset the
  // provider; plain `setState` would leave the old one in place. The question's first answer is
  // the private wallet, so its value is negated both ways: choosing it calls
  // `handleHostedChange(false)`.
  const { setState, selectProvider, handleAddressChange, handleHostedChange } = form;
  // Also removes the paste button, which calls the change handler directly and would get round the
  // disabled input.
  const isFixed = isEdit || isDeposit;
  // False while no provider is selected, so the name input waits for an explicit choice.
  const isNewProvider = isOtherProvider(selectedProvider);
  return (
    <VStack space={2}>
      <VStack space={0.5}>
        <HStack space={1} style={styles.title}>
          <Typography variant="body1SemiBold">
            {t(
              isDeposit ? 'DepositMissingInfoDrawer.blockchainAddress' : 'AddWithdrawalAddressScreen.blockchainAddress',
            )}
          </Typography>
          {isLoading && <DelayedLoader style={styles.loader} />}
        </HStack>
        <Input
          value={address}
          onChangeText={handleAddressChange}
          isDisabled={isFixed}
          noDisableStyle
          autoCapitalize="none"
          autoCorrect={false}
          rightElement={!isFixed && <InputElementPaste onPaste={handleAddressChange} />}
          accessibilityLabel={t('AddWithdrawalAddressScreen.blockchainAddress')}
          testID="address-form.address"
        />
      </VStack>
      <Question
        text={t('AddWithdrawalAddressScreen.isHostedQuestion')}
        answers={[t('AddWithdrawalAddressScreen.privateWallet'), t('AddWithdrawalAddressScreen.vasp')]}
        value={!isHosted}
        onAnswer={(isPrivate) => handleHostedChange(!isPrivate)}
        isDisabled={Boolean(providerFound) || isLoading}
        testID="address-form.private"
      />
      {isHosted && !isLoading && (
        <>
          <VStack space={0.5}>
            <Typography variant="body1SemiBold">{t('AddWithdrawalAddressScreen.provider')}</Typography>
            <ProviderSelect
              provider={selectedProvider}
              onSelect={selectProvider}
              providerOptions={providerOptions}
              isDisabled={Boolean(providerFound) || !address}
            />
          </VStack>
          {isNewProvider && (
            <Input
              label={t('AddWithdrawalAddressScreen.providerName')}
              value={newProviderName}
              onChangeText={(text) => setState({ newProviderName: text })}
              testID="address-form.provider-name"
            />
          )}
          {!isDeposit && (isNewProvider || website !== null) && (
            <Input
              label={t('AddWithdrawalAddressScreen.providerWebsite')}
              value={website ?? ''}
              onChangeText={(text) => setState({ website: text })}
              isDisabled={!isNewProvider}
              noDisableStyle
              autoCapitalize="none"
              keyboardType="url"
              testID="address-form.provider-website"
            />
          )}
        </>
      )}
    </VStack>
  );
}

/**
 * The title row is at least as high as the loader, so the fields below don't jump when the loader
 * appears.
 */
const styles = StyleSheet.create({
  title: { minHeight: 16 },
  loader: { width: 16, height: 16 },
});
