/*
 * Lays out the screen for security keys and trusted sessions around one shared context. Choosing a
 * kind of key in `AddKeySection` stores it as the context's `tfaMethod`, which `AddTfaDrawer` can
 * reach because it sits under the same provider. The list of keys reads that context too, while
 * the trusted sessions come from a hook of their own.
 */
import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { VStack } from '../../design-system/layout/VStack';
import { Screen } from '../../design-system/screen/Screen';
import { HelpLink } from '../../design-system/text/HelpLink';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { AddKeySection } from '../new-key/AddKeySection';
import { AddTfaDrawer } from '../new-key/AddTfaDrawer';
import { SecurityKeysProvider, useSecurityKeysProvider } from './SecurityKeysContext';
import { SecurityKeysInfoCard } from './SecurityKeysInfoCard';
import { SecurityKeysList } from './SecurityKeysList';
import { TrustedSessions } from './TrustedSessions';

/**
 * The provider must be a parent of `Content`, not part of it: `Content` calls
 * `useSecurityKeysProvider`, which throws if there is no provider above it. Each mounted screen
 * starts with a `tfaMethod` of null.
 */
export const SecurityKeysScreen = () => (
  <SecurityKeysProvider>
    <Content />
  </SecurityKeysProvider>
);

function Content() {
  const { setTfaMethod } = useSecurityKeysProvider();
  // The second sentence is joined from three translations, with the link in the middle and the
  // closing punctuation last, so they have to be translated as parts of one sentence. The drawer
  // stays outside the column and so takes no part in its spacing.
  return (
    <Screen>
      <ScrollView>
        <Column space={3}>
          <VStack space={1}>
            <Typography variant="body1SemiBold">{t('SecurityKeysScreen.info1')}</Typography>
            <NestedTextContainer>
              <Typography color={theme.color.lightGray[100]}>{`${t('SecurityKeysScreen.info2')} `}</Typography>
              <HelpLink variant="body1" article="two-factor-authentication">
                {t('SecurityKeysScreen.knowledgeBase')}
              </HelpLink>
              <Typography color={theme.color.lightGray[100]}>{t('sentence.end')}</Typography>
            </NestedTextContainer>
          </VStack>
          <SecurityKeysInfoCard />
          <AddKeySection onSelect={setTfaMethod} />
          <SecurityKeysList />
          <TrustedSessions />
        </Column>
        <AddTfaDrawer />
      </ScrollView>
    </Screen>
  );
}
