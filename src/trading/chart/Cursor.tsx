import { Circle } from 'react-native-svg';

type CursorProps = { x: number; heightAt: (x: number) => number };

/** The dot on a curve. */
export function Cursor({ x, heightAt }: CursorProps) {
  const y = heightAt(x);
  return (
    <>
      <Circle cx={x} cy={y} r={9} fill="white" />
      <Circle cx={x} cy={y} r={6} fill="black" />
    </>
  );
}
