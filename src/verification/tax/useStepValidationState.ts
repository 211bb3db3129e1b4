import { useMemo } from 'react';
import { isValid } from '../questionnaire/Schema';
import { getStepSchema, type TaxAnswers } from './getStepSchema';

const schema = getStepSchema((code) => code);

/** Whether the stored tax information was started, and whether anything is missing. */
export const useStepValidationState = (data: TaxAnswers | undefined) =>
  useMemo(
    () => ({
      isInitialized: [data?.carf_crs_tins, data?.carf_crs_tin_indicia, data?.carf_crs_signature?.name].some(
        (answer) => answer !== undefined,
      ),
      hasMissingData: !data || !isValid(schema, data),
    }),
    [data],
  );
