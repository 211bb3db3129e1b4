/*
 * Draws a title as a tab, with an optional count beside it. It holds no state: a press only calls
 * onPress, and the look changes once the parent passes another isChosen.
 */
import { HStack } from '../../design-system/layout/HStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

type ListSwitchProps = { title: string; count?: number; isChosen: boolean; onPress: () => void; testID: string };

/** One of several titles side by side, each of which shows another list. */
export function ListSwitch({ title, count, isChosen, onPress, testID }: ListSwitchProps) {
  // Title and badge text share this color. A count of 0 still gets a badge, since only undefined
  // hides it.
  const color = theme.color.lightGray[isChosen ? 0 : 200];
  return (
    <Pressable role="tab" aria-selected={isChosen} touchHeight={48} onPress={onPress} testID={testID}>
      <HStack space={0.5}>
        <Typography variant="subtitle1" color={color}>
          {title}
        </Typography>
        {count !== undefined && <Badge label={String(count)} labelProps={{ variant: 'helperTextBold', color }} />}
      </HStack>
    </Pressable>
  );
}
