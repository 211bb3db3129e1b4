import { createEvent, fireEvent } from '@testing-library/react';

/** Touches an element at a time in ms, however long the test takes. `whileDown` runs before the finger is lifted. */
export function touchAt(target: Element, time: number, whileDown: () => void = () => {}): void {
  const fire = (type: 'mouseDown' | 'mouseUp' | 'click') => {
    const event = createEvent[type](target, { buttons: 1 });
    fireEvent(target, Object.defineProperty(event, 'timeStamp', { value: time }));
  };
  fire('mouseDown');
  whileDown();
  fire('mouseUp');
  fire('click');
}
