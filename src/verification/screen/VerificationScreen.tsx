/*
 * Combines the level and state records, the progress derived from the user's answers and one
 * vendor check per document into a notice and a list of step cards. Pressing a card either
 * navigates to a form or opens one of three bottom sheets. Optional steps are false in the list
 * and are dropped before numbering, so the numbers have no gaps. New notifications render the
 * screen again, which can change statuses, add steps or close a sheet whose document has arrived
 * by another route.
 */
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { buildSettings } from '../../config/buildSettings';
import { useConfig } from '../../config/ConfigContext';
import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { VStack } from '../../design-system/layout/VStack';
import { Screen } from '../../design-system/screen/Screen';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { Link } from '../../design-system/text/Link';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { openLink } from '../../platform/links/links';
import { useVerificationLevel } from '../../session/useVerificationLevel';
import { AdditionalDocumentsRequired } from '../checks/AdditionalDocumentsRequired';
import { isDocumentInReview } from '../checks/checkAlerts';
import { IdVerification } from '../checks/IdVerification';
import { ProofOfResidence } from '../checks/ProofOfResidence';
import { useVendorCheck } from '../checks/useVendorCheck';
import { useIndividualVerification } from '../progress/useIndividualVerification';
import { useVerificationState } from '../records/useVerificationState';
import { useVerificationStepTexts } from './useVerificationStepTexts';
import { VerificationNotice } from './VerificationNotice';
import { VerificationStepCard, type VerificationStepCardProps } from './VerificationStepCard';

/**
 * The error_code of the individual record that makes the notice point the user to their e-mail.
 */
const ASKED_BY_MAIL = 300;
const { complianceEmail } = buildSettings;
const grey = theme.color.lightGray[200];

/**
 * The title is left out because its number is known only after the unused steps are dropped; the
 * name completes the title and is also the React key.
 */
type Step = Omit<VerificationStepCardProps, 'title'> & { name: string };

export function VerificationScreen() {
  const navigation = useAppNavigation();
  const texts = useVerificationStepTexts();
  const { isICRefreshEnabled } = useConfig().featureToggles;
  const level = useVerificationLevel();
  const state = useVerificationState();
  // The level can still be null here, and a hook cannot be skipped until it loads, so 'none'
  // stands in for it.
  const progress = useIndividualVerification(level?.level ?? 'none', level?.investor_experience_override);
  const { verificationIndividual, verificationId, verificationResidence, cancelVerification } = progress;
  const idCheck = useVendorCheck('id', verificationId);
  const residenceCheck = useVendorCheck('residence', verificationResidence);
  // One value for all three sheets, so two can never be open together; undefined means that they
  // are closed.
  const [openSheet, setOpenSheet] = useState<'id' | 'residence' | 'documents'>();
  // Keeps the same identity between renders, so the sheets do not get a new onDismiss each time.
  const closeSheet = useCallback(() => setOpenSheet(undefined), []);

  // The code below reads level.type and state.status without null checks, so it depends on this
  // return. The hooks must stay above it, or their number would change when the loader makes way
  // for the screen.
  if (!level || !state) {
    return (
      <Screen>
        <VStack alignItems="center" justifyContent="center" style={styles.loading}>
          <ZolvantLoader speed={3} />
        </VStack>
      </Screen>
    );
  }

  const isCorporate = level.type === 'corporate';
  const isResidenceInReview = isDocumentInReview(verificationResidence);
  // Only new users may start without stored answers; others could overwrite theirs
  const isNewUser = state.status === 'uninitialized';
  // This decides whether the forms may open, while areAnswersLoaded decides what the statuses say.
  // A new user passes here without a stored record.
  const areAnswersKnown = verificationIndividual !== null || isNewUser;
  const { areAnswersLoaded, personalInfoMissingData, financialProfileMissingData } = progress;
  const getStatus = (isMissingData: boolean, toDo?: string): string => {
    if (areAnswersLoaded) return isMissingData || !toDo ? texts.txtMissingData : toDo;
    return (isNewUser && toDo) || '';
  };
  // Closes a sheet whose document was uploaded elsewhere meanwhile
  const isSheetOver = {
    id: idCheck.isUploaded || verificationId?.status === 'success',
    residence: isResidenceInReview || verificationResidence?.status === 'success',
    documents: false,
  };
  // Setting state during render makes React render again at once. The next pass has openSheet
  // undefined, so the condition fails and there is no loop.
  if (openSheet && isSheetOver[openSheet]) closeSheet();

  // The order here is the order on screen. For the first two steps complete answers are not
  // enough: the personal step also needs a level other than 'none', and the financial step needs
  // the third step to be enabled.
  const steps: (Step | false)[] = [
    {
      name: texts.txtPersonalInfo,
      description: texts.txtPersonalInfoDescription,
      status: getStatus(personalInfoMissingData, texts.txtPersonalInfoVerify),
      isCompleted: areAnswersLoaded && level.level !== 'none' && !personalInfoMissingData,
      // The card does not look disabled while the answers are unknown; it ignores the press.
      onPress: () => {
        if (!areAnswersKnown) return;
        navigation.navigate(Screens.PersonalInformation, { missingData: personalInfoMissingData });
      },
      testID: 'verification-personal',
    },
    {
      name: texts.txtFinancialProfile,
      description: texts.txtFinancialProfileDescription,
      status: getStatus(financialProfileMissingData, texts.txtFinancialProfileVerify),
      isDisabled: progress.step2Disabled,
      isCompleted: areAnswersLoaded && !progress.step3Disabled && !financialProfileMissingData,
      // The same guard as for the personal step; step2Disabled follows the user's progress and is
      // no substitute for it.
      onPress: () => {
        if (!areAnswersKnown) return;
        navigation.navigate(Screens.FinancialProfile, { missingData: financialProfileMissingData });
      },
      testID: 'verification-financial',
    },
    progress.isExperienceStepRequired && {
      name: texts.txtInvestorClassification,
      description: texts.txtInvestorClassificationDescription,
      status: getStatus(progress.experienceMissingData),
      isCompleted: areAnswersLoaded && !progress.experienceMissingData,
      // Without the refresh toggle there is no form, so missing data opens the documents sheet and
      // a completed card does nothing. With it, the form opens even when the step is completed.
      onPress: () => {
        if (!isICRefreshEnabled) {
          if (progress.experienceMissingData) setOpenSheet('documents');
        } else if (areAnswersKnown) navigation.navigate(Screens.InvestorClassification);
      },
      testID: 'verification-classification',
    },
    progress.isTaxInformationStepEnabled && {
      name: texts.txtTaxInformation,
      description: texts.txtTaxInformationDescription,
      status: getStatus(progress.taxInformationMissingData),
      isCompleted: areAnswersLoaded && !progress.taxInformationMissingData,
      // Opens the form whether or not data is missing, so completed tax answers can be visited
      // again.
      onPress: () => {
        if (areAnswersKnown) navigation.navigate(Screens.TaxInformation);
      },
      testID: 'verification-tax',
    },
    progress.isSuitabilityStepRequired && {
      name: texts.txtSuitability,
      description: texts.txtSuitabilityDescription,
      status: getStatus(progress.suitabilityMissingData),
      isCompleted: areAnswersLoaded && !progress.suitabilityMissingData,
      // This step has no form: missing data leads to the documents sheet, and otherwise a press
      // has no effect.
      onPress: () => {
        if (progress.suitabilityMissingData) setOpenSheet('documents');
      },
      testID: 'verification-suitability',
    },
    {
      name: texts.txtIdVerification,
      description: texts.txtIdVerificationDescription,
      status: idCheck.isUploaded ? texts.txtVerificationInProgress : texts.txtIdVerificationVerify,
      isDisabled: progress.step3Disabled || idCheck.isUploaded || idCheck.isBusy,
      isCompleted: verificationId?.status === 'success',
      isDisabledWhenCompleted: true,
      hideChevron: true,
      // A check that already has a page goes straight to it; the sheet is only for a check without
      // one.
      onPress: () => {
        if (idCheck.jumioUrl) idCheck.openPage();
        else setOpenSheet('id');
      },
      testID: 'verification-id',
    },
    {
      name: texts.txtResidence,
      description: texts.txtResidenceDescription,
      status:
        isResidenceInReview || residenceCheck.isUploaded ? texts.txtVerificationInProgress : texts.txtResidenceVerify,
      isDisabled: progress.step4Disabled || isResidenceInReview || residenceCheck.isBusy,
      isCompleted: verificationResidence?.status === 'success',
      isDisabledWhenCompleted: true,
      hideChevron: true,
      external: true,
      // An uploaded document changes the status but does not disable this card, unlike the ID
      // card, so a press can come while the check is waiting. That wait is called off before the
      // sheet opens.
      onPress: () => {
        residenceCheck.stopWaiting();
        setOpenSheet('residence');
      },
      testID: 'verification-residence',
    },
  ];

  // Numbers come from the index after filtering: with the classification step but without tax and
  // suitability, the ID step is number 4. Corporate accounts get the notice without cards. The
  // sheets are always mounted and open by comparison with openSheet. For the residence sheet,
  // cancelRunningCheck gives true at once unless the check is pending; then it waits for the
  // cancellation and gives true only for the status 'done'. The ID cancellation is started without
  // waiting for its result.
  return (
    <Screen>
      <ScrollView>
        <Column space={2}>
          <VerificationNotice
            isCorporate={isCorporate}
            isAskedByMail={verificationIndividual?.error_code === ASKED_BY_MAIL}
            isResidenceInReview={isResidenceInReview}
            isIdUploaded={idCheck.isUploaded}
            isVerified={state.status === 'success'}
            verificationId={verificationId}
          />
          {!isCorporate &&
            steps
              .filter((step) => step !== false)
              .map(({ name, ...step }, index) => (
                <VerificationStepCard key={name} title={`${texts.txtStep} ${index + 1}: ${name}`} {...step} />
              ))}
          {['review', 'escalated'].includes(state.status) && (
            <>
              <Typography color={grey}>{texts.txtWhenVerified}</Typography>
              <Typography color={grey}>{texts.txtCantUpdate}</Typography>
              <NestedTextContainer>
                <Typography color={grey}>{`${texts.txtContact} `}</Typography>
                <Link variant="body1" onPress={() => void openLink(`mailto:${complianceEmail}`)}>
                  {complianceEmail}
                </Link>
                <Typography color={grey}>{` ${texts.txtQuestions}`}</Typography>
              </NestedTextContainer>
            </>
          )}
        </Column>
      </ScrollView>
      <IdVerification
        isOpen={openSheet === 'id'}
        onDismiss={closeSheet}
        check={idCheck}
        cancelVerification={() => void cancelVerification('id')}
      />
      <ProofOfResidence
        isOpen={openSheet === 'residence'}
        onDismiss={closeSheet}
        check={residenceCheck}
        country={verificationIndividual?.user_info?.country}
        cancelRunningCheck={async () =>
          verificationResidence?.status !== 'pending' || (await cancelVerification('residence')).status === 'done'
        }
      />
      <AdditionalDocumentsRequired isOpen={openSheet === 'documents'} onDismiss={closeSheet} />
    </Screen>
  );
}

/**
 * The loader's stack must fill the screen, or centring it vertically would have no effect.
 */
const styles = StyleSheet.create({ loading: { flex: 1 } });
