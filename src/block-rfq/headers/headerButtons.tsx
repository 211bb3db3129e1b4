/*
 * Provides the buttons at the right of three Block RFQ headers. A shared component holds the
 * settings button, the info button and the sheet that the latter opens, and each screen's variant
 * supplies a title and the explanation as children. Whether the sheet is open is local state, so
 * no screen has to manage it.
 */
import { type ReactNode, useState } from 'react';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { IconButton } from '../../design-system/press/IconButton';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { HelpLink } from '../../design-system/text/HelpLink';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';

const grey = theme.color.lightGray[200];

/**
 * Local shorthand for the grey paragraphs of the sheets, not the Text of React Native.
 */
const Text = ({ children }: { children: ReactNode }) => (
  <Typography variant="body3" color={grey}>
    {children}
  </Typography>
);

/** Buttons that open the Block RFQ settings and explain the screen. */
export function HeaderButtons({ title, children }: { title: string; children: ReactNode }) {
  const navigation = useAppNavigation();
  const [isExplained, setIsExplained] = useState(false);
  // The sheet is rendered beside the buttons at all times and shown through its isOpen flag. Both
  // buttons have just an icon, so their labels are what a screen reader can announce.
  return (
    <HStack space={1.5}>
      <IconButton
        icon="settingsOutlined"
        size={22}
        aria-label={t('BlockRFQHeader.settings')}
        onPress={() => navigation.navigate(Screens.BlockRFQSettings)}
        testID="rfq-settings"
      />
      <IconButton
        icon="informationCircleOutlined"
        size={22}
        aria-label={t('BlockRFQHeader.explain')}
        onPress={() => setIsExplained(true)}
        testID="rfq-info"
      />
      <BottomSheet isOpen={isExplained} onDismiss={() => setIsExplained(false)} title={title} withHeaderCloseButton>
        <VStack space={1.5}>{children}</VStack>
      </BottomSheet>
    </HStack>
  );
}

/**
 * The link sits in the middle of a sentence made of three pieces. JSX drops the line breaks
 * between elements, so the space before the link has to be part of the first text, and the end of
 * the sentence is a translation of its own.
 */
export const CreateBlockRFQHeaderRight = () => (
  <HeaderButtons title={t('CreateBlockRFQHeaderRight.createStrategy')}>
    <Text>{t('CreateBlockRFQHeaderRight.topText')}</Text>
    <NestedTextContainer>
      <Text>{`${t('CreateBlockRFQHeaderRight.bottomText')} `}</Text>
      <HelpLink article="block-rfq" variant="body3Bold">
        {t('CreateBlockRFQHeaderRight.knowledgeBase')}
      </HelpLink>
      <Text>{t('sentence.end')}</Text>
    </NestedTextContainer>
    <Typography variant="h6">{t('CreateBlockRFQHeaderRight.hedging')}</Typography>
    <Text>{t('CreateBlockRFQHeaderRight.hedgingTop')}</Text>
    <Text>{t('CreateBlockRFQHeaderRight.hedgingBottom')}</Text>
  </HeaderButtons>
);

/**
 * A single paragraph is enough here; the title and text have their own translation keys, apart
 * from those for makers.
 */
export const SelectTakersHeaderRight = () => (
  <HeaderButtons title={t('SelectTakersHeaderRight.createStrategy')}>
    <Text>{t('SelectTakersHeaderRight.description')}</Text>
  </HeaderButtons>
);

export const SelectMakersHeaderRight = () => (
  <HeaderButtons title={t('SelectMakersHeaderRight.createStrategy')}>
    <Text>{t('SelectMakersHeaderRight.description')}</Text>
  </HeaderButtons>
);
