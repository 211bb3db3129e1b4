import { Pressable, type PressableProps } from '../../design-system/press/Pressable';

type InstrumentPressableProps = Omit<PressableProps, 'onPress' | 'subject' | 'blockSwipe'> & {
  instrumentName: string;
  onPress: (instrumentName: string) => void;
};

/** A row or cell that opens its instrument. Ignores swipes, and presses that began on another instrument. */
export const InstrumentPressable = ({ instrumentName, onPress, ...props }: InstrumentPressableProps) => (
  <Pressable
    blockSwipe
    subject={instrumentName}
    role="button"
    testID={instrumentName}
    onPress={() => onPress(instrumentName)}
    {...props}
  />
);
