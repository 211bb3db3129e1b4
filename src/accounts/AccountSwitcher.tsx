/*
 * Draws a button with the username, and beside it the drawer that the button opens. Whether the
 * drawer is open is kept here, and the drawer resets it through onClose. Whether an account is
 * being switched comes from a hook instead and is passed on to the drawer together with its
 * setter. The button also registers its content with the onboarding tour under a fixed id.
 */
import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import picture from '../assets/illustrations/user.png';
import { HStack } from '../design-system/layout/HStack';
import { Icon } from '../design-system/press/Icon';
import { Pressable } from '../design-system/press/Pressable';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { OnboardingComponentIds } from '../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../design-system/tour/useHandleOnboardingComponent';
import { SwitchAccountDrawer } from './SwitchAccountDrawer';
import { useIsSwitchingAccount } from './useIsSwitchingAccount';

interface AccountSwitcherProps {
  username: string;
  /** Replaces the arrows */
  RightIconComponent?: ReactNode;
  withoutLeftIcon?: boolean;
}

/** Shows the current account. A press opens the list of accounts and logins. */
export function AccountSwitcher({ username, RightIconComponent, withoutLeftIcon }: AccountSwitcherProps) {
  // Belongs to the view inside the button. That view has collapsable={false}, because Android may
  // otherwise remove a view that only groups others, and the ref would have no native view behind
  // it.
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.ACCOUNT_SWITCHER, view });

  const [isOpen, setIsOpen] = useState(false);
  // The button itself doesn't use this state, so it can still be pressed during a switch.
  const [isSwitchingSubaccount, setIsSwitchingSubaccount] = useIsSwitchingAccount();

  return (
    <>
      <Pressable
        role="button"
        touchHeight={48}
        onPress={() => setIsOpen(true)}
        style={styles.switcher}
        testID="account-switcher"
      >
        <View ref={view} collapsable={false}>
          <HStack justifyContent="flex-end" space={0.5}>
            {!withoutLeftIcon && <Image source={picture} style={styles.picture} />}
            <Typography variant="h6" numberOfLines={1} style={styles.name}>
              {username}
            </Typography>
            {RightIconComponent ?? (
              <View style={styles.arrows}>
                <Icon name="switchArrows" size={16} />
              </View>
            )}
          </HStack>
        </View>
      </Pressable>
      <SwitchAccountDrawer
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        isSwitchingSubaccount={isSwitchingSubaccount}
        setIsSwitchingSubaccount={setIsSwitchingSubaccount}
        isSwitchSubaccountInitial
      />
    </>
  );
}

/**
 * React Native doesn't shrink items by default. With flexShrink the name gives way when room is
 * short, while picture and arrows keep their size.
 */
const styles = StyleSheet.create({
  // Long names are cut off to leave room for a large portfolio value
  switcher: { maxWidth: '100%' },
  picture: { width: 22, height: 22 },
  name: { maxWidth: theme.space(15), flexShrink: 1 },
  arrows: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 10, backgroundColor: theme.color.darkGray[40] },
});
