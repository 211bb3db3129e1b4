import { Children, isValidElement, type PropsWithChildren, type ReactNode } from 'react';

/** The text inside some JSX, for screen readers. Text that components add themselves is not included. */
export function readText(content: ReactNode): string {
  return Children.toArray(content)
    .map((piece) => {
      if (isValidElement<PropsWithChildren>(piece)) return readText(piece.props.children);
      return typeof piece === 'object' ? '' : String(piece);
    })
    .join('');
}
