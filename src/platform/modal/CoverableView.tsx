import { type ComponentProps, useContext } from 'react';
import { View } from 'react-native';
import { CoveredContext } from './CoveredContext';

/** What can lie below something that has to be dealt with first. Meanwhile nobody reaches it. */
export function CoverableView({ isCovered, ...props }: ComponentProps<typeof View> & { isCovered: boolean }) {
  const isBelow = useContext(CoveredContext);
  return (
    <CoveredContext value={isCovered || isBelow}>
      {/* Without a view of its own while it is in reach, all that it holds would be taken out and put back each time */}
      <View collapsable={false} aria-hidden={isCovered} {...props} />
    </CoveredContext>
  );
}
