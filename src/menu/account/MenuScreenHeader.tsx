/*
 * Fills the top row of the menu according to the login state. A logged-in user sees an ID that can
 * be copied, and anyone else gets the button that switches the network, so that button isn't
 * offered here during a session. The test network's badge is independent of the login.
 */
import { type ComponentRef, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEnvironment } from '../../config/EnvironmentContext';
import { TestnetBadge } from '../../design-system/header/TestnetBadge';
import { useClipboard } from '../../design-system/inputs/useClipboard';
import { HStack } from '../../design-system/layout/HStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { HEADER_HEIGHT } from '../../design-system/theme/layoutSizes';
import { OnboardingComponentIds } from '../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../design-system/tour/useHandleOnboardingComponent';
import { useAppSelector } from '../../store/hooks';
import { isLoggedInSelector, userIdSelector } from '../../store/selectors/userSelectors';
import { EnvSwitchButton } from './EnvSwitchButton';

export function MenuScreenHeader() {
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const { isTestnet } = useEnvironment();
  return (
    <HStack justifyContent="space-between" style={styles.header}>
      {isLoggedIn ? <UserId /> : <EnvSwitchButton />}
      {isTestnet && <TestnetBadge />}
    </HStack>
  );
}

/**
 * Rendered only for a logged-in user. The clipboard gets the bare ID without the label: a user who
 * sees "ID: 123" copies 123.
 */
function UserId() {
  const userId = useAppSelector(userIdSelector);
  const { saveToClipboard } = useClipboard();
  // The onboarding tour gets this ref to find the ID on the screen. The view must keep
  // collapsable={false}, since Android may otherwise leave a layout-only view out of the native
  // hierarchy.
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.MENU_USER_ID, view });
  return (
    <Pressable role="button" touchHeight={HEADER_HEIGHT} onPress={() => void saveToClipboard(userId)} testID="user-id">
      <View ref={view} collapsable={false}>
        <Typography variant="h6">{`ID: ${userId}`}</Typography>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({ header: { minHeight: HEADER_HEIGHT } });
