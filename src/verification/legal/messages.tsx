/*
 * Holds the paragraphs and headings from which the legal page's texts are put together. They are
 * stateless and receive dates and classification names as finished strings, so the callers decide
 * which date applies. Links to the verification screen, the help article and the compliance
 * mailbox sit inside the sentences.
 */
import type { PropsWithChildren } from 'react';
import { buildSettings } from '../../config/buildSettings';
import { VStack } from '../../design-system/layout/VStack';
import { HelpLink } from '../../design-system/text/HelpLink';
import { Link } from '../../design-system/text/Link';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { openLink } from '../../platform/links/links';

/**
 * Serves as both the visible text of the contact link and its mail address, so the two can't
 * differ.
 */
const { complianceEmail } = buildSettings;

const Heading = ({ children }: PropsWithChildren) => <Typography variant="h6">{children}</Typography>;

const KnowledgeBaseLink = () => (
  <HelpLink variant="body1" article="investor-classification">
    {t('LegalInfo.knowledgeBase')}
  </HelpLink>
);

/**
 * Calls the navigation hook itself, so sentences can include the link without passing navigation
 * down.
 */
function VerificationLink() {
  const navigation = useAppNavigation();
  return (
    <Link variant="body1Bold" onPress={() => navigation.navigate(Screens.Verification)}>
      {t('LegalInfo.verification')}
    </Link>
  );
}

export const OnboardedToPanamaBroker = () => (
  <Typography variant="body1SemiBold">{t('LegalInfo.onboardedToPanamaBroker')}</Typography>
);

export const CompleteKYCBeforeTrading = () => (
  <Typography>
    {t('LegalInfo.kycBeforeTrade')} <VerificationLink />
  </Typography>
);

/** Renders nothing if the app has no name for the classification. */
export const InvestorClassificationMessage = ({ investorType }: { investorType: string }) =>
  investorType && (
    <Typography>
      {t('LegalInfo.investorClassification', { investorType })} <KnowledgeBaseLink />
      {t('sentence.end')}
    </Typography>
  );

/**
 * The second sentence is translated in two pieces because the link stands in the middle of it;
 * both pieces have to be changed together.
 */
export const UAERetailInvestorReduceOnlyInfo = ({ reduceOnlyDate }: { reduceOnlyDate: string }) => (
  <>
    <Typography>
      {t('LegalInfo.uaeRetailinvestoReduceOnly', { reduceOnlyDate })} <KnowledgeBaseLink />
      {t('sentence.end')}
    </Typography>
    <Typography>
      {t('LegalInfo.updateClassification1')} <VerificationLink /> {t('LegalInfo.updateClassification2')}
    </Typography>
  </>
);

export const SpecialCustodyClientCantTransferInfo = () => (
  <Typography>{t('LegalInfo.specialCustodyClient')}</Typography>
);

export const TermsOfServiceSectionTitle = () => <Heading>{t('LegalInfo.termsOfService')}</Heading>;

/**
 * Used for the terms in Panama; the date reads "-" if none is known.
 */
export const TosApplicabilityInfo = ({ effectiveDate }: { effectiveDate: string }) => (
  <Typography>{t('LegalInfo.applicabilityInfo', { effectiveDate })}</Typography>
);

/**
 * The explicit space is needed because JSX drops the line break between the text and the link.
 */
export const ContactUs = () => (
  <Typography>
    {t('LegalInfo.contant')}{' '}
    <Link variant="body1SemiBold" onPress={() => void openLink(`mailto:${complianceEmail}`)}>
      {complianceEmail}
    </Link>
  </Typography>
);

/**
 * The first paragraph names the classification, so it is left out when the name is empty; the
 * second makes sense without it.
 */
export const DubaiExchangeExplaination = ({ investorType }: { investorType: string }) => (
  <VStack space={1}>
    <Heading>{t('LegalInfo.dubaiTitle')}</Heading>
    {investorType && <Typography>{t('LegalInfo.dubaiInfo1', { investorType })}</Typography>}
    <Typography>{t('LegalInfo.dubaiInfo2')}</Typography>
  </VStack>
);

export const DubaiLegalDocumentsSectionTitle = () => <Heading>{t('LegalInfo.termsAndRulebook')}</Heading>;

/**
 * Takes the date of the terms in Dubai, not the one in Panama that may appear in the same box.
 */
export const DubaiLegalDocumentsApplicabilityInfo = ({ effectiveDate }: { effectiveDate: string }) => (
  <Typography>{t('LegalInfo.dubaiLegalDocumentsApplicabilityInfo', { effectiveDate })}</Typography>
);

export const ReviewDubaiLegalDocumentsInfo = () => (
  <Typography>{t('LegalInfo.reviewDubaiLegalDocumentsInfo')}</Typography>
);

/**
 * The date is when the user's company last changed, such as "2 Jan 2025", or "-" if it is missing.
 */
export const DubaiMigrationCompletedMessage = ({ migrationDate }: { migrationDate: string }) => (
  <VStack space={1}>
    <Typography>{t('LegalInfo.transferredAccountMessage', { migrationDate })}</Typography>
    <Typography>{t('LegalInfo.panamaRelationshipTermination')}</Typography>
    <Typography>{t('LegalInfo.memberOfDubai')}</Typography>
  </VStack>
);
