import { setImmediate as nextTurn, setTimeout as sleep } from 'node:timers/promises';
import { textOf } from './textSize.mjs';
import { isField, isSwitch, takesPress, visibleViews, wordsOf } from './visibleViews.mjs';

const TIMEOUT_MS = 30_000;
const POLL_MS = 50;

const OUT_OF_SIGHT = 'is out of sight';

/** Waits until `findObstacle` returns nothing, and throws the last obstacle after a time-out. */
async function until(findObstacle) {
  const start = performance.now();
  for (;;) {
    const obstacle = findObstacle();
    if (!obstacle) return;
    if (performance.now() - start > TIMEOUT_MS) throw new Error(obstacle);
    await sleep(POLL_MS);
  }
}

const middleOf = ({ x, y, width, height }) => ({ x: x + width / 2, y: y + height / 2 });
const isInside = ({ x, y }, { left, top, right, bottom }) => x > left && x < right && y > top && y < bottom;
const sidesOf = ({ x, y, width, height }) => ({ left: x, top: y, right: x + width, bottom: y + height });

/** Whether a switch is on. Android and iOS have different names for the prop. */
const isOn = ({ props }) => Boolean(props.value ?? props.on);

/** The view that a touch at this point would hit. */
const touchedAt = (point, seen) =>
  seen.findLast(
    ({ view, clip, takesTouch }) => takesTouch && isInside(point, clip) && isInside(point, sidesOf(view.box)),
  );

/** The user of the phone. They find elements by test id, text or label for screen readers. */
export class User {
  #native;

  constructor(native) {
    this.#native = native;
  }

  /** The topmost element with this name. */
  #find(name) {
    const seen = visibleViews(this.#native.read());
    const isNamed = ({ view }) =>
      view.props.testID === name || view.props.accessibilityLabel === name || textOf(view).trim() === name;
    const found = seen.findLast(isNamed);
    return found && { ...found, seen };
  }

  /** The text of an element, or `undefined` if it isn't there. */
  read(name) {
    const found = this.#find(name);
    return found && wordsOf(found.view);
  }

  async waitFor(name) {
    await until(() => (this.read(name) === undefined ? `"${name}" is not there` : undefined));
    return this.read(name);
  }

  waitUntilGone(name) {
    return until(() => (this.read(name) === undefined ? undefined : `"${name}" is still there`));
  }

  /** Why the element can't be pressed now, or `undefined` if it can. */
  #obstacleTo({ view, parents, clip, seen }) {
    const point = middleOf(view.box);
    const isOff = ({ props }) => props.accessibilityState?.disabled || props.editable === false;
    if ([...parents, view].some(isOff)) return 'is disabled';
    if (!view.box.width || !view.box.height) return 'has no size';
    if (!isInside(point, clip)) return OUT_OF_SIGHT;
    const above = touchedAt(point, seen);
    const isPart = above && [...above.parents, above.view].some(({ tag }) => tag === view.tag);
    const isAround = above && parents.some(({ tag }) => tag === above.view.tag);
    if (!isPart && !isAround) return `is covered by ${above?.view.props.testID ?? above?.view.viewName}`;
  }

  /** Waits until an element can be pressed and has stopped moving. */
  async #reach(name) {
    let [found, place] = [undefined, ''];
    await until(() => {
      const last = place;
      found = this.#find(name);
      place = JSON.stringify(found?.view.box);
      const obstacle = found ? this.#obstacleTo(found) : 'is not there';
      if (obstacle === OUT_OF_SIGHT) this.#scrollTo(found);
      if (obstacle) return `"${name}" ${obstacle}`;
      return place === last ? undefined : `"${name}" moves`;
    });
    return found;
  }

  #scrollTo({ view, parents }) {
    const scroller = parents.findLast(({ viewName }) => viewName.includes('ScrollView'));
    if (!scroller) return;
    const [from, to] = [middleOf(scroller.box), middleOf(view.box)];
    const { x, y } = this.#native.scrolledBy(scroller);
    this.#native.scroll(scroller, { x: x + to.x - from.x, y: y + to.y - from.y });
  }

  async press(name) {
    const { view, seen } = await this.#reach(name);
    const { x, y } = middleOf(view.box);
    const { view: target } = touchedAt({ x, y }, seen);
    const touch = (timestamp) => ({
      ...{ identifier: 0, target: target.tag, timestamp, force: 1 },
      ...{ pageX: x, pageY: y, locationX: x - target.box.x, locationY: y - target.box.y },
    });
    const fire = (type, isDown) => {
      const finger = touch(performance.now());
      const touches = isDown ? [finger] : [];
      this.#native.fire(target, type, { ...finger, touches, changedTouches: [finger], targetTouches: touches });
    };
    fire('topTouchStart', true);
    // Before any timer: on a busy machine, the app would take the touch for a long press
    await new Promise((resolve) => process.nextTick(resolve));
    fire('topTouchEnd', false);
    // On a phone, the native views do this by themselves
    if (isField(target)) this.#native.focus(target);
    if (isSwitch(target)) this.#native.fire(target, 'topChange', { value: !isOn(target) });
  }

  /**
   * Moves the focus of a connected keyboard to an element and presses Enter. Android does so without a touch, and also
   * below what covers the element.
   */
  async pressByKey(name) {
    const found = this.#find(name);
    const target = found && [...found.parents, found.view].findLast(takesPress);
    if (!target) throw new Error(`"${name}" takes no press`);
    this.#native.focus(target);
    if (isField(target)) this.#native.fire(target, 'topSubmitEditing', { text: target.props.text ?? '' });
    else if (isSwitch(target)) this.#native.fire(target, 'topChange', { value: !isOn(target) });
    else this.#native.fire(target, 'topClick');
    // Nobody types so fast that the app couldn't move the focus in between
    await nextTurn();
  }

  async fill(name, text) {
    const { view } = await this.#reach(name);
    if (!isField(view)) throw new Error(`"${name}" is no field`);
    this.#native.focus(view);
    this.#native.type(view, text);
  }

  /** Waits until a field has the focus, and types into it. */
  async type(text) {
    const hasField = () => this.#native.focused && isField(this.#native.focused);
    await until(() => (hasField() ? undefined : 'The keyboard is not there'));
    this.#native.type(this.#native.focused, text);
  }
}
