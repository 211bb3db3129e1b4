/*
 * Shows the warning in a bottom sheet, with a link to an article and buttons to cancel or confirm.
 * It keeps no state: the parent opens it and records the consent. Cancelling and dismissing the
 * sheet take the same path, so neither counts as consent. The body quotes the confirm button by
 * using the same translation key as its label, which keeps the two in step.
 */
import { useConfig } from '../../config/ConfigContext';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { BottomSheetHeader } from '../../design-system/sheet/BottomSheetHeader';
import { Link } from '../../design-system/text/Link';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { openLink } from '../../platform/links/links';

/**
 * `onConfirm` also has to see to closing the sheet, since `onDismiss` isn't called after it.
 * `TPSLButton` does so by switching to the form.
 */
type Props = { isOpen: boolean; onConfirm: () => void; onDismiss: () => void };

/** What a user has to accept before the first take profit or stop loss. */
export function TPSLWarning({ isOpen, onConfirm, onDismiss }: Props) {
  const { globalDomain } = useConfig();
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onDismiss} aria-label={t('TPSLWarning.title')} space={2}>
      <BottomSheetHeader title={t('TPSLWarning.title')} icon="warning" iconColor={theme.color.attention[200]} />
      <Typography>
        {`${t('TPSLWarning.body1')} "`}
        <Typography variant="body1Bold">{t('TPSLWarning.confirm')}</Typography>
        {`" ${t('TPSLWarning.body2')}`}
      </Typography>
      <Typography variant="body3">
        {`${t('TPSLWarning.sub1')} `}
        <Link variant="body3" onPress={() => void openLink(`https://${globalDomain}/education/conditional-orders/`)}>
          {t('TPSLWarning.url')}
        </Link>
      </Typography>
      <HStack space={2}>
        <Button variant="secondary" style={{ flex: 1 }} onPress={onDismiss}>
          {t('TPSLWarning.cancel')}
        </Button>
        <Button style={{ flex: 1 }} onPress={onConfirm} testID="TPSLWarning.confirm">
          {t('TPSLWarning.confirm')}
        </Button>
      </HStack>
    </BottomSheet>
  );
}
