/*
 * Lists four steps that lead the user from logging in on the website to copying the client id and
 * secret. Each step is an array of translated pieces, in which plain strings, bold words and icons
 * alternate, and InstructionStep joins them with blanks into one wrapping line. The order of the
 * pieces is fixed here, so a translation can change the words but not their sequence.
 */
import { VStack } from '../../design-system/layout/VStack';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { InstructionStep } from './InstructionStep';

/**
 * Passed to every step, which applies it to the plain text, the bold words and the icons alike.
 */
const color = theme.color.lightGray[80];

/** Explains where to find an API key. */
export const LoginByAPIInstructions = ({ domain }: { domain: string }) => (
  <VStack space={1}>
    <InstructionStep
      color={color}
      pieces={[
        t('loginByAPI.loginByAPIInstructions.step1.logInto'),
        { bold: t('loginByAPI.loginByAPIInstructions.step1.zolvantLink', { domain }) },
      ]}
    />
    <InstructionStep
      color={color}
      pieces={[
        t('loginByAPI.loginByAPIInstructions.step2.goTo'),
        { bold: t('loginByAPI.loginByAPIInstructions.step2.accountMenu') },
        { icon: 'person' },
        '>',
        t('loginByAPI.loginByAPIInstructions.step2.open'),
        { bold: t('loginByAPI.loginByAPIInstructions.step2.api') },
        t('loginByAPI.loginByAPIInstructions.step2.page'),
      ]}
    />
    <InstructionStep
      color={color}
      pieces={[
        t('loginByAPI.loginByAPIInstructions.step3.pressThe'),
        { bold: t('loginByAPI.loginByAPIInstructions.step3.loadKeys') },
        t('loginByAPI.loginByAPIInstructions.step3.button'),
      ]}
    />
    <InstructionStep
      color={color}
      pieces={[
        t('loginByAPI.loginByAPIInstructions.step4.copy'),
        { bold: t('loginByAPI.loginByAPIInstructions.step4.clientId') },
        t('loginByAPI.loginByAPIInstructions.step4.and'),
        { bold: t('loginByAPI.loginByAPIInstructions.step4.clientSecret') },
      ]}
    />
  </VStack>
);
