import { useContext, useEffect, useState } from 'react';
import { CoveredContext } from '../../platform/modal/CoveredContext';
import { Button, type ButtonProps } from './Button';

/** Long enough to read the button, and longer than a double tap */
const DELAY_MS = 1000;

/**
 * A button for an action that can't be undone. It ignores presses for a moment after it appears or is uncovered, since
 * it may come up right under a finger. If its action can change while it is shown, the action has to be its `key`.
 */
export function DelayedButton({ isDisabled, ...props }: ButtonProps) {
  const isCovered = useContext(CoveredContext);
  const [isDelayed, setIsDelayed] = useState(true);
  useEffect(() => {
    if (isCovered) return;
    const timer = setTimeout(() => setIsDelayed(false), DELAY_MS);
    return () => {
      clearTimeout(timer);
      setIsDelayed(true);
    };
  }, [isCovered]);
  return <Button isDisabled={isDisabled || isDelayed} {...props} />;
}
