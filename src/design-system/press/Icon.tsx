/*
 * Looks up a picture by name and draws it in a View that sets its size, as the Svg fills that View
 * completely. The colours go to the entry's own drawing function, with white as the default for
 * `color`.
 */
import { type ComponentProps, memo } from 'react';
import { View } from 'react-native';
import { Svg } from 'react-native-svg';
import type { GlyphProps } from '../../icons/GlyphProps';
import type { IconEntry } from '../../icons/iconEntry';
import { type IconKey, iconsMap } from '../../icons/iconsMap';
import { sharedStyle } from '../theme/sharedStyle';

/** Names that are built from a currency's code at run time may have no picture; the icon then stays blank. */
export type IconName = IconKey | (string & {});

export type IconProps = ComponentProps<typeof View> &
  GlyphProps & {
    name: IconName;
    /** px */
    size?: number;
    /**
     * Width and height each fall back to `size`, then to 24: a size of 16 with a width of 32 gives
     * 32 by 16. Zero counts as not given.
     */
    width?: number;
    height?: number;
    viewBox?: string;
  };

/**
 * The wider type makes a failed lookup visible to the compiler. An unknown name still takes up its
 * space, so the layout doesn't shift.
 */
const entries: Record<string, IconEntry | undefined> = iconsMap;

export const Icon = memo(function Icon({
  name,
  size,
  width = size,
  height = size,
  color,
  colorTop,
  colorBottom,
  viewBox,
  style,
  ...props
}: IconProps) {
  const entry = entries[name];
  return (
    <View {...props} style={[sharedStyle({ width: width || 24, height: height || 24 }), style]}>
      {entry && (
        <Svg width="100%" height="100%" viewBox={viewBox ?? entry.viewBox} fill="none">
          {entry.svg({ color: color || 'white', colorTop, colorBottom })}
        </Svg>
      )}
    </View>
  );
});
