import { Children, type ReactNode } from 'react';

/** Whether content is nothing but text: `Buy {name}` reaches a component as several pieces. */
export const isText = (content: ReactNode) => {
  const pieces = Children.toArray(content);
  return pieces.length > 0 && pieces.every((piece) => typeof piece !== 'object');
};
