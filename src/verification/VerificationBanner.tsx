/*
 * Shows a banner whose button leads to the verification page. The outer component rules out users
 * who need no invitation, and the inner one then consults the notices and hides the banner if
 * there are any. The wording of the button depends on the state: start for an uninitialized
 * verification, finish otherwise.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { VerificationLevelRecord, VerificationStateRecord } from '../api-client/types/verification';
import background from '../assets/banners/verification-banner.png';
import { useEnvironment } from '../config/EnvironmentContext';
import { Button } from '../design-system/buttons/Button';
import { VStack } from '../design-system/layout/VStack';
import { Banner } from '../design-system/status/Banner';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { Screens, useAppNavigation } from '../navigation/routes';
import { useVerificationLevel } from '../session/useVerificationLevel';
import { useAppSelector } from '../store/hooks';
import { accountTypeSelector } from '../store/selectors/userSelectors';
import { useVerificationNotices } from './alerts/useVerificationNotices';
import { useVerificationState } from './records/useVerificationState';

/**
 * A pending verification with another status_info brings no banner, unless the ID has to be
 * renewed.
 */
const UNFINISHED = 300;

type Style = { containerStyle?: StyleProp<ViewStyle> };

/** Invites users with a main account to start or finish their verification. */
export function VerificationBanner({ containerStyle }: Style) {
  const { isTestnet } = useEnvironment();
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  const level = useVerificationLevel();
  const state = useVerificationState();
  // The last condition holds for any status, so a user with status "success" is invited again when
  // id_refresh_required is set.
  const isWanted =
    state?.status === 'uninitialized' ||
    (state?.status === 'pending' && state.status_info === UNFINISHED) ||
    state?.id_refresh_required;
  // Returning here keeps the inner component unmounted, so its hooks don't run for these users.
  // The level may still be loading, and the notices can't be worked out without it.
  if (isTestnet || !isMain || !level || !isWanted) return null;
  return <Invitation level={level} state={state} containerStyle={containerStyle} />;
}

type InvitationProps = Style & { level: VerificationLevelRecord; state: VerificationStateRecord };

function Invitation({ level, state, containerStyle }: InvitationProps) {
  // Has to stay above the early return below, as React needs the same hooks in the same order at
  // each render.
  const navigation = useAppNavigation();
  // In that case the alerts tell what to do
  if (useVerificationNotices(level, state).isAny) return null;

  return (
    <Banner backgroundSource={background} containerStyle={containerStyle}>
      <VStack space={1} alignItems="flex-start" style={styles.texts}>
        <Typography variant="h6">{t('VerificationBanner.title')}</Typography>
        <Typography variant="body3" color={theme.color.lightGray[80]}>
          {t('VerificationBanner.description')}
        </Typography>
        <Button small testID="VerificationBanner.button" onPress={() => navigation.navigate(Screens.Verification)}>
          {state.status === 'uninitialized' ? t('VerificationBanner.button') : t('VerificationBanner.buttonFinish')}
        </Button>
      </VStack>
    </Banner>
  );
}

/**
 * Keeps the texts in a narrow column, so that long translations wrap instead of running across the
 * whole picture.
 */
const styles = StyleSheet.create({ texts: { maxWidth: 212 } });
