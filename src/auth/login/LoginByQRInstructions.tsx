import { VStack } from '../../design-system/layout/VStack';
import { t } from '../../i18n/translate';
import { InstructionStep } from './InstructionStep';

/** Explains where to find a QR code. */
export const LoginByQRInstructions = ({ domain }: { domain: string }) => (
  <VStack space={1}>
    <InstructionStep
      pieces={[
        t('loginStack.loginByQRInstructions.step1.logInto'),
        { bold: t('loginStack.loginByQRInstructions.step1.zolvantLink', { domain }) },
        t('loginStack.loginByQRInstructions.step1.withAnotherDevice'),
      ]}
    />
    <InstructionStep
      pieces={[
        t('loginStack.loginByQRInstructions.step2.goTo'),
        { bold: t('loginStack.loginByQRInstructions.step2.accountMenu') },
        { icon: 'person' },
        '>',
        t('loginStack.loginByQRInstructions.step2.open'),
        { bold: t('loginStack.loginByQRInstructions.step2.api') },
        t('loginStack.loginByQRInstructions.step2.page'),
      ]}
    />
    <InstructionStep
      pieces={[
        t('loginStack.loginByQRInstructions.step3.pressThe'),
        { bold: t('loginStack.loginByQRInstructions.step3.loadKeys') },
        t('loginStack.loginByQRInstructions.step3.button'),
      ]}
    />
    <InstructionStep
      pieces={[
        t('loginStack.loginByQRInstructions.step4.selectAKey'),
        { bold: t('loginStack.loginByQRInstructions.step4.generateQRCode') },
        t('loginStack.loginByQRInstructions.step4.byClickingOnTheButton'),
        { icon: 'qrCode' },
      ]}
    />
    <InstructionStep pieces={[{ bold: t('loginStack.loginByQRInstructions.step5.scanQRCode') }]} />
  </VStack>
);
