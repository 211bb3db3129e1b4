/** px. `pageX` and `pageY` are relative to the window, `x` and `y` to the parent. */
export interface ViewLayout {
  width: number;
  height: number;
  pageX: number;
  pageY: number;
  x: number;
  y: number;
}
