/*
 * Draws the part of the sign-up form that asks for residence and consent. It holds no state: the
 * values and errors come from the form that useSignup built, and both inputs write back through
 * its setValue. The chosen country's code also decides which of the two warnings below the select
 * appear, so they follow the choice at once.
 */
import { VStack } from '../../design-system/layout/VStack';
import { CountrySelect } from '../../verification/CountrySelect';
import { RetailWarning, RussiaWarning } from './CountryWarnings';
import { TermsOfServiceCheckbox } from './TermsOfServiceCheckbox';
import type { SignupForm } from './useSignup';

/** The country of residence, its warnings and the terms of service. */
export function ConsentFields({ values, errors, setValue }: SignupForm) {
  // While no country is chosen, the form holds an object with empty strings, not undefined. The
  // select therefore gets undefined when the code is empty.
  const { country, isAcceptTermsAndPolicy } = values;
  return (
    <VStack space={2.5} style={{ marginTop: 20 }}>
      <CountrySelect
        value={country.code ? country : undefined}
        onSelect={(chosen) => setValue('country', chosen)}
        isInvalid={Boolean(errors.country)}
        errorText={errors.country?.message}
      />
      <RussiaWarning countryCode={country.code} />
      <RetailWarning countryCode={country.code} />
      <TermsOfServiceCheckbox
        value={isAcceptTermsAndPolicy}
        onChange={(isAccepted) => setValue('isAcceptTermsAndPolicy', isAccepted)}
        errorMessage={errors.isAcceptTermsAndPolicy?.message}
      />
    </VStack>
  );
}
