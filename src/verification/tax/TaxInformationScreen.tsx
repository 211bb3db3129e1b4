/*
 * Shows the tax form once the stored answers have arrived, and leaves the values, the edits and
 * the saving to `useTaxInformationStep`. The outer component waits for the data, and the inner one
 * turns the hook's values and errors into a card per residence, the contradictions and the
 * declaration. The cards call the hook's handlers through a ref that is renewed after each commit,
 * so a card can skip rendering without acting on old values.
 */
import { type ComponentProps, memo, type RefObject, useLayoutEffect, useRef } from 'react';
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { Button } from '../../design-system/buttons/Button';
import { t } from '../../i18n/translate';
import { QuestionnaireLoader, QuestionnaireScreen } from '../questionnaire/QuestionnaireScreen';
import { useStoredAnswers } from '../questionnaire/useStoredAnswers';
import { useVerificationLists } from '../questionnaire/useVerificationLists';
import type { KycListOption } from '../questionnaire/verificationLists';
import { TaxInformationContriesIssuesSection } from './TaxInformationContriesIssuesSection';
import { TaxInformationDeclarationSection } from './TaxInformationDeclarationSection';
import { TaxResidencyCard } from './TaxResidencyCard';
import type { TaxRow } from './toTaxInformation';
import { useTaxInformationStep } from './useTaxInformationStep';

/**
 * Keeps the waiting apart from the form, because the form's hook needs a stored record from its
 * first render on. Missing answers block the form, while lists that failed to load don't.
 */
export function TaxInformationScreen() {
  const answers = useStoredAnswers();
  const { lists, loading, hasFailed } = useVerificationLists();
  // Users with a tax number don't need the lists
  if (!answers || (loading && !hasFailed)) return <QuestionnaireLoader />;
  return <TaxInformationForm answers={answers} noTinReasonList={lists.noTinReasonList} />;
}

type TaxInformationFormProps = { answers: IndividualFormRecord; noTinReasonList: readonly KycListOption[] };

function TaxInformationForm({ answers, noTinReasonList }: TaxInformationFormProps) {
  const step = useTaxInformationStep({ apiData: answers });
  // The hook's handlers build the new list from the rows of their own render. If row 0 changes and
  // the card of row 1 is skipped, a handler kept by that card would write the old row 0 back.
  // Reading the handler from this ref at the time of the event avoids that.
  const latestStep = useRef(step);
  // A layout effect runs right after the commit, before the user can act on what was painted.
  useLayoutEffect(() => {
    latestStep.current = step;
  });
  const { values, getFieldState, isSubmitting } = step;
  const { carf_crs_tins: rows, carf_crs_tin_indicia: indicias, carf_crs_signature: signature } = values;

  return (
    <QuestionnaireScreen
      description={t('TaxInformationScreen.taxInformation')}
      saveText={t('TaxInformationScreen.save')}
      canSave={!isSubmitting}
      onSave={() => void step.handleSubmit()}
      extraScrollHeight={30}
    >
      {rows.map((row, index) => {
        // The card takes any defined `countryError` as invalid, even an empty text, so a valid
        // field has to pass undefined.
        const { isInvalid, errorText } = getFieldState(`carf_crs_tins.${index}.country`);
        // The remove button is hidden for a single row, so the user can't empty the list, which
        // the schema would refuse.
        return (
          <TaxResidency
            key={row.id}
            row={row}
            index={index}
            latestStep={latestStep}
            noTinReasonList={noTinReasonList}
            countryError={isInvalid ? errorText : undefined}
            tinError={getFieldState(`carf_crs_tins.${index}.tin`).errorText}
            hideRemoveButton={rows.length === 1}
            isDisabled={isSubmitting}
          />
        );
      })}
      <Button icon="plus" isDisabled={isSubmitting} onPress={step.handleAddTaxResidency} testID="tax-add">
        {t('TaxInformationScreen.addTaxResidency')}
      </Button>
      <TaxInformationContriesIssuesSection
        indicias={indicias}
        handleTaxIndiciaExplanationChange={step.handleTaxIndiciaExplanationChange}
        errorOf={(index) => getFieldState(`carf_crs_tin_indicia.${index}.explanation`).errorText}
        isDisabled={isSubmitting}
      />
      <TaxInformationDeclarationSection
        isChecked={signature !== undefined}
        onCheckedChange={() => step.handleSignatureToggle(signature === undefined)}
        signature={signature?.name ?? ''}
        onSignatureChange={step.handleSignatureNameChange}
        allowSignatureEdit={step.allowSignatureEdit}
        signatureState={getFieldState('carf_crs_signature.name')}
        lastSignedTimestamp={signature?.date}
      />
    </QuestionnaireScreen>
  );
}

type TaxResidencyProps = Pick<
  ComponentProps<typeof TaxResidencyCard>,
  'noTinReasonList' | 'countryError' | 'tinError' | 'hideRemoveButton' | 'isDisabled'
> & {
  /**
   * Has to stay the same object while other rows change, or the memo has no effect. `changeRow` in
   * the hook ensures this by copying only the row at the given index.
   */
  row: TaxRow;
  index: number;
  /**
   * The ref keeps its identity between renders. Passing `step` itself would defeat the memo, as
   * the hook returns a new object each time.
   */
  latestStep: RefObject<ReturnType<typeof useTaxInformationStep>>;
};

/** Memoized, since typing would lag with many residences. */
const TaxResidency = memo(function TaxResidency({ row, index, latestStep, ...props }: TaxResidencyProps) {
  return (
    <TaxResidencyCard
      {...props}
      country={row.country}
      tin={row.tin}
      hasNoTin={row.hasNoTin}
      noTinReason={row.no_tin_reason}
      onCountryChange={(code) => latestStep.current.handleTaxResidencyCountryChange(index, code)}
      onTinChange={(text) => latestStep.current.handleTaxResidencyTinChange(index, text)}
      onNoTinChange={(hasNoTin) => latestStep.current.handleTaxResidencyNoTinChange(index, hasNoTin)}
      onNoTinReasonChange={(reason) => latestStep.current.handleTaxResidencyNoTinReasonChange(index, reason)}
      onRemove={() => latestStep.current.handleRemoveTaxResidency(index)}
    />
  );
});
