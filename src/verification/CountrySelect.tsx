/*
 * Shows the chosen country as a form field and opens a searchable list when pressed. The open
 * state lives here: a press sets it, and the list clears it through the close callback after a
 * choice or a dismissal. The chosen value belongs to the parent, which receives it through
 * onSelect and passes it back as value.
 */
import { useState } from 'react';
import { ErrorText } from '../design-system/form/ErrorText';
import { VStack } from '../design-system/layout/VStack';
import { CustomSelect } from '../design-system/select/CustomSelect';
import { HelpLink } from '../design-system/text/HelpLink';
import { t } from '../i18n/translate';
import { CountrySelectDrawer } from './CountrySelectDrawer';
import type { CountryEntry } from './useCountries';

interface CountrySelectProps {
  /**
   * The name is shown in the field and the code marks the row in the list, so a form needn't keep
   * the whole entry.
   */
  value?: Pick<CountryEntry, 'code' | 'name'>;
  onSelect: (country: CountryEntry) => void;
  label?: string;
  /**
   * Without this errorText isn't shown; with it and no errorText, a general message appears.
   */
  isInvalid?: boolean;
  /** "noProhibitedRussians" shows a message with a link instead. */
  errorText?: string;
  /** Called after the list has closed. */
  onBlur?: () => void;
  isDisabled?: boolean;
  /**
   * Leaves entries that have a region out of the list.
   */
  isWithoutRegion?: boolean;
}

export function CountrySelect({
  value,
  onSelect,
  label,
  isInvalid,
  errorText,
  onBlur,
  isDisabled,
  isWithoutRegion,
}: CountrySelectProps) {
  const [isOpen, setIsOpen] = useState(false);
  const isProhibited = errorText === 'noProhibitedRussians';
  // Also runs when the sheet is dismissed, so onBlur follows even if nothing was chosen.
  const close = () => {
    setIsOpen(false);
    // Deferred, so that the form has stored the choice first
    if (onBlur) setTimeout(onBlur);
  };

  return (
    <VStack space={0.5}>
      <CustomSelect
        label={label || t('signup.countryOfResidence')}
        value={value}
        valueRenderer={({ name }) => name}
        placeholder={t('signup.selectTheCountry')}
        onPress={() => setIsOpen(!isDisabled)}
        isInvalid={isInvalid}
        isDisabled={isDisabled}
        isActive={isOpen}
      />
      {isInvalid && (
        <ErrorText>
          {isProhibited ? (
            <>
              {t('CountrySelect.error.noProhibitedRussian')}{' '}
              <HelpLink article="restricted-jurisdictions">{t('CountrySelect.knowledgeBase')}</HelpLink>
            </>
          ) : (
            errorText || t('signup.countryError')
          )}
        </ErrorText>
      )}
      <CountrySelectDrawer
        isOpen={isOpen}
        onClose={close}
        onSelect={onSelect}
        selectedCountry={value}
        label={label}
        isWithoutRegion={isWithoutRegion}
      />
    </VStack>
  );
}
