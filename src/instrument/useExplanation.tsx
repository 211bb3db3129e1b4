import { type ReactNode, useCallback, useState } from 'react';
import { Tooltip } from '../design-system/sheet/Tooltip';

type Explanation = {
  title: string;
  text: string;
  /** Below the text */
  children?: ReactNode;
};

/** A sheet that explains the figure that was pressed last. */
export function useExplanation() {
  const [{ isOpen, title, text, children }, setShown] = useState<Explanation & { isOpen: boolean }>({
    isOpen: false,
    title: '',
    text: '',
  });
  const explain = useCallback((explanation: Explanation) => setShown({ ...explanation, isOpen: true }), []);
  // The text stays while the sheet slides away
  const close = useCallback(() => setShown((shown) => ({ ...shown, isOpen: false })), []);

  const explanationSheet = (
    <Tooltip isControlled isOpen={isOpen} onDismiss={close} title={title} description={text}>
      {children}
    </Tooltip>
  );
  return { explain, explanationSheet };
}
