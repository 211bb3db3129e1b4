/*
 * Renders one tax residence: a title with an optional remove button, the country select and the
 * section for the tax number. It keeps no values of its own, so edits leave through the callbacks
 * and come back as props. Props that concern neither the country nor the removal are handed on to
 * `TinSection` as they are.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { CountrySelect } from '../CountrySelect';
import { useCountries } from '../useCountries';
import { TinSection, type TinSectionProps } from './TinSection';

const { darkGray, error } = theme.color;

type TaxResidencyCardProps = TinSectionProps & {
  /** The country's code; empty until one is chosen. */
  country: string;
  /**
   * Receives just the code of the chosen entry, which is also the form in which `country` comes
   * back.
   */
  onCountryChange: (code: string) => void;
  onRemove: () => void;
  /**
   * Undefined means valid. An empty text still marks the field as invalid, but gives no
   * explanation.
   */
  countryError?: string;
  hideRemoveButton?: boolean;
};

/** A country in which the user pays taxes. */
export function TaxResidencyCard({
  country,
  onCountryChange,
  onRemove,
  countryError,
  hideRemoveButton,
  ...tin
}: TaxResidencyCardProps) {
  // The chosen entry is looked up by its exact code. An empty or unlisted code finds nothing, so
  // the select gets undefined as its value.
  const countries = useCountries();
  // Read from the rest props instead of being destructured above, because it has to lock the
  // controls here and also reach `TinSection` through the spread.
  const { isDisabled } = tin;
  return (
    <VStack space={2} style={styles.card} testID="tax-residency">
      <HStack justifyContent="space-between" space={1}>
        <Typography variant="subtitle1" style={styles.title}>
          {t('TaxResidencyCard.taxResidency')}
        </Typography>
        {!hideRemoveButton && (
          <Button variant="error" type="outlined" xsmall isDisabled={isDisabled} onPress={onRemove} testID="tax-remove">
            <HStack space={0.5}>
              <Typography variant="body3SemiBold" color={error[200]}>
                {t('TaxResidencyCard.remove')}
              </Typography>
              <Icon name="close" size={12} color={error[200]} />
            </HStack>
          </Button>
        )}
      </HStack>
      <CountrySelect
        label={t('TaxResidencyCard.country')}
        value={countries.find(({ code }) => code === country)}
        onSelect={({ code }) => onCountryChange(code)}
        isInvalid={countryError !== undefined}
        errorText={countryError}
        isDisabled={isDisabled}
      />
      <TinSection {...tin} />
    </VStack>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 16, backgroundColor: darkGray[80] },
  title: { flexShrink: 1 },
});
