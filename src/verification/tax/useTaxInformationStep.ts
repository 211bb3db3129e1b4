import { useMemo, useState } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { IndividualFormRecord } from '../../api-client/types/verification';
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
  if (rows) answers.carf_crs_tins = rows.map(({ id: _, hasNoTin: __, ...residence }) => residence);
  if (carf_crs_tin_indicia) answers.carf_crs_tin_indicia = carf_crs_tin_indicia;
  if (carf_crs_signature) answers.carf_crs_signature = { name: carf_crs_signature.name, date: exchangeNow() };
  return answers;
}

/**
 * The tax information form. Changing a residence or an explanation removes the signature, which was given for the old
 * answers.
 */
export function useTaxInformationStep({ apiData }: { apiData: IndividualFormRecord }) {
  const client = useZolvantClient();
  const countries = useCountries();
  // The exchange's result for the last answers, as its reports may lack the contradictions
  const [formData, setFormData] = useState<IndividualFormRecord>();
  const [sentRows, setSentRows] = useState<TaxRow[]>();
  const known = formData ?? apiData;
  const stored = useMemo(() => toTaxInformation(known, countries, sentRows), [known, countries, sentRows]);
  const form = useVerificationForm<TaxInformation>({ name: 'taxInformation', stored, schema });
  const { values, changes, setValues } = form;
  const { carf_crs_tins: rows, carf_crs_tin_indicia: indicia } = values;

  const isContentChanged = Boolean(changes.carf_crs_tins ?? changes.carf_crs_tin_indicia);
  const isNamed = ({ carf_crs_signature: signature }: TaxInformation) => Boolean(signature?.name?.trim());
  const isSigned = isNamed(stored);

  const setRows = (carf_crs_tins: TaxRow[]) => setValues({ carf_crs_tins, carf_crs_signature: undefined });
  const changeRow = (index: number, change: Partial<TaxRow>) =>
    setRows(rows.map((row, place) => (place === index ? { ...row, ...change } : row)));

  const checkStep = async () => {
    const { form_data } = await client.getKYCInformation();
    setFormData(form_data);
    setSentRows(rows);
    return isValid(schema, form_data);
  };

  const handleSubmit = () => {
    const answers = toAnswers(changes);
    const isSignatureDue = isContentChanged && isSigned && !isNamed(values);
    // The exchange has already reported that something is missing
    const isKnownToFail = formData !== undefined && Object.keys(answers).length === 0;
    return form.save({ answers, mayBeIncomplete: !isSignatureDue && !isKnownToFail, checkStep });
  };

  return {
    values,
    getFieldState: form.getFieldState,
    isSubmitting: form.isSaving,
    allowSignatureEdit: isContentChanged || !isSigned || !stored.carf_crs_signature?.date,
    handleSubmit,
    handleAddTaxResidency: () => setRows([...rows, toTaxRow({})]),
    handleRemoveTaxResidency: (index: number) => setRows(rows.filter((_, place) => place !== index)),
    handleTaxResidencyCountryChange: (index: number, country: string) => changeRow(index, { country }),
    handleTaxResidencyTinChange: (index: number, tin: string) => changeRow(index, { tin }),
    handleTaxResidencyNoTinChange: (index: number, hasNoTin: boolean) =>
      changeRow(index, { hasNoTin, ...(hasNoTin ? { tin: '' } : { no_tin_reason: undefined }) }),
    handleTaxResidencyNoTinReasonChange: (index: number, no_tin_reason: number) => changeRow(index, { no_tin_reason }),
    handleTaxIndiciaExplanationChange: (index: number, explanation: string) =>
      setValues({
        carf_crs_tin_indicia: indicia.map((row, place) => (place === index ? { ...row, explanation } : row)),
        carf_crs_signature: undefined,
      }),
    handleSignatureToggle: (isOn: boolean) => setValues({ carf_crs_signature: isOn ? {} : undefined }),
    handleSignatureNameChange: (name: string) => setValues({ carf_crs_signature: { name } }),
  };
}
