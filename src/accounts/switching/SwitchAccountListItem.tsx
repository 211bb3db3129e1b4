import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SavedLogin } from '../../api-client/storage/sessionTypes';
import { Button } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Badge } from '../../design-system/status/Badge';
import { Swipeable } from '../../design-system/swipeable/Swipeable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { OnboardingComponentIds } from '../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../design-system/tour/useHandleOnboardingComponent';
import { t } from '../../i18n/translate';
import { ClippingView } from '../../platform/touch/ClippingView';

type SwitchAccountListItemProps =
  /** The last row, which adds another login */
  | { isLast: true; onAddAccount: () => void }
  | {
      isLast?: undefined;
      sessionData: SavedLogin;
      /** Whether this is the current login */
      isActiveSession: boolean;
      onSelectSession: () => void;
      onRemoveSession: () => void;
      /** Whether the guided tour points at the row's "Remove" button */
      showOnboarding: boolean;
    };

const active = theme.color.primary[200];

export function SwitchAccountListItem(props: SwitchAccountListItemProps) {
  if (!props.isLast) return <SavedLoginRow {...props} />;
  return (
    <Pressable role="button" onPress={props.onAddAccount} style={styles.row} testID="SwitchAccountListItem.addLogin">
      <Icon name="squaredPlus" size={20} color={active} />
      <Typography variant="subtitle1" color={active}>
        {t('SwitchAccountListItem.addLogin')}
      </Typography>
    </Pressable>
  );
}

function SavedLoginRow({
  sessionData: { name, username, email, isTest },
  isActiveSession,
  onSelectSession,
  onRemoveSession,
  showOnboarding,
}: Exclude<SwitchAccountListItemProps, { isLast: true }>) {
  const [width, setWidth] = useState(0);
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({
    componentId: OnboardingComponentIds.SWITCH_LOGIN_ITEM,
    view,
    disabled: !showOnboarding,
  });
  const color = isActiveSession ? active : undefined;

  return (
    <ClippingView onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View ref={view} collapsable={false}>
        <Swipeable
          width={width}
          swipeToLastChild={showOnboarding}
          swipeChildren={
            !isActiveSession && (
              <Button
                variant="error"
                aria-label={`${t('SwitchAccountListItem.remove')} ${username}`}
                onPress={onRemoveSession}
                style={styles.remove}
                testID={`SwitchAccountListItem.remove-${name}`}
              >
                <VStack alignItems="center">
                  <Icon name="trash" size={20} color={theme.color.darkGray[200]} />
                  <Typography variant="helperText" color={theme.color.darkGray[200]}>
                    {t('SwitchAccountListItem.remove')}
                  </Typography>
                </VStack>
              </Button>
            )
          }
        >
          <Pressable
            role="button"
            aria-current={isActiveSession}
            disabled={isActiveSession}
            blockSwipe
            onPress={onSelectSession}
            style={[styles.row, styles.divided]}
            testID={`SwitchAccountListItem-${name}`}
          >
            <Icon name="orderSubmitted" size={20} color={color} />
            <VStack style={styles.names}>
              <Typography variant="subtitle1" color={color} numberOfLines={1} style={styles.name}>
                {username}
              </Typography>
              <Typography variant="helperText" color={theme.color.lightGray[80]} numberOfLines={1} style={styles.name}>
                {email}
              </Typography>
            </VStack>
            {isTest && <Badge label={t('SwitchAccountListItem.test')} />}
          </Pressable>
        </Swipeable>
      </View>
    </ClippingView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingVertical: 8 },
  divided: { borderBottomWidth: 1, borderBottomColor: theme.color.darkGray[40] },
  names: { flex: 1 },
  name: { maxWidth: 180 },
  remove: { height: '100%', minWidth: 72, borderRadius: 0, paddingHorizontal: 8, paddingVertical: 4 },
});
