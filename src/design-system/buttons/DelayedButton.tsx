import { useContext, useEffect, useState } from 'react';
import { CoveredContext } from '../../platform/modal/CoveredContext';
import { Button, type ButtonProps } from './Button';

/** Time to see what has come up, and more than a double tap takes */
const REST_MS = 1000;

/**
 * A button for what can't be taken back and may appear right under a finger, also from below the lock: for a moment it
 * takes no press. Where it can turn to something else while it is there, that has to be its `key`.
 */
export function DelayedButton({ isDisabled, ...props }: ButtonProps) {
  const isCovered = useContext(CoveredContext);
  const [isResting, setIsResting] = useState(true);
  useEffect(() => {
    if (isCovered) return;
    const timer = setTimeout(() => setIsResting(false), REST_MS);
    return () => {
      clearTimeout(timer);
      setIsResting(true);
    };
  }, [isCovered]);
  // In a browser, a press that began on a disabled button would count once it is enabled. As another button it doesn't.
  return <Button key={String(isResting)} isDisabled={isDisabled || isResting} {...props} />;
}
