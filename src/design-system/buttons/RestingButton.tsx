import { useEffect, useState } from 'react';
import { Button, type ButtonProps } from './Button';

/** Time to see what has come up, and more than a double tap takes */
const REST_MS = 1000;

/**
 * A button for what can't be taken back and may appear right under a finger: for a moment it takes no press. Where it
 * can turn to something else while it is there, that has to be its `key`.
 */
export function RestingButton({ isDisabled, ...props }: ButtonProps) {
  const [isResting, setIsResting] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsResting(false), REST_MS);
    return () => clearTimeout(timer);
  }, []);
  // In a browser, a press that began on a disabled button would count once it is enabled. As another button it doesn't.
  return <Button key={String(isResting)} isDisabled={isDisabled || isResting} {...props} />;
}
