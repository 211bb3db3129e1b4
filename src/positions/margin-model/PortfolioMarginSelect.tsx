/*
 * Shows the active margin model as a pressable row and leads through two sheets to change it.
 * Pressing the row opens a list; a choice there goes to useMarginModelSwitch, and the pending
 * model it returns opens a second sheet with the terms. Only the confirm button in that sheet
 * starts the switch. The row keeps showing the model from the store, so it changes when the store
 * does and not when a choice is made.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { BottomSheetSelect } from '../../design-system/select/BottomSheetSelect';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { BottomSheetHeader } from '../../design-system/sheet/BottomSheetHeader';
import { HelpLink } from '../../design-system/text/HelpLink';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { marginModelSelector } from '../../store/selectors/userSelectors';
import { getFullMarginModelName, marginModelsToSelect } from './marginModels';
import { useMarginModelSwitch } from './useMarginModelSwitch';

interface PortfolioMarginSelectProps {
  /** No screen passes it. */
  afterChangeModel?: () => void;
}

/** The account's margin model, with the sheets to switch to another one. */
export function PortfolioMarginSelect({ afterChangeModel }: PortfolioMarginSelectProps) {
  const activeModel = useAppSelector(marginModelSelector);
  // Covers the list only. The second sheet needs no flag, because it is open exactly while
  // pendingModel is defined.
  const [isListOpen, setIsListOpen] = useState(false);
  // Calling choose with undefined clears the pending model, which is how both dismissing and
  // cancelling close the second sheet. Confirming is blocked by isBusy or isUnderWay, but
  // cancelling by isBusy alone, so the sheet can still be left when only isUnderWay is set. The
  // sheet's contents are built even with nothing pending, so getFullMarginModelName has to accept
  // undefined.
  const { pendingModel, choose, confirm, isBusy, isUnderWay } = useMarginModelSwitch(afterChangeModel);

  return (
    <>
      <Pressable role="button" onPress={() => setIsListOpen(true)} testID="margin-model">
        <HStack justifyContent="space-between" space={1} style={styles.row}>
          <Typography variant="subtitle1" style={styles.name}>
            {getFullMarginModelName(activeModel)}
          </Typography>
          <Typography color={theme.color.lightGray[80]}>{t('PortfolioMarginSelect.active')}</Typography>
          <Icon name="chevronRight" size={16} color={theme.color.lightGray[80]} />
        </HStack>
      </Pressable>
      <BottomSheetSelect.List
        title={t('PortfolioMarginSelect.switchMarginType')}
        options={marginModelsToSelect.map((value) => ({ value, label: getFullMarginModelName(value) }))}
        value={activeModel}
        onChange={choose}
        isOpen={isListOpen}
        onClose={() => setIsListOpen(false)}
      />
      <BottomSheet
        isOpen={pendingModel !== undefined}
        onDismiss={() => choose(undefined)}
        isBusy={isBusy}
        aria-label={t('PortfolioMarginSelect.termsAndService')}
        space={2}
      >
        <BottomSheetHeader
          title={t('PortfolioMarginSelect.termsAndService')}
          icon="warning"
          iconSize={20}
          iconColor={theme.color.attention[200]}
        />
        <NestedTextContainer>
          <Typography color={theme.color.lightGray[100]}>{`${t('PortfolioMarginSelect.info')} `}</Typography>
          <HelpLink variant="body1" article="terms-of-service">
            {`${t('PortfolioMarginSelect.knowledgeBase')}.`}
          </HelpLink>
        </NestedTextContainer>
        <Button isDisabled={isBusy || isUnderWay} onPress={() => void confirm()} testID="switch-margin-model">
          {t('PortfolioMarginSelect.switchToMarginModel', {
            fullMarginModelName: getFullMarginModelName(pendingModel),
          })}
        </Button>
        <Button variant="secondary" isDisabled={isBusy} onPress={() => choose(undefined)}>
          {t('PortfolioMarginSelect.cancel')}
        </Button>
      </BottomSheet>
    </>
  );
}

/**
 * The name takes the free width and so pushes the active label and the chevron to the right edge.
 */
const styles = StyleSheet.create({
  row: { minHeight: 56, paddingHorizontal: 16, borderRadius: 16, backgroundColor: theme.color.darkGray[100] },
  name: { flex: 1 },
});
