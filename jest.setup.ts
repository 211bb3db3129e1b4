// jsdom has no layout, so every element has the size of a phone's screen
const box = { x: 0, y: 0, top: 0, left: 0, right: 390, bottom: 844, width: 390, height: 844 };
const size = [{ inlineSize: 390, blockSize: 844 }];

const stub = (target: object, values: Record<string, unknown>) => {
  for (const key in values) {
    Object.defineProperty(target, key, { configurable: true, writable: true, value: values[key] });
  }
};

if (typeof window !== 'undefined') {
  stub(globalThis, {
    matchMedia: () => ({ matches: false, addEventListener() {}, removeEventListener() {} }),
    ResizeObserver: class {
      readonly notify: (entries: unknown[]) => void;
      constructor(notify: (entries: unknown[]) => void) {
        this.notify = notify;
      }
      observe(target: Element) {
        this.notify([{ target, contentRect: box, borderBoxSize: size, contentBoxSize: size }]);
      }
      unobserve() {}
      disconnect() {}
    },
  });
  stub(Element.prototype, { getBoundingClientRect: () => box });
  stub(HTMLElement.prototype, { offsetWidth: 390, offsetHeight: 844, clientWidth: 390, clientHeight: 844 });
}

// jsdom loads no fonts
jest.mock('expo-font', () => ({ useFonts: () => [true, null] }));

// Marks this file as a module
export {};
