import type { ComponentProps } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

type PictureBackgroundProps = ComponentProps<typeof View> & {
  source?: ImageSourcePropType;
  /** Corner radius of the picture in px */
  radius?: number;
  /** Distorts the picture to the shape of the view instead of cropping it */
  isStretched?: boolean;
};

/** A view with a picture behind its content. */
export const PictureBackground = ({
  source,
  radius,
  isStretched = false,
  children,
  ...props
}: PictureBackgroundProps) => (
  <View {...props}>
    {source && (
      <Image
        source={source}
        resizeMode={isStretched ? 'stretch' : 'cover'}
        style={[styles.picture, { borderRadius: radius }]}
      />
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  // Without a size, the image would have its original one
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
