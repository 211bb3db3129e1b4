import { type ComponentProps, useContext } from 'react';
import { type NativeSyntheticEvent, View } from 'react-native';
import { returnFocus } from '../touch/useKeptFocus';
import { CoveredContext } from './CoveredContext';

/** Content that can be covered by something modal, and is then out of reach for screen readers and keys. */
export function CoverableView({ isCovered, ...props }: ComponentProps<typeof View> & { isCovered: boolean }) {
  const isBelow = useContext(CoveredContext);
  return (
    <CoveredContext value={isCovered || isBelow}>
      {/* Keeps the native view, or all children would be detached and attached again each time */}
      <View collapsable={false} aria-hidden={isCovered} {...(isCovered && outOfReach)} {...props} />
    </CoveredContext>
  );
}

const ignore = (event: NativeSyntheticEvent<unknown>) => event.stopPropagation();

/** For Android, where a connected keyboard still moves the focus to what is covered, and Enter presses without a touch. */
const outOfReach = { onClickCapture: ignore, onSubmitEditingCapture: ignore, onFocus: returnFocus };
