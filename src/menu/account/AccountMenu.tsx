/*
 * Chooses the menu's entries by login state, which it reads from the store. A logged-in user gets
 * the account entries and a log-out button; others get the language block instead. The public
 * information group appears in both cases.
 */
import { Staggered } from '../../design-system/layout/Staggered';
import { VStack } from '../../design-system/layout/VStack';
import { useAppSelector } from '../../store/hooks';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { LocalizationBlock } from '../localization/LocalizationBlock';
import { AccountGroup } from './AccountGroup';
import { LearnMoreGroup } from './LearnMoreGroup';
import { LogOutButton } from './LogOutButton';

/** The entries of the menu. */
export function AccountMenu() {
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  return (
    <VStack space={3}>
      <Staggered size="part">{isLoggedIn ? <AccountGroup /> : <LocalizationBlock withIcons />}</Staggered>
      <Staggered size="part">
        <LearnMoreGroup />
        {isLoggedIn && <LogOutButton />}
      </Staggered>
    </VStack>
  );
}
