import { Children, isValidElement, type PropsWithChildren, type ReactNode } from 'react';

/** The words of some content, for a screen reader. What components add to their children is not among them. */
export function readText(content: ReactNode): string {
  return Children.toArray(content)
    .map((piece) => {
      if (isValidElement<PropsWithChildren>(piece)) return readText(piece.props.children);
      return typeof piece === 'object' ? '' : String(piece);
    })
    .join('');
}
