import { type ComponentProps, useContext } from 'react';
import { View } from 'react-native';
import { outOfReach } from '../touch/outOfReach';
import { CoveredContext } from './CoveredContext';

/** Content that can be covered by something modal, and is then out of reach for screen readers and keys. */
export function CoverableView({ isCovered, ...props }: ComponentProps<typeof View> & { isCovered: boolean }) {
  const isBelow = useContext(CoveredContext);
  return (
    <CoveredContext value={isCovered || isBelow}>
      {/* Keeps the native view, or all children would be detached and attached again each time */}
      <View collapsable={false} {...(isCovered && outOfReach)} {...props} />
    </CoveredContext>
  );
}
