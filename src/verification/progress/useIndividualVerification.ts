import { useMemo } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useConfig } from '../../config/ConfigContext';
import { useActions } from '../../session/actions/ActionsContext';
import { useVerificationLists } from '../questionnaire/useVerificationLists';
import { useVerificationId } from '../records/useVerificationId';
import { useVerificationIndividual } from '../records/useVerificationIndividual';
import { useVerificationResidence } from '../records/useVerificationResidence';
import { useStepValidationState } from '../tax/useStepValidationState';
import { judgeAnswers } from './judgeAnswers';
import { useExemptedZoneCountries } from './useExemptedZoneCountries';

/**
 * How far the user has come with each step. Whoever shows it passes on the level of "verification.level", or "none":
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

  const { isFinancialProfileComplete, ...judgement } = useMemo(
    () =>
      judgeAnswers(verificationIndividual, {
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

  return {
    ...judgement,
    isTaxInformationStepEnabled,
    taxInformationMissingData,
    /** Until then no step may pass for complete, nor for one that lacks data. */
    areAnswersJudged: Boolean(verificationIndividual?.user_info) && !loading,
    step2Disabled: level === 'none',
    step3Disabled: !isFinancialProfileComplete,
    step4Disabled: level === 'none' || verificationId?.status !== 'success',
    verificationIndividual,
    verificationId,
    verificationResidence,
    /** Ends a check that was started. What went wrong is reported by then. */
    cancelVerification: (type: 'id' | 'residence') =>
      act({ key: `verification/${type}/cancel`, request: client.cancelVerification, params: { type } }),
  };
}
