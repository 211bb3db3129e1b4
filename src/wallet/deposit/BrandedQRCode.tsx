import { useMemo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { toQR } from 'toqr';
import logo from '../../assets/zolvant-logo.png';
import { useClipboard } from '../../design-system/inputs/useClipboard';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

type BrandedQRCodeProps = {
  value: string;
  /** px */
  size?: number;
  /** px */
  logoSize?: number;
};

/** Error correction level H, as the logo covers part of the code. The library exports its enum as a type only. */
const ERROR_CORRECTION_H = 2;

/** An SVG path with the dark squares of the code, for a view box of `width` by `width`. */
function pathOf(value: string) {
  const squares = toQR(value, ERROR_CORRECTION_H);
  const width = Math.sqrt(squares.length);
  let path = '';
  squares.forEach((isDark, index) => {
    if (isDark) path += `M${index % width} ${Math.floor(index / width)}h1v1h-1z`;
  });
  return { width, path };
}

/** A QR code with the exchange's logo. A press copies its text. */
export function BrandedQRCode({ value, size = 150, logoSize = 40 }: BrandedQRCodeProps) {
  const { saveToClipboard } = useClipboard();
  const { width, path } = useMemo(() => pathOf(value), [value]);
  return (
    <Pressable
      role="button"
      aria-label={t('ActivationCode.copy')}
      onPress={() => void saveToClipboard(value)}
      style={styles.frame}
      testID="qr-code"
    >
      {CORNERS.map(({ rotate, ...place }) => (
        <View key={rotate} style={[styles.corner, place, { transform: [{ rotate }] }]}>
          <Icon name="union" size={28} color={theme.color.darkGray[10]} />
        </View>
      ))}
      <View style={[styles.code, { width: size, height: size }]}>
        <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${width}`}>
          <Path d={path} fill="black" />
        </Svg>
        <Image source={logo} style={[styles.logo, { width: logoSize, height: logoSize }]} />
      </View>
    </Pressable>
  );
}

const CORNERS = [
  { top: 0, left: 0, rotate: '0deg' },
  { top: 0, right: 0, rotate: '90deg' },
  { bottom: 0, left: 0, rotate: '-90deg' },
  { bottom: 0, right: 0, rotate: '180deg' },
];

const styles = StyleSheet.create({
  frame: { alignSelf: 'center', padding: 24, backgroundColor: theme.color.darkGray[200], ...theme.shadows.large },
  corner: { position: 'absolute' },
  code: { padding: 2, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  logo: { position: 'absolute', borderRadius: 8 },
});
