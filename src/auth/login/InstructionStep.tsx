import { StyleSheet } from 'react-native';
import { Icon, type IconName } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';

type Piece = string | { bold: string } | { icon: IconName };

interface InstructionStepProps {
  /** Separated by blanks */
  pieces: Piece[];
  color?: string;
}

/** A line of text with icons that wraps as a whole. */
export const InstructionStep = ({ pieces, color }: InstructionStepProps) => (
  <Typography variant="body2" color={color}>
    {pieces.map((piece, index) => {
      const blank = index > 0 && ' ';
      if (typeof piece === 'string') return [blank, piece];
      // biome-ignore-start lint/suspicious/noArrayIndexKey: the pieces stay in their places
      if ('icon' in piece)
        return [blank, <Icon key={index} name={piece.icon} size={16} color={color} style={styles.icon} />];
      return [
        blank,
        <Typography key={index} variant="body2Bold" color={color}>
          {piece.bold}
        </Typography>,
      ];
      // biome-ignore-end lint/suspicious/noArrayIndexKey: the pieces stay in their places
    })}
  </Typography>
);

const styles = StyleSheet.create({
  // Aligns the icon with the middle of the text
  icon: { transform: [{ translateY: 3 }] },
});
