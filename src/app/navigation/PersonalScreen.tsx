import { Fragment, type PropsWithChildren } from 'react';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';

/** Resets a screen when another user logs in. */
export function PersonalScreen({ children }: PropsWithChildren) {
  const userId = useAppSelector(userIdSelector);
  return <Fragment key={userId}>{children}</Fragment>;
}
