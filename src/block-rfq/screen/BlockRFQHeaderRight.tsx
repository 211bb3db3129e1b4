import { HelpLink } from '../../design-system/text/HelpLink';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { HeaderButtons } from '../headers/headerButtons';

const Text = ({ children }: { children: string }) => (
  <Typography color={theme.color.lightGray[80]}>{children}</Typography>
);

export const BlockRFQHeaderRight = () => (
  <HeaderButtons title={t('BlockRFQHeaderRight.title')}>
    <Text>{t('BlockRFQHeaderRight.topText')}</Text>
    <Text>{t('BlockRFQHeaderRight.bottomText')}</Text>
    <NestedTextContainer>
      <Text>{`${t('BlockRFQHeaderRight.knowledgeBaseVisit')} `}</Text>
      <HelpLink article="block-rfq" variant="body1Bold">
        {t('BlockRFQHeaderRight.knowledgeBase')}
      </HelpLink>
      <Text>{t('sentence.end')}</Text>
    </NestedTextContainer>
  </HeaderButtons>
);
