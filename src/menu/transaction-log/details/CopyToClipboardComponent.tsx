import { useClipboard } from '../../../design-system/inputs/useClipboard';
import { HStack } from '../../../design-system/layout/HStack';
import { Icon } from '../../../design-system/press/Icon';
import { Pressable } from '../../../design-system/press/Pressable';
import { Typography } from '../../../design-system/text/Typography';

/** A press copies the value. */
export function CopyToClipboardComponent({ value }: { value: string | null | undefined }) {
  const { saveToClipboard } = useClipboard();
  if (!value) return <Typography variant="body3">-</Typography>;
  return (
    <Pressable role="button" biggerHitbox onPress={() => saveToClipboard(value)}>
      <HStack space={0.5}>
        <Typography variant="body3">{value}</Typography>
        <Icon name="copy" size={16} />
      </HStack>
    </Pressable>
  );
}
