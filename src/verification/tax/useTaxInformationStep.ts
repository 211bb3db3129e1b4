/*
 * Holds the state of the tax form: it merges stored answers with the user's edits, keeps the
 * signature in line with what it was given for, and saves. Reports arrive through `apiData`, while
 * the answers read back after a save are kept in `formData` and take precedence until a report
 * contradicts them. These give `stored`, on which `useVerificationForm` lays the changes. A save
 * sends only those changes, then reads the result back to decide whether the step is complete.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { IndividualFormRecord, TaxIndicia, TaxResidence } from '../../api-client/types/verification';
import { isValid } from '../questionnaire/Schema';
import { useVerificationForm } from '../questionnaire/useVerificationForm';
import { useCountries } from '../useCountries';
import { getStepSchema } from './getStepSchema';
import { type TaxInformation, type TaxRow, toTaxInformation, toTaxRow } from './toTaxInformation';
import { translateTaxInformationError } from './translateTaxInformationError';

const schema = getStepSchema(translateTaxInformationError);

/** The changed lists and the new signature, as the exchange expects them. */
function toAnswers({ carf_crs_tins: rows, carf_crs_tin_indicia, carf_crs_signature }: Partial<TaxInformation>) {
  const answers: IndividualFormRecord = {};
  // `id` and `hasNoTin` exist only in the form and must not reach the exchange.
  if (rows) answers.carf_crs_tins = rows.map(({ id: _, hasNoTin: __, ...residence }) => residence);
  if (carf_crs_tin_indicia) answers.carf_crs_tin_indicia = carf_crs_tin_indicia;
  // The date is set when the answers are sent, from the exchange's clock, since the name being
  // typed carries none.
  if (carf_crs_signature) answers.carf_crs_signature = { name: carf_crs_signature.name, date: exchangeNow() };
  return answers;
}

/** What a signature is given for, as texts that can be compared. */
const describeResidences = (rows: readonly TaxResidence[] = []) =>
  JSON.stringify(rows.map(({ country, tin, no_tin_reason }) => [country, tin || '', no_tin_reason]));
/**
 * A missing explanation and an empty one compare as equal: both give [["JPN",3,""]] for reason 3
 * and Japan.
 */
const describeExplanations = (indicia: readonly TaxIndicia[] = []) =>
  JSON.stringify(indicia.map(({ country, reason, explanation }) => [country, reason, explanation || '']));

/** Whether a report has other answers than those known, e.g. from another device. It may lack the contradictions. */
function hasOtherAnswers(report: IndividualFormRecord, known: IndividualFormRecord): boolean {
  const { carf_crs_tins: rows, carf_crs_tin_indicia: indicia } = report;
  return (
    (Boolean(rows) && describeResidences(rows) !== describeResidences(known.carf_crs_tins)) ||
    (Boolean(indicia?.length) && describeExplanations(indicia) !== describeExplanations(known.carf_crs_tin_indicia))
  );
}

/**
 * The tax information form. Changing a residence or an explanation, here or on another device, removes the signature,
 * which was given for the old answers.
 */
export function useTaxInformationStep({ apiData }: { apiData: IndividualFormRecord }) {
  const client = useZolvantClient();
  const countries = useCountries();
  // The exchange's result for the last answers, as its reports may lack the contradictions
  const [formData, setFormData] = useState<IndividualFormRecord>();
  const [report, setReport] = useState(apiData);
  // Sets state during rendering, so React renders again before showing anything based on the old
  // report. `setReport` makes the condition false on that second pass, which prevents a loop.
  if (report !== apiData) {
    setReport(apiData);
    if (formData && hasOtherAnswers(apiData, formData)) setFormData(apiData);
  }
  // The rows as last sent, from which `toTaxInformation` restores the ids and ticks that the
  // exchange's answer lacks.
  const [sentRows, setSentRows] = useState<TaxRow[]>();
  const known = formData ?? apiData;
  const stored = useMemo(() => toTaxInformation(known, countries, sentRows), [known, countries, sentRows]);
  const form = useVerificationForm<TaxInformation>({ name: 'taxInformation', stored, schema });
  const { values, changes, setValues, isSaving, drop } = form;
  const { carf_crs_tins: rows, carf_crs_tin_indicia: indicia } = values;

  const isContentChanged = Boolean(changes.carf_crs_tins ?? changes.carf_crs_tin_indicia);
  const isNamed = ({ carf_crs_signature: signature }: TaxInformation) => Boolean(signature?.name?.trim());
  const isSigned = isNamed(stored);

  // One residence in NLD with number 12 and no contradictions gives [["NLD","12",null]][], as JSON
  // writes an undefined reason as null.
  const content = describeResidences(rows) + describeExplanations(indicia);
  // Starts out equal to the content, so the first render doesn't touch a signature.
  const signedContent = useRef(content);
  useEffect(() => {
    // During a save the ref keeps the old content, so a change that arrives meanwhile is still
    // noticed afterwards.
    if (isSaving || signedContent.current === content) return;
    signedContent.current = content;
    if (!changes.carf_crs_signature) return;
    // The user's edits stay, but the name was typed for other content and has to be given again.
    if (isContentChanged) setValues({ carf_crs_signature: undefined });
    // Shows the signature that came with the new answers
    else drop();
  });

  // Rows and signature change in one call, so new rows are never shown with the old signature.
  const setRows = (carf_crs_tins: TaxRow[]) => setValues({ carf_crs_tins, carf_crs_signature: undefined });
  const changeRow = (index: number, change: Partial<TaxRow>) =>
    setRows(rows.map((row, place) => (place === index ? { ...row, ...change } : row)));

  const checkStep = async () => {
    // If this read fails, neither state below is set. `formData` stays as it was, so the next save
    // isn't held to be a known failure.
    const { form_data } = await client.getKYCInformation();
    setFormData(form_data);
    setSentRows(rows);
    return isValid(schema, form_data);
  };

  const handleSubmit = () => {
    const answers = toAnswers(changes);
    // Applies only if the stored answers were signed. A first-time user may save without a name
    // and sign later.
    const isSignatureDue = isContentChanged && isSigned && !isNamed(values);
    // The exchange has already reported that something is missing
    const isKnownToFail = formData !== undefined && Object.keys(answers).length === 0;
    return form.save({ answers, mayBeIncomplete: !isSignatureDue && !isKnownToFail, checkStep });
  };

  return {
    values,
    getFieldState: form.getFieldState,
    isSubmitting: isSaving,
    allowSignatureEdit: isContentChanged || !isSigned || !stored.carf_crs_signature?.date,
    handleSubmit,
    handleAddTaxResidency: () => setRows([...rows, toTaxRow({})]),
    handleRemoveTaxResidency: (index: number) => setRows(rows.filter((_, place) => place !== index)),
    handleTaxResidencyCountryChange: (index: number, country: string) => changeRow(index, { country }),
    handleTaxResidencyTinChange: (index: number, tin: string) => changeRow(index, { tin }),
    // Number and reason exclude each other: ticking empties the number, and unticking removes the
    // reason. Neither is restored by the opposite step.
    handleTaxResidencyNoTinChange: (index: number, hasNoTin: boolean) =>
      changeRow(index, { hasNoTin, ...(hasNoTin ? { tin: '' } : { no_tin_reason: undefined }) }),
    handleTaxResidencyNoTinReasonChange: (index: number, no_tin_reason: number) => changeRow(index, { no_tin_reason }),
    handleTaxIndiciaExplanationChange: (index: number, explanation: string) =>
      setValues({
        carf_crs_tin_indicia: indicia.map((row, place) => (place === index ? { ...row, explanation } : row)),
        carf_crs_signature: undefined,
      }),
    // An empty object means ticked but not yet named, and undefined means not ticked, which is how
    // the screen derives its checkbox.
    handleSignatureToggle: (isOn: boolean) => setValues({ carf_crs_signature: isOn ? {} : undefined }),
    // Replaces the whole signature, so the date of an earlier one isn't kept beside the new name.
    handleSignatureNameChange: (name: string) => setValues({ carf_crs_signature: { name } }),
  };
}
