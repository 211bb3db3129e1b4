/** px. `pageX` and `pageY` count from the window's corner, `x` and `y` from the parent's. */
export interface ViewLayout {
  width: number;
  height: number;
  pageX: number;
  pageY: number;
  x: number;
  y: number;
}
