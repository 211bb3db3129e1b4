/*
 * Strokes four rounded squares that meet around the centre (11, 11), with a short tick on each
 * side, all clipped to a 22 by 22 box.
 */
import { useId } from 'react';
import { ClipPath, Defs, G, Path, Rect } from 'react-native-svg';

export function OptionsNavigation() {
  const box = useId();
  // The grey pair and the ticks go first. The white pair follows with a wider stroke, 2 against
  // 1.5, so white covers the grey along the shared edges.
  return (
    <>
      <Defs>
        <ClipPath id={box}>
          <Rect width={22} height={22} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${box})`}>
        <Path
          d="M6 4.5H9.5A1.5 1.5 0 0 1 11 6V9.5A1.5 1.5 0 0 1 9.5 11H6A1.5 1.5 0 0 1 4.5 9.5V6A1.5 1.5 0 0 1 6 4.5ZM12.5 11H16A1.5 1.5 0 0 1 17.5 12.5V16A1.5 1.5 0 0 1 16 17.5H12.5A1.5 1.5 0 0 1 11 16V12.5A1.5 1.5 0 0 1 12.5 11ZM11 4.5V2.125M11 17.5V19.875M4.5 11H2.125M17.5 11H19.875"
          stroke="#A5AAB6"
          strokeWidth={1.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
        <Path
          d="M12.5 4.5H16A1.5 1.5 0 0 1 17.5 6V9.5A1.5 1.5 0 0 1 16 11H12.5A1.5 1.5 0 0 1 11 9.5V6A1.5 1.5 0 0 1 12.5 4.5ZM6 11H9.5A1.5 1.5 0 0 1 11 12.5V16A1.5 1.5 0 0 1 9.5 17.5H6A1.5 1.5 0 0 1 4.5 16V12.5A1.5 1.5 0 0 1 6 11Z"
          stroke="#fff"
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </G>
    </>
  );
}
