/*
 * Puts a label and its value at opposite ends of a row. The value may shrink, so a long one wraps
 * instead of pushing past the edge.
 */
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

export function LabelledValue({ label, value }: { label: string; value: string }) {
  return (
    <HStack space={2} justifyContent="space-between" alignItems="flex-start">
      <Typography variant="body3" color={theme.color.lightGray[100]}>
        {label}
      </Typography>
      <Typography variant="body3" style={{ flexShrink: 1, textAlign: 'right' }}>
        {value}
      </Typography>
    </HStack>
  );
}
