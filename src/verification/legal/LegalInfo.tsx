/*
 * Turns the flags of the account's legal status into one of several texts, through an ordered
 * series of checks. Texts about the company in Panama end in a box with its terms; those for
 * members of the company in Dubai, or for users who may move there, can also end in the acceptance
 * form. Pressing its button calls the function handed down in the props. Nothing is stored here:
 * the ticks live in the form, which is tied to the versions on screen.
 */
import { type PropsWithChildren, useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import picture from '../../assets/dubai.png';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { VStack } from '../../design-system/layout/VStack';
import { theme } from '../../design-system/theme/theme';
import { AcceptLegalDocumentsDubai } from './AcceptLegalDocumentsDubai';
import {
  CompleteKYCBeforeTrading,
  ContactUs,
  DubaiExchangeExplaination,
  DubaiLegalDocumentsApplicabilityInfo,
  DubaiLegalDocumentsSectionTitle,
  DubaiMigrationCompletedMessage,
  InvestorClassificationMessage,
  OnboardedToPanamaBroker,
  ReviewDubaiLegalDocumentsInfo,
  SpecialCustodyClientCantTransferInfo,
  TermsOfServiceSectionTitle,
  TosApplicabilityInfo,
  UAERetailInvestorReduceOnlyInfo,
} from './messages';
import type { LegalStatus } from './useLegal';

/** `versions` identifies the documents on screen; empty until they have loaded. */
type LegalInfoProps = Omit<LegalStatus, 'documents' | 'status'> & { versions: string };

/** Tells which company serves the user, on which terms, and whether the account can move to another one. */
export function LegalInfo(props: LegalInfoProps) {
  // The order of the checks matters, because each one relies on the earlier ones having failed. An
  // account without a classification has to leave first: it isn't retail either, so the later
  // checks would treat it like a classified investor.
  const { isVerified, isRetail, isAccepted, isEligibleForDubai, isMigratedToDubai } = props;
  if (!isVerified) return <AnnexU {...props} />;
  // Has to precede the general check for retail investors, which would also match and leave out
  // the reduce-only notice.
  if (props.isUAEResident && isRetail) return <AnnexQ {...props} />;
  // Has to precede the checks of eligibility: an account can be eligible for Dubai and still have
  // a blocker, and would then be offered a transfer that it can't make.
  if (props.isSpecialCustodyClient) return <AnnexW {...props} />;
  // Includes retail investors who stayed there with spot trading only
  if (isMigratedToDubai && isEligibleForDubai) return <AnnexK {...props} />;
  // Retail investors who get here see the terms in Panama without a form, even if they are
  // eligible for Dubai but haven't moved.
  if (isRetail) return <AnnexG {...props} />;
  // Catches members in Dubai who are no longer listed as eligible but have accepted the terms.
  if (isMigratedToDubai && isAccepted) return <AnnexK {...props} />;
  // Eligibility that is still undefined counts as not eligible, so no transfer is offered before
  // it is known.
  if (!isAccepted) return isEligibleForDubai ? <AnnexL {...props} /> : <AnnexG {...props} />;
  // What is left is a classified account that isn't retail, has not moved and has nothing to
  // accept, such as one in Panama with its terms accepted.
  return <NoAnnex />;
}

/** For users who aren't verified yet. */
const AnnexU = ({ panamaEffectiveDate }: LegalInfoProps) => (
  <>
    <VStack space={2}>
      <OnboardedToPanamaBroker />
      <CompleteKYCBeforeTrading />
    </VStack>
    <PanamaTerms effectiveDate={panamaEffectiveDate} />
  </>
);

/**
 * Adds the date from which a retail investor in the UAE can only reduce positions, between the
 * classification and the terms.
 */
const AnnexQ = ({ investorType, reduceOnlyDate, panamaEffectiveDate }: LegalInfoProps) => (
  <>
    <VStack space={2}>
      <OnboardedToPanamaBroker />
      <InvestorClassificationMessage investorType={investorType} />
      <UAERetailInvestorReduceOnlyInfo reduceOnlyDate={reduceOnlyDate} />
    </VStack>
    <PanamaTerms effectiveDate={panamaEffectiveDate} />
  </>
);

/**
 * Explains why the account has to stay, in place of the transfer form that its eligibility might
 * otherwise bring up.
 */
const AnnexW = ({ investorType, panamaEffectiveDate }: LegalInfoProps) => (
  <>
    <VStack space={2}>
      <OnboardedToPanamaBroker />
      <InvestorClassificationMessage investorType={investorType} />
      <SpecialCustodyClientCantTransferInfo />
    </VStack>
    <PanamaTerms effectiveDate={panamaEffectiveDate} />
  </>
);

/**
 * Serves both retail investors and others who can't move, so it says nothing about Dubai.
 */
const AnnexG = ({ investorType, panamaEffectiveDate }: LegalInfoProps) => (
  <>
    <VStack space={2}>
      <OnboardedToPanamaBroker />
      <InvestorClassificationMessage investorType={investorType} />
    </VStack>
    <PanamaTerms effectiveDate={panamaEffectiveDate} />
  </>
);

/** For members of the company in Dubai, who may have new terms to accept. */
const AnnexK = ({ investorType, migrationDate, effectiveDate, isAccepted, ...props }: LegalInfoProps) => (
  <>
    <InvestorClassificationMessage investorType={investorType} />
    <InfoContainer>
      <DubaiMigrationCompletedMessage migrationDate={migrationDate} />
      <DubaiLegalDocumentsSectionTitle />
      <DubaiLegalDocumentsApplicabilityInfo effectiveDate={effectiveDate} />
      {!isAccepted && <ReviewDubaiLegalDocumentsInfo />}
      <ContactUs />
      {!isAccepted && <Acceptance {...props} isTransfer={false} />}
    </InfoContainer>
  </>
);

/** For users who may move to the company in Dubai. */
const AnnexL = ({ investorType, effectiveDate, panamaEffectiveDate, ...props }: LegalInfoProps) => (
  <>
    <VStack space={2}>
      <OnboardedToPanamaBroker />
      <InvestorClassificationMessage investorType={investorType} />
    </VStack>
    <InfoContainer>
      <TermsOfServiceSectionTitle />
      <TosApplicabilityInfo effectiveDate={panamaEffectiveDate} />
      <DubaiExchangeExplaination investorType={investorType} />
      <DubaiLegalDocumentsSectionTitle />
      <DubaiLegalDocumentsApplicabilityInfo effectiveDate={effectiveDate} />
      <ReviewDubaiLegalDocumentsInfo />
      <ContactUs />
      <Acceptance {...props} isTransfer />
    </InfoContainer>
  </>
);

/**
 * Logging in an effect with no dependencies reports the state once per mount; doing it while
 * rendering would repeat it on each render.
 */
function NoAnnex() {
  useEffect(() => console.error('unexpected TOS message reached'), []);
  return null;
}

/**
 * Picked from the props of the whole text, so that callers can spread what they have left after
 * taking out their own fields.
 */
type AcceptanceProps = Pick<LegalInfoProps, 'versions' | 'isAccepting' | 'onAcceptLegalDocuments'>;

/**
 * The key remounts the form when a version changes, say from "general_terms 1,rulebook 1" to
 * "general_terms 2,rulebook 2", so a tick never carries over to terms the user hasn't seen. An
 * empty string means there is nothing to agree to yet, and keeps the form disabled.
 */
const Acceptance = ({
  versions,
  isAccepting,
  onAcceptLegalDocuments,
  isTransfer,
}: AcceptanceProps & { isTransfer: boolean }) => (
  <>
    <HorizontalDivider />
    <AcceptLegalDocumentsDubai
      key={versions}
      isTransfer={isTransfer}
      isDisabled={isAccepting || versions === ''}
      onAccept={() => void onAcceptLegalDocuments('dubai')}
    />
  </>
);

/**
 * The date is that of the terms in Panama, which differs from `effectiveDate` in the props when
 * the account may move to Dubai.
 */
const PanamaTerms = ({ effectiveDate }: { effectiveDate: string }) => (
  <InfoContainer>
    <TermsOfServiceSectionTitle />
    <TosApplicabilityInfo effectiveDate={effectiveDate} />
    <ContactUs />
  </InfoContainer>
);

const InfoContainer = ({ children }: PropsWithChildren) => (
  <VStack space={2} style={styles.box}>
    <Image source={picture} style={styles.picture} />
    {children}
  </VStack>
);

/**
 * The last two digits of the background colour are its alpha: hex 80 is 128 of 255, about half
 * opaque.
 */
const styles = StyleSheet.create({
  box: {
    padding: 16,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: theme.color.darkGray[20],
    backgroundColor: '#0A0B0D80',
  },
  picture: { width: 160, height: 160, alignSelf: 'center' },
});
