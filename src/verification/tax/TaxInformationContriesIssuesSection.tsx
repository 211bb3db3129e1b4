/*
 * Renders one card per contradiction under a shared heading. It keeps no state: a card's new text
 * goes up with its position in the list, and its error is looked up by the same position.
 */
import type { TaxIndicia } from '../../api-client/types/verification';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { TaxInformationCountryIssueCard } from './TaxInformationCountryIssueCard';

interface TaxInformationContriesIssuesSectionProps {
  indicias: readonly TaxIndicia[];
  /**
   * The index counts within indicias as passed in, so the caller must use the same order for its
   * answers and errors.
   */
  handleTaxIndiciaExplanationChange: (index: number, explanation: string) => void;
  errorOf: (index: number) => string | undefined;
  isDisabled: boolean;
}

/** The contradictions between the tax residences and the user's other answers. */
export function TaxInformationContriesIssuesSection({
  indicias,
  handleTaxIndiciaExplanationChange,
  errorOf,
  isDisabled,
}: TaxInformationContriesIssuesSectionProps) {
  // Without contradictions the heading and divider are left out too.
  if (indicias.length === 0) return null;
  // The key joins reason and country, so this pair must be unique; a card then keeps its own state
  // when the list shifts. A missing explanation becomes an empty string.
  return (
    <VStack space={2}>
      <Typography variant="h6">{t('TaxInformationContriesIssuesSection.title')}</Typography>
      <HorizontalDivider />
      {indicias.map(({ country, reason, explanation }, index) => (
        <TaxInformationCountryIssueCard
          key={`${reason} ${country}`}
          country={country}
          reason={reason}
          explanation={explanation ?? ''}
          onExplanationChange={(text) => handleTaxIndiciaExplanationChange(index, text)}
          explanationError={errorOf(index)}
          isDisabled={isDisabled}
        />
      ))}
    </VStack>
  );
}
