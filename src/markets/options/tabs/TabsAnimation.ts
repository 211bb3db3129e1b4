import type { LayoutRectangle } from 'react-native';
import { Easing, makeMutable, type SharedValue, withTiming } from 'react-native-reanimated';

/** Width of the indicator in px before it is scaled */
const INDICATOR_WIDTH = 10;

const RUN = { duration: 300, easing: Easing.inOut(Easing.circle) };

/** Moves the line under a row of tabs and fades their texts. */
export class TabsAnimation {
  readonly translateX = makeMutable(0);
  readonly scaleX = makeMutable(1);
  private readonly tabsLayout: LayoutRectangle[];
  private readonly tabsOpacity: SharedValue<number>[];
  private readonly indicatorStyle = {
    width: INDICATOR_WIDTH,
    transform: [{ translateX: this.translateX }, { scaleX: this.scaleX }],
  };

  constructor(tabCount: number) {
    this.tabsLayout = Array.from({ length: tabCount }, () => ({ x: 0, y: 0, width: 0, height: 0 }));
    this.tabsOpacity = this.tabsLayout.map(() => makeMutable(0.5));
  }

  setTabLayout(index: number, layout: LayoutRectangle): void {
    this.tabsLayout[index] = layout;
  }

  selectTab(index: number): void {
    const { x, width } = this.tabsLayout[index] ?? { x: 0, width: 0 };
    // Scaling stretches it from its middle to both sides
    this.scaleX.value = withTiming(width / INDICATOR_WIDTH, RUN);
    this.translateX.value = withTiming(x + (width - INDICATOR_WIDTH) / 2, RUN);
    this.tabsOpacity.forEach((opacity, tab) => {
      opacity.value = withTiming(tab === index ? 1 : 0.5, RUN);
    });
  }

  getTabOpacity(index: number): SharedValue<number> | undefined {
    return this.tabsOpacity[index];
  }

  getIndicatorStyle() {
    return this.indicatorStyle;
  }
}
