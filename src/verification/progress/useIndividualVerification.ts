/*
 * Gathers the stored answers, the ID and residence records, the exempted countries, the list
 * options and the feature toggles, and derives from them how far each step is and which steps are
 * open. evaluateAnswers does the judging; this hook feeds it and adds the locks of steps 2 to 4
 * and a way to cancel a check. The inputs load independently, so early renders judge incomplete
 * data, and areAnswersLoaded tells when the result may be shown.
 */
import { useMemo } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useConfig } from '../../config/ConfigContext';
import { useActions } from '../../session/actions/ActionsContext';
import { useVerificationLists } from '../questionnaire/useVerificationLists';
import { useVerificationId } from '../records/useVerificationId';
import { useVerificationIndividual } from '../records/useVerificationIndividual';
import { useVerificationResidence } from '../records/useVerificationResidence';
import { useStepValidationState } from '../tax/useStepValidationState';
import { evaluateAnswers } from './evaluateAnswers';
import { useExemptedZoneCountries } from './useExemptedZoneCountries';

/**
 * The progress of each verification step. Pass the level from "verification.level", or "none" without one:
 *
 *     const level = useVerificationLevel();
 *     const steps = useIndividualVerification(level?.level ?? 'none', level?.investor_experience_override);
 */
export function useIndividualVerification(level: number | 'none', hasExperienceOverride = false) {
  const client = useZolvantClient();
  const { act } = useActions();
  const { isICRefreshEnabled, isTaxInformationStepEnabled } = useConfig().featureToggles;
  const verificationIndividual = useVerificationIndividual();
  const verificationId = useVerificationId();
  const verificationResidence = useVerificationResidence();
  const exemptedZoneCountries = useExemptedZoneCountries();
  const { lists, loading } = useVerificationLists();
  const { hasMissingData: taxInformationMissingData } = useStepValidationState(verificationIndividual?.user_info);

  // An input added to evaluateAnswers has to be added to the dependencies too, or the steps keep
  // an outdated result. isFinancialProfileComplete is taken out of the judgement because callers
  // get it only in the form of step3Disabled.
  const { isFinancialProfileComplete, ...judgement } = useMemo(
    () =>
      evaluateAnswers(verificationIndividual, {
        level,
        hasExperienceOverride,
        exemptedZoneCountries,
        lists,
        isICRefreshEnabled,
        isTaxInformationStepEnabled,
      }),
    [
      verificationIndividual,
      level,
      hasExperienceOverride,
      exemptedZoneCountries,
      lists,
      isICRefreshEnabled,
      isTaxInformationStepEnabled,
    ],
  );

  // Step 4 needs a level and a successful ID check. A missing ID record also keeps it disabled,
  // since undefined is not 'success'. Only the word 'none' means no level, so a level of 0 would
  // open step 2.
  return {
    ...judgement,
    isTaxInformationStepEnabled,
    taxInformationMissingData,
    /** Until this is true, no step may be shown as complete or as missing data. */
    areAnswersLoaded: Boolean(verificationIndividual?.user_info) && !loading,
    step2Disabled: level === 'none',
    step3Disabled: !isFinancialProfileComplete,
    step4Disabled: level === 'none' || verificationId?.status !== 'success',
    verificationIndividual,
    verificationId,
    verificationResidence,
    /** Cancels a check. Errors are reported to the user. */
    cancelVerification: (type: 'id' | 'residence') =>
      act({ key: `verification/${type}/cancel`, request: client.cancelVerification, params: { type } }),
  };
}
