// Stands in for the native side of React Native's renderer: keeps the tree of native views, lays it out, and reports
// the sizes to the app.
import { device } from './device.mjs';
import { FRAME_MS } from './Engine.mjs';
import { layOut } from './layout.mjs';
import { lenient } from './lenient.mjs';

// Results of `compareDocumentPosition`, as in browsers
const CONTAINS = 8;
const CONTAINED_BY = 16;
const NO_BOX = { left: 0, top: 0, width: 0, height: 0, x: 0, y: 0 };

export class NativeViews {
  #engine;
  #views = [];
  #boxes = new Map();
  /** By the tags of their children. */
  #parents = new Map();
  #isStale = false;
  #isReporting = false;
  #sendEvent;
  #started = new Set();
  #reported = new Map();
  /** By the tag of the view: props that animations have set, scroll offsets, and typed texts. */
  #animated = new Map();
  #scrolled = new Map();
  #typed = new Map();
  #focused;
  #heard;

  constructor(engine) {
    this.#engine = engine;
    this.#installRenderer(engine);
    this.#installAnimations(engine);
  }

  fire(view, type, payload = {}) {
    this.#engine.attempt(() => this.#sendEvent(view.instanceHandle, type, this.#engine.copy(payload)));
  }

  /** All views with their boxes and current props, including changes by animations and the user. */
  read() {
    const look = (view) => ({
      ...view,
      props: { ...view.props, ...this.#animated.get(view.tag), ...this.#typed.get(view.tag) },
      box: this.#boxOf(view),
      children: view.children.map(look),
    });
    return this.#views.map(look);
  }

  /** The field that the keyboard types into, or the view that a key would press. */
  get focused() {
    return this.#parents.has(this.#focused?.tag) ? this.#focused : undefined;
  }

  /** Where the app has sent the screen reader. */
  get heard() {
    return this.#parents.has(this.#heard?.tag) ? this.#heard : undefined;
  }

  focus(view) {
    if (this.focused?.tag === view.tag) return;
    this.blur();
    this.#focused = view;
    this.fire(view, 'topFocus', { target: view.tag });
  }

  blur() {
    const view = this.focused;
    this.#focused = undefined;
    if (view) this.fire(view, 'topBlur', { target: view.tag });
  }

  type(view, text) {
    const eventCount = (this.#typed.get(view.tag)?.eventCount ?? 0) + 1;
    this.#typed.set(view.tag, { text, eventCount });
    this.fire(view, 'topChange', { text, eventCount, target: view.tag });
  }

  /** Scrolls a view to an offset, at most to the end of its content. */
  scroll(view, { x = 0, y = 0 }) {
    const [{ width, height }, content] = [this.#boxOf(view), this.#boxOf(view.children[0])];
    const within = (value, size, shown) => Math.max(0, Math.min(value, size - shown));
    const contentOffset = { x: within(x, content.width, width), y: within(y, content.height, height) };
    this.#scrolled.set(view.tag, contentOffset);
    this.#change();
    this.fire(view, 'topScroll', {
      contentOffset,
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, bottom: 0, left: 0, right: 0 },
      zoomScale: 1,
    });
  }

  scrolledBy(view) {
    return this.#scrolled.get(view.tag) ?? { x: 0, y: 0 };
  }

  #boxOf(view) {
    if (this.#isStale) {
      const changes = { animated: this.#animated, scrolled: this.#scrolled };
      this.#boxes = layOut(this.#views, changes, device.screen);
    }
    this.#isStale = false;
    return this.#boxes.get(view?.tag) ?? NO_BOX;
  }

  #change() {
    this.#isStale = true;
    if (this.#isReporting) return;
    this.#isReporting = true;
    setTimeout(() => {
      this.#isReporting = false;
      for (const view of this.#views) this.#reportSize(view);
    }, FRAME_MS);
  }

  #reportSize(view) {
    this.#start(view);
    const { left: x, top: y, width, height } = this.#boxOf(view);
    const layout = `${x} ${y} ${width} ${height}`;
    if (view.props.onLayout && view.props.display !== 'none' && this.#reported.get(view.tag) !== layout) {
      this.#reported.set(view.tag, layout);
      this.fire(view, 'topLayout', { layout: { x, y, width, height } });
    }
    for (const child of view.children) this.#reportSize(child);
  }

  #start(view) {
    if (this.#started.has(view.tag)) return;
    this.#started.add(view.tag);
    if (view.viewName.includes('Image')) this.fire(view, 'topLoadEnd');
    if (view.viewName === 'RNCSafeAreaProvider') {
      const frame = { x: 0, y: 0, ...device.screen };
      this.fire(view, 'topInsetsChange', { insets: device.insets, frame });
    }
  }

  #noteParents(parent) {
    for (const child of parent.children) {
      this.#parents.set(child.tag, parent);
      this.#noteParents(child);
    }
  }

  #isWithin(view, outer) {
    const parent = this.#parents.get(view.tag);
    return Boolean(parent) && (parent.tag === outer.tag || this.#isWithin(parent, outer));
  }

  /** Answers React Native's queries about views: their ancestors, to dispatch touches, and their positions. */
  viewQueries = {
    getParentNode: (view) => this.#parents.get(view.tag)?.instanceHandle ?? null,
    compareDocumentPosition: (view, other) => {
      if (this.#isWithin(other, view)) return CONTAINED_BY;
      return this.#isWithin(view, other) ? CONTAINS : 0;
    },
    measure: (view, answer) => {
      const { left, top, width, height, x, y } = this.#boxOf(view);
      answer(left, top, width, height, x, y);
    },
    measureInWindow: (view, answer) => {
      const { width, height, x, y } = this.#boxOf(view);
      answer(x, y, width, height);
    },
    measureLayout: (view, outer, _onFail, answer) => {
      const [{ width, height, x, y }, from] = [this.#boxOf(view), this.#boxOf(outer)];
      answer(x - from.x, y - from.y, width, height);
    },
    getBoundingClientRect: (view) => {
      const { width, height, x, y } = this.#boxOf(view);
      return this.#engine.copy([x, y, width, height]);
    },
  };

  #commands = {
    focus: (view) => this.focus(view),
    blur: (view) => this.#focused?.tag === view.tag && this.blur(),
    setTextAndSelection: (view, [eventCount, text]) => {
      const typed = this.#typed.get(view.tag);
      // Ignored if the user has typed more since
      if (text != null && eventCount >= (typed?.eventCount ?? 0)) this.#typed.set(view.tag, { ...typed, text });
    },
    scrollTo: (view, [x, y]) => this.scroll(view, { x, y }),
    scrollToEnd: (view) => this.scroll(view, { x: Infinity, y: Infinity }),
  };

  #installRenderer({ global }) {
    const clone = (view, { children = view.children, props }) => ({
      ...view,
      children,
      props: { ...view.props, ...props },
    });
    global.nativeFabricUIManager = lenient({
      ...this.viewQueries,
      createNode: (tag, viewName, _root, props, instanceHandle) => ({
        tag,
        viewName,
        instanceHandle,
        props: { ...props },
        children: [],
      }),
      cloneNode: (view) => clone(view, {}),
      cloneNodeWithNewChildren: (view, children = []) => clone(view, { children }),
      cloneNodeWithNewProps: (view, props) => clone(view, { props }),
      cloneNodeWithNewChildrenAndProps: (view, ...rest) =>
        clone(view, { props: rest.at(-1), children: rest.length > 1 ? rest[0] : [] }),
      createChildSet: () => [],
      appendChild: (view, child) => {
        view.children.push(child);
        return view;
      },
      appendChildToSet: (set, child) => set.push(child),
      completeRoot: (_root, set) => {
        this.#views = set;
        this.#parents.clear();
        for (const view of set) this.#noteParents(view);
        this.#change();
      },
      registerEventHandler: (handler) => {
        this.#sendEvent = handler;
      },
      // Delayed, as commands may be sent during a render
      dispatchCommand: (view, name, values) => setImmediate(() => this.#commands[name]?.(view, values)),
      sendAccessibilityEvent: (view) => {
        // Phones ignore this for a view that they don't have yet
        if (this.#parents.has(view.tag)) this.#heard = view;
      },
      unstable_DefaultEventPriority: 32,
      unstable_getCurrentEventPriority: () => 32,
    });
  }

  #installAnimations({ global }) {
    global._updateProps = (operations) => {
      for (const { shadowNodeWrapper, updates } of operations) {
        const { tag } = shadowNodeWrapper;
        this.#animated.set(tag, { ...this.#animated.get(tag), ...updates });
      }
      this.#change();
    };
    global._maybeFlushUIUpdatesQueue = () => {};
    global._measure = (view) => {
      const { left, top, width, height, x, y } = this.#boxOf(view);
      return this.#engine.copy({ x: left, y: top, width, height, pageX: x, pageY: y });
    };
  }
}
